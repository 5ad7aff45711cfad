import { inject } from '@angular/core';
import { KivLoadingService } from '@kiv/messages/loading';

/** Keeps what a screen shows of a record current: it reads again after each piece of news, one reading at a time. */
export class KivReading {
  private readonly loading = inject(KivLoadingService);
  private isBehind = true;
  private running?: Promise<void>;
  private end = new AbortController();

  constructor(private readonly read: () => Promise<void>) {}

  /** The server may hold something newer than what was read. */
  outdate(): void {
    this.isBehind = true;
  }

  /** The record has changed: reads it once more. */
  again(): Promise<void> {
    this.outdate();
    return this.catchUp();
  }

  /**
   * Ends once the newest record was read; without news there is nothing to do. Whoever leaves the wait for it ends the
   * reading, also one that had begun before: the next one asks anew.
   */
  catchUp(): Promise<void> {
    this.loading.beginning?.addEventListener('abort', () => this.end.abort());
    return (this.running ??= this.run().finally(() => (this.running = undefined)));
  }

  private async run(): Promise<void> {
    while (this.isBehind) {
      this.isBehind = false;
      const { signal } = (this.end = new AbortController());
      try {
        await this.loading.begin(this.read, signal);
      } catch (error) {
        const isNewer = this.isBehind && !signal.aborted; // more news came meanwhile: that is worth another try
        this.isBehind = true;
        if (!isNewer) throw error;
      }
    }
  }
}
