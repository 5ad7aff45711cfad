/** What is no number counts 0. */
export function amountOf(value: unknown): number {
  const amount = Number(value);
  return Number.isFinite(amount) ? amount : 0;
}

const decimalsOf = (amount: number): number => String(amount).split('.')[1]?.length ?? 0;

/** Adds up as on paper: 0.1 and 0.2 make 0.3. */
export function sum(values: readonly unknown[]): number {
  const amounts = values.map(amountOf);
  const total = amounts.reduce((part, amount) => part + amount, 0);
  return Number(total.toFixed(Math.max(0, ...amounts.map(decimalsOf)))) || 0; // never -0
}

/** What is left of the whole without the parts. */
export function difference(whole: unknown, ...parts: unknown[]): number {
  return sum([whole, -sum(parts)]);
}
