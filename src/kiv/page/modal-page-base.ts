import { Directive, input } from '@angular/core';
import { ApiException } from '@api/core/api-exception';
import type { OnClose } from '@kiv/modal/modal.service';
import { KivPageBase } from './page-base';

/** The base of the screens that open over another one and may hand it a result. */
@Directive()
export abstract class KivModalPageBase<R = unknown> extends KivPageBase {
  readonly onCloseFn = input<OnClose<R>>();

  /** Runs the screen's first load. Without it there is nothing to show: the screen closes and says why. */
  protected async opening<T>(load: () => Promise<T>): Promise<T | undefined> {
    try {
      return await this.loading.during('正在加载', load);
    } catch (error) {
      if (!ApiException.isApiException(error)) {
        this.log.error(error);
        void this.alert.error('加载失败，请稍后重试。');
      }
      await this.close();
      return undefined;
    }
  }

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
