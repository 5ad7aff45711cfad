import { Component, inject, signal } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { dateTime, flag, number, record, text } from '@api/core/record';
import { readDate } from '@platform/date';
import { resetUserConfiguration, userConfiguration } from '@platform/framework/user-configuration';
import { KivDynamicForm } from './dynamic-form';
import { KivDateTimeFieldComponent } from './fields/date-time/date-time-field.component';
import { currentDateFormat } from './fields/date-time/current-date-format';
import { KivNamedTemplateDirective } from './named-template';
import { KivDynamicFormTableComponent } from './table.component';

class Order extends record({ name: text, weight: number, kind: number, done: flag, remark: text, time: dateTime }) {}

const options = [
  { value: 1, displayName: '公路' },
  { value: 2, displayName: '铁路' },
];
const items = [
  { title: '名称', field: 'name', required: true },
  { title: '重量', field: 'weight', type: 'number' as const, fieldAppend: '吨' },
  { title: '方式', field: 'kind', type: 'select' as const, options },
  { title: '完成', field: 'done', type: 'checkbox' as const },
  { title: '备注', field: 'remark', type: 'textarea' as const },
  { title: '时间', field: 'time', fieldComponent: KivDateTimeFieldComponent, fieldTpl: 'extra' },
  { title: '其他', fieldTpl: 'extra', readonly: true },
];

@Component({
  selector: 'app-order',
  imports: [KivDynamicFormTableComponent, KivNamedTemplateDirective],
  providers: [KivDynamicForm],
  template: `
    <kiv-dynamic-form-table [readonly]="readonly()">
      <ng-template kivNamedTemplate name="extra" let-title="title" let-readonly="readonly">
        <p>{{ title }} {{ readonly }} {{ kivDynamicForm.value.name }}</p>
      </ng-template>
    </kiv-dynamic-form-table>
  `,
})
class OrderPage {
  readonly kivDynamicForm: KivDynamicForm<Order> = inject(KivDynamicForm);
  readonly readonly = signal(false);

  constructor() {
    this.kivDynamicForm.initForm(new Order({ name: 'A1', weight: 1.5, kind: 2 }));
    this.kivDynamicForm.items.set(items); // before the table exists
  }
}

describe('KivDynamicFormTableComponent', () => {
  let fixture: ComponentFixture<OrderPage>;
  let form: KivDynamicForm<Order>;
  const element = (): HTMLElement => fixture.nativeElement;
  const rows = (): string[] =>
    [...element().querySelectorAll('label, button:not([hidden]), .kiv-detail-list-item, p')].map((row) =>
      row.textContent!.replace(/\s/g, ''),
    );
  const weight = (): HTMLInputElement => element().querySelector('input[type=number]')!;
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

  afterEach(resetUserConfiguration);

  it('shows inputs, and their values when it is read-only', async () => {
    expect(rows()).toEqual(['名称', '重量吨', '方式铁路', '完成', '备注', '时间请选择', '其他trueA1']);
    type(weight(), '2.50');
    fixture.componentInstance.readonly.set(true);
    form.patchValue({ done: true, time: readDate('2020-03-05T09:07:03') });
    await fixture.whenStable();
    expect(rows()).toEqual(['名称A1', '重量2.5吨', '方式铁路', '完成是', '备注', '时间2020-03-0509:07', '其他trueA1']);
    fixture.componentInstance.readonly.set(false);
    await fixture.whenStable();
    expect(weight().value).toBe('2.5');
  });

  it('follows changes of its elements and silent changes of its values', async () => {
    form.setInvisible('名称');
    form.setReadonly(['重量', '时间']);
    form.setAttr('重量', 'fieldAppend', '千克');
    form.setAttr('方式', 'options', [{ value: '2', displayName: '火车' }]);
    form.setDisabled('备注');
    form.form.patchValue({ weight: 3, name: 'B' }, { emitEvent: false });
    await fixture.whenStable();
    expect(rows()).toEqual(['重量3千克', '方式火车', '完成', '备注', '时间', '其他trueB']);
    expect(element().querySelector('textarea')!.disabled).toBe(true);
  });

  it('leaves a number alone while it is typed', async () => {
    type(weight(), '1.0');
    form.form.patchValue(form.value, { emitEvent: false });
    await fixture.whenStable();
    expect([form.value.weight, weight().value]).toEqual([1, '1.0']);
    type(weight(), '');
    expect(form.value.weight).toBeNull();
    form.patchValue({ weight: 4 });
    await fixture.whenStable();
    expect(weight().value).toBe('4');
  });
});

it('writes dates in the pattern asked for', () => {
  expect(currentDateFormat(readDate('2020-03-05T09:07:03'), 'yyyy-mm-dd HH:MM:ss')).toBe('2020-03-05 09:07:03');
});
