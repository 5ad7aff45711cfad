/*
 * Plays the two-person trial on the form for trips. The object tells playAll how to make a first
 * record, which values to enter, how a record becomes comparable texts with a total, and how a
 * colleague's change spreads to other fields. The colleague's total and the expected one both come
 * from costTotal, so a stored costAmount is held against the costs beside it.
 */
import { CreateOrUpdateTransportationDto } from '@api/transport/transportation-edit';
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import { userConfiguration } from '@platform/framework/user-configuration';
import { costTotal, noCosts } from '../../src/app/main/transportations/costs';
import { CreateOrEditTransportationPage } from '../../src/app/main/transportations/form/create-or-edit-transportation.page';
import { branches } from '../sample/branches';
import { setUp } from './client';
import { playAll } from './people';
import { enter, enteredFields, isPlaceOf, read } from './records';
import type { Screen } from './screen';

const known = enteredFields(CreateOrUpdateTransportationDto);
const costs = [null, 10, 20, 50];
const words = ['', '甲', '乙', '丙'];

const transportation: Screen<CreateOrEditTransportationPage> = {
  page: CreateOrEditTransportationPage,
  kind: 'Pages.Tenant.Transportations',
  read: 'Transportation/GetTransportationForEdit',
  store: 'Transportation/CreateOrUpdateTransportation',

  create: () => ({
    ...{ branchId: 1, operationTime: '2026-01-05T08:00:00.000Z', transportationName: '沪A·D8826', contact: '甲' },
    ...{ transportationType: 1, transportationServiceType: Service.MainLine, senderRemark: '乙' },
    ...{ startingStationId: 1, startingPlace: branches[0].name, endStationId: 2, endPlace: branches[1].name },
    ...{ cost2: 10, paymentUnit2: 1, cost3: 20, paymentUnit3: 1, costAmount: 30, costRemark: '丙' },
  }),

  shown: ({ kivDynamicForm }) => kivDynamicForm.values,
  count: (record) => ({ fields: read(record, known), totals: { costAmount: String(costTotal(record, 2)) } }),

  entries: {
    ...{
      contact: words,
      senderRemark: words,
      costRemark: words,
      distance: costs,
      startingPlace: words,
      endPlace: words,
    },
    ...{ startingStationId: [-1, 1], endStationId: [-1, 2, 3], transportationType: [1, 2, 4] },
    ...{ transportationServiceType: [1, 2, 3, 4], cost2: costs, cost3: costs, cost7: costs, paymentUnit2: [1, 2] },
  },

  // Apart from -1 the two lists of stations share no value, so the stations are equal only when
  // both are missing. Then 3 is entered as the end.
  mend: ({ kivDynamicForm: { values } }) =>
    values.startingStationId === values.endStationId ? { endStationId: 3 } : {},

  change: (record, field, value) => {
    // Has to be compared before enter writes the value; afterwards the two would be equal and
    // noCosts() would never be applied.
    const isNew = record[field] !== value;
    enter(record, field, value);
    if (field === 'transportationType' && isNew) Object.assign(record, noCosts());
    if (field === 'transportationServiceType' && isNew)
      for (const side of ['starting', 'end']) {
        // Entering the same station again puts its branch name back as the place, and only then
        // may a short distance connection empty it. Without a station the place written by hand
        // stays.
        const station = record[side + 'StationId'];
        if (station) enter(record, side + 'StationId', station);
        if (station && value === Service.ShortDistanceConnection) record[side + 'Place'] = '';
      }
    // Comes last, because a new type has replaced costs by then.
    record['costAmount'] = costTotal(record, 2);
  },

  isAbout: ({ heading }, field, page) => isPlaceOf(heading, field, (key) => page.l(key)),
};

test('what two people enter into a trip is kept', { timeout: 600_000 }, async () => {
  await setUp(CreateOrEditTransportationPage);
  // The random costs have no payers.
  userConfiguration.setting.values['TenantSettingNames.PaymentUnitIsRequiredWhenCostGreatThanZero'] = 'false';
  await playAll(transportation);
});
