import type { TenantSettings } from '@core/tenant-settings';
import type { Marks } from '@kiv/form/marks';

/** The tenant's unit of weights behind a figure. */
export const weightText = ({ weightUnit }: TenantSettings): string => (weightUnit === 'Ton' ? '吨' : '千克');

/** The same unit in the form of a record with cargo. */
export function weightMarks({ weightUnit }: TenantSettings): Marks {
  const weight = { fieldAppend: weightUnit };
  return { 'CargoSection-NetWeight': weight, 'CargoSection-GrossWeight': weight };
}
