import { inject, Injectable, Injector, type ErrorHandler } from '@angular/core';
import { Router } from '@angular/router';
import { ApiException } from '@api/core/api-exception';
import { loadPage } from '@core/load-page';
import { UrlQueryHelper } from '@core/url-query-helper';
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

  handleError(error: unknown): void {
    if (ApiException.isApiException(error)) return;
    this.log.error(error);
    if (!missingCode.test(String(error))) return;
    if (this.injector.get(Router).navigated) void this.injector.get(KivNetworkService).showAlert();
    else this.newStart ??= askForRetry(false).then(() => loadPage(UrlQueryHelper.initialUrl));
  }
}
