/*
 * Three list pages pair a settlement with a bill, an outsourcing bill or a trip, and an abstract
 * base does the work they share. A page brings its query, the key of the query's other half in
 * `settled`, the request in `ask` and the texts for a card. The base adds a period to that half in
 * `conditions()`, then the branch and the paging in `fill()`. The bill page departs from the rest:
 * it leaves the direction of the money to the superclass and takes a status from outside, which
 * goes into its query and its span.
 */
import { Component, Directive, input } from '@angular/core';
import type { Id, RecordMethods } from '@api/core/record';
import type { SettlementStatusEnum } from '@api/finance/enums';
import {
  GetSettlementAndBillsInput,
  GetSettlementAndOutsourcingBillsInput,
  GetSettlementAndTransportationsInput,
} from '@api/finance/settlement-pair-query';
import type {
  SettlementAndBillListDto,
  SettlementAndOutsourcingBillListDto,
  SettlementAndTransportationListDto,
} from '@api/finance/settlement-pair-records';
import type { GetSettlementsInput } from '@api/finance/settlement-query';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { periodOf, type Span } from '@kiv/format/period';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import type { PageRequest } from '@kiv/list/list-manager';
import { KivRowDirective } from '@kiv/list/row.directive';
import { SettlementCardComponent } from './settlement-card.component';
import { anySettlement, billSpan } from './settlement-conditions';
import { SettlementListPageBase, type SettlementRow } from './settlement-list-page-base';
import { income, outgo, type Side } from './settlement-sides';

/**
 * Its keys are taken away from those of a full query to type `settled`, so neither `settlement`
 * nor a record method can be named as the other half.
 */
type PairQuery = RecordMethods & { settlement?: GetSettlementsInput };

/** Settlements beside what they settle. Both halves of a query have conditions; the pages are those of settlements. */
@Directive()
abstract class SettlementPairListPageBase<T extends SettlementRow, Q extends PairQuery> extends SettlementListPageBase<
  T,
  Q
> {
  /** The other half of the query. */
  protected abstract readonly settled: Exclude<keyof Q, keyof PairQuery>;
  /** Money only goes out for these: a card tells so also where the amount is 0. */
  protected readonly areCosts: boolean = true;

  protected span(): Span {
    return this.tenantSettings.querySpan;
  }

  /**
   * Returns a new object and leaves `this.query` as it was. What `periodOf` returns is spread
   * last, so it wins over fields of the same name in the half. A half that isn't set yet counts as
   * empty, and the period is still worked out for it.
   */
  protected override conditions(): Partial<Q> {
    const half = this.query[this.settled] ?? {};
    return { [this.settled]: { ...half, ...periodOf(half, 'operationTime', this.span()) } } as Partial<Q>;
  }

  /**
   * The rest pattern splits the branch from the paging: the settlement half gets both, the other
   * half the branch alone. Both halves must exist by now, since `Object.assign` throws on
   * undefined; `conditions()` supplies the settled one, the page's own query the settlement.
   */
  protected override fill(input: Q, { branchId, ...page }: PageRequest & { branchId?: Id }): void {
    Object.assign(input.settlement!, { branchId, ...page });
    Object.assign(input[this.settled]!, { branchId });
  }

  override sidesOf(settlement: SettlementListDto): readonly Side[] {
    return this.areCosts ? [outgo] : super.sidesOf(settlement);
  }

  /**
   * Joining with an empty string turns a missing part into nothing but keeps a 0: 'A12', an
   * undefined type name and amount 0 give 'A120'. The row must have a settlement, or the
   * destructuring throws.
   */
  protected override relatedObject(row: T): string | undefined {
    const { settlementTypeName, amount } = row.settlement!;
    return this.areCosts ? [this.objectName(row), settlementTypeName, amount].join('') : super.relatedObject(row);
  }
}

/** What the bills of the current branch bring in and cost. A notification opens those that it warns of. */
@Component({
  selector: 'app-settlement-bill-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  template: `
    <kiv-list-frame heading="SettlementBills" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementBillListPage extends SettlementPairListPageBase<
  SettlementAndBillListDto,
  GetSettlementAndBillsInput
> {
  /** What a notification asks for. */
  readonly settlementStatus = input<SettlementStatusEnum>();

  /**
   * No settlement half yet: field initializers run before Angular sets the inputs, so the status
   * can't be read here. `enter()` adds the half later.
   */
  readonly query = new GetSettlementAndBillsInput();
  protected readonly settled = 'bill';
  /**
   * Sends both `sidesOf()` and `relatedObject()` to the superclass, because a bill can bring money
   * in as well as cost it.
   */
  protected override readonly areCosts = false;
  override readonly drawer = () => import('./settlement-query.pages').then((m) => m.SettlementBillQueryPage);
  readonly ask = (input: GetSettlementAndBillsInput) => this.settlementServiceProxy.getSettlementAndBills(input);

  override get canSearch(): boolean {
    return true;
  }

  /**
   * The key must match the input of the same name in SettlementBillQueryPage, which works out its
   * span and its first conditions from it.
   */
  protected override drawerInputs() {
    return { settlementStatus: this.settlementStatus() };
  }

  /**
   * Assigns only where no settlement half is there, so conditions already in the query survive
   * another call.
   */
  protected override enter(): void {
    this.query.settlement ??= anySettlement(this.settlementStatus());
  }

  /**
   * The query page calls `billSpan` with the same two arguments for its period row; change both
   * together, or the list and its drawer would work with different spans.
   */
  protected override span() {
    return billSpan(this.tenantSettings, this.settlementStatus());
  }

  protected objectName({ bill }: SettlementAndBillListDto) {
    return bill?.billNumber;
  }

  /**
   * For income the card names the sender and needs no settlement. For the other side the
   * settlement must be there, and the partner is added only if it has a value.
   */
  about({ settlement, bill }: SettlementAndBillListDto, side: Side) {
    if (side === income) return [this.named('SenderName', bill?.senderName)];
    const { paymentUnitName, partner } = settlement!;
    return [this.named('PaymentUnit', paymentUnitName), partner && this.named('Partner', partner)];
  }
}

/** What partners get for the cargo that they carry for the current branch. */
@Component({
  selector: 'app-settlement-outsourcing-bill-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  template: `
    <kiv-list-frame heading="SettlementOutsourcingBills" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementOutsourcingBillListPage extends SettlementPairListPageBase<
  SettlementAndOutsourcingBillListDto,
  GetSettlementAndOutsourcingBillsInput
> {
  /**
   * `fill()` writes into the settlement half, so it has to be there from the start. No input is
   * involved, so it can be built at once.
   */
  readonly query = new GetSettlementAndOutsourcingBillsInput({ settlement: anySettlement() });
  protected readonly settled = 'outsourcingBill';
  override readonly drawer = () => import('./settlement-query.pages').then((m) => m.SettlementOutsourcingBillQueryPage);
  readonly ask = (input: GetSettlementAndOutsourcingBillsInput) =>
    this.settlementServiceProxy.getSettlementAndOutsourcingBills(input);

  protected objectName({ outsourcingBill }: SettlementAndOutsourcingBillListDto) {
    return outsourcingBill?.outsourcingBillNumber;
  }

  /**
   * Needs no side: `areCosts` stays true here, so `sidesOf()` yields `outgo` alone.
   */
  about({ settlement, outsourcingBill }: SettlementAndOutsourcingBillListDto) {
    return [this.named('PaymentUnit', settlement!.paymentUnitName), outsourcingBill?.partnerName];
  }
}

/** What the trips of the current branch cost, and what of it is still to be paid. */
@Component({
  selector: 'app-settlement-transportation-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  template: `
    <kiv-list-frame heading="SettlementTransportations" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementTransportationListPage extends SettlementPairListPageBase<
  SettlementAndTransportationListDto,
  GetSettlementAndTransportationsInput
> {
  readonly query = new GetSettlementAndTransportationsInput({ settlement: anySettlement() });
  protected readonly settled = 'transportation';
  override readonly drawer = () => import('./settlement-query.pages').then((m) => m.SettlementTransportationQueryPage);
  readonly ask = (input: GetSettlementAndTransportationsInput) =>
    this.settlementServiceProxy.getSettlementAndTransportations(input);

  protected objectName({ transportation }: SettlementAndTransportationListDto) {
    return transportation?.transportationName;
  }

  /**
   * The type's name is shown only with a truthy type, and empty parts drop out before joining.
   * Type 2 named 'Road' with trip 'T7' and no contact gives 'Road T7'; type 0 gives just 'T7';
   * without a trip the text is empty.
   */
  about({ settlement, transportation }: SettlementAndTransportationListDto) {
    const { transportationType, transportationTypeName, transportationName, contact } = transportation ?? {};
    const trip = [transportationType && transportationTypeName, transportationName, contact];
    return [this.named('PaymentUnit', settlement!.paymentUnitName), trip.filter(Boolean).join(' ')];
  }
}
