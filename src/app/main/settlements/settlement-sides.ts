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
  list: () => import('../payments/payment-list.pages').then((m) => m.IncomeListPage),
  form: () => import('../payments/payment-form.pages').then((m) => m.CreateOrEditIncomePage),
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
  list: () => import('../payments/payment-list.pages').then((m) => m.OutgoListPage),
  form: () => import('../payments/payment-form.pages').then((m) => m.CreateOrEditOutgoPage),
} as const;

export type Side = typeof income | typeof outgo;
export const sides: readonly Side[] = [income, outgo];
