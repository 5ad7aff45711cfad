/** Writes a console line behind a coloured badge. */
export function writeLine(label: string, color = '#989aa2', ...items: unknown[]): void {
  const badge = `background-color: ${color}; color:white; padding: 2px 5px; border-radius: 2px`;
  console.log('%c' + label, badge, ...items);
}
