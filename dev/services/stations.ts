import { texts } from '../texts';
import { records } from './records';
import type { Services } from './service';

export const stationServices: Services = {
  ...records('Warehouse', 'warehouses', {
    required: ['warehouseName'],
    shown: (row) => ({
      warehouseTypeName: row['warehouseType'] ? texts['WarehouseType' + row['warehouseType']] : '',
      administrativeDivision: [row['provinceName'], row['cityName'], row['countyName']].filter(Boolean).join(''),
    }),
  }),
};
