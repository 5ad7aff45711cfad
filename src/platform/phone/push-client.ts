import { Injectable } from '@angular/core';

type AliasOperation = (request: object, success: (answer: unknown) => void, failure: (error: unknown) => void) => void;

interface PushPlugin {
  init(): void;
  getRegistrationID(success: (id: string) => void): void;
  setAlias: AliasOperation;
  getAlias: AliasOperation;
  deleteAlias: AliasOperation;
  setBadge(count: number): void;
  setApplicationIconBadgeNumber(count: number): void;
}

/** Reaches the push plugin that the native shell puts on the window; in a browser there is none and nothing happens. */
@Injectable({ providedIn: 'root' })
export class PhonePushClient {
  private get plugin(): PushPlugin | undefined {
    return (window as { JPush?: PushPlugin }).JPush;
  }

  init(): void {
    this.plugin?.init();
  }
  /** Empty while the device is not registered yet. */
  getRegistrationID(): Promise<string> {
    return new Promise((resolve, reject) => {
      if (this.plugin) this.plugin.getRegistrationID(resolve);
      else reject(new Error('No push plugin.'));
    });
  }
  setAlias(request: { sequence: number; alias: string }): Promise<unknown> {
    return this.ask('setAlias', request);
  }
  getAlias(request: { sequence: number }): Promise<unknown> {
    return this.ask('getAlias', request);
  }
  deleteAlias(request: { sequence: number }): Promise<unknown> {
    return this.ask('deleteAlias', request);
  }
  setBadge(count: number): void {
    this.plugin?.setBadge(count);
  }
  setApplicationIconBadgeNumber(count: number): void {
    this.plugin?.setApplicationIconBadgeNumber(count);
  }

  private async ask(operation: 'setAlias' | 'getAlias' | 'deleteAlias', request: object): Promise<unknown> {
    const plugin = this.plugin;
    return plugin && new Promise((resolve, reject) => plugin[operation](request, resolve, reject));
  }
}
