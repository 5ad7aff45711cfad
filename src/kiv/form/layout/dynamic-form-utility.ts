import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ResetCustomizedFormSettingDto } from '@api/app-services/customized-setting-records';
import { CustomizedSettingServiceProxy } from '@api/app-services/customized-setting-service';
import { CustomizedFormSettingEnum, type SettingLevelEnum } from '@api/app-services/enums';
import { KivCacheService } from '@core/cache';
import { now, readDate } from '@platform/date';
import type { KivFormDefinition, KivFormElement } from '../definition';
import {
  combineDefaultSettingAndCustomizedSettings,
  convertProcessedSettings,
  convertToSave,
  processDefaultSettings,
  type ProcessedLayout,
  type SavedLayout,
} from './form-layout';

/** A customized layout with the time of its last change; empty when there is none. */
interface StoredLayout {
  update?: string;
  settings?: Partial<SavedLayout>;
}

const keyOf = (setting: CustomizedFormSettingEnum): string => CustomizedFormSettingEnum[setting] + 'customized';

/** The form layouts of the tenant and the user. They are read once in a session. */
@Injectable({ providedIn: 'root' })
export class KivDynamicFormUtility {
  private readonly kivCache = inject(KivCacheService);
  private readonly customizedSettingServiceProxy = inject(CustomizedSettingServiceProxy);

  /** What a form shows: its own definition, as far as the customized layout doesn't say otherwise. */
  async resolve(definition: KivFormDefinition): Promise<KivFormElement[]> {
    try {
      return await this.customize(definition);
    } catch (error) {
      console.error(error); // a layout that can't be read or used must not keep anyone from working
      return convertProcessedSettings(processDefaultSettings(definition.settings));
    }
  }

  /** The same for what leaves the house: rejects when the customized layout can't be read or used. */
  async customize({ update, setting, settings }: KivFormDefinition): Promise<KivFormElement[]> {
    const stored = await this.getCustomizedFormSetting(setting);
    if (!stored.update || !stored.settings) return convertProcessedSettings(processDefaultSettings(settings));
    const layout = combineDefaultSettingAndCustomizedSettings(settings, stored.settings);
    if (readDate(update).isAfter(readDate(stored.update))) this.saveCustomizedFormSetting(setting, layout);
    return convertProcessedSettings(layout);
  }

  async getCustomizedFormSetting(setting: CustomizedFormSettingEnum): Promise<StoredLayout> {
    const key = keyOf(setting);
    if (this.kivCache.has(key)) return this.kivCache.get<StoredLayout>(key) ?? {};
    const text = await firstValueFrom(this.customizedSettingServiceProxy.getCustomizedFormSetting(setting));
    // Older layouts call the content of a section "children".
    const layout = text ? (JSON.parse(text.replaceAll('children', 'content')) as StoredLayout | null) : null;
    this.kivCache.set(key, layout, 'object');
    return layout ?? {};
  }

  /** Kept for the session only: the server's layout belongs to whoever customized it. */
  saveCustomizedFormSetting(setting: CustomizedFormSettingEnum, layout: ProcessedLayout): void {
    this.kivCache.set(keyOf(setting), { update: now().format(), settings: convertToSave(layout) }, 'object');
  }

  async resetCustomizedFormSetting(settingLevel: SettingLevelEnum, setting: CustomizedFormSettingEnum): Promise<void> {
    const input = new ResetCustomizedFormSettingDto({ settingLevel, setting });
    await firstValueFrom(this.customizedSettingServiceProxy.resetCustomizedFormSetting(input));
    this.kivCache.set(keyOf(setting), null, 'object');
  }
}
