/*
 * Checks which screen and inputs detailOf chooses for a notification's extras, and loads each
 * chosen screen to compare its class name. Rows with undefined expect no screen at all.
 */
import { detailOf } from './notified-detail';

// Whole screens load here: on a busy machine that takes its time.
vi.setConfig({ testTimeout: 30_000 });

// Ids and types come as numbers and as texts, and the id keeps its form: '7' stays '7'. The text
// 'null' counts like null.
it.each([
  [{ objectType: 10200, id: 7 }, 'OfferDetailPage', { recordId: 7 }],
  [{ objectType: '12000', id: '7' }, 'BillDetailPage', { recordId: '7' }],
  [
    { objectType: 12100, id: 'null', settlementNotificationType: '7' },
    'SettlementBillListPage',
    { settlementStatus: 18 },
  ],
  [{ objectType: 12100, id: null }, 'SettlementBillListPage', { settlementStatus: 13 }],
  [{ objectType: 12100, id: 5, settlementNotificationType: 7 }, 'SettlementDetailPage', { recordId: 5 }],
  [{ objectType: 10001, id: 5 }, 'AppointmentOrderDetailPage', { recordId: 5 }],
  [{ objectType: 12200, id: 5 }, 'CreateOrEditReimbursementPage', { recordId: 5 }],
  [{ objectType: 12001, id: 5 }, undefined, undefined],
  [{ objectType: 12000, id: 'null' }, undefined, undefined],
  [{ objectType: 12100 }, undefined, undefined],
  [{}, undefined, undefined],
])('%o opens %s', async (extras, name, inputs) => {
  const detail = detailOf(extras);
  expect(detail?.inputs).toEqual(inputs);
  // One leading underscore is dropped, so _BillDetailPage also passes as BillDetailPage.
  expect((await detail?.screen())?.name.replace(/^_/, '')).toBe(name);
});
