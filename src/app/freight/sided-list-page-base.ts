import { computed, Directive, inject, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params } from '@angular/router';
import { skip } from 'rxjs';
import type { RecordMethods } from '@api/core/record';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { esQueryAt } from './es-query';

/** A list of what leaves the branch or of what arrives there. The overview's tiles name the side that was chosen there. */
@Directive()
export abstract class SidedListPageBase<
  T extends object,
  Q extends RecordMethods & { esQuery?: boolean },
> extends KivListPageBase<T, Q> {
  private readonly addresses = inject(ActivatedRoute).queryParams;
  protected readonly address = toSignal<Params, Params>(this.addresses, { initialValue: {} });
  /** The named side counts for the branch at which the tile was tapped. */
  private readonly opened = computed(() => ({
    side: this.sideIn(this.address()),
    branchId: untracked(() => this.kivBranch.current?.id),
  }));

  constructor() {
    super();
    // The menu leads from a tile's list to the usual one without leaving the page.
    this.addresses.pipe(skip(1), takeUntilDestroyed()).subscribe(() => {
      this.kivListManger.clear();
      this.enter();
      void this.refresh();
    });
  }

  protected sideIn({ esQuery }: Params): boolean | undefined {
    return esQuery ? esQuery === 'true' : undefined;
  }

  /** The side with which the list begins. */
  protected side(): boolean | undefined {
    const { current } = this.kivBranch;
    const { side, branchId } = this.opened();
    return (branchId === current?.id ? side : undefined) ?? esQueryAt(current);
  }

  protected override enter(): void {
    this.query.esQuery = this.side() ?? this.query.esQuery;
  }
  protected override drawerInputs() {
    return { beginning: { esQuery: this.side() } };
  }
}
