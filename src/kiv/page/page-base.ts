import { Directive, inject } from '@angular/core';
import { Subject, switchMap, takeUntil, throwError, timer, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import type { BranchListDto } from '@api/identity/branch-records';
import { KivBranch } from '@core/branch';
import { KivModalService } from '@kiv/modal/modal.service';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivLogService } from '@kiv/messages/log';
import { AppBaseComponent } from './app-base.component';

/** The base of every screen. */
@Directive()
export abstract class KivPageBase extends AppBaseComponent {
  readonly toast = this.notify;
  readonly alert = this.message;
  readonly log = inject(KivLogService);
  readonly loading = inject(KivLoadingService);
  readonly modal = inject(KivModalService);
  readonly kivBranch = inject(KivBranch);
  private readonly left = new Subject<void>();

  /** Belongs to `keepQueried`. The kit calls it at each entrance, if it finds a function here when it makes the page. */
  ionViewWillEnter = (): void => undefined;
  ionViewWillLeave(): void {
    this.left.next();
  }

  /**
   * Queries when the screen is made, when the user comes back to it, and for another branch while it is shown. The first
   * query doesn't wait until the page stands.
   */
  protected keepQueried(query: () => void): void {
    let isNew = true;
    query();
    this.ionViewWillEnter = () => {
      this.branchChange(query);
      if (!isNew) query();
      isNew = false;
    };
  }

  /** Asks about the current branch. Without one the server would tell about all of them, or about none. */
  protected atBranch<T>(ask: (branchId: Id) => Observable<T>): Observable<T> {
    return this.kivBranch.known.pipe(
      switchMap((branch) => {
        if (branch) return ask(branch.id!);
        void this.alert.warn('请先选择网点。');
        return throwError(() => new Error('There is no branch to ask about.'));
      }),
    );
  }

  /** Follows changes of the current branch until the screen is left. Called each time that the screen is entered. */
  branchChange(callback: (branch: BranchListDto) => void): void {
    const changes = timer(0).pipe(switchMap(() => this.kivBranch.onChange));
    changes.pipe(takeUntil(this.left)).subscribe((branch) => branch && callback(branch));
  }
}
