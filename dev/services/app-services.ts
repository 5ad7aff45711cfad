import type { Services } from './service';

/** Nobody has customized a form or a table here. */
export const appServices: Services = {
  'CustomizedSetting/GetCustomizedFormSetting': () => null,
  'CustomizedSetting/GetCustomizedColumnSetting': () => null,
};
