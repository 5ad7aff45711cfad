/*
 * Declares the calls that offer time zones, as name and value pairs or as combobox items.
 */
import { Injectable } from '@angular/core';
import { ComboboxItemDto, ListResultDtoOfNameValueDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { get, recordList, required, service } from '@api/core/service';
import type { SettingScopes } from './enums';

/**
 * The scope is mandatory and passes through required(). The combobox items come as a bare list,
 * with no ListResult wrapper.
 */
@Injectable({ providedIn: 'root' })
export class TimingServiceProxy extends service('Timing', {
  getTimezones: get(
    (defaultTimezoneScope: SettingScopes) => ({ DefaultTimezoneScope: required(defaultTimezoneScope) }),
    ListResultDtoOfNameValueDto,
  ),
  getTimezoneComboboxItems: get(
    (selectedTimezoneId?: Id) => ({ SelectedTimezoneId: selectedTimezoneId }),
    recordList(ComboboxItemDto),
  ),
}) {}
