import { Injectable } from '@angular/core';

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
  Object.assign(userConfiguration, empty());
}

/** Objects are merged key by key and lists by position; what the answer lacks stays. */
export function mergeUserConfiguration(answer: unknown): void {
  merge(userConfiguration as unknown as Record<string, unknown>, answer);
}

function merge(target: Record<string, unknown>, source: unknown): void {
  if (!isContainer(source)) return;
  for (const [key, value] of Object.entries(source)) {
    if (key === '__proto__') continue;
    const current = Object.hasOwn(target, key) ? target[key] : undefined;
    if (isContainer(value) && isContainer(current) && Array.isArray(value) === Array.isArray(current))
      merge(current, value);
    else target[key] = value;
  }
}

function isContainer(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}

const own = <T>(map: Record<string, T>, key: string): T | undefined => (Object.hasOwn(map, key) ? map[key] : undefined);
const isTrue = (value: string | undefined): boolean => value === 'true' || value === 'True';

@Injectable({ providedIn: 'root' })
export class PermissionCheckerService {
  /** Granted means that the permission exists and that the user has it. */
  isGranted(name: string): boolean {
    const { allPermissions, grantedPermissions } = userConfiguration.auth;
    return own(allPermissions, name) !== undefined && own(grantedPermissions, name) !== undefined;
  }
}

@Injectable({ providedIn: 'root' })
export class FeatureCheckerService {
  get(name: string): { value?: string } | undefined {
    return own(userConfiguration.features.allFeatures, name);
  }
  getValue(name: string): string | undefined {
    return this.get(name)?.value;
  }
  isEnabled(name: string): boolean {
    return isTrue(this.getValue(name));
  }
}

@Injectable({ providedIn: 'root' })
export class SettingService {
  get(name: string): string | undefined {
    return own(userConfiguration.setting.values, name);
  }
  getBoolean(name: string): boolean {
    return isTrue(this.get(name));
  }
  /** Not a number when the setting is absent or not numeric. */
  getInt(name: string): number {
    return parseInt(this.get(name) ?? '', 10);
  }
}

@Injectable({ providedIn: 'root' })
export class MultiTenancyService {
  get isEnabled(): boolean {
    return userConfiguration.multiTenancy.isEnabled === true;
  }
}

@Injectable({ providedIn: 'root' })
export class LocalizationService {
  localize(key: string, sourceName: string): string {
    const source = own(userConfiguration.localization.values, sourceName);
    if (!source) {
      console.warn('Could not find localization source: ' + sourceName);
      return key;
    }
    return own(source, key) ?? key;
  }
}
