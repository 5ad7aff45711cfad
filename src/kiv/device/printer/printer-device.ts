import { signal } from '@angular/core';

/** What a search tells of a printer. */
export interface FoundDevice {
  id: string;
  name?: string;
}

/** A printer, with what the service and its screens know of it. */
export class PrinterDevice implements FoundDevice {
  name?: string;
  readonly isConnected = signal(false);
  readonly isAutoConnect = signal(false);
  /** Not seen by the latest search, or its connection was lost. */
  readonly isDisabled = signal(false);

  constructor(readonly id: string) {}

  get title(): string {
    return this.name || '未知';
  }

  /** As the phone remembers it. */
  toJSON(): object {
    const { id, name, isConnected, isAutoConnect, isDisabled } = this;
    return { id, name, isConnected: isConnected(), isAutoConnect: isAutoConnect(), isDisabled: isDisabled() };
  }
}
