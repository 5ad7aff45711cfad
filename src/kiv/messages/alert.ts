import { Injectable } from '@angular/core';
import { MessageService } from '@platform/framework/dialogs';

/** Dialogs with the client's own headers; an empty header is kept. */
@Injectable({ providedIn: 'root' })
export class KivAlertService extends MessageService {
  override info(message: string, header = '提示', subHeader?: string): Promise<void> {
    return super.info(message, header, subHeader);
  }
  override success(message: string, header = '成功', subHeader?: string): Promise<void> {
    return super.success(message, header, subHeader);
  }
  override warn(message: string, header = '警告', subHeader?: string): Promise<void> {
    return super.warn(message, header, subHeader);
  }
  override error(message: string, header = '错误', subHeader?: string): Promise<void> {
    return super.error(message, header, subHeader);
  }
  override confirm(message: string, header = '你确定吗?', subHeader?: string): Promise<boolean> {
    return super.confirm(message, header, subHeader);
  }
}
