import { Injectable } from '@angular/core';
import { NotifyService } from '@platform/framework/dialogs';

@Injectable({ providedIn: 'root' })
export class KivToastService extends NotifyService {}
