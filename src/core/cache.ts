import { Injectable } from '@angular/core';

const SEPARATOR = '$kiv-cache-separator$';

/** Typed values for the length of the web view's session. */
@Injectable({ providedIn: 'root' })
export class KivCacheService {
  set(key: string, value: unknown, type: string = typeof value): void {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    sessionStorage.setItem(key, text + SEPARATOR + type);
  }

  get<T>(key: string): T | null | undefined {
    const entry = sessionStorage.getItem(key);
    if (entry === null) return undefined;
    const [text, type] = entry.split(SEPARATOR);
    return read(text, type) as T;
  }

  has(key: string): boolean {
    return sessionStorage.getItem(key) !== null;
  }
  remove(key: string): void {
    sessionStorage.removeItem(key);
  }
  /** Empties the whole session storage, whoever wrote to it. */
  clear(): void {
    sessionStorage.clear();
  }
}

function read(text: string, type: string): unknown {
  switch (type) {
    case 'object':
      try {
        return JSON.parse(text);
      } catch {
        return null; // written as plain text under this type
      }
    case 'number':
      return Number(text);
    case 'boolean':
      return text === 'true';
    case 'undefined':
      return undefined;
    default:
      return text;
  }
}
