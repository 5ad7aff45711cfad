import type { KivFormGroup } from '@kiv/form/form-group';
import { lowerFirst } from '@platform/first-letter';
import type { RegionPath } from './region-data';

const LEVELS = ['Province', 'City', 'County'] as const;

/** The name of a region's field; "sender" makes "senderCityCode", nothing makes "cityCode". */
const fieldOf = (prefix: string, name: string): string => (prefix ? prefix + name : lowerFirst(name));

export const regionFields = (prefix: string): string[] =>
  [...LEVELS, 'Street'].flatMap((level) => [fieldOf(prefix, level + 'Code'), fieldOf(prefix, level + 'Name')]);

type Read = (field: string) => unknown;

function codesIn(read: Read, prefix: string): string[] {
  const codes = LEVELS.map((level) => read(fieldOf(prefix, level + 'Code')) as string);
  const end = codes.findIndex((code) => !code);
  return end < 0 ? codes : codes.slice(0, end);
}

/** The names down to the first level without a code. */
export function regionText(read: Read, prefix = ''): string {
  const levels = LEVELS.slice(0, codesIn(read, prefix).length);
  return levels.map((level) => read(fieldOf(prefix, level + 'Name')) ?? '').join('-');
}

/** The codes down to the first level without one. */
export const codesOf = (form: KivFormGroup, prefix = ''): string[] => codesIn((field) => form.get(field), prefix);

export const getCityValueStr = (form: KivFormGroup, prefix = ''): string =>
  regionText((field) => form.get(field), prefix);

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
