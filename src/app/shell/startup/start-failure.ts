import { askPlainly } from '@platform/plain-dialog';

export type Answer = 'retry' | 'signIn';

/** Tells that the client can't start. A stored sign-in can be left: its tenant may have moved to another server. */
export async function askForRetry(signedIn: boolean): Promise<Answer> {
  const message = navigator.onLine ? '暂时无法连接服务器，请稍后重试。' : '当前没有网络，请检查您的设置后重试。';
  const buttons = [{ text: '重试', role: 'retry' }];
  if (signedIn) buttons.push({ text: '重新登录', role: 'signIn' });
  return (await askPlainly({ message, buttons })) === 'signIn' ? 'signIn' : 'retry';
}
