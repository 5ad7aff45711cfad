/** Unfolds and scrolls to a field, ready to be written in. */
export function showField(field: HTMLElement | null | undefined): void {
  const section = field?.closest('details');
  if (section) section.open = true;
  field?.scrollIntoView({ block: 'center' });
  field?.focus({ preventScroll: true });
}

/** The first field of the row with this title. */
export function fieldOf(form: HTMLElement, title: string): HTMLElement | null {
  return form.querySelector(`[data-row="${CSS.escape(title)}"] :is(input, textarea, button)`);
}

/** A number like "1-2" stands in its input, but would be stored as none. */
export function unreadableNumber(form: HTMLElement): { field: HTMLElement; title: string } | undefined {
  const field = form.querySelector<HTMLElement>('input:invalid');
  return field ? { field, title: field.closest<HTMLElement>('[data-row]')?.dataset['row'] ?? '' } : undefined;
}
