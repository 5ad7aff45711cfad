import type { KivFormGroup } from '@kiv/form/form-group';
import { lowerFirst } from '@platform/first-letter';
import type { RegionPath } from './region-data';

const LEVELS = ['Province', 'City', 'County'] as const;

/** The name of a region's field; "sender" makes "senderCityCode", nothing makes "cityCode". */
const fieldOf = (prefix: string, name: string): string => (prefix ? prefix + name : lowerFirst(name));

export const regionFields = (prefix: string): string[] =>
  [...LEVELS, 'Street'].flatMap((level) => [fieldOf(prefix, level + 'Code'), fieldOf(prefix, level + 'Name')]);

/** The codes down to the first level without one. */
export function codesOf(form: KivFormGroup, prefix = ''): string[] {
  const codes = LEVELS.map((level) => form.get(fieldOf(prefix, level + 'Code')));
  const end = codes.findIndex((code) => !code);
  return end < 0 ? codes : codes.slice(0, end);
}

export function getCityValueStr(form: KivFormGroup, prefix = ''): string {
  const levels = LEVELS.slice(0, codesOf(form, prefix).length);
  return levels.map((level) => form.get(fieldOf(prefix, level + 'Name')) ?? '').join('-');
}

/** Codes and names of the region. A street belongs to its county: it goes when another one is chosen. */
export function regionValues(form: KivFormGroup, path: RegionPath, prefix = ''): Record<string, string | null> {
  const values: Record<string, string | null> = {};
  const write = (level: string, region?: { value: string; label: string }): void => {
    values[fieldOf(prefix, level + 'Code')] = region?.value ?? null;
    values[fieldOf(prefix, level + 'Name')] = region?.label ?? null;
  };
  LEVELS.forEach((level, index) => write(level, path[index]));
  if (form.get(fieldOf(prefix, 'CountyCode')) !== path[2]?.value) write('Street');
  return values;
}
