/*
 * Gives the trucks and drivers of the samples as literal rows, which stored() turns into records.
 * Trucks name their driver as text, so a changed name has to be changed in both lists. The rows
 * differ on purpose in what they fill in, so that screens also meet records with gaps.
 */
import type { Row } from '../services/service';
import { stored } from './stored';

/**
 * Shared by the trucks that don't state an owner of their own. It is spread after the other
 * fields, so it would replace an owner given in the same row.
 */
const licence = { useCharacter: '货运', owner: '顺达物流有限公司', registerDate: '2021-05-18T00:00:00.000Z' };

/**
 * The plates of the first three also stand in the sample expenses, as text and not as ids. Only
 * the last two rows name a branch.
 */
export const sampleTrucks = (): Row[] =>
  stored([
    {
      plateNumber: '沪A·D8826',
      truckType: 1,
      truckSource: 1,
      driverName: '周大勇',
      ratedLoad: 10,
      capacity: 55,
      ...licence,
    },
    {
      plateNumber: '沪B·66120',
      truckType: 2,
      truckSource: 1,
      driverName: '马建军',
      trailerName: '沪B·1208挂',
      ...licence,
    },
    {
      plateNumber: '皖K·20517',
      truckType: 2,
      truckSource: 2,
      driverName: '孙长河',
      owner: '阜阳市长河运输有限责任公司',
    },
    {
      plateNumber: '苏E·7Q913',
      truckType: 1,
      truckSource: 3,
      mobilePhone: '13912600913',
      remark: '只跑短途\n下雨天加盖篷布',
    },
    { plateNumber: '沪D·90035', truckType: 3, truckSource: 1, ratedLoad: 33 },
    { plateNumber: '粤A·K1190', truckType: 1, truckSource: 1, driverName: '黄志明', branchId: 2, ...licence },
    { plateNumber: '粤A·R5562', truckType: 2, truckSource: 3, branchId: 2 },
  ]);

/**
 * One driver has a telephone in place of a mobile phone, no driver class and a long name. Only the
 * last row names a branch.
 */
export const sampleDrivers = (): Row[] =>
  stored([
    {
      driverName: '周大勇',
      alphabetCode: 'ZDY',
      sex: '男',
      driverType: 1,
      mobilePhone: '13817260001',
      driverClass: 'A2',
    },
    {
      driverName: '马建军',
      alphabetCode: 'MJJ',
      sex: '男',
      driverType: 1,
      mobilePhone: '13817260002',
      driverClass: 'A2',
    },
    {
      driverName: '孙长河',
      alphabetCode: 'SCH',
      sex: '男',
      driverType: 2,
      mobilePhone: '15955800517',
      driverClass: 'B2',
    },
    {
      driverName: '阿卜杜热合曼·买买提明',
      alphabetCode: 'ABDRHM',
      sex: '男',
      driverType: 3,
      telephone: '0991-5588126',
    },
    {
      driverName: '吴秀英',
      alphabetCode: 'WXY',
      sex: '女',
      driverType: 1,
      mobilePhone: '13817260005',
      driverClass: 'B2',
    },
    { driverName: '黄志明', alphabetCode: 'HZM', sex: '男', driverType: 1, mobilePhone: '13926400002', branchId: 2 },
  ]);
