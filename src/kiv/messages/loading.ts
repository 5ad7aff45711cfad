import { Injectable } from '@angular/core';
import { coverPage } from '@platform/framework/busy';

/** The second of two quick taps comes within this time. */
const SECOND_TAP = 400;
/** After this time a wait for something to read offers a way out. */
const LONG_WAIT = 3000;

/** One overlay for any number of overlapping waits; the latest text wins. Pair every `show` with one `hide`. */
@Injectable({ providedIn: 'root' })
export class KivLoadingService {
  /** The texts of all that is waited for. */
  private readonly waits: string[] = [];
  private readonly readings = new Set<AbortController>();
  /** The reading whose first requests begin right now. */
  beginning?: AbortSignal;
  private overlay?: HTMLElement;
  private wayOut?: HTMLElement;

  show(message = ''): void {
    this.waits.push(message);
    this.overlay ??= this.presentLoading();
    this.tell();
  }

  /** Without its text the earliest wait ends. */
  hide(message?: string): void {
    this.waits.splice(Math.max(0, this.waits.lastIndexOf(message!)), 1);
    if (this.waits.length) return this.tell();
    this.overlay?.remove();
    this.overlay = undefined;
  }

  /** Shows `message` while the work runs, however it ends. Only what must not be left is waited for in this way. */
  async during<T>(message: string, work: () => Promise<T>): Promise<T> {
    this.show(message);
    try {
      return await work();
    } finally {
      this.hide(message);
    }
  }

  /**
   * Shows that something is read. The user can give that up, and then there is no result. Work that would still do
   * something later is told.
   */
  async reading<T>(work: (left: AbortSignal) => Promise<T>, message = '正在加载'): Promise<{ result: T } | undefined> {
    const reading = new AbortController();
    const left = new Promise<undefined>((resolve) => (reading.signal.onabort = () => resolve(undefined)));
    this.readings.add(reading);
    const timer = setTimeout(() => this.offerWayOut(), LONG_WAIT);
    try {
      const read = () => Promise.race([this.begin(work, reading.signal).then((result) => ({ result })), left]);
      return await this.during(message, read);
    } finally {
      clearTimeout(timer);
      this.readings.delete(reading);
      if (!this.readings.size) this.wayOut?.remove();
    }
  }

  /** What the work asks for at once is given up with `left`. */
  begin<T>(work: (left: AbortSignal) => Promise<T>, left: AbortSignal): Promise<T> {
    const outer = this.beginning;
    this.beginning = left;
    try {
      return work(left);
    } finally {
      this.beginning = outer;
    }
  }

  /** The user wants to go on with something else. */
  giveUp(): void {
    for (const reading of this.readings) reading.abort();
  }

  /** Tells later whether the user has left what is read now. While something is saved as well, nobody can know. */
  get left(): AbortSignal | undefined {
    return this.beginning ?? (this.readings.size === this.waits.length ? [...this.readings].at(-1)?.signal : undefined);
  }

  private tell(): void {
    this.overlay!.querySelector('span')!.textContent = this.waits.at(-1)!;
  }

  private offerWayOut(): void {
    this.wayOut ??= Object.assign(document.createElement('button'), {
      type: 'button',
      textContent: '取消',
      onclick: () => {
        holdSecondTap();
        this.giveUp();
      },
    });
    this.overlay?.append(this.wayOut);
  }

  /** A plain element: it shows with the very first list, when nothing of the kit's overlays is loaded. */
  private presentLoading(): HTMLElement {
    holdSecondTap();
    const overlay = coverPage('kiv-loading');
    overlay.setAttribute('role', 'status');
    overlay.append(document.createElement('i'), document.createElement('span'));
    return overlay;
  }
}

/** It would land on what the first one has brought, or has taken away. */
function holdSecondTap(): void {
  const shield = coverPage('kiv-shield');
  setTimeout(() => shield.remove(), SECOND_TAP);
}
