/** Keeps what a screen shows of a record current: it reads again after each piece of news, one reading at a time. */
export class KivReading {
  private isBehind = true;
  private running?: Promise<void>;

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

  /** Ends once the newest record was read; without news there is nothing to do. */
  catchUp(): Promise<void> {
    return (this.running ??= this.run().finally(() => (this.running = undefined)));
  }

  private async run(): Promise<void> {
    while (this.isBehind) {
      this.isBehind = false;
      try {
        await this.read();
      } catch (error) {
        const isNewer = this.isBehind; // there was more news meanwhile: that is worth another try
        this.isBehind = true;
        if (!isNewer) throw error;
      }
    }
  }
}
