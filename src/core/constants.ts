export const environment = {
  production: true,
  appConfig: 'appconfig.production.json',
};

export interface LocaleMapping {
  from: string;
  to: string;
}
export type LocaleMappings = Partial<Record<'angular' | 'dayjs', LocaleMapping[]>>;

/** `assets/appconfig.production.json`: what a deployment decides. */
export interface AppConfiguration {
  remoteServiceBaseUrl: string;
  appBaseUrl: string;
  localeMappings?: LocaleMappings;
  query?: { defaultDays: number };
  rowModelTypeBorder?: number;
  /** The servers that know on which server a tenant lives: `a` for the service's own tenants, `b` for all others. */
  accountServers?: { a?: string; b?: string };
  /** Other sites to which a sign-in may return. */
  trustedReturnOrigins?: string[];
  /** The outside hosts that turn texts into speech and speech into texts; nothing is spoken without the first. */
  speech?: { ttsUrl?: string; asrIUrl?: string };
}

interface Constants {
  tenancyNamePlaceHolderInUrl: string;
  localeMappings?: LocaleMappings;
  userManagement: { defaultAdminUserName: string };
  localization: { defaultLocalizationSourceName: string };
  authorization: { encrptedAuthTokenName: string };
  grid: { defaultPageSize: number };
  query?: { defaultDays: number };
  rowModelTypeBorder?: number;
  accountServers?: AppConfiguration['accountServers'];
  trustedReturnOrigins?: string[];
  speech?: AppConfiguration['speech'];
  appBaseHref?: string;
  appBaseUrlFormat?: string;
  appBaseUrl?: string;
  remoteServiceBaseUrlFormat?: string;
  remoteServiceBaseUrl?: string;
  recaptchaSiteKey?: string;
  subscriptionExpireNootifyDayCount?: number;
}

/** Filled by the start-up and only read afterwards. */
export const AppConstants: Constants = {
  tenancyNamePlaceHolderInUrl: '{TENANCY_NAME}',
  localeMappings: {},
  userManagement: { defaultAdminUserName: 'admin' },
  localization: { defaultLocalizationSourceName: 'Nuv' },
  authorization: { encrptedAuthTokenName: 'enc_auth_token' },
  grid: { defaultPageSize: 10 },
  query: { defaultDays: 30 },
  rowModelTypeBorder: 500,
};
