/**
 * Lists the form pages for a test that opens them one after another. The name must be exactly the
 * name under which the loaded module exports the page, because the page is picked from the module
 * by it; the income and outgo pages therefore share this one loader. The inputs are set on the
 * page over a default recordId of 1, so they are needed only where another record or a further
 * input, such as a bill, is wanted.
 */
const payments = () => import('../src/app/main/payments/payment-form.pages');

/** Each form by the name of its page, with a record of the samples. */
export const forms: [name: string, load: () => Promise<object>, inputs?: object][] = [
  ['AppointmentOrderDetailPage', () => import('../src/app/main/appointment-orders/appointment-order-detail.page')],
  ['CreateOrEditBillPage', () => import('../src/app/main/bills/form/create-or-edit-bill.page'), { recordId: 1002 }],
  [
    'CreateOrEditLCLBillPage',
    () => import('../src/app/main/bills/lcl/create-or-edit-lcl-bill.page'),
    { recordId: 1001 },
  ],
  ['CreateOrEditDriverPage', () => import('../src/app/main/drivers/create-or-edit-driver.page')],
  ['CreateOrEditIncomePage', payments],
  ['CreateOrEditOfferPage', () => import('../src/app/main/offers/create-or-edit-offer.page')],
  ['CreateOrEditOutgoPage', payments],
  [
    'CreateOrEditOutsourcingBillPage',
    () => import('../src/app/main/outsourcing-bills/create-or-edit-outsourcing-bill.page'),
    { bill: { id: 1000 } },
  ],
  ['CreateOrEditReimbursementPage', () => import('../src/app/main/reimbursements/create-or-edit-reimbursement.page')],
  ['EditSettlementPage', () => import('../src/app/main/settlements/edit-settlement.page'), { recordId: 10 }],
  [
    'CreateOrEditTransportationPage',
    () => import('../src/app/main/transportations/form/create-or-edit-transportation.page'),
  ],
  ['CreateOrEditTruckPage', () => import('../src/app/main/trucks/create-or-edit-truck.page')],
  ['CreateOrEditWarehousePage', () => import('../src/app/main/warehouses/create-or-edit-warehouse.page')],
];
