/*
 * Shapes the statistic rows for incomes and outgoes: a count and an amount beside a payment type
 * and a settlement type, each given as a code and as text. The two records differ in one field,
 * incomeType against outgoType, so other changes usually belong in both.
 */
import { memberOf, number, paged, record, text } from '@api/core/record';
import type { PaymentTypeEnum, SettlementTypeEnum } from './enums';

export class IncomeStatistic extends record({
  rowNumber: number,
  count: number,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  paymentTypeName: text,
  settlementTypeName: text,
  incomeType: text,
  amount: number,
}) {}
export class PagedResultDtoOfIncomeStatistic extends paged(() => IncomeStatistic) {}

export class OutgoStatistic extends record({
  rowNumber: number,
  count: number,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  paymentTypeName: text,
  settlementTypeName: text,
  outgoType: text,
  amount: number,
}) {}
export class PagedResultDtoOfOutgoStatistic extends paged(() => OutgoStatistic) {}
