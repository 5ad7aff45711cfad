import { inject, Injectable } from '@angular/core';
import { KivAlertService } from '@kiv/messages/alert';

/** Shows what the server refused; resolves when the user has closed the dialog. */
@Injectable({ providedIn: 'root' })
export class HttpErrorMessenger {
  private readonly message = inject(KivAlertService);

  show(text: string, title = ''): Promise<void> {
    return this.message.error(text, title);
  }
}
