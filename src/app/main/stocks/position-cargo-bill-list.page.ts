import { Component, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { Id } from '@api/core/record';
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { GetBillsInput } from '@api/waybills/bill-query';
import { GetCargoesInput } from '@api/waybills/cargo-query';
import { PositionTypeEnum } from '@api/waybills/enums';
import type { PositionCargoBillListDto } from '@api/waybills/position-cargo-bill-records';
import { PositionCargoBillServiceProxy } from '@api/waybills/position-cargo-bill-service';
import { ObjectPositionDisplayMode } from '@freight/object-position-display-mode';
import { KivEnum } from '@kiv/enum/enum';
import type { PageRequest } from '@kiv/list/list-manager';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';
import { beginningOf, StockQuery, timesOf } from './stock-query';

/** The cargo in a stock of the branch, with its agents, on a trip or in a warehouse. */
@Component({
  selector: 'app-position-cargo-bill-list',
  imports: [plainList],
  template: `
    <kiv-list-frame [heading]="heading()" [page]="this">
      <kiv-list-row
        *kivRow="let stock of kivListManger"
        [text]="stock.cargo?.cargoName"
        [count]="packages(stock)"
        [note]="stock.bill?.billNumber"
        (open)="openRecord(stock)"
      />
    </kiv-list-frame>
  `,
})
export class PositionCargoBillListPage extends KivListPageBase<PositionCargoBillListDto, StockQuery> {
  private readonly positionCargoBillServiceProxy = inject(PositionCargoBillServiceProxy);
  /** In the menu the list is named like the kind of its place. */
  private readonly kind = inject(ActivatedRoute).snapshot.data['name'] as keyof typeof PositionTypeEnum | undefined;

  /** Localization key. */
  readonly title = input('');
  readonly positionType = input<PositionTypeEnum>();
  /** The trip or the warehouse. */
  readonly positionId = input<Id>();
  readonly transportation = input<TransportationListDto>();
  readonly displayMode = input(ObjectPositionDisplayMode.CurrentList);

  readonly query = new StockQuery();
  override readonly rights = 'Pages.Tenant.Bills';
  override readonly drawer = () => import('./position-cargo-bill-query.page').then((m) => m.PositionCargoBillQueryPage);
  override readonly form = () =>
    import('../bills/lcl/create-or-edit-lcl-bill.page').then((m) => m.CreateOrEditLCLBillPage);
  readonly ask = (input: StockQuery) => this.positionCargoBillServiceProxy.getPositionCargoBills(input);

  protected readonly heading = (): string => this.kind ?? this.title();

  override get canSearch(): boolean {
    return true;
  }
  override get canAdd(): boolean {
    return false;
  }
  /** What a trip carries doesn't depend on the branch. */
  protected override get isLive(): boolean {
    return !this.transportation();
  }

  override ngOnInit(): void {
    this.kivListManger.key = ({ objectPosition }) => objectPosition?.id;
    this.query.positionType = this.kind ? PositionTypeEnum[this.kind] : this.positionType();
    this.query.openingMode = this.displayMode();
    Object.assign(this.query, beginningOf(this.displayMode()));
    super.ngOnInit();
  }

  protected override conditions(): Partial<StockQuery> {
    const { positionType, displayMode, bill } = this.query;
    const place = this.transportation()?.transportationName ?? this.l(this.heading());
    const fileName = place + KivEnum.getDisplayName(ObjectPositionDisplayMode, displayMode);
    const position = { positionType, positionId: this.positionId(), fileName, fileTitle: fileName };
    const times = timesOf(this.query, this.tenantSettings.querySpan);
    return {
      objectPosition: new GetObjectPositionsInput({ ...position, ...times }),
      cargo: new GetCargoesInput(),
      bill: new GetBillsInput(bill),
    };
  }

  protected override fill(input: StockQuery, place: PageRequest & { branchId?: Id }): void {
    Object.assign(input.objectPosition!, place);
  }

  /** How many of the cargo's packages are here. */
  protected packages({ objectPosition, cargo }: PositionCargoBillListDto): string {
    return cargo?.numberOfPackage ? `(${objectPosition?.numberOfPackage ?? 0} / ${cargo.numberOfPackage} )` : '';
  }

  override async openRecord({ bill }: PositionCargoBillListDto): Promise<void> {
    // Without an id the form would begin a new bill.
    if (bill?.id) await this.openScreen(this.form, { recordId: bill.id });
  }

  /** A changed bill may have several rows, or none any more. A warehouse's list asks by itself when the user is back. */
  protected override hear(): void {
    if (!(this.isOverPage && this.isLive)) void this.refresh(false);
  }
}
