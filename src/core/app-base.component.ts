/*
 * Gives the screens that extend `AppBaseComponent` their shared services as fields, with short
 * methods that pass each call on to them. The getters keep no copy: they read the session or
 * `AppConstants` on every access, so they show what the start-up has filled in by then.
 */
import { Directive, inject, Injectable } from '@angular/core';
import type { UiCustomizationSettingsDto } from '@api/identity/session-records';
import { MessageService, NotifyService } from '@platform/framework/dialogs';
import {
  FeatureCheckerService,
  MultiTenancyService,
  PermissionCheckerService,
  SettingService,
} from '@platform/framework/services';
import { AppConstants } from './constants';
import { AppLocalizationService } from './localization';
import { AppSessionService } from './session';
import { TenantSettings } from './tenant-settings';

@Injectable({ providedIn: 'root' })
export class AppUrlService {
  get appRootUrl(): string {
    // Without a configured address this would read `undefined/`, so it is of use only after the
    // configuration has been loaded.
    return `${AppConstants.appBaseUrl}/`;
  }
}

/** What every screen has at hand: texts, rights, settings and the session. */
@Directive()
export abstract class AppBaseComponent {
  readonly localizationSourceName = AppConstants.localization.defaultLocalizationSourceName;
  /**
   * `inject` works only in an injection context, so a subclass has to be created by Angular or
   * inside `runInInjectionContext`.
   */
  readonly localization = inject(AppLocalizationService);
  readonly permission = inject(PermissionCheckerService);
  readonly feature = inject(FeatureCheckerService);
  readonly notify = inject(NotifyService);
  readonly setting = inject(SettingService);
  readonly tenantSettings = inject(TenantSettings);
  readonly message = inject(MessageService);
  readonly multiTenancy = inject(MultiTenancyService);
  readonly appSession = inject(AppSessionService);
  readonly appUrlService = inject(AppUrlService);

  get appRootUrl(): string {
    return this.appUrlService.appRootUrl;
  }
  /**
   * Undefined until `AppSessionService.init` has succeeded.
   */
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
  /**
   * One granted name is enough; without any names the result is false.
   */
  isGrantedAny(...permissionNames: string[]): boolean {
    return permissionNames.some((name) => this.isGranted(name));
  }
  s(settingName: string): string | undefined {
    return this.setting.get(settingName);
  }
}
