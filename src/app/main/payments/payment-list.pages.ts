import { Component, Directive, inject, input } from '@angular/core';
import type { Id } from '@api/core/record';
import type { ObjectTypeEnum } from '@api/finance/enums';
import { GetIncomesInput } from '@api/finance/income-query';
import type { IncomeListDto } from '@api/finance/income-records';
import { IncomeServiceProxy } from '@api/finance/income-service';
import { GetOutgoesInput } from '@api/finance/outgo-query';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { OutgoServiceProxy } from '@api/finance/outgo-service';
import { DateFormatPipe } from '@kiv/format/date.pipes';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { KivListPageBase, type Load } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';
import type { CreateOrEditIncomePage, CreateOrEditOutgoPage } from './payment-form.pages';

/**
 * The incomes or the outgoes of the current branch. Opened over another screen, those that its query names, whenever they
 * were paid.
 */
@Directive()
export abstract class PaymentListPageBase<
  T extends IncomeListDto | OutgoListDto,
  Q extends GetIncomesInput | GetOutgoesInput,
> extends KivListPageBase<T, Q> {
  /** What the opener calls the list. */
  readonly title = input<string>();
  /** The payments that an opener wants to see. */
  readonly payments = input<{ id?: Id; objectType?: ObjectTypeEnum; objectId?: Id }>({});

  protected override readonly period = 'operationTime';
  abstract override readonly form: Load<CreateOrEditIncomePage | CreateOrEditOutgoPage>;

  protected override conditions(): Partial<Q> {
    return this.isOverPage ? (this.payments() as Partial<Q>) : super.conditions();
  }

  override async openRecord({ id }: T): Promise<void> {
    const { objectType, objectId } = this.payments();
    await this.openScreen(this.form, { recordId: id, objectType, objectId });
  }
}

/** What the lists of incomes and of outgoes look like. */
@Component({
  selector: 'app-payment-list',
  imports: [DateFormatPipe, KivMoneyPipe, plainList],
  template: `
    <kiv-list-frame [heading]="page().title() || heading()" [page]="page()">
      <kiv-list-row
        *kivRow="let payment of page().kivListManger"
        [text]="(payment.settlementTypeName ?? '') + ' ' + (payment.amount | kivMoney)"
        [note]="payment.relatedObject || (payment.operationTime | dateFormat)"
        (open)="page().openRecord(payment)"
      />
    </kiv-list-frame>
  `,
})
export class PaymentListComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- both kinds of payment
  readonly page = input.required<PaymentListPageBase<any, any>>();
}

@Component({
  selector: 'app-income-list',
  imports: [PaymentListComponent],
  template: `<app-payment-list heading="Incomes" [page]="this" />`,
})
export class IncomeListPage extends PaymentListPageBase<IncomeListDto, GetIncomesInput> {
  private readonly incomeServiceProxy = inject(IncomeServiceProxy);

  readonly query = new GetIncomesInput();
  override readonly rights = 'Pages.Tenant.Incomes';
  override readonly drawer = () => import('./payment-query.pages').then((m) => m.IncomeQueryPage);
  override readonly form = () => import('./payment-form.pages').then((m) => m.CreateOrEditIncomePage);
  readonly ask = (input: GetIncomesInput) => this.incomeServiceProxy.getIncomes(input);

  /** For reading only: a tap on a row opens the form. */
  async showDetail(income: IncomeListDto): Promise<void> {
    await this.openScreen(() => import('./payment-detail.pages').then((m) => m.IncomeDetailPage), { income });
  }
}

@Component({
  selector: 'app-outgo-list',
  imports: [PaymentListComponent],
  template: `<app-payment-list heading="Outgoes" [page]="this" />`,
})
export class OutgoListPage extends PaymentListPageBase<OutgoListDto, GetOutgoesInput> {
  private readonly outgoServiceProxy = inject(OutgoServiceProxy);

  readonly query = new GetOutgoesInput();
  override readonly rights = 'Pages.Tenant.Outgoes';
  override readonly drawer = () => import('./payment-query.pages').then((m) => m.OutgoQueryPage);
  override readonly form = () => import('./payment-form.pages').then((m) => m.CreateOrEditOutgoPage);
  readonly ask = (input: GetOutgoesInput) => this.outgoServiceProxy.getOutgoes(input);

  /** For reading only: a tap on a row opens the form. */
  async showDetail(outgo: OutgoListDto): Promise<void> {
    await this.openScreen(() => import('./payment-detail.pages').then((m) => m.OutgoDetailPage), { outgo });
  }
}
