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
import { KivPageBase } from '@kiv/page/page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { BillCardComponent } from './bill-card.component';
import { billLadder } from './bill-ladder';
import { BillWarnings } from './bill-warnings';

/** The bills of the current branch. */
@Component({
  selector: 'app-bill-list',
  imports: [AppLocalizePipe, BillCardComponent, KivLadderButtonsComponent, KivListFrameComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame [heading]="'Bills' | localize" [list]="kivListManger" (search)="showQuery()">
      @for (bill of kivListManger.items(); track bill.id) {
        <app-bill-card [bill]="bill" (open)="showDetail(bill)" (warning)="showWarning(bill, $event)">
          <kiv-ladder-buttons [record]="bill" [ladder]="ladder" (take)="take(bill, $event)" />
        </app-bill-card>
      }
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

  constructor() {
    super();
    this.kivListManger.getData(
      (skipCount, maxResultCount, sorting, conditions: GetBillsInput) =>
        this.billService.getBills(new GetBillsInput({ ...conditions, skipCount, maxResultCount, sorting })),
      () => {
        const branchId = this.kivBranch.current?.id;
        return new GetBillsInput({ ...this.getBillsInput, ...periodOf(this.getBillsInput, this.defaultQueryDays), branchId });
      },
    );
  }

  ionViewWillEnter(): void {
    this.branchChange(() => this.queryForBranch());
    this.queryForBranch();
  }

  refresh(): Promise<unknown> {
    return this.kivListManger.refresh(undefined, true);
  }

  @preventRepeatedTaps()
  async showQuery(): Promise<void> {
    const [{ openQuery }, { BillQueryPage }] = await Promise.all([import('@kiv/query/open-query'), import('./bill-query.page')]);
    await openQuery(this.modal, BillQueryPage, { getBillsInput: this.getBillsInput }, () => void this.refresh());
  }

  @preventRepeatedTaps()
  async showDetail(bill: BillListDto): Promise<void> {
    const { BillDetailPage } = await import('./bill-detail.page');
    await this.modal.open(BillDetailPage, { billId: bill.id }, (changed?: BillListDto) => {
      if (changed) this.kivListManger.replace(changed);
    });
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

  private queryForBranch(): void {
    this.setEsQuery();
    void this.refresh();
  }

  /** At a start station the list shows what leaves, at an end station what arrives. */
  setEsQuery(): void {
    const branch = this.kivBranch.current;
    if (branch?.isStartingStation) this.getBillsInput.esQuery = false;
    else if (branch?.isEndStation) this.getBillsInput.esQuery = true;
  }
}
