/*
 * Gathers injected services as fields of an abstract directive, so that a subclass needs no
 * constructor for them, and adds short methods that hand their arguments on to these services. The
 * fields call inject() while the instance is made, so a subclass can only be created within an
 * injection context. KivPageBase extends it and with it the screens built on that class.
 */
import { Directive, inject, Injectable } from '@angular/core';
import type { UiCustomizationSettingsDto } from '@api/identity/session-records';
import { AppConstants } from '@core/constants';
import { AppLocalizationService } from '@core/localization';
import { AppSessionService } from '@core/session';
import { TenantSettings } from '@core/tenant-settings';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import {
  FeatureCheckerService,
  MultiTenancyService,
  PermissionCheckerService,
  SettingService,
} from '@platform/framework/services';

@Injectable({ providedIn: 'root' })
export class AppUrlService {
  get appRootUrl(): string {
    // Read at each access, so a base address set after this service was made still counts. The
    // slash is added whatever the base ends with.
    return `${AppConstants.appBaseUrl}/`;
  }
}

/** What every screen has at hand: texts, rights, settings and the session. */
@Directive()
export abstract class AppBaseComponent {
  readonly localizationSourceName = AppConstants.localization.defaultLocalizationSourceName;
  readonly localization = inject(AppLocalizationService);
  readonly permission = inject(PermissionCheckerService);
  readonly feature = inject(FeatureCheckerService);
  /**
   * KivPageBase reads this field and `message` in its own initializers, which works because a base
   * class's fields are set first.
   */
  readonly notify = inject(KivToastService);
  readonly setting = inject(SettingService);
  readonly tenantSettings = inject(TenantSettings);
  readonly message = inject(KivAlertService);
  readonly multiTenancy = inject(MultiTenancyService);
  readonly appSession = inject(AppSessionService);
  readonly appUrlService = inject(AppUrlService);

  get appRootUrl(): string {
    return this.appUrlService.appRootUrl;
  }
  get currentTheme(): UiCustomizationSettingsDto | undefined {
    return this.appSession.theme;
  }

  l(key: string, ...args: unknown[]): string {
    return this.localization.l(key, ...args);
  }
  ls(sourceName: string, key: string, ...args: unknown[]): string {
    return this.localization.ls(sourceName, key, ...args);
  }
  isGranted(permissionName: string): boolean {
    return this.permission.isGranted(permissionName);
  }
  isGrantedAny(...permissionNames: string[]): boolean {
    // Stops at the first right that is granted; without names the answer is false.
    return permissionNames.some((name) => this.isGranted(name));
  }
  s(settingName: string): string | undefined {
    return this.setting.get(settingName);
  }
}
