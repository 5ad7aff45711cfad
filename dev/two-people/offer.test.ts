/*
 * Lets two people work on one offer and checks that what they enter is kept, with `playAll` doing
 * the playing. The totals of both sides and the profit aren't among the entries: `totalsIn`
 * calculates them with the app's own functions, `create` and `change` put them into the record,
 * and `count` gives them as what has to come out. The offer has a `lock` too, so the colleague at
 * times locks or opens it instead of changing it.
 */
import { CreateOrUpdateOfferDto } from '@api/trade/offer-edit';
import { CreateOrEditOfferPage } from '../../src/app/main/offers/create-or-edit-offer.page';
import { priceTotal, profitOf } from '../../src/app/main/offers/offer-prices';
import { branches } from '../sample/branches';
import type { Row } from '../services/service';
import { setUp } from './client';
import { playAll } from './people';
import { enter, enteredFields, isPlaceOf, read } from './records';
import { textOf, type Counted } from './rule';
import type { Screen } from './screen';

const known = enteredFields(CreateOrUpdateOfferDto);
const prices = [null, 1, 2, 5, 10];
const words = ['', '甲', '乙', '丙'];

/** Both sides' totals, and what follows from them. */
const totalsIn = (offer: Row): Row => {
  // The totals come first, since the profit is calculated from them and not from the offer itself.
  const totals = { ...priceTotal('cost', offer, 4), ...priceTotal('fee', offer, 4) };
  return { ...totals, ...profitOf(totals, 4) };
};

const offer: Screen<CreateOrEditOfferPage> = {
  page: CreateOrEditOfferPage,
  kind: 'Pages.Tenant.Offers',
  read: 'Offer/GetOfferForEdit',
  store: 'Offer/CreateOrUpdateOffer',
  lock: 'Offer/Approve?index=1&approve=',

  create: () => {
    const content = {
      ...{ branchId: 1, operationTime: '2026-01-05T08:00:00.000Z', carrierType: 1, chargeUnit: 3 },
      ...{ cargoName: '茶叶', packing: '纸箱', size: '小', numberOfPackage: 5, remark: '甲', senderName: '乙' },
      ...{ startingStationId: 1, startingPlace: branches[0].name, endStationId: 2, endPlace: branches[1].name },
      ...{ fee1UnitPrice: 10, fee2UnitPrice: 5, cost1UnitPrice: 5 },
    };
    return { ...content, ...totalsIn(content) };
  },

  shown: ({ kivDynamicForm }) => kivDynamicForm.values,
  count: (record): Counted => {
    const totals = Object.entries(totalsIn(record)).map(([field, total]) => [field, textOf(total)]);
    return { fields: read(record, known), totals: Object.fromEntries(totals) };
  },

  entries: {
    ...{ remark: words, senderName: words, attachNote: words, numberOfPackage: prices, endStationId: [2, 3] },
    ...{ isContracted: [true, false], contractNumber: words, deliveryMode: [1, 2, 3] },
    ...{ fee1UnitPrice: prices, fee2UnitPrice: prices, cost1UnitPrice: prices, cost2UnitPrice: prices },
  },

  change: (record, field, value) => {
    if (field === 'contractNumber' && !record['isContracted']) return;
    // An unset field counts as false, so entering false there isn't a change and leaves the
    // contract's other fields alone.
    const isNew = field === 'isContracted' && !!record[field] !== value;
    enter(record, field, value);
    // Where this is used, `value` is the contract's switch: on sets all three times to now, off
    // empties them. Number and remark are emptied either way.
    const time = value ? new Date().toISOString() : null;
    const times = { contractTime: time, contractTermFrom: time, contractTermTo: time };
    if (isNew) Object.assign(record, times, { contractNumber: null, contractRemark: null });
    // This comes after the entry, or the stored totals would be those of the old prices.
    Object.assign(record, totalsIn(record));
  },

  isAbout: ({ heading }, field, page) => isPlaceOf(heading, field, (key) => page.l(key)),
};

test('what two people enter into an offer is kept', { timeout: 600_000 }, async () => {
  await setUp(CreateOrEditOfferPage);
  await playAll(offer);
});
