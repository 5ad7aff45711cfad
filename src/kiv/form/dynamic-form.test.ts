import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { CustomizedSettingServiceProxy } from '@api/app-services/customized-setting-service';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { dateTime, flag, listOf, nested, number, record, text } from '@api/core/record';
import { KivAlertService } from '@kiv/messages/alert';
import { isDate, readDate } from '@platform/date';
import { resetUserConfiguration, userConfiguration } from '@platform/framework/user-configuration';
import type { KivFormElement } from './definition';
import { KivDynamicForm } from './dynamic-form';

class Place extends record({ city: text }) {}
class Order extends record({
  name: text,
  weight: number,
  fee: number,
  kind: number,
  done: flag,
  time: dateTime,
  place: nested(() => Place),
  stops: listOf(() => Place),
}) {}

@Component({ selector: 'app-line', template: '', providers: [KivDynamicForm] })
class LineComponent {
  readonly form: KivDynamicForm<Place> = inject(KivDynamicForm);
}
@Component({ selector: 'app-order', imports: [LineComponent], template: '<app-line />', providers: [KivDynamicForm] })
class OrderComponent {
  readonly form: KivDynamicForm<Order> = inject(KivDynamicForm);
}

describe('KivDynamicForm', () => {
  beforeAll(() => void (userConfiguration.localization.values = { Nuv: { Name: '名称' } }));
  afterAll(resetUserConfiguration);

  const warn = vi.fn();
  let form: KivDynamicForm<Order>;
  let line: KivDynamicForm<Place>;

  beforeEach(() => {
    vi.useFakeTimers();
    warn.mockReset();
    TestBed.configureTestingModule({
      providers: [
        { provide: KivAlertService, useValue: { warn } },
        { provide: CustomizedSettingServiceProxy, useValue: { getCustomizedFormSetting: () => of(null) } },
      ],
    });
    const fixture = TestBed.createComponent(OrderComponent);
    form = fixture.componentInstance.form;
    line = (fixture.debugElement.children[0].componentInstance as LineComponent).form;
  });
  afterEach(() => vi.useRealTimers());

  const open = (values: Partial<Order> = {}): void => form.initForm(new Order(values));
  const init = (settings: KivFormElement[], values: Partial<Order> = {}): Promise<void> =>
    form.init({ update: '', settings }, CustomizedFormSettingEnum.BillEdit, new Order(values));

  it('has a field for each one of the record, and keeps values as they are', () => {
    open({ name: 'a', time: readDate('2020-01-01T00:00:00Z'), place: new Place({ city: 'x' }), stops: [new Place()] });
    expect(Object.keys(form.value)).toEqual(['name', 'weight', 'fee', 'kind', 'done', 'time', 'place', 'stops']);
    expect(form.value).toMatchObject({ name: 'a', weight: null, place: { city: 'x' } });
    expect(isDate(form.value.time)).toBe(true);
    expect(form.value.stops?.[0]).toBeInstanceOf(Place);
    form.initForm(new Order({ name: 'b', other: 1 } as object));
    expect(form.value).toMatchObject({ name: 'b' });
    expect(form.value).not.toHaveProperty('other');
  });

  it('resets to what it was opened with, in one change that watchers hear of', () => {
    const heard: unknown[] = [];
    open({ name: 'a', time: readDate('2020-01-01T00:00:00Z') });
    form.patchValue({ name: 'b', weight: 2 });
    form.valueChanges(['name', 'weight'], (value) => heard.push(value), 0);
    form.form.onReset.subscribe(() => heard.push('reset'));
    form.reset();
    expect(form.value).toMatchObject({ name: 'a', weight: null });
    expect(isDate(form.value.time)).toBe(true);
    expect(heard).toEqual(['a', 'reset']);
  });

  it('tells a field once it has rested, the last value only, and none twice', () => {
    const heard: unknown[] = [];
    open();
    form.valueChanges(['name', 'missing' as 'name'], (value) => heard.push(value));
    for (const name of ['a', 'ab', 'abc']) form.patchValue({ name });
    vi.advanceTimersByTime(499);
    expect(heard).toEqual([]);
    vi.advanceTimersByTime(1);
    form.patchValue('x', 'name');
    form.setValue('abc', 'name');
    vi.advanceTimersByTime(500);
    expect(heard).toEqual(['abc']);
  });

  it('carries out before a save what was typed last, with all that follows from it', async () => {
    open();
    line.initForm(new Place({ city: '' }));
    line.valueChanges('city', (city) => form.patchValue({ weight: city!.length }));
    const priced = vi.fn();
    form.valueChanges('weight', async (weight) => {
      priced(weight);
      await Promise.resolve(); // the server's price
      form.patchValue({ fee: weight! * 10 });
    });
    form.valueChanges('fee', (fee) => form.patchValue({ name: `${fee}` }));
    line.patchValue({ city: 'abc' });
    await form.settle();
    expect(form.value).toMatchObject({ weight: 3, fee: 30, name: '30' });
    vi.advanceTimersByTime(1000);
    expect(priced.mock.calls).toEqual([[3]]);
  });

  it('ends a save whose fields keep changing each other, and stays silent once the screen is left', async () => {
    open({ weight: 0, fee: 0 });
    form.valueChanges('weight', (weight) => form.patchValue({ fee: weight! + 1 }));
    form.valueChanges('fee', (fee) => form.patchValue({ weight: fee! + 1 }));
    form.patchValue({ weight: 1 });
    await form.settle();
    const { weight } = form.value;
    TestBed.resetTestingModule();
    vi.advanceTimersByTime(2000);
    expect(form.value.weight).toBe(weight);
  });

  const required: [string, Partial<KivFormElement>, Partial<Order>, boolean][] = [
    ['text', { field: 'name' }, { name: '' }, true],
    ['number 0', { field: 'weight', type: 'number' }, { weight: 0 }, true],
    ['number', { field: 'weight', type: 'number' }, { weight: 0.1 }, false],
    ['select 0', { field: 'kind', type: 'select', options: [] }, { kind: 0 }, true],
    ['select "0"', { field: 'kind', type: 'select', options: [] }, { kind: '0' as never }, true],
    ['unticked box', { field: 'done', type: 'checkbox' }, { done: false }, true],
    ['row without a field', { fieldTpl: 'ladder' }, {}, false],
  ];
  it.each(required)('asks for a required %s', async (_name, item, values, invalid) => {
    await init([{ title: 'Section', content: [{ title: 'Name', required: true, ...item }] }], values);
    expect(form.isInvalid()).toBe(invalid);
    expect(warn.mock.calls).toEqual(invalid ? [['名称是必填项！']] : []);
    expect(form.isInvalid({ name: 'x', weight: 1, kind: 1, done: true })).toBe(false);
  });

  describe('changes elements', () => {
    const content: KivFormElement[] = [
      { title: 'Name', field: 'name' },
      { title: 'Fee', field: 'fee', type: 'number' },
    ];
    const seen = (): unknown =>
      form.elements().map((one) => [one.title, one.readonly, one.show, one.content?.map((item) => item.readonly)]);

    it('in the order of the calls, from the first drawing on', async () => {
      await init([
        { title: 'A', content },
        { title: 'B', content },
      ]);
      form.setReadonly('A-Name');
      form.setReadonly('A-Name', false);
      form.setReadonly('B');
      form.setInvisible(['B', 'B-Gone']);
      form.items.update((items) => [...items, { title: 'C', contentTpl: 'c' }]);
      form.$draw();
      expect(seen()).toEqual([
        ['A', undefined, true, [false, undefined]],
        ['B', true, false, [true, true]],
        ['C', undefined, true, undefined],
      ]);
      await form.setAttr('B', 'show', true);
      expect(form.elements()[1].show).toBe(true);
      form.items.set([{ title: 'A', content }]);
      expect(seen()).toEqual([['A', undefined, true, [undefined, undefined]]]);
    });

    it('and takes a disabled field out of the value', async () => {
      await init(content, { fee: 5 });
      form.$draw();
      form.setDisabled('Fee');
      await Promise.resolve();
      expect(form.value).not.toHaveProperty('fee');
      form.setDisabled('Fee', false);
      await Promise.resolve();
      expect(form.value.fee).toBe(5);
    });
  });

  it('names the fields of a definition after their titles', () => {
    const content: KivFormElement[] = [{ title: 'NetWeight' }, { title: 'Remark', field: 'note' }];
    KivDynamicForm.addFields([{ title: 'Cargo', content }]);
    expect(content.map((item) => item.field)).toEqual(['netWeight', 'note']);
  });
});
