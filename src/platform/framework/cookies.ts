import { forgetQuestions } from '../early-answers';
import { KeyValueStore } from '../phone/store';

/** Any open network can bring about a request over plain http, and would read the token there. */
const SECURE = location.protocol === 'https:' ? '; secure' : '';
/**
 * Neither plain http nor another site of the same domain can set a cookie with this prefix. A phone's shell serves the
 * client from `localhost`, which has no neighbours. `ask-ahead.js` holds the same rule.
 */
const OWN = SECURE && location.hostname !== 'localhost' ? '__Host-' : '';

/** Writes a cookie for the whole app; without a lifetime in milliseconds it ends with the web view's session. */
export function setCookie(name: string, value: string, lifetime?: number, prefix = OWN): void {
  const expiry = lifetime === undefined ? '' : `; expires=${new Date(Date.now() + lifetime).toUTCString()}`;
  document.cookie = `${prefix}${encodeURIComponent(name)}=${encodeURIComponent(value)}${expiry}; path=/${SECURE}`;
}

export function deleteCookie(name: string, prefix?: string): void {
  setCookie(name, '', -DAY, prefix);
}

export function getCookie(name: string, prefix = OWN): string | null {
  const key = prefix + encodeURIComponent(name) + '=';
  // The client's own is the last of its name: one for a part of the paths may have been planted by an open network.
  const entry = document.cookie
    .split('; ')
    .reverse()
    .find((part) => part.startsWith(key));
  if (!entry) return null;
  try {
    return decodeURIComponent(entry.slice(key.length));
  } catch {
    return null; // not written by this client
  }
}

export const DAY = 24 * 60 * 60 * 1000;

const TOKEN = 'Abp.AuthToken';
const TENANT = 'Abp.TenantId';
const SECRETS = [TOKEN, 'enc_auth_token', 'TwoFactorRememberClientToken', 'speech_token'];

/** The bearer token; an empty cookie counts as none. */
export function getToken(): string | null {
  return getCookie(TOKEN) || null;
}
/** Whoever the token is for, and be it nobody, starts without what the client keeps for the last user. */
export function setToken(token: string, lifetime?: number): void {
  forgetUser();
  setCookie(TOKEN, token, lifetime);
}

/** All that belongs to the user, beside the token. Printers, language, tenant and server are the phone's own and stay. */
export function forgetUser(): void {
  forgetQuestions();
  sessionStorage.clear();
  new KeyValueStore().remove('ttsSettings');
  deleteCookie('speech_token');
  // Those from before the prefix sign nobody in, since a neighbour may have set them: no token is left there.
  if (OWN) for (const name of SECRETS) deleteCookie(name, '');
}

export function getTenantId(): string | null {
  return getCookie(TENANT) || null;
}
export function setTenantId(tenantId: string | number | null | undefined): void {
  if (tenantId) setCookie(TENANT, String(tenantId), 5 * 365 * DAY);
  else deleteCookie(TENANT);
}

export const CULTURE_COOKIE = 'Abp.Localization.CultureName';
export function getCulture(): string | null {
  return getCookie(CULTURE_COOKIE) || null;
}
