/** What records and forms hold for an amount. */
export type Amount = number | string | null | undefined;

/**
 * Rounds to so many decimals, halves upwards, by the very steps that the other clients take: 1.005 gives 1.
 * Without a number of decimals the value stays as it is; what is no amount gives nothing.
 */
export function round(value: number | null, decimals: number): number;
export function round(value: Amount, decimals: number): number | undefined;
export function round(value: Amount, decimals: number): number | undefined {
  const amount = value === '' ? NaN : Number(value);
  if (isNaN(amount)) return undefined;
  if (isNaN(decimals)) return amount;
  return Math.round(amount * 10 ** decimals) / 10 ** decimals;
}
