export type Answer = 'retry' | 'signIn';

/**
 * Tells, without any screen, that the client can't start. A stored sign-in can be left: its tenant may have moved to
 * another server.
 */
export function askForRetry(signedIn: boolean): Promise<Answer> {
  const panel = document.createElement('div');
  panel.className = 'start-failure';
  panel.setAttribute('role', 'alert');
  const text = document.createElement('p');
  text.textContent = navigator.onLine ? '暂时无法连接服务器，请稍后重试。' : '当前没有网络，请检查您的设置后重试。';
  panel.append(text);
  document.body.append(panel);

  return new Promise((resolve) => {
    const offer = (caption: string, answer: Answer): void => {
      const button = document.createElement('button');
      button.textContent = caption;
      button.addEventListener('click', () => {
        panel.remove();
        resolve(answer);
      });
      panel.append(button);
    };
    offer('重试', 'retry');
    if (signedIn) offer('重新登录', 'signIn');
  });
}
