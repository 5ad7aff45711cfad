/*
 * Mounts a page that holds one form of six rows in the real table component and checks what
 * reaches the DOM. The tests act on the form from outside, by its items, marks and values or by
 * typing in an input, then wait until the fixture is stable before they read the rows again.
 * Fixture and form are made anew before each test, so no test sees the changes of another.
 */
import { Component, signal } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { dateTime, flag as yes, number as amount, record, text as words } from '@api/core/record';
import { readDate } from '@platform/date';
import { resetUserConfiguration, userConfiguration } from '@platform/framework/user-configuration';
import { KivDynamicForm } from './dynamic-form';
import type { Marks } from './marks';
import { choice, drawn, flag, longText, number, section, text, time } from './rows';
import { KivDynamicFormTableComponent } from './table.component';

class Order extends record({ name: words, weight: amount, kind: amount, done: yes, remark: words, time: dateTime }) {}

/**
 * The values are numbers, as in the record: a `kind` of 2 is shown as 铁路.
 */
const modes = [
  { value: 1, displayName: '公路' },
  { value: 2, displayName: '铁路' },
];

@Component({
  selector: 'app-order',
  imports: [KivDynamicFormTableComponent],
  template: `<kiv-dynamic-form-table [kivDynamicForm]="kivDynamicForm" [readonly]="readonly()" />`,
})
class OrderPage {
  readonly kivDynamicForm = new KivDynamicForm<Order>();
  readonly readonly = signal(false);
  readonly marks = signal<Marks>({});

  constructor() {
    this.kivDynamicForm.form.load(new Order({ name: 'A1', weight: 1.5, kind: 2 }));
    // A function that reads the signal, so that marks set after the page was built still reach the
    // rows.
    this.kivDynamicForm.mark(() => this.marks());
    this.kivDynamicForm.items.set([
      text('名称', { field: 'name', required: true }),
      number('重量', { field: 'weight', fieldAppend: '吨' }),
      choice('方式', modes, { field: 'kind' }),
      flag('完成', { field: 'done' }),
      longText('备注', { field: 'remark' }),
      time('时间', { field: 'time' }),
    ]);
  }
}

describe('KivDynamicFormTableComponent', () => {
  let fixture: ComponentFixture<OrderPage>;
  let form: KivDynamicForm<Order>;
  const element = (): HTMLElement => fixture.nativeElement;
  // White space is dropped, so a date and its time stand together in the expected texts. What an
  // input holds is no text content and doesn't show up here.
  const rows = (): string[] =>
    [...element().querySelectorAll('[data-row]')].map((row) => row.textContent!.replace(/\s/g, ''));
  const weight = (): HTMLInputElement => element().querySelector('input[type=number]')!;
  // Setting `value` from code fires no event; without the dispatched one the form would not learn
  // of the text.
  const type = (input: HTMLInputElement, value: string): void => {
    input.value = value;
    input.dispatchEvent(new Event('input'));
  };

  beforeEach(async () => {
    userConfiguration.localization.values = { Nuv: {} };
    TestBed.configureTestingModule({ providers: [provideIonicAngular()] });
    fixture = TestBed.createComponent(OrderPage);
    document.body.append(element());
    form = fixture.componentInstance.kivDynamicForm;
    await fixture.whenStable();
  });

  // The configuration is shared by whatever imports it, so the localization set above must not
  // outlive the test.
  afterEach(resetUserConfiguration);

  it('shows inputs, and their values when it is read-only', async () => {
    // While the form can be edited, A1 and 1.5 sit in inputs and are missing here. The choice and
    // the time are texts: 2 gives 铁路, no time gives 请选择.
    expect(rows()).toEqual(['名称', '重量吨', '方式铁路', '完成', '备注', '时间请选择']);
    type(weight(), '2.50');
    fixture.componentInstance.readonly.set(true);
    // The seconds are there to be left out: 09:07:03 is expected as 09:07.
    form.patchValue({ done: true, time: readDate('2020-03-05T09:07:03') });
    await fixture.whenStable();
    expect(rows()).toEqual(['名称A1', '重量2.5吨', '方式铁路', '完成是', '备注', '时间2020-03-0509:07']);
    fixture.componentInstance.readonly.set(false);
    await fixture.whenStable();
    // The typed 2.50 was kept as the number 2.5, and that is what the input shows once it is back.
    expect(weight().value).toBe('2.5');
  });

  it('follows the marks of its rows and the values that code writes', async () => {
    // The option's value is the text '2' and the record's `kind` the number 2; they must still
    // match.
    const options = [{ value: '2', displayName: '火车' }];
    const run = vi.fn();
    // Marks go by a row's label, not by its field, and win over what the row itself says: 千克
    // replaces 吨.
    fixture.componentInstance.marks.set({
      名称: { invisible: true },
      重量: { readonly: true, fieldAppend: '千克', action: { icon: 'wallet-outline', label: '结算', run } },
      方式: { options },
      备注: { disabled: true },
    });
    form.form.patch({ weight: 3 });
    await fixture.whenStable();
    expect(rows()).toEqual(['重量3千克', '方式火车', '完成', '备注', '时间请选择']);
    expect(element().querySelector('textarea')!.disabled).toBe(true);
    // The action is found by its aria-label, since its label is not part of the row's text.
    element().querySelector<HTMLElement>('[aria-label=结算]')!.click();
    expect(run).toHaveBeenCalledOnce();
  });

  it('asks nobody to fill in what is locked', async () => {
    const asked = (): string[] =>
      ['textarea', 'input[type=number]'].map((row) => element().querySelector<HTMLInputElement>(row)!.placeholder);
    expect(asked()).toEqual(['请输入', '请输入']);
    const disabled = true;
    fixture.componentInstance.marks.set({ 重量: { disabled }, 备注: { disabled }, 时间: { disabled } });
    await fixture.whenStable();
    expect(asked()).toEqual(['', '']);
    // The time has no input with a placeholder here; its 请选择 is text and has to go in the same
    // way.
    expect(rows().at(-1)).toBe('时间');
  });

  it('draws all of a long form, also what begins after its last row', async () => {
    // Twenty rows are as many as the table takes at first, and the section after them has no row
    // of its own that could call for more.
    const names = Array.from({ length: 20 }, (_, index) => text(`第${index}行`));
    form.items.set([section('货物', names), section('审批', [])]);
    await vi.waitFor(() => expect(element().querySelectorAll('details')).toHaveLength(2));
  });

  it('tells the developer of a row whose template is missing', () => {
    form.items.set([drawn('线路', 'route')]);
    // Change detection runs synchronously here, so the error of the template reaches `expect`.
    expect(() => fixture.detectChanges()).toThrow('未能正确提供route模板，请检查');
  });

  it('leaves a number alone while it is typed', async () => {
    // The text 1.0 is the number 1. Writing that number back would take away the ".0" under the
    // user's hands, even when only the name changes.
    type(weight(), '1.0');
    form.patchValue({ name: 'B' });
    await fixture.whenStable();
    expect([form.value.weight, weight().value]).toEqual([1, '1.0']);
    // An emptied input means no value, which is null and not 0.
    type(weight(), '');
    expect(form.value.weight).toBeNull();
    // A number that differs from the typed one does replace the text.
    form.patchValue({ weight: 4 });
    await fixture.whenStable();
    expect(weight().value).toBe('4');
  });
});
