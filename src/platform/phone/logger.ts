import { writeLine } from '../console-line';

/** The console of what runs around the page. */
export class Logger {
  static readonly log = writeLine;
  static error(error: unknown, tag: string): void {
    Logger.log('Logger.error：', '#f04141', tag, '\n', error);
  }
  static http(error: unknown, response: object): void {
    console.log({ ...response });
    Logger.error(error, '请求出错');
  }
}
