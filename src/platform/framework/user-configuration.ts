/** What the server tells about the user before the first screen; everything else reads it from here. */
export interface UserConfiguration {
  localization: {
    currentLanguage?: { name?: string };
    sources: { name: string }[];
    values: Record<string, Record<string, string>>;
  };
  auth: { allPermissions: Record<string, unknown>; grantedPermissions: Record<string, unknown> };
  features: { allFeatures: Record<string, { value?: string }> };
  setting: { values: Record<string, string> };
  clock: { provider?: string };
  timing?: { timeZoneInfo?: { iana?: { timeZoneId?: string } } };
  multiTenancy: { isEnabled?: boolean; ignoreFeatureCheckForHostUsers?: boolean };
  session: { userId?: number | string | null; tenantId?: number | string | null };
}

/**
 * Builds new objects on every call. Merging writes into the nested tables, so one shared constant
 * would fill up and a reset would bring the old entries back.
 */
const empty = (): UserConfiguration => ({
  localization: { sources: [], values: {} },
  auth: { allPermissions: {}, grantedPermissions: {} },
  features: { allFeatures: {} },
  setting: { values: {} },
  clock: {},
  multiTenancy: {},
  session: {},
});

export const userConfiguration: UserConfiguration = empty();

export function resetUserConfiguration(): void {
  // The sections are replaced inside the same object, because importers hold a reference to it.
  // Whoever kept a section such as `auth` still has the old one.
  Object.assign(userConfiguration, empty());
}

/** Objects are merged key by key and lists by position; what the answer lacks stays. */
export function mergeUserConfiguration(answer: unknown): void {
  merge(userConfiguration as unknown as Record<string, unknown>, answer);
}

function merge(target: Record<string, unknown>, source: unknown): void {
  if (!isContainer(source)) return;
  for (const [key, value] of Object.entries(source)) {
    // Parsed JSON can carry this as an ordinary key, but assigning it would change the target's
    // prototype.
    if (key === '__proto__') continue;
    const current = Object.hasOwn(target, key) ? target[key] : undefined;
    // Lists go by index: ['x'] merged into ['a', 'b', 'c'] gives ['x', 'b', 'c']. A list meeting
    // an object, or null meeting either, replaces it.
    if (isContainer(value) && isContainer(current) && Array.isArray(value) === Array.isArray(current))
      merge(current, value);
    else target[key] = value;
  }
}

function isContainer(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
