import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { KivFormPageBase } from '@kiv/form/form-page-base';
import { userConfiguration } from '@platform/framework/user-configuration';
import { calm, setUp } from './two-people/client';

const payments = () => import('../src/app/main/payments/payment-form.pages');

// The stories run in a production build. What a form says only in development is heard here.
it.each<[string, () => Promise<object>, object?]>([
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
  ['EditSettlementPage', () => import('../src/app/main/settlements/edit-settlement.page')],
  [
    'CreateOrEditTransportationPage',
    () => import('../src/app/main/transportations/form/create-or-edit-transportation.page'),
  ],
  ['CreateOrEditTruckPage', () => import('../src/app/main/trucks/create-or-edit-truck.page')],
  ['CreateOrEditWarehousePage', () => import('../src/app/main/warehouses/create-or-edit-warehouse.page')],
])('every row of %s writes what the server takes', async (name, load, inputs) => {
  userConfiguration.localization.values = { Nuv: {} }; // some definitions read texts at once
  const page = ((await load()) as Record<string, Type<KivFormPageBase<object>>>)[name];
  await setUp(page);
  const fixture = TestBed.createComponent(page);
  for (const [input, value] of Object.entries({ recordId: 1, ...inputs })) fixture.componentRef.setInput(input, value);
  fixture.detectChanges();
  await calm();
  expect(fixture.componentInstance.isOpen()).toBe(true);
  expect(fixture.componentInstance.kivDynamicForm.elements()).not.toHaveLength(0);
});
