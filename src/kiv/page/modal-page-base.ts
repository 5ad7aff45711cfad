import { Directive, input } from '@angular/core';
import type { OnClose } from '@kiv/modal/modal.service';
import { KivPageBase } from './page-base';

/** The base of the screens that open over another one and may hand it a result. */
@Directive()
export abstract class KivModalPageBase<R = unknown> extends KivPageBase {
  readonly onCloseFn = input<OnClose<R>>();

  /** Leaves the screen. Without a result nothing has changed for the opener. */
  async close(result?: R): Promise<void> {
    const closed = this.modal.close();
    this.onClose(result);
    await closed;
  }

  /** Hands a result to the opener while the screen stays. */
  onClose(result?: R): void {
    this.onCloseFn()?.(result);
  }
}
