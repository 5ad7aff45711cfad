import { inject, Injectable, signal } from '@angular/core';
import { firstValueFrom, Subject, type Observable } from 'rxjs';
import type { BranchListDto } from '@api/identity/branch-records';
import { BranchServiceProxy } from '@api/identity/branch-service';

/** The tenant's stations and the one at which the user works now. */
@Injectable({ providedIn: 'root' })
export class KivBranch {
  private readonly branchService = inject(BranchServiceProxy);
  private readonly branches = signal<BranchListDto[]>([]);
  private readonly currentBranch = signal<BranchListDto | undefined>(undefined);
  private prepared?: BranchListDto[] | null;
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

  /** Asks for the branches ahead of the screen that needs them. After a failure `resolve` asks again. */
  async prepare(): Promise<void> {
    this.prepared = await firstValueFrom(this.branchService.getAllBranches());
  }

  /** Never fails: without an answer the shell opens with an empty selector. */
  async resolve(): Promise<void> {
    await this.load().catch(() => undefined);
  }

  async load(): Promise<void> {
    const answer = this.prepared ?? (await firstValueFrom(this.branchService.getAllBranches()));
    this.prepared = undefined;
    this.branches.set(answer ?? []);
    for (const branch of this.all) if (branch.isDefaultBranch) this.current = branch;
  }

  clear(): void {
    this.branches.set([]);
    this.current = undefined;
  }

  trackBy(_index: number, branch: BranchListDto): BranchListDto['id'] {
    return branch.id;
  }
}
