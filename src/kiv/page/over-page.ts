import { InjectionToken } from '@angular/core';

/** True in the screens that lie over a page of the menu. */
export const OVER_PAGE = new InjectionToken<boolean>('over a page', { factory: () => false });
