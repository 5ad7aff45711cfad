/*
 * Lists bills paired with their outsourcing bills, where the second half of a pair may still be
 * empty. The query has one nested part for each half, and the methods here direct period, paging
 * and branch to the right one. A tap on a row opens the same form either way: with a record id it
 * edits the outsourcing bill, without one it hands the bill on. This is why the list offers no
 * separate way to add.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { GetOutsourcingBillAndBillsInput, GetOutsourcingBillsInput } from '@api/finance/outsourcing-bill-query';
import type { OutsourcingBillAndBillListDto } from '@api/finance/outsourcing-bill-records';
import { OutsourcingBillServiceProxy } from '@api/finance/outsourcing-bill-service';
import { GetBillsInput } from '@api/waybills/bill-query';
import { AppLocalizePipe } from '@core/localization';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { periodOf } from '@kiv/format/period';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import type { PageRequest } from '@kiv/list/list-manager';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivRowDirective } from '@kiv/list/row.directive';

/** The bills that the branch has handed to partners, and those that it could. */
@Component({
  selector: 'app-outsourcing-bill-list',
  imports: [AppLocalizePipe, KivCardHeaderComponent, KivListFrameComponent, KivMoneyPipe, KivRowDirective],
  template: `
    <kiv-list-frame heading="OutsourcingBills" [page]="this">
      <article *kivRow="let pair of kivListManger" class="kiv-card" (click)="openRecord(pair)">
        @let bill = pair.bill;
        @let outsourcingBill = pair.outsourcingBill;
        <kiv-card-header [text]="bill?.cargoName" [size]="bill?.size" [label]="bill?.billNumber" />
        <div class="kiv-card-content">
          <div class="kiv-grid ug-content-between">
            <span>单号 : {{ bill?.billNumber }}</span>
            <span class="kiv-medium kiv-text-ellipsis">{{ outsourcingBill?.partnerName }}</span>
          </div>
          <div class="kiv-grid ug-content-between">
            <span
              >{{ 'Charge' | localize }} <b class="kiv-done">{{ outsourcingBill?.charge | kivMoney }}</b></span
            >
            <span
              >{{ 'Cost' | localize }} <b>{{ outsourcingBill?.costAmount | kivMoney }}</b></span
            >
          </div>
          <div class="kiv-medium">
            {{ bill?.startingPlace }} •••
            @if (bill?.routingPlace; as place) {
              {{ place }} •••
            }
            {{ bill?.endPlace }}
          </div>
        </div>
      </article>
    </kiv-list-frame>
  `,
})
export class OutsourcingBillListPage extends KivListPageBase<
  OutsourcingBillAndBillListDto,
  GetOutsourcingBillAndBillsInput
> {
  private readonly outsourcingBillServiceProxy = inject(OutsourcingBillServiceProxy);

  /**
   * Both parts are created up front, because conditions and fill reach into them without checking
   * that they are there.
   */
  readonly query = new GetOutsourcingBillAndBillsInput({
    outsourcingBill: new GetOutsourcingBillsInput(),
    bill: new GetBillsInput(),
  });
  override readonly rights = 'Pages.Tenant.OutsourcingBills';
  protected override readonly part = 'outsourcingBill';
  /**
   * The drawer and the form are imported on demand, so opening the list doesn't load their code.
   */
  override readonly drawer = () => import('./outsourcing-bill-query.page').then((m) => m.OutsourcingBillQueryPage);
  override readonly form = () =>
    import('./create-or-edit-outsourcing-bill.page').then((m) => m.CreateOrEditOutsourcingBillPage);
  readonly ask = (input: GetOutsourcingBillAndBillsInput) =>
    this.outsourcingBillServiceProxy.getOutsourcingBillAndBills(input);

  /**
   * Bill 7 gets the key "7-" while it isn't handed on, and "7-12" and "7-15" for its outsourcing
   * bills 12 and 15. The bill's id alone would give those two rows the same key.
   */
  constructor() {
    super();
    // A bill stands here before it has an outsourcing bill, and may have several.
    this.kivListManger.key = ({ bill, outsourcingBill }) => `${bill?.id}-${outsourcingBill?.id ?? ''}`;
  }

  /**
   * Returns a fresh outsourcing part and leaves the query as it is. The period is spread last, so
   * its fields win over those of the same name in the query.
   */
  protected override conditions(): Partial<GetOutsourcingBillAndBillsInput> {
    const { outsourcingBill } = this.query;
    const period = periodOf(outsourcingBill!, 'operationTime', this.tenantSettings.querySpan);
    return { outsourcingBill: new GetOutsourcingBillsInput({ ...outsourcingBill, ...period }) };
  }

  /**
   * Changes the given input in place. Paging and branch go into the outsourcing part, while the
   * bill part gets only the branch, so that both halves are asked for the same one.
   */
  protected override fill(
    { outsourcingBill, bill }: GetOutsourcingBillAndBillsInput,
    place: PageRequest & { branchId?: Id },
  ): void {
    Object.assign(outsourcingBill!, place);
    bill!.branchId = place.branchId;
  }

  /** Bills are handed on from their rows. */
  override get canAdd(): boolean {
    return false;
  }

  override async openRecord({ outsourcingBill, bill }: OutsourcingBillAndBillListDto): Promise<void> {
    // The form takes an undefined recordId as the sign of a new outsourcing bill, so an empty id
    // is turned into undefined as well. The row's bill goes along in both cases, as the form
    // requires it.
    await this.openScreen(this.form, { recordId: outsourcingBill?.id || undefined, bill });
  }
}
