import { round } from '@kiv/format/round';

/** Whether a colleague may have recorded the same money: since it was offered the open amount has changed. */
export function mayBeRecorded(amount: number, offered: number, open: number): boolean {
  if (open === offered) return false;
  // Whoever enters just the rest knows of it, unless as much was recorded meanwhile.
  return amount !== open || amount === round(offered - open, 3);
}
