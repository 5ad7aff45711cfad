import { inject, Injectable } from '@angular/core';
import { MessageService } from '@platform/framework/dialogs';

/** Shows what the server refused; resolves when the user has closed the dialog. */
@Injectable({ providedIn: 'root' })
export class HttpErrorMessenger {
  private readonly message = inject(MessageService);

  show(text: string, title?: string): Promise<void> {
    return this.message.error(text, title);
  }
}
