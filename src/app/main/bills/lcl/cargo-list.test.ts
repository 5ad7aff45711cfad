import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { undeclaredFields } from '@kiv/form/declared-fields';
import { CargoCharges } from './cargo-charges';
import { cargoRows, RelatedCargoes } from './cargo-columns';
import type { CargoLine } from './cargo-line';
import { CargoList } from './cargo-list';

const charges = new CargoCharges({
  weightUnitIsTon: true,
  numberPrecision: 3,
  monetaryPrecision: 2,
  unitPricePrecision: 4,
});
const newCargo = (): CreateOrUpdateCargoDto => new CreateOrUpdateCargoDto({ cargoType: 1, chargeUnit: 1 });

describe('cargo lines of a bill', () => {
  let told: number;
  let list: CargoList;
  const type = (line: CargoLine, values: object): void => {
    line.form.enter(values);
    list.takeEntries();
  };
  const open = (...cargoes: Partial<CreateOrUpdateCargoDto>[]): readonly CargoLine[] => {
    told = 0;
    list = new CargoList(charges, newCargo, () => told++);
    list.load(cargoes.map((cargo) => new CreateOrUpdateCargoDto(cargo)));
    return list.lines();
  };

  it('has a place for all that can be typed into a line', () => {
    const rows = cargoRows(
      RelatedCargoes.columns.map(({ title }) => ({ title })),
      'Ton',
    );
    expect(undeclaredFields(new CreateOrUpdateCargoDto(), rows.flat())).toEqual([]);
  });

  it('sends stored lines unless their name was emptied, and new ones only with entries', () => {
    const [named, nameless] = open({ id: 1, cargoName: '茶叶', feeAmount: 10, row: 'x' }, { id: 2, feeAmount: 5 });
    expect([list.sums()['feeAmount'], told]).toEqual([15, 0]);
    list.add();
    expect(list.toRecords().map(({ id }) => id)).toEqual([1, 2]);
    expect(list.toRecords()[0].toJSON()).toMatchObject({ id: 1, row: 'x', cargoName: '茶叶' });

    type(named, { cargoName: ' ' });
    list.settle();
    expect(list.toRecords().map(({ id }) => id)).toEqual([2]);
    expect([list.sums()['feeAmount'], told]).toEqual([5, 1]);
    type(nameless, { remark: 'r' });
    expect(told).toBe(1);

    const added = list.lines()[2];
    type(added, { numberOfPackage: 3 });
    expect(added.lacksName).toBe(true);
    type(added, { numberOfPackage: null });
    for (const fee1UnitPrice of [5, null]) {
      type(added, { fee1UnitPrice });
    }
    expect([added.lacksName, added.isLeftOut]).toEqual([false, true]);
  });

  it('counts a line whose name is typed anew all the time, also after a save that was refused', () => {
    const [line] = open({ id: 1, cargoName: '茶叶', feeAmount: 10 }, { id: 2, cargoName: '瓷器', feeAmount: 5 });
    for (const cargoName of ['', '绿茶']) type(line, { cargoName });
    list.settle();
    expect([list.sums()['feeAmount'], list.toRecords().length, told]).toEqual([15, 2, 0]);

    type(line, { cargoName: '' });
    list.settle();
    type(line, { cargoName: '红茶' });
    expect([list.sums()['feeAmount'], list.toRecords().length, told]).toEqual([15, 2, 2]);
  });

  it('takes the digits of a field as one change, however slowly they come', () => {
    const [line] = open();
    type(line, { numberOfPackage: 8 });
    for (const fee1 of [1, 10, 100]) type(line, { fee1 });
    expect(line.form.current()).toMatchObject({ chargeAmount: 8, fee1UnitPrice: 12.5, feeAmount: 100 });
    for (const numberOfPackage of [null, 1, 10]) type(line, { numberOfPackage });
    expect(line.form.current()).toMatchObject({ fee1: 125, feeAmount: 125 });
    type(line, { fee1: 100 });
    expect(list.sums()).toMatchObject({ fee1: 100, feeAmount: 100, numberOfPackage: 10 });
  });

  it('takes a price that is typed in place of another one as one change, too', () => {
    const [line] = open({ cargoName: '茶叶', chargeUnit: 1, chargeAmount: 8, fee1: 100, fee1UnitPrice: 12.5 });
    for (const values of [{ fee1UnitPrice: 13 }, { chargeAmount: null }]) type(line, values);
    for (const fee1UnitPrice of [1, null, 6]) type(line, { fee1UnitPrice });
    expect(line.current).toMatchObject({ fee1UnitPrice: 6, fee1: 0, feeAmount: 0 });
  });

  const agreed = { fee1: 3000, fee1UnitPrice: 0.24, feeAmount: 2990 };
  it.each<[string, object, object[]]>([
    ['stored', { chargeAmount: 12345, ...agreed }, []],
    ['entered', { chargeAmount: 12345, ...agreed, fee1: 3100, feeAmount: 3100 }, [{ fee1: 3000 }, { feeAmount: 2990 }]],
    ['of a new line', {}, [{ numberOfPackage: 12345 }, { fee1: 3000 }, { feeAmount: 2990 }]],
  ])('has agreed amounts back after a slip in what makes them: %s', (_name, stored, entries) => {
    const [line] = open({ cargoName: '茶叶', chargeUnit: 1, numberOfPackage: 12345, ...stored });
    const enter = (values: object): void => {
      type(line, values);
    };
    for (const values of entries) enter(values);
    enter({ numberOfPackage: 1234 });
    expect(line.current).not.toMatchObject({ fee1: 3000 });
    enter({ fee2: 5 });
    enter({ fee2: null });
    enter({ numberOfPackage: 12345 });
    expect(line.current).toMatchObject({ fee1: 3000, feeAmount: 2990 });
  });

  it('takes a colleague’s price that arrives between two digits', () => {
    const stored = { id: 1, cargoName: '茶叶', chargeUnit: 3, volume: 20, chargeAmount: 20 };
    const [line] = open(stored);
    type(line, { volume: 2 });
    list.renew([new CreateOrUpdateCargoDto({ ...stored, fee1UnitPrice: 6, fee1: 120, feeAmount: 120 })]);
    expect(line.form.current()).toMatchObject({ volume: 2, fee1: 12 });
    type(line, { volume: 20 });
    expect(line.form.current()).toMatchObject({ chargeAmount: 20, fee1: 120, feeAmount: 120 });
  });

  it('takes a fee that a colleague has deleted, whatever it had come to here', () => {
    const weighed = { id: 1, cargoName: '茶叶', chargeUnit: 3, volume: 10, chargeAmount: 10 };
    const [line] = open({ ...measured, ...weighed });
    type(line, { fee1: 80 });
    list.renew([new CreateOrUpdateCargoDto(weighed)]);
    type(line, { volume: 20 });
    list.decide(false);
    expect([line.current['chargeAmount'], line.current['fee1'] || 0]).toEqual([20, 0]);
  });

  it('drops a fee with the price that has made it, also when a colleague has stored another one meanwhile', () => {
    const stored = { id: 1, cargoName: '茶叶', chargeUnit: 3, ...measured };
    const [line] = open(stored);
    type(line, { fee2UnitPrice: 2 });
    list.renew([new CreateOrUpdateCargoDto({ ...stored, fee1: 70, fee1UnitPrice: 7, feeAmount: 70 })]);
    expect(line.current).toMatchObject({ fee2: 20, feeAmount: 90 });
    type(line, { fee2UnitPrice: null });
    expect([line.current['fee2'] || 0, line.current['feeAmount']]).toEqual([0, 70]);
  });

  it('has a price back when the lump sum in its place was a slip, whatever a colleague has stored meanwhile', () => {
    const stored = { id: 1, cargoName: '茶叶', chargeUnit: 3, fee1UnitPrice: 5 };
    const [line] = open(stored);
    type(line, { fee1: 420 });
    list.renew([new CreateOrUpdateCargoDto({ ...stored, fee2: 30, feeAmount: 30 })]);
    for (const values of [{ fee1: null }, { volume: 10 }]) type(line, values);
    expect(line.current).toMatchObject({ fee1UnitPrice: 5, fee1: 50, fee2: 30, feeAmount: 80 });
  });

  it('has a lump sum back after a slip, also when a colleague has measured the goods meanwhile', () => {
    const stored = { id: 1, cargoName: '茶叶', chargeUnit: 3, fee1: 50, feeAmount: 50 };
    const [line] = open(stored);
    type(line, { fee1: 80 });
    list.renew([new CreateOrUpdateCargoDto({ ...stored, volume: 12, chargeAmount: 12 })]);
    type(line, { fee1: 50 });
    type(line, { volume: 20 });
    expect(line.current).toMatchObject({ chargeAmount: 20, fee1: 50, feeAmount: 50 });
  });

  it('tells two lines that are alike apart after a save that got no answer', () => {
    open({ id: 1, cargoName: '茶叶' });
    for (const cargoName of ['瓷器', '瓷器']) {
      list.add();
      type(list.lines().at(-1)!, { cargoName });
    }
    list.markSent(true);
    list.renew(list.toRecords().map((cargo, index) => new CreateOrUpdateCargoDto({ ...cargo, id: index + 1 })));
    expect(list.toRecords().map(({ id }) => id)).toEqual([1, 2, 3]);
  });

  // Both type into the line as it was opened, and the colleague saves first.
  const measured = { volume: 10, chargeAmount: 10, fee1: 50, fee1UnitPrice: 5, feeAmount: 50, feeAmountUnitPrice: 5 };
  it.each<[string, object, object | object[], object, object, string[], number?]>([
    ['a price, measured by a colleague', {}, { fee1UnitPrice: 10 }, { volume: 3 }, { fee1UnitPrice: 10, fee1: 30 }, []],
    ['a colleague’s price, measured', {}, { volume: 3 }, { fee1UnitPrice: 10 }, { fee1UnitPrice: 10, fee1: 30 }, []],
    ['a new price', measured, { fee1UnitPrice: 6 }, { volume: 20 }, { fee1UnitPrice: 6, fee1: 120 }, []],
    ['a colleague’s new price', measured, { volume: 20 }, { fee1UnitPrice: 6 }, { fee1UnitPrice: 6, fee1: 120 }, []],
    [
      'a lump sum in place of a price, measured by a colleague',
      { fee1UnitPrice: 5 },
      { fee1: 1 },
      { volume: 2 },
      { fee1UnitPrice: null, fee1: 1 },
      ['fee1', 'fee1UnitPrice'],
      10,
    ],
    [
      'a colleague’s lump sum in place of a price, measured',
      { fee1UnitPrice: 5 },
      { volume: 20 },
      { fee1: 30 },
      { fee1UnitPrice: null, fee1: 30 },
      [],
    ],
    [
      'a colleague’s new price, measured for the first time',
      { fee1UnitPrice: 5 },
      { volume: 20 },
      { fee1UnitPrice: 6 },
      { fee1UnitPrice: 6, fee1: 120 },
      [],
    ],
    [
      'a fee, beside a colleague’s charge amount',
      { volume: 10, chargeAmount: 10 },
      { chargeAmount: 5, fee1: 10 },
      { chargeAmount: 1 },
      { fee1UnitPrice: 2, fee1: 10 },
      ['chargeAmount'],
    ],
    [
      'a lump sum beside a colleague’s new price',
      { fee1UnitPrice: 0.24 },
      { fee1: 50 },
      { fee1UnitPrice: 0.3 },
      { fee1UnitPrice: null, fee1: 50 },
      ['fee1UnitPrice', 'fee1'],
      0,
    ],
    [
      'a fee for an amount that a colleague has priced',
      {},
      { chargeAmount: 10, fee1: 20 },
      { fee1UnitPrice: 3 },
      { fee1UnitPrice: 2, fee1: 20 },
      ['fee1UnitPrice', 'fee1'],
      30,
    ],
    [
      'a price instead of a lump sum that a colleague has deleted',
      { fee1: 50, feeAmount: 50 },
      { fee1UnitPrice: 2 },
      { fee1: null },
      { fee1UnitPrice: 2, fee1: 0 },
      [],
    ],
    [
      'an amount with its price, beside a colleague’s lump sum',
      { fee1UnitPrice: 2 },
      { fee1UnitPrice: 2, chargeAmount: 5 },
      { fee1UnitPrice: 3, fee1: 20 },
      { fee1UnitPrice: 2, fee1: 10 },
      ['fee1UnitPrice', 'fee1'],
      20,
    ],
    [
      'a corrected lump sum and its amount, priced by a colleague',
      { fee1: 20, feeAmount: 20 },
      { fee1: 70, chargeAmount: 10 },
      { fee1UnitPrice: 2 },
      { fee1UnitPrice: null, fee1: 70 },
      ['fee1UnitPrice', 'fee1'],
      20,
    ],
    [
      'the price that a colleague, too, has entered instead of a lump sum',
      { fee1: 20, feeAmount: 20 },
      { fee1: null, fee1UnitPrice: 2 },
      { fee1UnitPrice: 2 },
      { fee1UnitPrice: 2, fee1: null },
      [],
    ],
    [
      'an amount that was measured after all, by both alike',
      { fee1UnitPrice: 2 },
      { chargeAmount: 5, volume: 10 },
      { volume: 10 },
      { chargeAmount: 10, fee1: 20 },
      [],
    ],
    [
      'a unit, weighed by a colleague',
      { grossWeight: 12.3, volume: 10, chargeAmount: 10, fee1UnitPrice: 2, fee1: 20, feeAmount: 20 },
      { chargeUnit: 2 },
      { grossWeight: 12.345 },
      { chargeAmount: 12.345, fee1: 24.69 },
      [],
    ],
    [
      'a lump sum for goods that both measure',
      {},
      [{ fee1: 80 }, { volume: 20 }],
      { volume: 12 },
      { chargeAmount: 20, fee1UnitPrice: null, fee1: 80 },
      ['volume'],
    ],
    [
      'a lump sum and another unit, measured by a colleague in the old one',
      { numberOfPackage: 4 },
      [{ fee1: 80 }, { chargeUnit: 1 }],
      { volume: 12 },
      { chargeAmount: 4, fee1UnitPrice: null, fee1: 80 },
      [],
    ],
    [
      'a fee, beside packages by which a colleague charges',
      { ...measured, numberOfPackage: 4 },
      [{ fee1: 30 }, { numberOfPackage: 5 }],
      { chargeUnit: 1 },
      { chargeAmount: 5, fee1UnitPrice: 6, fee1: 30 },
      ['fee1', 'fee1UnitPrice'],
      20,
    ],
    [
      'a price beside an older lump sum, measured by a colleague',
      {},
      [{ fee1: 80 }, { fee1UnitPrice: 6 }],
      { volume: 20 },
      { fee1UnitPrice: 6, fee1: 120 },
      [],
    ],
    [
      'a price in place of a lump sum, measured by a colleague',
      { fee1: 50, feeAmount: 50 },
      [{ fee1UnitPrice: 6 }, { fee1: null }],
      { volume: 20 },
      { fee1UnitPrice: 6, fee1: 120 },
      [],
    ],
    [
      'nothing for goods that a colleague has priced beside the lump sum',
      { fee1: 50, feeAmount: 50 },
      [{ fee1: null }, { volume: 20 }],
      { fee1UnitPrice: 6 },
      { fee1UnitPrice: null, fee1: null },
      ['fee1UnitPrice', 'fee1'],
      50,
    ],
    [
      'what a fee came to with another volume, whatever is asked beside it',
      measured,
      [{ fee1: 42 }, { volume: 12 }, { packing: '木箱' }],
      { packing: '纸箱' },
      { fee1UnitPrice: 4.2, fee1: 50.4 },
      ['packing'],
    ],
    [
      'trucks that a colleague has counted anew',
      { chargeUnit: 5, chargeAmount: 2, fee1UnitPrice: 300, fee1: 600 },
      { packing: '木箱' },
      { chargeAmount: 3 },
      { chargeAmount: 3, fee1: 900 },
      [],
    ],
    [
      'packages, though the unit measures nothing',
      { volume: 350, numberOfPackage: 8, chargeAmount: 350 },
      [{ chargeUnit: 1 }, { fee1UnitPrice: 50 }, { chargeUnit: 8 }],
      { grossWeight: 2 },
      { chargeAmount: 8, fee1: 400 },
      [],
    ],
    [
      'nothing in place of a fee that was deleted before its measure',
      measured,
      [{ fee1: null }, { volume: null }],
      { fee3: 0, grossWeight: 2 },
      { fee1: null, fee1UnitPrice: null },
      [],
    ],
    [
      'nothing for goods that aren’t measured any more, in place of an older lump sum',
      { volume: 10, chargeAmount: 10, fee1: 500, feeAmount: 500 },
      [{ fee1: 420 }, { volume: null }],
      { grossWeight: 2 },
      { fee1: null },
      [],
    ],
    [
      'a total that was agreed on, beside a colleague’s fee',
      measured,
      { feeAmount: 40 },
      { fee2: 24 },
      { fee1: 50, fee2: 24, feeAmount: 40 },
      ['feeAmount'],
    ],
    [
      'a fee whose price was deleted before the goods were measured anew',
      measured,
      [{ fee1UnitPrice: null }, { volume: 20 }],
      { numberOfPackage: 4 },
      { chargeAmount: 20, fee1UnitPrice: null, fee1: 50 },
      [],
    ],
    [
      'a colleague’s lump sum, beside a unit price that was a slip',
      {},
      [{ fee1: 5 }, { packing: '木箱' }, { fee1: null }, { fee1UnitPrice: 6 }, { volume: 20 }, { fee1UnitPrice: null }],
      { fee1: 80 },
      { fee1UnitPrice: null, fee1: 80 },
      [],
    ],
    [
      'a colleague’s lump sum in place of a unit price that the user has deleted',
      { fee1UnitPrice: 5 },
      { fee1UnitPrice: null },
      { fee1: 80 },
      { fee1UnitPrice: null, fee1: 80 },
      [],
    ],
    [
      'nothing for goods that a colleague has measured for a deleted unit price',
      { fee1UnitPrice: 5 },
      { fee1UnitPrice: null },
      { volume: 20 },
      { fee1UnitPrice: null, fee1: null },
      [],
    ],
    [
      'a lump sum that is back without a unit price, beside a colleague’s fee',
      { volume: 10, chargeAmount: 10 },
      [{ fee1: 420 }, { fee1UnitPrice: 12 }, { packing: '木箱' }, { fee1UnitPrice: null }],
      { fee2: 80 },
      { fee1UnitPrice: null, fee1: 420, fee2: 80, feeAmount: 500 },
      [],
    ],
    [
      'what a deleted unit price has made of the volume that a colleague has deleted',
      measured,
      [{ volume: 20 }, { fee1UnitPrice: null }],
      { volume: null },
      { fee1UnitPrice: null, fee1: 100 },
      ['volume'],
      0,
    ],
    [
      'what a deleted unit price has made of a colleague’s volume',
      measured,
      [{ fee1UnitPrice: null }, { packing: '木箱' }],
      { volume: 20 },
      { fee1UnitPrice: null, fee1: 100 },
      [],
    ],
  ])('charges a line that two people fill in: %s', (_name, stored, mine, theirs, expected, asked, taken) => {
    const fill = (entries: object | object[]): CargoLine => {
      const [line] = open({ id: 1, cargoName: '茶叶', chargeUnit: 3, ...stored });
      for (const entry of [entries].flat()) type(line, entry);
      return line;
    };
    const saved = fill(theirs).toRecord();
    const line = fill(mine);
    list.renew([saved]);
    expect(line.form.conflicts()).toEqual(asked);
    expect(line.form.current()).toMatchObject({ feeAmount: (expected as { fee1: number }).fee1 ?? 0, ...expected });
    list.decide(false);
    list.renew([saved]); // what was answered isn't asked again
    expect([line.form.conflicts(), line.form.get('fee1') || 0]).toEqual([
      [],
      taken ?? (expected as { fee1: number }).fee1 ?? 0,
    ]);
  });

  it.each([
    ['price', { fee1UnitPrice: 6, fee1: 60, feeAmount: 60 }, ['fee1UnitPrice']],
    ['volume', { volume: 12, chargeAmount: 12, fee1: 60, feeAmount: 60 }, ['volume']],
  ])('keeps what a fee came to with a later volume, and asks about a colleague’s %s', (_name, theirs, asked) => {
    const stored = { id: 1, cargoName: '茶叶', chargeUnit: 3, ...measured };
    const [line] = open(stored);
    for (const entry of [{ fee1: 47 }, { volume: 20 }]) {
      line.form.enter(entry);
      list.takeEntries();
    }
    list.renew([new CreateOrUpdateCargoDto({ ...stored, ...theirs })]);
    expect(line.form.conflicts()).toEqual(asked);
    list.decide(true);
    expect(line.current).toMatchObject({ fee1UnitPrice: 4.7, fee1: 94, feeAmount: 94 });
  });

  const priced = { fee1UnitPrice: 2, feeAmountUnitPrice: 2 };
  it.each<[string, object, object, object, string[], object?]>([
    [
      'has deleted the fee that was sent',
      { volume: 10, chargeAmount: 10 },
      { volume: 20, fee1UnitPrice: 2 },
      { volume: 20, chargeAmount: 20 },
      ['fee1UnitPrice', 'fee1'],
    ],
    ['has entered a fee', priced, { volume: 10 }, { ...priced, fee1: 20, feeAmount: 20 }, []],
    [
      'has deleted the same unit price',
      measured,
      { volume: null, fee1UnitPrice: null },
      { ...measured, fee1UnitPrice: null },
      ['volume'],
    ],
    ['has priced what was sent', {}, { fee1: 40 }, { ...priced, fee1: 40, feeAmount: 40 }, [], { volume: 20 }],
  ])('asks after a save without an answer only what is open: a colleague %s', (...row) => {
    const [, stored, mine, theirs, asked, later] = row;
    const cargo = { id: 1, cargoName: '茶叶', chargeUnit: 3 };
    const [line] = open({ ...cargo, ...stored });
    type(line, mine);
    list.markSent(true);
    if (later) type(line, later);
    list.renew([new CreateOrUpdateCargoDto({ ...cargo, ...theirs })]);
    expect(line.form.conflicts()).toEqual(asked);
    list.decide(false);
    expect(line.current['fee1'] || 0).toBe((theirs as { fee1?: number }).fee1 ?? 0);
  });

  it.each<[string, object, object[], number, Record<string, number | null>?]>([
    ['a new line', {}, [{ fee1UnitPrice: 1.2 }, { volume: 300 }], 0],
    ['one with a colleague’s fee', {}, [{ fee1UnitPrice: 1.2 }, { volume: 300 }], 0, { fee2: 80 }],
    ['a lump sum', {}, [{ fee1: 420 }, { fee1UnitPrice: 1.2 }, { volume: 300 }], 420],
    ['a stored price', measured, [{ fee1UnitPrice: 12 }], 50],
    ['a stored price, with a colleague’s fee', measured, [{ fee1UnitPrice: 12 }], 50, { fee2: 80 }],
    [
      'a lump sum that a colleague has deleted',
      { fee1: 420, feeAmount: 420 },
      [{ fee1UnitPrice: 12 }],
      0,
      { fee1: null, feeAmount: null },
    ],
  ])('knows what stood before a price, also when a save without an answer has stored that: %s', (...row) => {
    const [, stored, entries, fee, theirs = {}] = row;
    const [line] = open({ id: 1, cargoName: '茶叶', chargeUnit: 3, ...stored });
    for (const entry of entries) type(line, entry);
    list.markSent(true);
    const [sent] = list.toRecords();
    type(line, { fee1UnitPrice: null });
    list.renew([new CreateOrUpdateCargoDto({ ...sent, ...theirs })]);
    expect([line.current['fee1'] || 0, line.current['feeAmount'] || 0, line.form.conflicts()]).toEqual([
      fee,
      fee + (theirs.fee2 ?? 0),
      [],
    ]);
  });

  const weighed = { volume: 300, chargeAmount: 300 };
  it.each<[string, object | undefined, object[], object[], number]>([
    ['a price', weighed, [{ fee1UnitPrice: 1.2 }], [{ fee1UnitPrice: null }], 0],
    ['a volume', weighed, [{ volume: 30 }, { fee1UnitPrice: 1.2 }], [{ volume: 300 }], 360],
    [
      'a price beside a lump sum that was typed back',
      { ...weighed, fee1: 420, feeAmount: 420 },
      [{ fee1UnitPrice: 1.2 }, { fee1: 420 }],
      [{ fee1UnitPrice: null }],
      420,
    ],
    ['a fee of a new line', undefined, [{ cargoName: '茶叶' }, { fee1: 420 }], [{ fee1: null }], 0],
  ])('goes on after a save without an answer as if nothing had been read: %s', (...row) => {
    const [, stored, sent, later, fee] = row;
    for (const isReadFirst of [true, false]) {
      const [line] = open(...(stored ? [{ id: 1, cargoName: '茶叶', chargeUnit: 3, ...stored }] : []));
      for (const entry of sent) type(line, entry);
      list.markSent(true);
      const [record] = list.toRecords();
      const read = (): unknown => list.renew([new CreateOrUpdateCargoDto({ ...record, id: 1 })]);
      if (isReadFirst) read();
      for (const entry of later) type(line, entry);
      if (!isReadFirst) read();
      expect([line.current['fee1'] || 0, line.current['feeAmount'] || 0, line.form.conflicts()]).toEqual([
        fee,
        fee,
        [],
      ]);
    }
  });

  it('leaves out what was taken back after a save without an answer', () => {
    const stored = { id: 1, cargoName: '茶叶' };
    const [line] = open(stored);
    for (const size of ['大', '']) {
      line.form.enter({ size });
      list.takeEntries();
      if (size) list.markSent(true);
    }
    list.renew([new CreateOrUpdateCargoDto({ ...stored, size: '大' })]);
    expect([line.current['size'], line.form.get('size')]).toEqual(['', '']);
  });

  it('keeps a line to write in', () => {
    const [line] = open({ id: 1, cargoName: '茶叶', feeAmount: 10 });
    list.remove(line);
    expect(list.lines()).toHaveLength(1);
    expect([list.toRecords(), list.sums()['feeAmount'], told]).toEqual([[], 0, 1]);
  });
});
