import { Injectable } from '@angular/core';
import { coverPage } from '@platform/framework/busy';

/** The second of two quick taps comes within this time. */
const SECOND_TAP = 400;

/** One overlay for any number of overlapping waits; the latest text wins. Pair every `show` with one `hide`. */
@Injectable({ providedIn: 'root' })
export class KivLoadingService {
  private count = 0;
  private overlay?: HTMLElement;

  show(message = ''): void {
    this.count += 1;
    this.overlay ??= this.presentLoading();
    this.overlay.lastElementChild!.textContent = message;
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
