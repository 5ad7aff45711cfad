/*
 * Lists sample warehouses of two branches and completes them with defaults and ids.
 */
import type { Row } from '../services/service';
import { stored } from './stored';

/**
 * Shared address fields, spread into each warehouse of this district.
 */
const qingpu = {
  provinceCode: '31',
  provinceName: '上海市',
  cityCode: '3101',
  cityName: '市辖区',
  countyCode: '310118',
  countyName: '青浦区',
};
const baiyun = {
  provinceCode: '44',
  provinceName: '广东省',
  cityCode: '4401',
  cityName: '广州市',
  countyCode: '440111',
  countyName: '白云区',
};

/**
 * Entries leave out fields on purpose of the defaults below: the fourth gets type 0, and those
 * without a branchId get branch 1 from stored.
 */
const warehouses: Row[] = [
  { warehouseName: '一号发货仓', warehouseType: 1, contact: '赵建国', mobilePhone: '13800138001', ...qingpu },
  { warehouseName: '二号中转仓', warehouseType: 2, contact: '孙丽', telephone: '021-59728002', ...qingpu },
  { warehouseName: '青浦工业园区华新镇嘉松中路冷链与医药恒温专用仓库', warehouseType: 3, length: 60, width: 24 },
  { warehouseName: '临时堆场', remark: '雨天不可存放纸箱\n夜间无人值守' },
  {
    warehouseName: '白云到货仓',
    warehouseType: 1,
    branchId: 2,
    contact: '何志强',
    mobilePhone: '13900139001',
    ...baiyun,
  },
  { warehouseName: '退货仓', warehouseType: 2, branchId: 2, ...baiyun },
];

/**
 * The defaults stand before the spread, so a warehouse's own type wins. The display sequence
 * follows list order from 1.
 */
export const sampleWarehouses = (): Row[] =>
  stored(
    warehouses.map((warehouse, index) => ({
      isActive: true,
      coordinateType: 0,
      warehouseType: 0,
      displaySequence: index + 1,
      ...warehouse,
    })),
  );
