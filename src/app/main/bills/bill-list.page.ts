/*
 * Lists bills as cards, with buttons for check and approvals and a way to confirm warnings. What a
 * tap opens depends on the cargo lines: a bill that has them goes to its own form, any other to
 * the reading screen. Adding depends on tenant settings, which decide once, when the page is
 * created, which kinds of bill are on offer; `canAdd` and `add` both work from that result.
 */
import { Component, inject } from '@angular/core';
import { GetBillsInput } from '@api/waybills/bill-query';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { KivLadderButtonsComponent } from '@kiv/ladder/ladder-buttons.component';
import { KivWarnings } from '@kiv/ladder/warnings';
import { SidedListPageBase } from '@freight/sided-list-page-base';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import type { Load, RecordScreen } from '@kiv/list/list-page-base';
import { KivRowDirective } from '@kiv/list/row.directive';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { BillCardComponent } from './bill-card.component';
import { billLadder } from './bill-ladder';

/** A bill with cargo lines, and a plain one, each have a form of their own. */
const forms: Record<'CreateLCLBill' | 'CreateBill', Load<RecordScreen>> = {
  // The keys are also the texts of the choice in `add` and part of the setting names
  // `DisplayCreateLCLBillButton` and `DisplayCreateBillButton`, so renaming one affects all three
  // uses.
  CreateLCLBill: () => import('./lcl/create-or-edit-lcl-bill.page').then((m) => m.CreateOrEditLCLBillPage),
  CreateBill: () => import('./form/create-or-edit-bill.page').then((m) => m.CreateOrEditBillPage),
};

/** The bills of the current branch. */
@Component({
  selector: 'app-bill-list',
  imports: [BillCardComponent, KivLadderButtonsComponent, KivListFrameComponent, KivRowDirective],
  template: `
    <kiv-list-frame heading="Bills" [page]="this">
      <app-bill-card
        *kivRow="let bill of kivListManger"
        [bill]="bill"
        (open)="openRecord(bill)"
        (warning)="warnings.confirmOrDisconfirmWarning(bill)"
      >
        <kiv-ladder-buttons [record]="bill" [ladder]="ladder" />
      </app-bill-card>
    </kiv-list-frame>
  `,
})
export class BillListPage extends SidedListPageBase<BillListDto, GetBillsInput> {
  /**
   * Has to stand above `warnings`, whose initializer reads it; fields are set from top to bottom.
   */
  private readonly billServiceProxy = inject(BillServiceProxy);
  readonly ladder = billLadder<BillListDto>();
  protected readonly warnings = new KivWarnings<BillListDto>({
    rights: 'Pages.Tenant.Bills',
    // The right depends on action and level: 'Confirm' on a bill of level 2 asks for
    // `Pages.Tenant.Bills.ConfirmWarning2`.
    right: (bill, action) => `Pages.Tenant.Bills.${action}Warning${bill.billWarningLevel}`,
    subject: (bill) => bill.billNumber,
    service: this.billServiceProxy,
  });

  readonly query = new GetBillsInput();
  override readonly rights = 'Pages.Tenant.Bills';
  protected override readonly period = 'operationTime';
  override readonly drawer = () => import('./bill-query.page').then((m) => m.BillQueryPage);
  override readonly form = () => import('./bill-detail.page').then((m) => m.BillDetailPage);
  readonly ask = (input: GetBillsInput) => this.billServiceProxy.getBills(input);

  /** What the user may enter: bills with cargo lines, and plain ones where they need no offer first. */
  private readonly mayCreate = (['CreateLCLBill', 'CreateBill'] as const).filter(
    (kind) =>
      this.tenantSettings.isOn(`Display${kind}Button`) &&
      (kind === 'CreateLCLBill' || !this.tenantSettings.isOn('MustHaveOfferBeforeCreatingBill')),
  );

  override get canAdd(): boolean {
    // The second condition also protects `add`, which takes `options[0]` when there is no choice
    // to make and so needs at least one kind. A tenant that demands an offer first and doesn't
    // display the button for bills with cargo lines has none.
    return super.canAdd && this.mayCreate.length > 0;
  }

  @preventRepeatedTaps()
  override async add(): Promise<void> {
    const options = this.mayCreate.map((kind) => ({ text: this.l(kind), value: kind }));
    // With a single kind the question would be pointless, so its form opens at once.
    const kind = options.length > 1 ? await this.alert.choose(options) : options[0].value;
    // An empty answer to the question opens nothing. The empty object carries no `recordId`,
    // unlike the call in `openRecord`.
    if (kind) await this.openScreen(forms[kind], {});
  }

  /** A bill with cargo lines opens in its own screen, any other one to be read. */
  override async openRecord(bill: BillListDto): Promise<void> {
    // A `lineNumber` of 3 opens the form for cargo lines; 0, null and undefined open the reading
    // screen.
    await this.openScreen((bill.lineNumber ?? 0) > 0 ? forms.CreateLCLBill : this.form, { recordId: bill.id });
  }
}
