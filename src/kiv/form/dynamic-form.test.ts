/*
 * Exercises KivDynamicForm, its form group and KivFollowing with small records, a fake clock and a
 * server that knows no customized layout. Many tests take the same path: `init` gets rows and a
 * record, `enter` changes fields, `renew` lays a newer stored record beneath, and `value` and
 * `conflicts` tell what came of it. Callbacks of `valueChanges` run once the clock has been
 * advanced or `settle` is awaited, or at once with a rest of 0. `restart` and `total` are set up
 * before the entries they act on.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { CustomizedSettingServiceProxy } from '@api/app-services/customized-setting-service';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { dateTime, flag as box, nested, number as amount, record, text as words } from '@api/core/record';
import type { KivFormElement } from './definition';
import { KivDynamicForm } from './dynamic-form';
import { KivFollowing } from './following';
import { flag, number, period, section, text } from './rows';

class Place extends record({ city: words }) {}
class Order extends record({
  name: words,
  weight: amount,
  fee: amount,
  kind: amount,
  done: box,
  time: dateTime,
  place: nested(() => Place),
}) {}

/**
 * Knows neither weight nor kind, so a row for one of these can be read from an Order but would be
 * lost on sending.
 */
class SentOrder extends record({ name: words, place: nested(() => Place) }) {}

describe('KivDynamicForm', () => {
  let form: KivDynamicForm<Order>;

  beforeEach(() => {
    // Rest periods pass only when a test advances the clock, so both sides of a limit can be
    // checked exactly.
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      providers: [
        KivDynamicForm,
        { provide: CustomizedSettingServiceProxy, useValue: { getCustomizedFormSetting: () => of(null) } },
      ],
    });
    form = TestBed.inject<KivDynamicForm<Order>>(KivDynamicForm);
  });
  afterEach(() => vi.useRealTimers());

  const init = (settings: KivFormElement[], values: Partial<Order> = {}): Promise<Order> =>
    form.init({ update: '', setting: CustomizedFormSettingEnum.BillEdit, settings }, new Order(values));

  it('edits records inside without touching the one it was opened with', () => {
    const place = new Place({ city: '上海' });
    form.form.load(new Order({ place }));
    // A dotted name reaches into the record inside. The form has to change a copy, because whoever
    // opened it still holds `place`.
    form.form.enter({ 'place.city': '广州' });
    expect([place.city, form.values.place?.city, form.form.get('place.city')]).toEqual(['上海', '广州', '广州']);
    // The copy must keep its class; a plain object with the same fields would not do.
    expect(form.values.place).toBeInstanceOf(Place);
  });

  it('tells a field once it has rested, the last value only, and none that is like the present one', () => {
    const heard: unknown[] = [];
    form.form.load(new Order({ name: 'a', kind: 1 }));
    form.valueChanges(['name', 'kind'], (value) => heard.push(value));
    // The text '1' counts as the number 1 that was loaded, so `kind` is not told.
    form.patchValue({ kind: '1' as never });
    for (const name of ['ab', 'abc']) form.patchValue({ name });
    // Without a period of its own a callback waits 500 ms: silent at 499, told at 500, and 'ab' is
    // skipped.
    vi.advanceTimersByTime(499);
    expect(heard).toEqual([]);
    vi.advanceTimersByTime(1);
    form.patchValue({ name: 'x' });
    // Within the rest the name returns to 'abc', which was told last, so there is nothing new to
    // tell.
    form.patchValue({ name: 'abc' });
    vi.advanceTimersByTime(500);
    expect(heard).toEqual(['abc']);
  });

  it('carries out before a save what was typed last, with all that follows from it', async () => {
    form.form.load(new Order());
    const priced = vi.fn();
    form.valueChanges('weight', async (weight) => {
      priced(weight);
      await Promise.resolve(); // the server's price
      form.patchValue({ fee: weight! * 10 });
    });
    form.valueChanges('fee', (fee) => form.patchValue({ name: `${fee}` }));
    form.patchValue({ weight: 3 });
    // The clock has not moved. `settle` tells the waiting weight at once, awaits the answer and
    // goes on with what it brought: 3 makes the fee 30, and 30 makes the name '30'.
    await form.settle();
    expect(form.value).toMatchObject({ weight: 3, fee: 30, name: '30' });
    // The rest that began with the patch would be over by now; it must not ask for the price a
    // second time.
    vi.advanceTimersByTime(1000);
    expect(priced.mock.calls).toEqual([[3]]);
  });

  it('waits for all answers that a field has asked for, not only for the latest', async () => {
    form.form.load(new Order());
    const answers: (() => void)[] = [];
    // With a rest of 0 each patch reaches the callback at once, so two promises are open before
    // `settle` is called.
    form.valueChanges('weight', () => new Promise<void>((resolve) => answers.push(resolve)), 0);
    form.patchValue({ weight: 1 });
    form.patchValue({ weight: 2 });
    let isSettled = false;
    void form.settle().then(() => (isSettled = true));
    // The later question is answered first. The one for weight 1 is still open, and its answer
    // could yet change the form.
    answers[1]();
    // Moves no time, but lets the promise callbacks that are due run.
    await vi.advanceTimersByTimeAsync(0);
    expect(isSettled).toBe(false);
    answers[0]();
    await vi.advanceTimersByTimeAsync(0);
    expect(isSettled).toBe(true);
  });

  it('ends a save whose fields keep changing each other, and stays silent once the screen is left', async () => {
    form.form.load(new Order({ weight: 0, fee: 0 }));
    // Each callback raises the other's field by one, so there is no state in which both are at
    // rest.
    form.valueChanges('weight', (weight) => form.patchValue({ fee: weight! + 1 }));
    form.valueChanges('fee', (fee) => form.patchValue({ weight: fee! + 1 }));
    form.patchValue({ weight: 1 });
    // Has to give up after a limited number of rounds, or this line would wait forever.
    await form.settle();
    const { weight } = form.value;
    // Destroys the form as leaving its screen does. A rest that is still running must not patch it
    // afterwards.
    TestBed.resetTestingModule();
    vi.advanceTimersByTime(2000);
    expect(form.value.weight).toBe(weight);
  });

  it('keeps what the user has changed beneath a newer record, empties what is missing there, and names what differs', async () => {
    await init([text('Name'), number('Weight'), text('Kind')], { name: 'a', weight: 1, kind: 1, fee: 5 });
    form.form.enter({ name: 'b', weight: 2 });
    form.renew(new Order({ name: 'c', weight: 1, kind: 2 }));
    // The name was changed on both sides and stays 'b' for now. The weight was changed only here,
    // the kind only in the record. The fee is missing from the newer record and is emptied;
    // toEqual doesn't tell undefined from absent.
    expect(form.value).toEqual({ name: 'b', weight: 2, kind: 2 });
    expect(form.conflicts()).toEqual([{ titles: ['Name'], stored: 'c', entered: 'b' }]);
    expect([form.decide(true), form.conflicts(), form.value.name]).toEqual([[], [], 'b']);

    // An own save without an answer is nobody else's.
    form.form.markSent(true);
    form.form.enter({ name: 'd' });
    // The record now holds 'b' and 2, just what was marked as sent, so the later 'd' lies on top
    // of it without a question.
    form.renew(new Order({ name: 'b', weight: 2 }));
    expect([form.conflicts(), form.value.name]).toEqual([[], 'd']);
    // The entries lead back to the stored values one by one. A box that was ticked and unticked
    // equals one for which the record has no value.
    for (const values of [{ name: 'x', weight: 3 }, { name: 'b' }, { weight: 2 }, { done: true }, { done: false }])
      form.form.enter(values);
    expect(form.form.hasChanges).toBe(false);
  });

  it('asks about what was typed back while somebody else has changed it', async () => {
    await init([text('Name')], { name: 'a' });
    // 'a' is what the form was opened with, but having been typed it counts as an entry: the newer
    // 'c' doesn't silently replace it.
    for (const name of ['b', 'a']) form.form.enter({ name });
    form.renew(new Order({ name: 'c' }));
    expect(form.conflicts()).toMatchObject([{ stored: 'c', entered: 'a' }]);
    // Passing through the stored 'c' must not settle the question while typing goes on.
    for (const name of ['c', 'cd']) form.form.enter({ name }); // on the way to something else
    expect(form.conflicts()).toMatchObject([{ stored: 'c', entered: 'cd' }]);
    expect([form.decide(false), form.value.name, form.conflicts()]).toEqual([[], 'c', []]);
  });

  const [known, mine, theirs] = [
    { name: '江苏', kind: 1, weight: 2, done: true, fee: 5 },
    { name: '江苏', kind: 1, weight: 4, done: false, fee: null },
    { name: '上海', kind: 3, weight: 9, done: true, fee: 7 },
  ];
  it.each([
    ['the own one', true, mine],
    ['somebody else’s', false, theirs],
  ])('keeps %s of what is one decision as a whole, and names all of it', async (_name, isMine, expected) => {
    // The first row writes name, kind and weight, which are therefore decided together. Only the
    // weight is entered below, yet the own side is '江苏 1 4' as a whole and not a mixture with 上海.
    await init([text('Name', { fields: ['kind', 'weight'] }), flag('Done'), number('Fee')], known);
    form.restart('done', () => ({ fee: null }));
    form.form.enter({ weight: 4 });
    form.form.enter({ done: false });
    form.renew(new Order(theirs));
    // The box is asked about although its stored value is still true: unticking it emptied the
    // fee, which somebody else has moved from 5 to 7.
    expect(form.conflicts()).toMatchObject([
      { stored: '上海 3 9', entered: '江苏 1 4' },
      { stored: '是', entered: '否' },
      { stored: '7', entered: '' },
    ]);
    form.decide(isMine);
    expect([form.value, form.conflicts()]).toEqual([expected, []]);
  });

  it('sets aside what was entered in rows that are locked by now, until they can be changed again', async () => {
    await init([text('Name'), number('Weight'), number('Fee')], { name: 'a', weight: 1, fee: 5 });
    // The lock depends on the stored record, so it comes and goes with `renew` and not with what
    // is typed.
    form.mark(() => ({ Weight: { readonly: form.stored.done } }));
    form.restart('weight', () => ({ fee: null })); // what follows from a locked entry goes with it
    form.form.enter({ name: 'b', weight: 2 }); // as a licence or an order brings them
    expect(form.value.fee).toBeNull();
    const titlesOf = (rows: readonly KivFormElement[]) => rows.map(({ title }) => title);
    const stored = { name: 'a', weight: 1, fee: 5 };
    // The weight goes back to 1, and the fee that its entry had emptied goes back to 5. The name
    // isn't locked and stays 'b'.
    const { lost } = form.renew(new Order({ ...stored, done: true }));
    expect([titlesOf(lost), form.value]).toEqual([['Weight'], { ...stored, name: 'b', done: true }]);
    // The same record again reports nothing: a row is named when it is set aside, not at each
    // renewal while it stays so.
    expect(form.renew(new Order({ ...stored, done: true }))).toEqual({ lost: [], back: [] });
    // Without `done` the lock is gone, and the weight returns together with the emptied fee.
    expect(titlesOf(form.renew(new Order(stored)).back)).toEqual(['Weight']);
    expect(form.value).toEqual({ name: 'b', weight: 2, fee: null });
    // With `true` the unlocked name is set aside as well. The values then equal the stored ones,
    // yet the form still reports changes.
    expect(titlesOf(form.renew(new Order(stored), true).lost)).toEqual(['Name', 'Weight']);
    expect([form.value, form.form.hasChanges]).toEqual([stored, true]);
  });

  const opened = { weight: 5, kind: 5, fee: 10 };
  // Each case gives the own entries, what somebody else stored, the expected values and the number
  // of questions. In the second the stored fee 11 stays although 5 and 7 make 12: without an own
  // change to a part nothing is added up again. In the third neither 25 nor 12 is right, and 20 +
  // 7 gives 27.
  it.each<[string, Partial<Order>, Partial<Order>, Partial<Order>, number]>([
    ['is the own one when only own parts have changed', { weight: 20 }, { name: 'x' }, { weight: 20, fee: 25 }, 0],
    ['is the stored one with the stored parts', { name: 'x' }, { kind: 7, fee: 11 }, { kind: 7, fee: 11 }, 0],
    [
      'is right when both have changed parts',
      { weight: 20 },
      { kind: 7, fee: 12 },
      { weight: 20, kind: 7, fee: 27 },
      0,
    ],
    ['both have changed alike isn’t counted twice', { weight: 6 }, { weight: 6, fee: 11 }, { weight: 6, fee: 11 }, 0],
    ['that was agreed on is asked about', { weight: 20 }, { fee: 8 }, { weight: 20, fee: 25 }, 1],
    ['that was entered stays', { weight: 20, fee: 9 }, { kind: 7 }, { weight: 20, kind: 7, fee: 9 }, 0],
  ])('a total %s', async (_name, mine, theirs, expected, questions) => {
    await init([number('Weight'), number('Kind'), number('Fee')], opened);
    form.total(['weight', 'kind'], ({ weight, kind }) => ({ fee: Number(weight) + Number(kind) }));
    // The order counts in the last case: the weight 20 first makes the fee 25, and the 9 entered
    // after it replaces that total.
    for (const [field, value] of Object.entries(mine)) form.form.enter({ [field]: value });
    form.renew(new Order({ ...opened, ...theirs }));
    expect(form.value).toMatchObject(expected);
    expect(form.conflicts()).toHaveLength(questions);
  });

  const [ticked, unticked] = [{ done: true }, { done: false }];
  // In the second case each state of the box has its own fee: 88 beside ticked, 3 beside unticked.
  // In the third, kind 50 makes the weight 50, and kind 5 brings back the agreed 9, not a newly
  // made 5.
  it.each<[string, object[], object]>([
    ['a correction, as it was entered', [{ fee: 88 }, unticked, ticked], { fee: 88 }],
    ['what stood beside each', [{ fee: 88 }, unticked, { fee: 3 }, ticked, unticked], { fee: 3 }],
    ['a total that was agreed on', [{ weight: 9 }, { kind: 50 }, { kind: 5 }], { weight: 9 }],
  ])('after a slip is back: %s', async (_name, entries, expected) => {
    await init([number('Fee')], { kind: 5, weight: 5, fee: 7, done: true });
    form.restart('done', () => ({ fee: null }));
    form.total(['kind'], ({ kind }) => ({ weight: kind }));
    for (const entry of entries) form.form.enter(entry);
    expect(form.value).toMatchObject(expected);
    // Only the name is new in this record, so what has come back must outlast the renewal.
    form.renew(new Order({ kind: 5, weight: 5, fee: 7, done: true, name: 'somebody else’s' }));
    expect(form.value).toMatchObject(expected);
  });

  it('takes what somebody else stores after a slip in a choice', async () => {
    const stored = { done: true, fee: 7 };
    await init([number('Fee')], stored);
    form.restart('done', () => ({ fee: null }));
    for (const entry of [unticked, ticked]) form.form.enter(entry);
    // Nobody entered a fee; it was emptied and came back with the box. So the stored 8 is taken
    // without a question, and the 9 after it shows that the first renewal left nothing behind.
    for (const fee of [8, 9]) {
      form.renew(new Order({ ...stored, fee }));
      expect([form.value.fee, form.conflicts()]).toEqual([fee, []]);
    }
  });

  // The box is ticked once before these entries. In the first two cases the fee is 2, so it was
  // made anew at the second tick, while what was entered beside the box came back. In the last it
  // is undefined and not the callback's null: that is how the form was opened, unticked and
  // without a fee.
  it.each<[string, object[], object]>([
    ['but for what somebody has entered beside it', [{ name: '甲' }, unticked, ticked], { fee: 2, name: '甲' }],
    ['also in a record inside', [{ 'place.city': '乙' }, unticked, ticked], { fee: 2, place: { city: '乙' } }],
    ['or together with it', [unticked, { done: true, fee: 9 }], { fee: 9 }],
    ['which goes with it, too', [unticked, { done: true, fee: 9 }, unticked], { fee: undefined }],
  ])('begins with a choice anew, %s', async (_name, entries, expected) => {
    await init([number('Fee')], { done: false });
    // Counts the ticks that were carried out, so the fee shows which of them it stems from.
    let taps = 0;
    form.restart('done', (isDone) => ({ fee: isDone ? ++taps : null, name: null, place: new Place() }));
    for (const entry of [ticked, ...entries]) form.form.enter(entry);
    expect(form.value).toMatchObject(expected);
  });

  it('makes a total again that was entered after one of its parts', async () => {
    await init([number('Fee')], { kind: 1, weight: 2, fee: 3 });
    const make = ({ kind, weight }: Partial<Order>) => ({ fee: kind! + weight! });
    const following = new KivFollowing(form.form, { parts: ['kind', 'weight'], make });
    // Tells the following that the fee was entered by hand. The rest of 0 makes this happen before
    // the weight is entered; any later, it would come after both.
    form.valueChanges('fee', () => following.rest(), 0);
    for (const entry of [{ kind: 5 }, { fee: 40 }, { weight: 6 }]) form.form.enter(entry);
    // The weight changed after the fee 40 had been entered, so the total is due again: 5 + 6 = 11.
    following.follow();
    expect(form.value).toMatchObject({ fee: 11 });
  });

  it('still lets a total follow its parts when news has come in between', async () => {
    await init([number('Fee')], { kind: 5, fee: 5 });
    const following = new KivFollowing(form.form, { parts: ['kind'], make: ({ kind }) => ({ fee: kind }) });
    form.form.enter({ kind: 9 });
    form.renew(new Order({ kind: 5, fee: 7 }));
    // The renewal must not make the following forget that the kind was changed to 9; otherwise the
    // stored fee 7 would stay beside it.
    following.follow();
    expect(form.value).toMatchObject({ kind: 9, fee: 9 });
  });

  it('tells a value again before a save when its callback has failed', async () => {
    form.form.load(new Order());
    let isOnline = false;
    form.valueChanges('name', async (name) => {
      if (!isOnline) throw new Error('offline');
      form.patchValue({ kind: name!.length });
    });
    form.patchValue({ name: 'abc' });
    // The failure reaches the caller of `settle`, so a save that awaits it doesn't go on with half
    // the values.
    await expect(form.settle()).rejects.toThrow('offline');
    isOnline = true;
    // Nothing was patched in between: 'abc' still counts as untold because its callback failed,
    // and its length 3 becomes the kind.
    await form.settle();
    expect(form.value.kind).toBe(3);
  });

  // Each case gives the row, the values and whether it is missed. A 0 counts as empty, also as the
  // text '0' of a select, and so does an unticked box. Rows without a field and rows not shown at
  // present can't be missed.
  const required: [string, Partial<KivFormElement>, object, boolean][] = [
    ['text', { field: 'name' }, { name: '' }, true],
    ['number 0', { field: 'weight', type: 'number' }, { weight: 0 }, true],
    ['number', { field: 'weight', type: 'number' }, { weight: 0.1 }, false],
    ['select "0"', { field: 'kind', type: 'select', options: [] }, { kind: '0' }, true],
    ['unticked box', { field: 'done' }, { done: false }, true],
    ['row without a field', { fieldTpl: 'ladder' }, {}, false],
    ['row that isn’t shown', { field: 'name', invisible: true }, {}, false],
  ];
  it.each(required)('misses a required %s', async (_name, row, values, isMissing) => {
    await init([section('Section', [{ title: 'Name', required: true, ...row }])], values);
    expect(form.missing()?.title).toBe(isMissing ? 'Name' : undefined);
    form.patchValue({ name: 'x', weight: 1, kind: 1, done: true });
    expect(form.missing()).toBeUndefined();
  });

  // The third value names the fields that would be lost, or is undefined where there is nothing to
  // complain of. A period writes two fields and so loses both.
  it.each([
    ['text', text('Nmae'), 'nmae'],
    ['field of a record inside', text('City', { field: 'place.town' }), 'place.town'],
    ['period', period('Time', 'time'), 'timeFrom, timeTo'],
    ['field that is read and not sent', number('Weight'), 'weight'],
    ['field of a record inside that is there', text('City', { field: 'place.city' }), undefined],
    ['value that only the server writes', text('Creator', { readonly: true }), undefined],
  ])('says in development what a row would lose: a %s', async (_name, row, lost) => {
    const settings = [text('Name'), row];
    // The third argument is the record that is sent. Rows are checked against it and not against
    // the Order, and the error comes when the elements are read, not here.
    await form.init({ update: '', setting: CustomizedFormSettingEnum.BillEdit, settings }, new Order(), SentOrder);
    if (lost) expect(() => form.elements()).toThrow('declare the field ' + lost);
    else expect(form.elements()).toHaveLength(2);
  });

  it('draws its rows by marks that follow the values, and only those anew that differ', async () => {
    const content = [text('Name'), number('Fee')];
    await init([section('A', content), section('B', content)], { weight: 1, fee: 5 });
    // Both sections hold the same rows, so the section's title stands before that of the row. A
    // mark on a section passes on to its rows: all of B becomes read-only.
    form.mark(() => ({ 'A-Fee': { disabled: form.values.weight === 2 }, B: { readonly: true } }));
    // A second set of marks adds to the first: B stays read-only and can be hidden as well.
    form.mark(() => ({ B: { invisible: form.values.weight === 2 } }));
    const before = form.elements();
    expect(before.map(({ invisible }) => !invisible)).toEqual([true, true]);
    expect(before[1].content?.map((row) => row.readonly)).toEqual([true, true]);
    form.patchValue({ name: 'x' });
    // The name has no part in the marks, so even the list is the same object and nothing is drawn
    // again.
    expect(form.elements()).toBe(before);
    form.patchValue({ weight: 2 });
    expect(form.elements().map(({ invisible }) => !invisible)).toEqual([true, false]);
    // Only the fee's row differs now; the name's row beside it stays the same object.
    expect(form.elements()[0].content![0]).toBe(before[0].content![0]);
    // A disabled field is left out of `value`, which is sent, while `values` still has its 5.
    expect(form.value).not.toHaveProperty('fee');
    expect(form.values.fee).toBe(5);
  });
});
