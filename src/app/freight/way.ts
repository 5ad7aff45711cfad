/** From where to where, or from whom to whom, as far as that is known. */
export const wayOf = (from?: string, to?: string): string => [from, to].filter(Boolean).join(' →\u00a0');
