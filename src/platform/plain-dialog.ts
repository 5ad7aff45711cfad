export interface Question {
  header?: string;
  subHeader?: string;
  message: string;
  buttons?: { text: string; role: string }[];
}

const understood = [{ text: '确定', role: 'cancel' }];

/**
 * Asks with the page's own means: the kit's dialogs are fetched after the first screen, and may be missing when the
 * network fails. Gives the role of the button, or an empty text when the phone has closed the dialog.
 */
export function askPlainly({ header, subHeader, message, buttons = understood }: Question): Promise<string> {
  const dialog = create('dialog', { className: 'plain-dialog', role: 'alertdialog' });
  const form = create('form', { method: 'dialog' });
  for (const text of [header, subHeader, message]) if (text) form.append(create('p', { textContent: text }));
  for (const { text, role } of buttons) form.append(create('button', { textContent: text, value: role }));
  dialog.append(form);
  document.body.append(dialog);
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(dialog.returnValue);
    });
  });
}

function create<K extends keyof HTMLElementTagNameMap>(name: K, about: object): HTMLElementTagNameMap[K] {
  return Object.assign(document.createElement(name), about);
}
