import { inject } from '@angular/core';
import { Subject, type Observable } from 'rxjs';
import { KivLogService } from '@kiv/messages/log';
import { encodeGb18030 } from './gb18030';
import type { FoundDevice } from './printer-device';

/** A phone may never hear from a printer that is out of reach. */
const ANSWER_TIME = 20_000;
/** Some phones never say that a search is over. */
const SEARCH_TIME = 15_000;

export const pause = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

export const inTime = (work: Promise<unknown>, time = ANSWER_TIME): Promise<unknown> =>
  Promise.race([work, pause(time).then(() => Promise.reject(new Error('No answer.')))]);

/** One connection, from the attempt to its end. */
class Link {
  isOver = false;
  /** An end that was asked for is not told. */
  isLeaving = false;
  private finish!: (reason: Error) => void;
  readonly end = new Promise<never>((_, reject) => (this.finish = reject));

  constructor(private readonly closed: () => void) {
    this.end.catch(() => undefined);
  }

  lose(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.finish(new Error('The link is lost.'));
    if (!this.isLeaving) this.closed();
  }
}

/** Carries text to a printer over one kind of Bluetooth. Failures are logged and become false. */
export abstract class BluetoothProviderBase {
  private readonly log = inject(KivLogService);
  private scanSubject?: Subject<FoundDevice>;
  private link = new Link(() => undefined);
  private sending: Promise<unknown> = Promise.resolve();

  abstract isEnabled(): Promise<boolean>;
  abstract enable(): Promise<boolean>;
  abstract isConnected(id: string): Promise<boolean>;
  /** Ends with the search. */
  protected abstract discover(found: (device: FoundDevice) => void): Promise<unknown>;
  protected abstract endDiscovery(): void;
  /** `lost` may be called for a failed attempt too. */
  protected abstract open(id: string, lost: () => void): Promise<unknown>;
  protected abstract close(id: string): Promise<unknown>;
  protected abstract send(id: string, data: Uint8Array<ArrayBuffer>): Promise<unknown>;

  /** Whoever asks during a search takes part in it. */
  scan(): Observable<FoundDevice> {
    if (this.scanSubject) return this.scanSubject;
    const scan = (this.scanSubject = new Subject());
    const search = this.discover((device) => scan.next(device));
    void this.format('scan', Promise.race([search, pause(SEARCH_TIME)])).then(() => {
      if (this.scanSubject === scan) this.stopScan();
    });
    return scan;
  }

  stopScan(): void {
    const scan = this.scanSubject;
    if (!scan) return;
    this.scanSubject = undefined;
    this.endDiscovery();
    scan.complete();
  }

  /** `closed` tells that the attempt failed or, later, that the link was lost. */
  async connect(id: string, opened: () => void, closed: () => void): Promise<boolean> {
    const link = (this.link = new Link(closed));
    const opening = this.open(id, () => link.lose());
    if ((await this.format('connect', inTime(opening))) && !link.isOver) {
      opened();
      return true;
    }
    void this.format('disconnect', this.close(id)); // a link that opens after all would keep the printer from others
    link.lose();
    return false;
  }

  async disconnect(id: string): Promise<boolean> {
    const { link } = this;
    link.isLeaving = true;
    link.isLeaving = await this.format('disconnect', inTime(this.close(id)));
    return link.isLeaving || link.isOver;
  }

  /** One text after the other: two labels must not mix. */
  write(text: string, id: string): Promise<boolean> {
    const data = this.toBuffer(text);
    const sent = this.sending.then(() => this.format('write', Promise.race([this.send(id, data), this.link.end])));
    this.sending = sent;
    return sent;
  }

  protected toBuffer(text: string): Uint8Array<ArrayBuffer> {
    return encodeGb18030(text);
  }

  protected async format(label: string, work: Promise<unknown>): Promise<boolean> {
    try {
      const answer = await work;
      this.log.info(label, answer);
      return answer !== false;
    } catch (reason) {
      this.log.error(label, reason);
      return false;
    }
  }
}
