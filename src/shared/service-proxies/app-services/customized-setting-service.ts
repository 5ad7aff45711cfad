import { Injectable } from '@angular/core';
import { body, get, plainResult, post, required, service } from '@api/core/service';
import type {
  ResetCustomizedColumnSettingDto,
  ResetCustomizedFormSettingDto,
  SaveCustomizedColumnSettingDto,
  SaveCustomizedFormSettingDto,
} from './customized-setting-records';
import type { CustomizedColumnSettingEnum, CustomizedFormSettingEnum } from './enums';

const ofForm = (setting: CustomizedFormSettingEnum) => ({ setting: required(setting) });
const ofColumns = (setting: CustomizedColumnSettingEnum) => ({ setting: required(setting) });

/** Layouts come back as their JSON text, unparsed. */
@Injectable({ providedIn: 'root' })
export class CustomizedSettingServiceProxy extends service('CustomizedSetting', {
  getCustomizedFormSetting: get(ofForm, plainResult<string>()),
  getCustomizedFormSettingOfTenant: get(ofForm, plainResult<string>()),
  getCustomizedFormSettingOfUser: get(ofForm, plainResult<string>()),
  saveCustomizedFormSetting: post((input: SaveCustomizedFormSettingDto) => body(input)),
  resetCustomizedFormSetting: post((input: ResetCustomizedFormSettingDto) => body(input)),
  getCustomizedColumnSetting: get(ofColumns, plainResult<string>()),
  getCustomizedColumnSettingOfTenant: get(ofColumns, plainResult<string>()),
  getCustomizedColumnSettingOfUser: get(ofColumns, plainResult<string>()),
  saveCustomizedColumnSetting: post((input: SaveCustomizedColumnSettingDto) => body(input)),
  resetCustomizedColumnSetting: post((input: ResetCustomizedColumnSettingDto) => body(input)),
}) {}
