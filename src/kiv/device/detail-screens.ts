import { InjectionToken, type Type } from '@angular/core';

export type DetailScreen = 'offer' | 'bill' | 'settlement' | 'settlementBills' | 'appointmentOrder' | 'reimbursement';
export type DetailScreens = Partial<Record<DetailScreen | 'printers', () => Promise<Type<unknown>>>>;

/** The screens of the records that a notification can be about, and of the printers; the app's shell fills it. */
export const DETAIL_SCREENS = new InjectionToken<DetailScreens>('detail screens', { factory: () => ({}) });
