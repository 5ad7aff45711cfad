import { Directive } from '@angular/core';
import type { Id, RecordMethods } from '@api/core/record';
import type { GetSettlementsInput } from '@api/finance/settlement-query';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { periodOf, type Span } from '@kiv/format/period';
import type { PageRequest } from '@kiv/list/list-manager';
import { SettlementListPageBase, type SettlementRow } from './settlement-list-page-base';
import { outgo, type Side } from './settlement-sides';

type PairQuery = RecordMethods & { settlement?: GetSettlementsInput };

/** Settlements beside what they settle. Both halves of a query have conditions; the pages are those of settlements. */
@Directive()
export abstract class SettlementPairListPageBase<
  T extends SettlementRow,
  Q extends PairQuery,
> extends SettlementListPageBase<T, Q> {
  /** The other half of the query. */
  protected abstract readonly settled: Exclude<keyof Q, keyof PairQuery>;
  /** Money only goes out for these: a card tells so also where the amount is 0. */
  protected readonly areCosts: boolean = true;
  /** Whom the money goes to. */
  protected abstract payee(row: T): string | undefined;

  protected span(): Span {
    return this.tenantSettings.querySpan;
  }

  protected override conditions(): Partial<Q> {
    const half = this.query[this.settled] ?? {};
    return { [this.settled]: { ...half, ...periodOf(half, 'operationTime', this.span()) } } as Partial<Q>;
  }

  protected override fill(input: Q, { branchId, ...page }: PageRequest & { branchId?: Id }): void {
    Object.assign(input.settlement!, { branchId, ...page });
    Object.assign(input[this.settled]!, { branchId });
  }

  override sidesOf(settlement: SettlementListDto): readonly Side[] {
    return this.areCosts ? [outgo] : super.sidesOf(settlement);
  }

  about(row: T, _side: Side): [string, string?] {
    return [this.named('PaymentUnit', row.settlement?.paymentUnitName), this.payee(row)];
  }

  protected override relatedObject(row: T): string | undefined {
    const { settlementTypeName, amount } = row.settlement!;
    return this.areCosts ? [this.objectName(row), settlementTypeName, amount].join('') : super.relatedObject(row);
  }
}
