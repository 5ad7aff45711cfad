import { registerLocaleData } from '@angular/common';
import { LocaleNameMapper } from './locale';

let registered: string | undefined;

/** Number and date formats of the screens: a file for each locale among the client's own assets. */
export async function loadScreenLocale(culture: string | null | undefined): Promise<void> {
  if (!culture || culture === 'en-US' || culture === registered) return;
  const name = LocaleNameMapper.map('angular', culture);
  const address = new URL(`assets/locales/${encodeURIComponent(name)}.js`, document.baseURI).href;
  const data = (await import(/* @vite-ignore */ address)) as { default: unknown[] };
  registerLocaleData(data.default, culture);
  registered = culture;
}
