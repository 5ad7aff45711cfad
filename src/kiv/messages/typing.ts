/** Longer than from one letter to the next, or than a tap takes. */
const PAUSE = 1000;
/** Among the characters that a Chinese keyboard offers one looks for longer. */
const CHOICE = 5000;

let isTyping = false;
let restsFrom = 0;
let pause: Promise<void> | undefined;

/** Notes when the user types, taps or goes back. Before all others: one that handles the way back keeps it to itself. */
export function followTyping(): void {
  for (const type of ['beforeinput', 'pointerdown', 'click', 'popstate', 'ionBackButton'])
    addEventListener(type, note, { capture: true });
}

/**
 * What opens between two letters takes those that follow. What the user has asked for, by a tap or on the way back, opens
 * at once; what comes unasked while he types waits until he has done nothing for a moment.
 */
export async function typingPaused(): Promise<void> {
  if (isTyping) await (pause ??= rest().finally(() => (pause = undefined)));
}

/** A tap into a text field asks for nothing but the keyboard. */
function note({ target, isComposing }: Event & { isComposing?: boolean }): void {
  isTyping = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
  restsFrom = performance.now() + (isComposing ? CHOICE : PAUSE);
}

async function rest(): Promise<void> {
  for (let left: number; (left = restsFrom - performance.now()) > 0;)
    await new Promise((resolve) => setTimeout(resolve, left));
}
