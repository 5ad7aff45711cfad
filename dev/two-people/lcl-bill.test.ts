/*
 * Lets two people work on one bill with cargo lines and checks that what they enter is kept.
 * `lclBill` tells `playAll` how: the user's side works through the page's forms, in `act` and
 * `shown`, the colleague's side alters a plain record, in `change` and `changeMore`, and `follow`
 * then brings its cargo number and charges into line. `count` flattens records of both sides to
 * the same keys, so that they can be compared. A cargo line is known there by its name, as in
 * `name.fee1`, so a new line needs a name of its own.
 */
import { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { sum } from '@kiv/format/sum';
import { upperFirst } from '@platform/first-letter';
import { cargoRows, RelatedCargoes } from '../../src/app/main/bills/lcl/cargo-columns';
import { CargoCharges, type CargoValues } from '../../src/app/main/bills/lcl/cargo-charges';
import { getTitle } from '../../src/app/main/bills/lcl/cargo-list';
import { CreateOrEditLCLBillPage } from '../../src/app/main/bills/lcl/create-or-edit-lcl-bill.page';
import { branches } from '../sample/branches';
import type { Row } from '../services/service';
import { setUp } from './client';
import { playAll } from './people';
import { enter, enteredFields, isPlaceOf, read } from './records';
import { textOf, type Counted, type Fields } from './rule';
import type { Random } from './random';
import type { Screen } from './screen';

const fees = countTo(16).map((n) => 'fee' + n);
const charges = countTo(16).map((n) => 'charge' + n);

const billFields = enteredFields(
  CreateOrUpdateBillDto,
  // The server takes these from the cargo lines.
  /^(lineNumber|cargoName|packing|size|numberOfPackage|(net|gross)Weight|volume|charge(Unit|Amount)|fee\d+|(fee|cost|apportionedCost)Amount|grossProfit.*)$/,
);
const cargoFields = enteredFields(CreateOrUpdateCargoDto, /^(branchId|cargoName)$/);
const cargoColumns = cargoRows(
  RelatedCargoes.columns.map((column) => ({ ...column, hide: false })),
  'Ton',
).flat();

const figures = [null, 1, 2, 5, 10, 20];
const words = ['', '甲', '乙', '丙'];
const cargoEntries: Record<string, readonly unknown[]> = {
  ...{ numberOfPackage: figures, grossWeight: figures, volume: figures, chargeAmount: figures },
  ...{ fee1UnitPrice: figures, fee2UnitPrice: figures, fee1: figures, fee2: figures, fee3: figures },
  ...{ packing: words, size: words },
};

/**
 * Records made here are calculated by the app's own class. `count` rounds to the same places, 4
 * for unit prices and 2 for amounts, and both have to change together.
 */
const costing = new CargoCharges({
  weightUnitIsTon: true,
  numberPrecision: 3,
  monetaryPrecision: 2,
  unitPricePrecision: 4,
});
/** A line after one entry in it as it is stored. */
const calculate = (line: CargoValues, field: string, value: unknown): CargoValues =>
  costing.enter([{ entry: {}, line }], { [field]: value });
const feeTotal = ({ cargoList }: Row): number => sum(cargoList.map((cargo: Row) => cargo['feeAmount']));
const chargeTotal = (bill: Row): number => sum(charges.map((charge) => bill[charge]));

/**
 * `fields` has what stands in the record, and `totals` what a key has to be if it is calculated
 * from the rest: for a charge amount of 10 and a unit price of 5 that is 50 for the fee. `idle`
 * and `loose` only name keys: those that say nothing in this record, and those that can be entered
 * by hand as well as calculated.
 */
function count(record: Row): Counted {
  const { bill, cargoList } = record;
  const fields = read(bill, billFields);
  const totals: Record<string, string> = {};
  // Who pays alone has one charge. Shares are entered by hand.
  const [isOne, total, charged] = [!!Number(bill.paymentMode), feeTotal(record), chargeTotal(bill)];
  if (charged) fields['charges'] = String(charged);
  // With charges of 90 and no fees there is nothing to calculate them from, so 90 stands without a
  // total. With fees of 50 the total is 50, whatever is charged.
  if (total || !charged) totals['charges'] = String(total);
  const shares = isOne ? [] : charges.filter((charge) => bill[charge]);
  if (shares.length === 1) totals[shares[0]] = String(total);
  const idle = isOne ? [...charges] : [];
  const priced: string[] = [];
  totals['cargoNumber'] = `${bill.billNumber}-${sum(cargoList.map((cargo: Row) => cargo['numberOfPackage']))}`;

  for (const cargo of cargoList) {
    const name = textOf(cargo.cargoName);
    if (!name) continue;
    Object.assign(fields, { [name]: String(Number(fields[name] ?? 0) + 1) }, read(cargo, cargoFields, name + '.'));
    // Without an amount a price for all says nothing.
    if (!Number(cargo.chargeAmount)) idle.push(name + '.feeAmountUnitPrice');
    const amount = Number(cargo.chargeAmount) || 0;
    if (cargo.chargeUnit) totals[`${name}.chargeAmount`] = textOf(cargo.volume);
    // A fee without a unit price counts with its share per unit: 5 for an amount of 10 adds 0.5.
    // Without an amount it adds 0.
    const prices = fees.map((fee) => cargo[fee + 'UnitPrice'] || (amount && cargo[fee] / amount));
    totals[`${name}.feeAmount`] = String(sum(fees.map((fee) => cargo[fee])));
    totals[`${name}.feeAmountUnitPrice`] = textOf(round(sum(prices), 4));
    for (const fee of fees) {
      const price = fee + 'UnitPrice';
      // Either may be entered, and makes the other one. Without an amount both stand for themselves.
      if (amount) totals[`${name}.${price}`] = textOf(round((cargo[fee] ?? 0) / amount, 4));
      // A fee that was entered gets no total while the amount or its unit price is missing, so it
      // stands as it is. An empty one does get a total: amount 10 and price 5 give 50.
      if (!cargo[fee] || (amount && cargo[price]))
        totals[`${name}.${fee}`] = textOf(round(amount * (cargo[price] ?? 0), 2));
      priced.push(`${name}.${fee}`, `${name}.${price}`);
    }
  }
  return { fields, totals, idle, loose: [...(isOne ? [] : [...shares, 'charges']), ...priced] };
}

/** What follows from the colleague's changes on his screen. */
function follow(record: Row, before: Row): void {
  const { bill } = record;
  bill.cargoNumber = count(record).totals['cargoNumber'];
  const mode = Number(bill.paymentMode) || 0;
  const [total, old] = [feeTotal(record), feeTotal(before)];
  // With several payers, or with neither payer nor fees changed, the charges stay as somebody
  // entered them.
  if (!mode || (mode === before['bill'].paymentMode && total === old)) return;
  // When only the payer changes and there are no fees, the old charge moves along: 90 in `charge1`
  // becomes 90 in `charge2` for mode 2. When the fees change, their sum replaces it, even if that
  // is 0.
  const charged = total === old ? total || chargeTotal(before['bill']) : total;
  for (const charge of charges) bill[charge] = charge === 'charge' + mode ? charged : null;
}

/** Two of several who pay the whole bill. */
function shareOut(bill: Row, random: Random): Row {
  const [one, other] = random.pick([
    [charges[0], charges[1]],
    [charges[0], charges[2]],
  ]);
  const total = chargeTotal(bill);
  const share = round(total * random.pick([0, 0.5, 0.9, 1]), 2);
  // The second share is the rest and not a product of its own, so both add up to the total: of 50,
  // a share of 45 leaves 5.
  return { paymentMode: 0, [one]: share, [other]: round(total - share, 2) };
}

/**
 * It runs on through all runs and both owners and is never set back, so no name comes twice.
 */
let names = 0;
const newName = (owner: string): string => owner + ++names;

const lclBill: Screen<CreateOrEditLCLBillPage> = {
  page: CreateOrEditLCLBillPage,
  kind: 'Pages.Tenant.Bills',
  read: 'Bill/GetLCLBillForEdit',
  store: 'Bill/CreateOrUpdateLCLBill',
  count,

  create: (random) => {
    const cargo = (cargoName: string): Row => {
      const entries = {
        ...(random.chance(0.8) && { numberOfPackage: 10, volume: 10 }),
        ...(random.chance(0.8) && { fee1UnitPrice: 5 }),
      };
      const blank: CargoValues = { cargoName, cargoType: 1, remark: '甲', chargeUnit: 3 };
      return Object.entries(entries).reduce((line, [field, value]) => calculate(line, field, value), blank);
    };
    const bill = {
      ...{ branchId: 1, operationTime: '2026-01-05T08:00:00.000Z', paymentMode: random.pick([0, 1, 1, 2]) },
      ...{ startingStationId: 1, startingPlace: branches[0].name, endStationId: 2, endPlace: branches[1].name },
      ...{ remark: '甲', senderName: '乙', hasReceipts: true, receiptAmount: 1, receiptCopy: 3 },
      billNumber: newName('L'),
    };
    const record = { bill, cargoList: ['茶叶', '瓷器'].map(cargo) };
    follow(record, { bill: {}, cargoList: [] });
    // Now and then the charge doesn't fit the fees. It is set after `follow`, which would write
    // over it where one person pays.
    if (random.chance(0.2)) record.bill = { ...record.bill, ['charge' + (bill.paymentMode || 1)]: 90 };
    return record;
  },

  shown: ({ kivDynamicForm, cargoes }) => ({
    bill: kivDynamicForm.values,
    cargoList: cargoes.lines().map(({ form }) => form.current()),
  }),

  entries: {
    ...{ remark: words, senderName: words, senderAddress: words, customerCode: words, endPlace: words },
    ...{ endStationId: [-1, 2, 3], paymentMode: [0, 1, 2, 3], deliveryMode: [1, 2, 3], hasReceipts: [true, false] },
    ...{ charge1: figures, charge2: figures },
  },

  follows: (field, value): Fields => (charges.includes(field) ? { charges: value } : {}),

  act: ({ cargoes, kivDynamicForm: { form } }, random): Fields => {
    if (random.chance(0.1)) {
      // What is shared out already is seen first.
      if (Number(form.get('paymentMode'))) {
        form.enter({ paymentMode: 0 });
        return { paymentMode: '' };
      }
      const shares = shareOut(form.current(), random);
      for (const field in shares) form.enter({ [field]: shares[field] });
      const texts = Object.entries(shares).map(([field, value]) => [field, textOf(value)]);
      // The sum is read from the form, since a third charge may still stand there besides the two
      // shares.
      return { ...Object.fromEntries(texts), charges: textOf(chargeTotal(form.current())) };
    }
    const named = cargoes.lines().filter(({ form }) => form.get('cargoName'));
    const action = named.length ? random.pick(['type', 'type', 'type', 'type', 'add', 'remove']) : 'add';
    if (action === 'add') {
      if (named.length === cargoes.lines().length) cargoes.add();
      const cargoName = newName('我');
      cargoes
        .lines()
        .find(({ form }) => !form.get('cargoName'))!
        .form.enter({ cargoName });
      cargoes.takeEntries();
      // `count` gives a name the number of its lines, so `1` is a new line, and the empty text
      // further down is one that has gone.
      return { [cargoName]: '1' };
    }
    const line = random.pick(named);
    const name = line.form.get('cargoName');
    if (action === 'remove') {
      cargoes.remove(line);
      return { [name]: '' };
    }
    const field = random.pick(Object.keys(cargoEntries));
    const value = random.chance(0.3) ? line.form.stored[field] : random.pick(cargoEntries[field]);
    if (textOf(value) === textOf(line.form.get(field))) return {};
    line.form.enter({ [field]: value });
    cargoes.takeEntries();
    return { [`${name}.${field}`]: textOf(value) };
  },

  change: (record, field, value) => {
    // `record` is altered in place, and `follow` needs the old payer and fees to see what changed.
    const before = structuredClone(record);
    const { bill } = record;
    const mode = Number(bill.paymentMode) || 0;
    if (mode && charges.includes(field) && field !== 'charge' + mode) return;
    enter(bill, field, value);
    if (field === 'hasReceipts') bill.receiptAmount = bill.receiptCopy = null;
    follow(record, before);
  },

  changeMore: (record, random) => {
    const before = structuredClone(record);
    const action = random.pick(['type', 'type', 'type', 'type', 'add', 'remove', 'share']);
    if (action === 'share') {
      // The shares have to be taken before the charges are cleared, or the total to share would be
      // 0.
      const shares = shareOut(record['bill'], random);
      for (const charge of charges) record['bill'][charge] = null;
      Object.assign(record['bill'], shares);
    } else if (action === 'add')
      record['cargoList'].push(calculate({ cargoName: newName('他'), cargoType: 1 }, 'fee1', random.pick(figures)));
    else if (action === 'remove') record['cargoList'].pop();
    else if (record['cargoList'].length) {
      const field = random.pick(Object.keys(cargoEntries));
      const cargo = random.pick<Row>(record['cargoList']);
      Object.assign(cargo, calculate({ ...cargo }, field, random.pick(cargoEntries[field])));
    }
    follow(record, before);
  },

  // `fieldsOf` in the player asks this for the keys of `count`, to learn which fields a heading
  // shown to the user stands for. Keys of cargo lines are split at the dot into name and column; a
  // bare name has no column.
  isAbout: ({ heading, stored, entered }, field, page) => {
    if (isPlaceOf(heading, field, (key) => page.l(key))) return true;
    if (heading.startsWith(page.l('HasReceipts'))) return ['receiptAmount', 'receiptCopy'].includes(field);
    if (heading === page.l('PaymentMode')) return charges.includes(field);
    if (heading === page.l('ReceivableAmount')) return field === 'charges' || charges.includes(field);
    if (field === 'charges') return charges.some((charge) => heading === page.l('Bill' + upperFirst(charge)));
    const [name, column] = field.split('.');
    // The row of a removed line has its name as the first word of the stored text.
    if (entered === '已删除') return name === stored?.split(' ')[0];
    const index = page.cargoes.lines().findIndex(({ form }) => form.get('cargoName') === name);
    // A fee and its unit price are one.
    const titles = cargoColumns.filter(
      (one) => one.field!.replace('UnitPrice', '') === column?.replace('UnitPrice', ''),
    );
    const headings = titles.map(({ title }) => `${getTitle(index)} ${page.l(title)}`);
    if (column === 'feeAmountUnitPrice' && heading.startsWith(getTitle(index) + ' ')) return index >= 0;
    const amounts = ['ChargeAmount', 'Volume'].map((title) => `${getTitle(index)} ${page.l(title)}`);
    const amount = column === 'chargeAmount' ? amounts : [];
    // A heading with the line's title alone covers all its fields. A line that the page doesn't
    // have gets index -1 and matches nothing here.
    return index >= 0 && [getTitle(index), ...headings, ...amount].includes(heading);
  },
};

test('what two people enter into a bill and its cargo lines is kept', { timeout: 600_000 }, async () => {
  await setUp(CreateOrEditLCLBillPage);
  await playAll(lclBill);
});
