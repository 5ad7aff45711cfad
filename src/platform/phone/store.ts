import { Injectable } from '@angular/core';

/** Installed clients keep their values under these names, as JSON text. */
const PREFIX = 'Nuv/brenholtavix_local_storage/';

/** What the phone remembers from start to start: the chosen printers and the user's speech settings. */
@Injectable({ providedIn: 'root' })
export class KeyValueStore {
  get<T>(key: string): T | null {
    try {
      return JSON.parse(localStorage.getItem(PREFIX + key) ?? 'null');
    } catch {
      return null; // not written by this client
    }
  }
  set(key: string, value: unknown): void {
    localStorage.setItem(PREFIX + key, JSON.stringify(value ?? null));
  }
  remove(key: string): void {
    localStorage.removeItem(PREFIX + key);
  }
}
