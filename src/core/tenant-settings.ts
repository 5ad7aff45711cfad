import { inject, Injectable } from '@angular/core';
import { SettingService } from '@platform/framework/services';

const PREFIX = 'TenantSettingNames.';

/** What the tenant has decided, by the settings' short names. */
@Injectable({ providedIn: 'root' })
export class TenantSettings {
  private readonly setting = inject(SettingService);

  isOn(name: string): boolean {
    return this.setting.getBoolean(PREFIX + name);
  }
  /** Undefined when the setting is absent or not numeric. */
  int(name: string): number | undefined {
    const value = this.setting.getInt(PREFIX + name);
    return isNaN(value) ? undefined : value;
  }
  text(name: string): string {
    return this.setting.get(PREFIX + name) ?? '';
  }

  /** How far back lists look while the user has picked no period. */
  get querySpan(): { days?: number } {
    return { days: this.int('DefaultQueryDays') };
  }
  /** Localization key. */
  get weightUnit(): 'Ton' | 'Kg' {
    return this.isOn('WeightUnitIsTon') ? 'Ton' : 'Kg';
  }
}
