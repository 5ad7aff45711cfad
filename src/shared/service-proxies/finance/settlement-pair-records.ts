/*
 * Defines rows that pair a settlement with the bill, outsourcing bill or transportation it is
 * listed with, and a page class for each pairing. The two halves stay whole list records under
 * separate keys.
 */
import { nested, paged, record } from '@api/core/record';
import { TransportationListDto } from '@api/transport/transportation-records';
import { BillListDto } from '@api/waybills/bill-records';
import { OutsourcingBillListDto } from './outsourcing-bill-records';
import { SettlementListDto } from './settlement-records';

/**
 * The keys settlement and bill are also those of the matching filter, so a field has the same path
 * in the filter and in the row if both declare it.
 */
export class SettlementAndBillListDto extends record({
  settlement: nested(() => SettlementListDto),
  bill: nested(() => BillListDto),
}) {}
export class PagedResultDtoOfSettlementAndBillListDto extends paged(() => SettlementAndBillListDto) {}

export class SettlementAndOutsourcingBillListDto extends record({
  settlement: nested(() => SettlementListDto),
  outsourcingBill: nested(() => OutsourcingBillListDto),
}) {}
export class PagedResultDtoOfSettlementAndOutsourcingBillListDto extends paged(
  () => SettlementAndOutsourcingBillListDto,
) {}

export class SettlementAndTransportationListDto extends record({
  settlement: nested(() => SettlementListDto),
  transportation: nested(() => TransportationListDto),
}) {}
export class PagedResultDtoOfSettlementAndTransportationListDto extends paged(
  () => SettlementAndTransportationListDto,
) {}
