import type { KivFormGroup } from '@kiv/form/form-group';
import type { RegionPath } from './region-data';

/** The names of the controls that hold a form's region. */
export interface RegionControls {
  provinceCode: string;
  cityCode: string;
  countyCode: string;
  streetCode?: string;
  provinceName: string;
  cityName: string;
  countyName: string;
  streetName?: string;
}

/** The codes down to the first level without one. */
export function codesOf(form: KivFormGroup, { provinceCode, cityCode, countyCode }: RegionControls): string[] {
  const codes = [provinceCode, cityCode, countyCode].map((name) => form.get(name)?.value);
  return codes.slice(
    0,
    [...codes, ''].findIndex((code) => !code),
  );
}

export function regionText(form: KivFormGroup, controls: RegionControls): string {
  const { provinceName, cityName, countyName } = controls;
  const names = [provinceName, cityName, countyName].slice(0, codesOf(form, controls).length);
  return names.map((name) => form.get(name)?.value ?? '').join('-');
}

/** Writes codes and names. A street belongs to its county: it goes when another one is chosen. */
export function writeRegion(form: KivFormGroup, controls: RegionControls, [province, city, county]: RegionPath): void {
  const { streetCode, streetName } = controls;
  const moved = form.get(controls.countyCode)?.value !== county?.value;
  form.patchValue({
    [controls.provinceCode]: province?.value ?? null,
    [controls.provinceName]: province?.label ?? null,
    [controls.cityCode]: city?.value ?? null,
    [controls.cityName]: city?.label ?? null,
    [controls.countyCode]: county?.value ?? null,
    [controls.countyName]: county?.label ?? null,
    ...(moved && streetCode && { [streetCode]: null }),
    ...(moved && streetName && { [streetName]: null }),
  });
}
