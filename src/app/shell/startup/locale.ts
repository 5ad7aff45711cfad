import { setDateLocale } from '@platform/date';
import { loadLater } from '@platform/load-later';
import { AppConstants, type LocaleMappings } from '@core/constants';

/** Turns a culture of the server into the locale name that one library knows. */
export class LocaleNameMapper {
  static map(kind: keyof LocaleMappings, culture: string): string {
    const pair = AppConstants.localeMappings?.[kind]?.find((mapping) => mapping.from === culture);
    return pair?.to ?? (kind === 'dayjs' ? culture.toLowerCase() : culture);
  }
}

const dateLocales: Record<string, () => Promise<unknown>> = {
  'zh-cn': () => import('dayjs/esm/locale/zh-cn'),
  'zh-tw': () => import('dayjs/esm/locale/zh-tw'),
  'en-gb': () => import('dayjs/esm/locale/en-gb'),
  'pt-br': () => import('dayjs/esm/locale/pt-br'),
  es: () => import('dayjs/esm/locale/es'),
};

export async function loadDateLocale(culture: string | undefined): Promise<void> {
  const name = culture && LocaleNameMapper.map('dayjs', culture);
  if (!name || !dateLocales[name]) return; // English is built in
  await new Promise((resolve) => setTimeout(resolve, 1000)); // names of months can wait for the first screen
  await loadLater(dateLocales[name]);
  setDateLocale(name);
}
