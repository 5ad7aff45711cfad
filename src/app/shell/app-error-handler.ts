import { inject, Injectable, Injector, type ErrorHandler } from '@angular/core';
import { ApiException } from '@api/core/api-exception';
import { KivLogService } from '@kiv/messages/log';
import { KivNetworkService } from '@kiv/messages/network';

/** How the browsers say that a screen's code could not be fetched. */
const missingCode = /dynamically imported module|importing a module script/i;

/** What the server refused ends the action quietly: the user has been told, and the screen stays as it was. */
@Injectable()
export class AppErrorHandler implements ErrorHandler {
  private readonly log = inject(KivLogService);
  private readonly injector = inject(Injector);

  handleError(error: unknown): void {
    if (ApiException.isApiException(error)) return;
    this.log.error(error);
    if (missingCode.test(String(error))) void this.injector.get(KivNetworkService).showAlert();
  }
}
