/*
 * Shapes one row of an outsourcing bill statistic, a count plus the common bill figures for a
 * partner, outsourcing type and transportation mode, and the paged result that holds such rows.
 */
import { id, memberOf, number, paged, record, text } from '@api/core/record';
import type { TransportationModeEnum } from '@api/waybills/enums';
import type { OutsourcingTypeEnum } from './enums';
import { outsourcingBillFigures } from './outsourcing-bill-records';

/**
 * The figures are spread last, so a figure with the same name as a field above would replace it.
 */
export class OutsourcingBillStatistic extends record({
  rowNumber: number,
  count: number,
  partnerId: id,
  partnerName: text,
  outsourcingType: memberOf<typeof OutsourcingTypeEnum>(),
  transportationMode: memberOf<typeof TransportationModeEnum>(),
  outsourcingTypeName: text,
  transportationModeName: text,
  ...outsourcingBillFigures,
}) {}
export class PagedResultDtoOfOutsourcingBillStatistic extends paged(() => OutsourcingBillStatistic) {}
