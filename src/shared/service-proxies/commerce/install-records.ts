import { NameValue } from '@api/common/results';
import { flag, listOf, nested, record, text } from '@api/core/record';
import { EmailSettingsEditDto, HostBillingSettingsEditDto } from '@api/tenancy/host-settings-records';

export class InstallDto extends record({
  connectionString: text,
  adminPassword: text,
  webSiteUrl: text,
  serverUrl: text,
  defaultLanguage: text,
  smtpSettings: nested(() => EmailSettingsEditDto),
  billInfo: nested(() => HostBillingSettingsEditDto),
}) {}

export class AppSettingsJsonDto extends record({
  webSiteUrl: text,
  serverSiteUrl: text,
  languages: listOf(() => NameValue),
}) {}

export class CheckDatabaseOutput extends record({ isDatabaseExist: flag }) {}
