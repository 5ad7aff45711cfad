/** Tells, without any screen, that the client can't start; resolves when the user wants to try again. */
export function askForRetry(): Promise<void> {
  const panel = document.createElement('div');
  panel.className = 'start-failure';
  panel.setAttribute('role', 'alert');
  const text = document.createElement('p');
  text.textContent = navigator.onLine ? '暂时无法连接服务器，请稍后重试。' : '当前没有网络，请检查您的设置后重试。';
  const button = document.createElement('button');
  button.textContent = '重试';
  panel.append(text, button);
  document.body.append(panel);
  return new Promise((resolve) => {
    button.addEventListener('click', () => {
      panel.remove();
      resolve();
    });
  });
}
