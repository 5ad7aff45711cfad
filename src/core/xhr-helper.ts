import { takeEarlyAnswer } from '@platform/early-answers';
import { userConfiguration } from '@platform/framework/user-configuration';

/** A raw request without a usable answer: `status` is 0 when there was none, 200 when it wasn't JSON. */
export class RequestFailure extends Error {
  constructor(readonly status: number) {
    super(`The request failed with status ${status}.`);
  }
}

/** By then no proxy waits for the server any more: without this, a lost connection keeps the user waiting for ever. */
export const PATIENCE = 120_000;

type Headers = Record<string, string | number | null>;

/** The few requests that are sent before, or beside, the HTTP pipeline. */
export class XhrHelper {
  /** Tells the user of an error status; an unreachable server is silent. The caller learns of every failure. */
  static ajax<T>(
    method: string,
    url: string,
    headers: Headers,
    body: string | null | undefined,
    onSuccess: (answer: T) => void,
    onFailure?: (failure: RequestFailure) => void,
  ): void {
    this.request<T>(method, url, headers, body).then(onSuccess, (failure: RequestFailure) => {
      this.report(failure);
      onFailure?.(failure);
    });
  }

  static report(failure: RequestFailure): void {
    if (failure.status === 0 || failure.status === 200) return;
    const texts = userConfiguration.localization.values['AbpWeb'];
    alert(texts?.['InternalServerError'] ?? 'InternalServerError');
  }

  /** Without an alert, for callers that show failures in their own way. */
  static async request<T>(method: string, url: string, headers: Headers, body?: string | null): Promise<T> {
    return this.parse<T>(await this.send(method, url, headers, body));
  }

  static async send(
    method: string,
    url: string,
    headers: Headers,
    body?: string | null,
    left?: AbortSignal,
  ): Promise<string> {
    const address = `${url}${url.includes('?') ? '&' : '?'}d=${Date.now()}`;
    const entries = Object.entries(headers).map(([name, value]) => [name, String(value)]);
    const request = {
      method,
      headers: [...entries, ['Content-type', 'application/json']] as [string, string][],
      body: body || undefined,
    };
    const early = await takeEarlyAnswer(url, request);
    if (early) return new TextDecoder().decode(early.body);
    const end = new AbortController();
    setTimeout(() => end.abort(), PATIENCE);
    left?.addEventListener('abort', () => end.abort());
    const response = await fetch(address, { ...request, signal: end.signal }).catch(() => {
      throw new RequestFailure(0);
    });
    if (response.status !== 200) throw new RequestFailure(response.status);
    return response.text().catch(() => {
      throw new RequestFailure(0);
    });
  }

  private static parse<T>(text: string): T {
    try {
      return JSON.parse(text) as T;
    } catch {
      throw new RequestFailure(200);
    }
  }
}
