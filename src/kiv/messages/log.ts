import { Injectable } from '@angular/core';

const COLORS = { DEBUG: '#989aa2', INFO: '#3880ff', WARN: '#ffce00', ERROR: '#f04141', FATAL: '#222428' };

/** Writes console lines behind a coloured badge that names the level. */
@Injectable({ providedIn: 'root' })
export class KivLogService {
  static LOG(label: string, color = COLORS.DEBUG, ...items: unknown[]): void {
    console.log(
      '%c' + label,
      `background-color: ${color}; color: white; padding: 2px 5px; border-radius: 2px`,
      ...items,
    );
  }
  static DEBUG = (...items: unknown[]): void => KivLogService.LOG('DEBUG', COLORS.DEBUG, ...items);
  static INFO = (...items: unknown[]): void => KivLogService.LOG('INFO', COLORS.INFO, ...items);
  static WARN = (...items: unknown[]): void => KivLogService.LOG('WARN', COLORS.WARN, ...items);
  static ERROR = (...items: unknown[]): void => KivLogService.LOG('ERROR', COLORS.ERROR, ...items);
  static FATAL = (...items: unknown[]): void => KivLogService.LOG('FATAL', COLORS.FATAL, ...items);

  readonly log = KivLogService.LOG;
  readonly debug = KivLogService.DEBUG;
  readonly info = KivLogService.INFO;
  readonly warn = KivLogService.WARN;
  readonly error = KivLogService.ERROR;
  readonly fatal = KivLogService.FATAL;
}
