/** The numbers from 1 on, as in "fee1" to "fee16". */
export const countTo = (last: number): number[] => Array.from({ length: last }, (_, index) => index + 1);
