import { InjectionToken, type Type } from '@angular/core';

/** What a notification is about. */
export type PushExtras = Record<string, unknown>;
export type DetailScreen = () => Promise<Type<unknown>>;
/** The screen of what a notification is about, with its inputs; nothing where there is none. */
export type DetailOf = (extras: PushExtras) => { screen: DetailScreen; inputs: Record<string, unknown> } | undefined;

export interface DetailScreens {
  printers: DetailScreen;
  /** Loads before the first notification comes. */
  notified: () => Promise<DetailOf>;
}

/** The screens above the toolkit that its device services open; the app's shell fills it. */
export const DETAIL_SCREENS = new InjectionToken<DetailScreens>('detail screens');
