import { Injectable } from '@angular/core';
import { coverPage } from '@platform/framework/busy';

/** The second of two quick taps comes within this time. */
const SECOND_TAP = 400;
/** After this time a wait for something to read offers a way out. */
const LONG_WAIT = 3000;

/** One overlay for any number of overlapping waits; the latest text wins. Pair every `show` with one `hide`. */
@Injectable({ providedIn: 'root' })
export class KivLoadingService {
  private count = 0;
  private overlay?: HTMLElement;
  /** Ends the present wait without a result, where nothing gets lost by that. */
  private leave?: () => void;

  show(message = ''): void {
    this.count += 1;
    this.overlay ??= this.presentLoading();
    this.overlay.querySelector('span')!.textContent = message;
  }

  hide(): void {
    this.count = Math.max(0, this.count - 1);
    if (this.count > 0) return;
    this.overlay?.remove();
    this.overlay = undefined;
  }

  /** Shows `message` while the work runs, however it ends. */
  async during<T>(message: string, work: () => Promise<T>): Promise<T> {
    this.show(message);
    try {
      return await work();
    } finally {
      this.hide();
    }
  }

  /** Shows that something is read. The user can give that up, and then there is no result. */
  async reading<T>(work: () => Promise<T>, message = '正在加载'): Promise<{ result: T } | undefined> {
    const left = new Promise<undefined>((resolve) => (this.leave = () => resolve(undefined)));
    const button = Object.assign(document.createElement('button'), { type: 'button', textContent: '取消' });
    button.onclick = () => this.giveUp();
    const timer = setTimeout(() => this.overlay?.append(button), LONG_WAIT);
    try {
      return await this.during(message, () => Promise.race([work().then((result) => ({ result })), left]));
    } finally {
      clearTimeout(timer);
      button.remove();
      this.leave = undefined;
    }
  }

  /** The user wants to go on with something else. */
  giveUp(): void {
    this.leave?.();
  }

  /** A plain element: it shows with the very first list, when nothing of the kit's overlays is loaded. */
  private presentLoading(): HTMLElement {
    // After a short wait the second tap would land on what the first one has brought.
    const shield = coverPage('kiv-shield');
    setTimeout(() => shield.remove(), SECOND_TAP);
    const overlay = coverPage('kiv-loading');
    overlay.setAttribute('role', 'status');
    overlay.append(document.createElement('i'), document.createElement('span'));
    return overlay;
  }
}
