import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { GetOutsourcingBillAndBillsInput, GetOutsourcingBillsInput } from '@api/finance/outsourcing-bill-query';
import type { OutsourcingBillAndBillListDto } from '@api/finance/outsourcing-bill-records';
import { OutsourcingBillServiceProxy } from '@api/finance/outsourcing-bill-service';
import { GetBillsInput } from '@api/waybills/bill-query';
import { periodOf } from '@kiv/format/period';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger, type PageRequest } from '@kiv/list/list-manager';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivRowDirective } from '@kiv/list/row.directive';
import { OutsourcingBillCardComponent } from './outsourcing-bill-card.component';

/** The bills that the branch has handed to partners, and those that it could. */
@Component({
  selector: 'app-outsourcing-bill-list',
  imports: [KivListFrameComponent, KivRowDirective, OutsourcingBillCardComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="OutsourcingBills" [page]="this">
      <app-outsourcing-bill-card *kivRow="let pair of kivListManger" [pair]="pair" (click)="openRecord(pair)" />
    </kiv-list-frame>
  `,
})
export class OutsourcingBillListPage extends KivListPageBase<
  OutsourcingBillAndBillListDto,
  GetOutsourcingBillAndBillsInput
> {
  private readonly outsourcingBillServiceProxy = inject(OutsourcingBillServiceProxy);

  readonly query = new GetOutsourcingBillAndBillsInput({
    outsourcingBill: new GetOutsourcingBillsInput(),
    bill: new GetBillsInput(),
  });
  override readonly rights = 'Pages.Tenant.OutsourcingBills';
  protected override readonly part = 'outsourcingBill';
  override readonly drawer = () => import('./outsourcing-bill-query.page').then((m) => m.OutsourcingBillQueryPage);
  override readonly form = () =>
    import('./create-or-edit-outsourcing-bill.page').then((m) => m.CreateOrEditOutsourcingBillPage);
  readonly ask = (input: GetOutsourcingBillAndBillsInput) =>
    this.outsourcingBillServiceProxy.getOutsourcingBillAndBills(input);

  constructor() {
    super();
    // A bill stands here before it has an outsourcing bill, and may have several.
    this.kivListManger.key = ({ bill, outsourcingBill }) => `${bill?.id}-${outsourcingBill?.id ?? ''}`;
  }

  protected override conditions(): Partial<GetOutsourcingBillAndBillsInput> {
    const { outsourcingBill } = this.query;
    const period = periodOf(outsourcingBill!, 'operationTime', this.tenantSettings.querySpan);
    return { outsourcingBill: new GetOutsourcingBillsInput({ ...outsourcingBill, ...period }) };
  }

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
    await this.openScreen(this.form, { recordId: outsourcingBill?.id || undefined, billId: bill?.id });
  }
}
