const OPEN = 'kiv-keyboard-open';

export function isKeyboardOpen(): boolean {
  return document.body.classList.contains(OPEN);
}

/** Keeps the focused field in view and marks the page while the phone's keyboard covers a part of it. */
export function followKeyboard(): void {
  let removal: ReturnType<typeof setTimeout> | undefined;
  addEventListener('keyboardDidShow', () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea')) setTimeout(() => field.scrollIntoView({ block: 'nearest' }), 50);
  });
  addEventListener('keyboardWillShow', () => {
    clearTimeout(removal);
    document.body.classList.add(OPEN);
  });
  // Moving from field to field closes and opens it in one go: the mark stays without a gap.
  addEventListener('keyboardDidHide', () => {
    removal = setTimeout(() => document.body.classList.remove(OPEN));
  });
}
