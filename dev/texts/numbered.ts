/** The texts of members that differ only in their number: `Cost1`, `Cost2` and so on. */
export function numbered(key: string, names: string[]): Record<string, string> {
  return Object.fromEntries(names.map((name, index) => [key + (index + 1), name]));
}

/** Members that a tenant doesn't use yet; the client leaves them out of its choices. */
export const reserved = (name: string, count: number): string[] =>
  Array.from({ length: count }, (_, index) => `${name}${index + 1}(预留)`);
