import { Injectable } from '@angular/core';

/** What the client needs of the phone's push plugin. */
export interface PushClient {
  init(): void;
  /** Empty while the device is not registered yet. */
  getRegistrationID(): Promise<string>;
  setAlias(request: { sequence: number; alias: string }): Promise<unknown>;
  deleteAlias(request: { sequence: number }): Promise<unknown>;
  setBadge(count: number): void;
  setApplicationIconBadgeNumber(count: number): void;
}

interface PushPlugin {
  init(): void;
  getRegistrationID(success: (id: string) => void): void;
  setAlias(request: object, success: (answer: unknown) => void, failure: (error: unknown) => void): void;
  deleteAlias(request: object, success: (answer: unknown) => void, failure: (error: unknown) => void): void;
  setBadge(count: number): void;
  setApplicationIconBadgeNumber(count: number): void;
}

/** Reaches the plugin that the native shell puts on the window; in a browser there is none and nothing happens. */
@Injectable({ providedIn: 'root' })
export class PhonePushClient implements PushClient {
  private get plugin(): PushPlugin | undefined {
    return (window as { JPush?: PushPlugin }).JPush;
  }

  init(): void {
    this.plugin?.init();
  }
  getRegistrationID(): Promise<string> {
    return new Promise((resolve, reject) => {
      if (this.plugin) this.plugin.getRegistrationID(resolve);
      else reject(new Error('No push plugin.'));
    });
  }
  setAlias(request: { sequence: number; alias: string }): Promise<unknown> {
    return new Promise((resolve, reject) => this.plugin?.setAlias(request, resolve, reject));
  }
  deleteAlias(request: { sequence: number }): Promise<unknown> {
    return new Promise((resolve, reject) => this.plugin?.deleteAlias(request, resolve, reject));
  }
  setBadge(count: number): void {
    this.plugin?.setBadge(count);
  }
  setApplicationIconBadgeNumber(count: number): void {
    this.plugin?.setApplicationIconBadgeNumber(count);
  }
}
