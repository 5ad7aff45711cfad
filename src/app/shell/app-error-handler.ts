import { inject, Injectable, Injector, type ErrorHandler } from '@angular/core';
import { Router } from '@angular/router';
import { ApiException } from '@api/core/api-exception';
import { loadPage } from '@core/load-page';
import { UrlQueryHelper } from '@core/url-query-helper';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLogService } from '@kiv/messages/log';
import { KivNetworkService } from '@kiv/messages/network';
import { askForRetry } from './startup/start-failure';

/** How the browsers say that a screen's code could not be fetched. */
const missingCode = /dynamically imported module|importing a module script/i;

/** What the server refused ends the action quietly: the user has been told, and the screen stays as it was. */
@Injectable()
export class AppErrorHandler implements ErrorHandler {
  private readonly log = inject(KivLogService);
  private readonly injector = inject(Injector);
  /** Offered once, while there is no screen yet to go on with. */
  private newStart?: Promise<void>;
  private told?: Promise<void>;

  handleError(error: unknown): void {
    if (ApiException.isApiException(error)) return;
    this.log.error(error);
    if (!missingCode.test(String(error))) return;
    if (this.injector.get(Router).navigated) this.told ??= this.tell().finally(() => (this.told = undefined));
    else this.newStart ??= askForRetry(false).then(() => loadPage(UrlQueryHelper.initialUrl));
  }

  private async tell(): Promise<void> {
    if (!(await isReplaced())) return this.injector.get(KivNetworkService).showAlert();
    const question = '程序已更新，需要重新加载。未保存的内容会丢失，现在重新加载吗？';
    if (await this.injector.get(KivAlertService).confirm(question, '提示')) loadPage();
  }
}

/** The web server has a newer build, and the files of this one are gone: it may answer with its start page instead. */
async function isReplaced(): Promise<boolean> {
  const request = { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(3000) } as const;
  const own = await fetch(import.meta.url, request).catch(() => undefined);
  return !!own && own.status < 500 && !own.headers.get('Content-Type')?.includes('javascript');
}
