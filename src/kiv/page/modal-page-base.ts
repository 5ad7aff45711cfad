import { DestroyRef, Directive, inject, input } from '@angular/core';
import { HeldRefusal } from '@core/held-refusal';
import type { OnClose } from '@kiv/modal/modal.service';
import { OVER_PAGE } from './over-page';
import { KivPageBase } from './page-base';
import { preventRepeatedTaps } from './tap-guard';

/** The base of the screens that open over another one and may hand it a result. */
@Directive()
export abstract class KivModalPageBase<R = unknown> extends KivPageBase {
  readonly onCloseFn = input<OnClose<R>>();
  /** It is on its way out. */
  isClosed = false;

  /** The screen lies over a page of the menu; a list can also be such a page itself. */
  readonly isOverPage = inject(OVER_PAGE);

  constructor() {
    super();
    if (!this.isOverPage) return;
    this.modal.$enter(this);
    inject(DestroyRef).onDestroy(() => this.modal.$exit(this));
  }

  /** Whether something would be lost if the user went back now. */
  protected hasChanges(): boolean {
    return false;
  }

  /** Every way back that the user has ends here. Once its question is answered the next one counts. */
  @preventRepeatedTaps(0)
  async leave(): Promise<void> {
    if (this.isClosed) return;
    if (!this.hasChanges() || (await this.alert.confirm('放弃已修改的内容？'))) await this.close();
  }

  /** Runs the screen's first load. Without it there is nothing to show: the screen closes and says why. */
  protected async opening<T>(load: () => Promise<T>): Promise<T | undefined> {
    const loaded = await this.alert.reading(load);
    if (loaded) return loaded.result;
    await new HeldRefusal().during(() => this.close()); // which may tell the lists
    return undefined;
  }

  /** Takes away this very screen, once and without a question. Without a result nothing has changed for the opener. */
  async close(result?: R): Promise<void> {
    if (this.isClosed) return;
    this.isClosed = true;
    const closed = this.modal.close(this);
    this.onClose(result);
    await closed;
  }

  /** Hands a result to the opener while the screen stays. */
  onClose(result?: R): void {
    this.onCloseFn()?.(result);
  }
}
