/*
 * Looks up texts by key and fills their numbered placeholders, for code through `l` and `ls` and
 * for templates through the `localize` pipe.
 */
import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { LocalizationService } from '@platform/framework/services';
import { AppConstants } from './constants';

/** The server's texts; a key without a text stands for itself. */
@Injectable({ providedIn: 'root' })
export class AppLocalizationService extends LocalizationService {
  readonly localizationSourceName = AppConstants.localization.defaultLocalizationSourceName;

  l(key: string, ...args: unknown[]): string {
    return this.ls(this.localizationSourceName, key, ...args);
  }

  ls(sourceName: string, key: string, ...args: unknown[]): string {
    const text = this.localize(key, sourceName) || key;
    // Each value fills every `{index}` of its position. The replacement is a function because
    // `replaceAll` would interpret `$&` in a plain string.
    return args
      .flat(Infinity)
      .reduce<string>((filled, value, index) => filled.replaceAll(`{${index}}`, () => String(value)), text);
  }
}

@Pipe({ name: 'localize' })
export class AppLocalizePipe implements PipeTransform {
  private readonly localization = inject(AppLocalizationService);

  transform(key: string, ...args: unknown[]): string {
    // Passed as one array, which `ls` flattens.
    return this.localization.l(key, args);
  }
}
