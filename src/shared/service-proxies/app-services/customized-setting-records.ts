import { memberOf, record, text } from '@api/core/record';
import type { CustomizedColumnSettingEnum, CustomizedFormSettingEnum, SettingLevelEnum } from './enums';

/** `value` is the whole layout as JSON text. */
export class SaveCustomizedFormSettingDto extends record({
  settingLevel: memberOf<typeof SettingLevelEnum>(),
  setting: memberOf<typeof CustomizedFormSettingEnum>(),
  value: text,
}) {}

export class SaveCustomizedColumnSettingDto extends record({
  settingLevel: memberOf<typeof SettingLevelEnum>(),
  setting: memberOf<typeof CustomizedColumnSettingEnum>(),
  value: text,
}) {}

export class ResetCustomizedFormSettingDto extends record({
  settingLevel: memberOf<typeof SettingLevelEnum>(),
  setting: memberOf<typeof CustomizedFormSettingEnum>(),
}) {}

export class ResetCustomizedColumnSettingDto extends record({
  settingLevel: memberOf<typeof SettingLevelEnum>(),
  setting: memberOf<typeof CustomizedColumnSettingEnum>(),
}) {}
