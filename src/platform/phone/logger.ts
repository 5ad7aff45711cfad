/** Console lines behind a coloured badge. */
export class Logger {
  static log(label: string, color = '#989aa2', ...items: unknown[]): void {
    const badge = `background-color: ${color}; color:white; padding: 2px 5px; border-radius: 2px`;
    console.log('%c' + label, badge, ...items);
  }
  static error(error: unknown, tag: string): void {
    Logger.log('Logger.error：', '#f04141', tag, '\n', error);
  }
  static http(error: unknown, response: object): void {
    console.log({ ...response });
    Logger.error(error, '请求出错');
  }
}
