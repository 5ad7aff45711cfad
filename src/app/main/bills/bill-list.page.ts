import { Component, inject } from '@angular/core';
import { GetBillsInput } from '@api/waybills/bill-query';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { AppLocalizePipe } from '@core/localization';
import type { Level } from '@kiv/ladder/ladder';
import { KivLadderButtonsComponent } from '@kiv/ladder/ladder-buttons.component';
import { periodOf } from '@kiv/list/default-period';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivRowDirective } from '@kiv/list/row.directive';
import { KivPageBase } from '@kiv/page/page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { BillCardComponent } from './bill-card.component';
import { billLadder } from './bill-ladder';
import { BillWarnings } from './bill-warnings';
import type { SavedBill } from './shared/bill-form.page-base';

/** The bills of the current branch. */
@Component({
  selector: 'app-bill-list',
  imports: [AppLocalizePipe, BillCardComponent, KivLadderButtonsComponent, KivListFrameComponent, KivRowDirective],
  providers: [KivListManger],
  template: `
    <kiv-list-frame [heading]="'Bills' | localize" [list]="kivListManger" (search)="showQuery()">
      @if (mayCreate.length) {
        <button
          slot="end"
          type="button"
          class="kiv-header-button"
          [attr.aria-label]="'CreateBill' | localize"
          (click)="createBill()"
        >
          <svg viewBox="0 0 24 24" aria-hidden="true"><path d="M12 4v16M4 12h16" /></svg>
        </button>
      }
      <app-bill-card
        *kivRow="let bill of kivListManger"
        [bill]="bill"
        (open)="showDetail(bill)"
        (warning)="showWarning(bill, $event)"
      >
        <kiv-ladder-buttons [record]="bill" [ladder]="ladder" (take)="take(bill, $event)" />
      </app-bill-card>
    </kiv-list-frame>
  `,
})
export class BillListPage extends KivPageBase {
  private readonly billService = inject(BillServiceProxy);
  private readonly warnings = new BillWarnings();
  private readonly defaultQueryDays = this.setting.getInt('TenantSettingNames.DefaultQueryDays');
  readonly kivListManger = inject<KivListManger<BillListDto>>(KivListManger);
  readonly ladder = billLadder<BillListDto>();
  /** The query drawer edits this record; a period stands in it only when the user picked one. */
  readonly getBillsInput = new GetBillsInput();

  /** The kinds of bill that the user may enter: with cargo lines, and plain ones where they need no offer first. */
  readonly mayCreate = [
    { key: 'CreateLCLBill', isLCL: true, allowed: this.isOn('DisplayCreateLCLBillButton') },
    {
      key: 'CreateBill',
      isLCL: false,
      allowed: this.isOn('DisplayCreateBillButton') && !this.isOn('MustHaveOfferBeforeCreatingBill'),
    },
  ].filter((kind) => kind.allowed && this.isGranted('Pages.Tenant.Bills.Create'));

  constructor() {
    super();
    this.kivListManger.getData(
      (skipCount, maxResultCount, sorting, conditions: GetBillsInput) =>
        this.billService.getBills(new GetBillsInput({ ...conditions, skipCount, maxResultCount, sorting })),
      () => {
        const branchId = this.kivBranch.current?.id;
        return new GetBillsInput({
          ...this.getBillsInput,
          ...periodOf(this.getBillsInput, this.defaultQueryDays),
          branchId,
        });
      },
    );
    this.keepQueried(() => {
      this.setEsQuery();
      void this.refresh();
    });
  }

  refresh(): Promise<unknown> {
    return this.kivListManger.refresh(undefined, true);
  }

  @preventRepeatedTaps()
  async showQuery(): Promise<void> {
    const [{ openQuery }, { BillQueryPage }] = await Promise.all([
      import('@kiv/query/open-query'),
      import('./bill-query.page'),
    ]);
    await openQuery(this.modal, BillQueryPage, { getBillsInput: this.getBillsInput }, () => void this.refresh());
  }

  @preventRepeatedTaps()
  async createBill(): Promise<void> {
    const options = this.mayCreate.map((kind) => ({ text: this.l(kind.key), value: kind }));
    const kind = options.length > 1 ? await this.alert.choose(options) : options[0].value;
    if (kind) await this.createOrEditBill(kind.isLCL);
  }

  /** A bill with cargo lines opens in its own screen, any other one to be read. */
  @preventRepeatedTaps()
  async showDetail(bill: BillListDto): Promise<void> {
    if ((bill.lineNumber ?? 0) > 0) return this.createOrEditBill(true, bill);
    const { BillDetailPage } = await import('./bill-detail.page');
    await this.modal.open(BillDetailPage, { billId: bill.id }, (changed?: BillListDto) => {
      if (changed) this.kivListManger.replace(changed);
    });
  }

  private async createOrEditBill(isLCL: boolean, bill?: BillListDto): Promise<void> {
    const screen = isLCL
      ? import('./lcl/create-or-edit-lcl-bill.page').then((m) => m.CreateOrEditLCLBillPage)
      : import('./form/create-or-edit-bill.page').then((m) => m.CreateOrEditBillPage);
    await this.modal.open(await screen, { billId: bill?.id, billFromList: bill }, (result?: SavedBill) => {
      if (result?.billSavedResult) this.kivListManger.replace(result.billSavedResult);
      else if (result?.refresh) void this.refresh();
    });
  }

  private isOn(setting: string): boolean {
    return this.setting.getBoolean('TenantSettingNames.' + setting);
  }

  @preventRepeatedTaps()
  async take(bill: BillListDto, level: Level): Promise<void> {
    const change = await this.ladder.take(bill, level);
    if (change) this.kivListManger.change(bill.id, change.fields);
  }

  /** A bill without a warning lets the tap go on to its card. */
  showWarning(bill: BillListDto, event: Event): void {
    if (!bill.billWarningType) return;
    event.stopPropagation();
    void this.confirmOrDisconfirmWarning(bill);
  }

  @preventRepeatedTaps()
  async confirmOrDisconfirmWarning(bill: BillListDto): Promise<void> {
    const change = await this.warnings.confirmOrDisconfirm(bill);
    if (change) this.kivListManger.change(bill.id, change);
  }

  /** At a start station the list shows what leaves, at an end station what arrives. */
  setEsQuery(): void {
    const branch = this.kivBranch.current;
    if (branch?.isStartingStation) this.getBillsInput.esQuery = false;
    else if (branch?.isEndStation) this.getBillsInput.esQuery = true;
  }
}
