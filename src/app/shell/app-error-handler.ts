import { inject, Injectable, type ErrorHandler } from '@angular/core';
import { ApiException } from '@api/core/api-exception';
import { KivLogService } from '@kiv/services/log';

/** What the server refused ends the action quietly: the user has been told, and the screen stays as it was. */
@Injectable()
export class AppErrorHandler implements ErrorHandler {
  private readonly log = inject(KivLogService);

  handleError(error: unknown): void {
    if (!ApiException.isApiException(error)) this.log.error(error);
  }
}
