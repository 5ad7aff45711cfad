/** What a setting such as `{"charge2":true}` marks. Undefined where it is missing or can't be read. */
export function markedNames(setting: string): string[] | undefined {
  try {
    const marks: unknown = JSON.parse(setting);
    if (!(marks instanceof Object)) return undefined;
    return Object.entries(marks).flatMap(([name, isMarked]) => (isMarked ? name : []));
  } catch {
    return undefined; // the tenant hasn't made it, or has made it wrong
  }
}
