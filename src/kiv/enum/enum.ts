import { inject, Injectable, Injector } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { EnumItem } from '@api/common/results';
import { AppLocalizationService } from '@core/localization';

/** An enumeration of the server, or its name; names need an import of `@kiv/enum/enum-names`. */
export type EnumSource = object | string;

const localization = new AppLocalizationService();
const enumOptionsCache = new Map<object, EnumItem[]>();

/** Options and display names of the server's enumerations. */
@Injectable({ providedIn: 'root' })
export class KivEnum {
  /** The enumerations by name, once a screen has loaded them. */
  static registry: Readonly<Record<string, object | undefined>> = {};
  private readonly injector = inject(Injector);

  static getEnumItems = (source: EnumSource, withFirst = true, withHidden = false): EnumItem[] =>
    optionsOf(source)
      .slice(withFirst ? 0 : 1)
      .filter(({ displayName = '' }) => withHidden || !(displayName.startsWith('[') || displayName.endsWith('(预留)')))
      .map((item) => new EnumItem(item));

  static getDisplayName = (source: EnumSource, value: unknown): string | undefined =>
    optionsOf(source).find((item) => item.value === Number(value))?.displayName;

  static getValue = (source: EnumSource, displayName: string): number | undefined =>
    optionsOf(source).find((item) => item.displayName === displayName)?.value;

  /** A display name gives its number, a number its display name. */
  static getDisplayNameOrValue = (source: EnumSource, key: string | number): string | number | undefined =>
    KivEnum.getValue(source, String(key)) ?? KivEnum.getDisplayName(source, key);

  readonly getEnumItems = KivEnum.getEnumItems;
  readonly getDisplayName = KivEnum.getDisplayName;
  readonly getValue = KivEnum.getValue;
  readonly getDisplayNameOrValue = KivEnum.getDisplayNameOrValue;

  /** The server's own list of an enumeration. */
  async getEnumItemsAsync(enumTypeName: string, needNoneEnum = true): Promise<EnumItem[] | null> {
    const { EnumServiceProxy } = await import('@api/app-services/enum-service');
    return firstValueFrom(this.injector.get(EnumServiceProxy).getEnumItemList(enumTypeName, needNoneEnum));
  }
}

function optionsOf(source: EnumSource): EnumItem[] {
  const members = typeof source === 'string' ? KivEnum.registry[source] : source;
  if (!members) throw new Error(`The enumeration "${String(source)}" is not known.`);
  let options = enumOptionsCache.get(members);
  if (!options) {
    options = Object.entries(members as Record<string, number>)
      .filter(([name]) => !/^\d+$/.test(name)) // an enumeration also maps its numbers back to the names
      .map(([name, value]) => new EnumItem({ value, name, displayName: localization.l(name) }));
    enumOptionsCache.set(members, options);
  }
  return options;
}
