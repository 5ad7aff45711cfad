import type { Load } from '@kiv/list/list-page-base';
import type { PaymentFormPageBase } from '../payments/payment-form-page-base';
import type { PaymentListPageBase } from '../payments/payment-list-page-base';

/* eslint-disable @typescript-eslint/no-explicit-any -- both kinds of payment */
type PaymentForm = Load<PaymentFormPageBase<any, any>>;
type PaymentList = Load<PaymentListPageBase<any, any>>;
/* eslint-enable */

/** Money that comes in for a settlement: the fields that tell of it, and the screens that record and list it. */
export const income = {
  amount: 'receivableAmount',
  done: 'received',
  open: 'unreceived',
  titles: { amount: 'ReceivableAmount', done: 'Received', open: 'Unreceived', list: 'RelatedIncomes' },
  settled: '已结清',
  rights: 'Pages.Tenant.Incomes',
  icon: 'arrow-down-circle-outline',
  payment: 'incomeId',
  list: (() => import('../payments/incomes/income-list.page').then((m) => m.IncomeListPage)) as PaymentList,
  form: (() =>
    import('../payments/incomes/create-or-edit-income.page').then((m) => m.CreateOrEditIncomePage)) as PaymentForm,
} as const;

/** Money that goes out for it. */
export const outgo = {
  amount: 'payableAmount',
  done: 'paid',
  open: 'unpaid',
  titles: { amount: 'PayableAmount', done: 'Paid', open: 'Unpaid', list: 'RelatedOutgoes' },
  settled: '已付清',
  rights: 'Pages.Tenant.Outgoes',
  icon: 'arrow-up-circle-outline',
  payment: 'outgoId',
  list: (() => import('../payments/outgoes/outgo-list.page').then((m) => m.OutgoListPage)) as PaymentList,
  form: (() =>
    import('../payments/outgoes/create-or-edit-outgo.page').then((m) => m.CreateOrEditOutgoPage)) as PaymentForm,
} as const;

export type Side = typeof income | typeof outgo;
export const sides: readonly Side[] = [income, outgo];
