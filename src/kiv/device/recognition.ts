import type { HttpClient, HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { firstValueFrom, retry, takeUntil, timer } from 'rxjs';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivLogService } from '@kiv/messages/log';

const TRIES = 4;
/** For all tries together: typing it in is faster then. */
const PATIENCE = 60_000;

/** What the services that read speech and pictures have in common. */
@Injectable({ providedIn: 'root' })
export class KivRecognition {
  private readonly loading = inject(KivLoadingService);
  private readonly alert = inject(KivAlertService);
  private readonly log = inject(KivLogService);

  /**
   * Sends a form, again when the request fails. The result is nothing when there was no answer at all; there is no result
   * when the user has given up waiting.
   */
  async ask<T>(
    http: HttpClient,
    address: string,
    fields: Record<string, Blob | string | number | boolean>,
    context?: HttpContext,
  ): Promise<{ result: T | null | undefined } | undefined> {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields))
      form.append(name, value instanceof Blob ? value : String(value));
    const request = http.post<T | null>(address, form, { context }).pipe(retry(TRIES - 1), takeUntil(timer(PATIENCE)));
    return this.loading.reading(
      () => firstValueFrom(request, { defaultValue: undefined }).catch((failure) => void this.log.error(failure)),
      '正在识别',
    );
  }

  /** Without an answer there is no number to tell. */
  tellFailure(what: string, code?: number, message = ''): Promise<void> {
    return this.alert.error(`${what}失败，请重试！` + (code ? `错误码：${code}。错误信息：${message}` : ''));
  }
}
