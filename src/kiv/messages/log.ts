/*
 * Binds each level name and its badge colour to `writeLine` once; the service's fields are the
 * same functions as its statics. None of them uses `this`, so they can be handed on as callbacks.
 */
import { Injectable } from '@angular/core';
import { writeLine } from '@platform/console-line';

const at =
  (level: string, color?: string) =>
  (...items: unknown[]): void =>
    writeLine(level, color, ...items);

/** The client's logger: console lines behind a coloured badge that names the level. */
@Injectable({ providedIn: 'root' })
export class KivLogService {
  /**
   * Unlike the others, it takes the level and the colour as its first arguments.
   */
  static readonly LOG = writeLine;
  static readonly DEBUG = at('DEBUG');
  static readonly INFO = at('INFO', '#3880ff');
  static readonly WARN = at('WARN', '#ffce00');
  static readonly ERROR = at('ERROR', '#f04141');
  static readonly FATAL = at('FATAL', '#222428');

  readonly log = KivLogService.LOG;
  readonly debug = KivLogService.DEBUG;
  readonly info = KivLogService.INFO;
  readonly warn = KivLogService.WARN;
  readonly error = KivLogService.ERROR;
  readonly fatal = KivLogService.FATAL;
}
