const SHOW_AFTER = 1000;
const HIDE_AFTER = 1250;

let veil: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Covers the whole page, but only when the wait has lasted a second: a short one doesn't flicker. */
export function setBusy(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    veil ??= document.body.appendChild(Object.assign(document.createElement('div'), { className: 'busy-veil' }));
  }, SHOW_AFTER);
}

export function clearBusy(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    veil?.remove();
    veil = undefined;
  }, HIDE_AFTER);
}
