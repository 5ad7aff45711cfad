const SHOW_AFTER = 1000;
const HIDE_AFTER = 1250;

/** Covers the whole page. It lies where the kit puts its dialogs, so that a question can lie above it. */
export function coverPage(className: string): HTMLElement {
  const cover = Object.assign(document.createElement('div'), { className });
  return (document.querySelector('ion-app') ?? document.body).appendChild(cover);
}

let veil: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Shows that something is awaited, but only when it has lasted a second: a short wait doesn't flicker. */
export function setBusy(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    veil ??= coverPage('busy-veil');
  }, SHOW_AFTER);
}

export function clearBusy(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    veil?.remove();
    veil = undefined;
  }, HIDE_AFTER);
}
