/*
 * Answers questions about the user's permissions, features, settings, tenancy and texts from the
 * one shared `userConfiguration` object. Nothing is cached here: each call reads the object anew,
 * so an answer reflects what has been merged or reset by then.
 */
import { Injectable } from '@angular/core';
import { userConfiguration } from './user-configuration';

/**
 * Plain objects inherit names such as "constructor" and "toString"; looking at own keys only keeps
 * these from passing for entries.
 */
const own = <T>(map: Record<string, T>, key: string): T | undefined => (Object.hasOwn(map, key) ? map[key] : undefined);
const isTrue = (value: string | undefined): boolean => value === 'true' || value === 'True';

@Injectable({ providedIn: 'root' })
export class PermissionCheckerService {
  /** Granted means that the permission exists and that the user has it. */
  isGranted(name: string): boolean {
    const { allPermissions, grantedPermissions } = userConfiguration.auth;
    // Presence decides, not the value: a name listed with "false" in both tables still counts as
    // granted.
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
    // `parseInt` reads leading digits, so "12px" gives 12, while an absent setting becomes '' and
    // gives NaN.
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
    // An empty text is returned as it is; only an absent one falls back to the key.
    return own(source, key) ?? key;
  }
}
