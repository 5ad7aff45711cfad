import { Component, inject } from '@angular/core';
import type { BillListDto } from '@api/waybills/bill-records';
import { GetBillsInput } from '@api/waybills/bill-query';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { AppLocalizePipe } from '@core/localization';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivPageBase } from '@kiv/page/page-base';
import { periodOf } from '@kiv/list/default-period';
import { BillCardComponent } from './bill-card.component';

/** The bills of the current branch. */
@Component({
  selector: 'app-bill-list',
  imports: [AppLocalizePipe, BillCardComponent, KivListFrameComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame [heading]="'Bills' | localize" [list]="kivListManger" [searchable]="false">
      @for (bill of kivListManger.items(); track bill.id) {
        <app-bill-card [bill]="bill" />
      }
    </kiv-list-frame>
  `,
})
export class BillListPage extends KivPageBase {
  private readonly billService = inject(BillServiceProxy);
  readonly kivListManger = inject<KivListManger<BillListDto>>(KivListManger);
  readonly getBillsInput = new GetBillsInput();
  /** The period follows the calendar until the user picks one. */
  private readonly defaultQueryDays = this.setting.getInt('TenantSettingNames.DefaultQueryDays');

  constructor() {
    super();
    this.kivListManger.getData(
      (skipCount, maxResultCount, sorting, conditions: GetBillsInput) =>
        this.billService.getBills(new GetBillsInput({ ...conditions, skipCount, maxResultCount, sorting })),
      () => new GetBillsInput({ ...this.getBillsInput, ...periodOf(this.getBillsInput, this.defaultQueryDays), branchId: this.kivBranch.current?.id }),
    );
  }

  ionViewWillEnter(): void {
    this.branchChange(() => this.enter());
    this.enter();
  }

  refresh(): Promise<unknown> {
    return this.kivListManger.refresh(undefined, true);
  }

  private enter(): void {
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
