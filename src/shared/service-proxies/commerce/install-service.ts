import { Injectable } from '@angular/core';
import { AppSettingsJsonDto, CheckDatabaseOutput, type InstallDto } from '@api/commerce/install-records';
import { body, get, none, post, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class InstallServiceProxy extends service('Install', {
  setup: post((input: InstallDto) => body(input)),
  getAppSettingsJson: get(none, AppSettingsJsonDto),
  checkDatabase: post(none, CheckDatabaseOutput),
}) {}
