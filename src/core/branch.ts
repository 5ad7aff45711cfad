import { inject, Injectable, signal } from '@angular/core';
import { defer, firstValueFrom, map, NEVER, of, Subject, takeUntil, type Observable, type ObservableInput } from 'rxjs';
import type { BranchListDto } from '@api/identity/branch-records';
import { BranchServiceProxy } from '@api/identity/branch-service';

/** The tenant's stations and the one at which the user works now. */
@Injectable({ providedIn: 'root' })
export class KivBranch {
  private readonly branchService = inject(BranchServiceProxy);
  private readonly branches = signal<BranchListDto[]>([]);
  private readonly currentBranch = signal<BranchListDto | undefined>(undefined);
  private prepared?: Promise<unknown>;
  private readonly changes = new Subject<BranchListDto | undefined>();

  /** Announces every assignment of the current branch at once; the last one isn't repeated to later subscribers. */
  readonly onChange: Observable<BranchListDto | undefined> = this.changes;

  get all(): BranchListDto[] {
    return this.branches();
  }
  get carrier(): BranchListDto[] {
    return this.all.filter((branch) => branch.isCarrierStation);
  }
  get starting(): BranchListDto[] {
    return this.all.filter((branch) => branch.isStartingStation);
  }
  get routing(): BranchListDto[] {
    return this.all.filter((branch) => branch.isRoutingStation);
  }
  get end(): BranchListDto[] {
    return this.all.filter((branch) => branch.isEndStation);
  }

  get current(): BranchListDto | undefined {
    return this.currentBranch();
  }
  set current(branch: BranchListDto | undefined) {
    this.currentBranch.set(branch);
    this.changes.next(branch);
  }

  private readonly reading = defer(() => this.branchService.getAllBranches()).pipe(
    map((answer) => {
      this.branches.set(answer ?? []);
      for (const branch of this.all) if (branch.isDefaultBranch) this.current = branch;
      return this.current;
    }),
  );
  /** The current branch. While there is none the branches are asked for: the start may have gone on without them. */
  readonly known = defer(() => (this.current ? of(this.current) : this.reading));

  /** Asks for the branches ahead of the shell. */
  prepare(end: ObservableInput<unknown>): Promise<unknown> {
    return (this.prepared = this.load(end));
  }

  /** Never fails, and never asks a second time: without an answer the shell opens with an empty selector. */
  async resolve(): Promise<void> {
    await (this.prepared ?? this.load()).catch(() => undefined);
    this.prepared = undefined;
  }

  /** At its end an answer doesn't count any more. */
  load(end: ObservableInput<unknown> = NEVER): Promise<unknown> {
    return firstValueFrom(this.reading.pipe(takeUntil(end)));
  }

  clear(): void {
    this.branches.set([]);
    this.current = undefined;
  }

  trackBy(_index: number, branch: BranchListDto): BranchListDto['id'] {
    return branch.id;
  }
}
