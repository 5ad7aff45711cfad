import { AppConstants } from './constants';

/** Reads the address with which the client was opened. Names and values stay as they are written there. */
export class UrlQueryHelper {
  /** Kept before the router changes the address. */
  static initialUrl = location.href;

  static getQueryParametersUsingParameters(text: string): Record<string, string | undefined> {
    const pairs = text.replace(/^\?/, '').split('&');
    return Object.fromEntries(pairs.map((pair) => pair.split('=') as [string, string | undefined]));
  }

  static getQueryParameters(): Record<string, string | undefined> {
    return this.getQueryParametersUsingParameters(location.search);
  }

  static getInitialUrlParameters(): string {
    const start = this.initialUrl.indexOf('?');
    return start < 0 ? '' : this.initialUrl.slice(start);
  }

  /** Where to go after signing in or out; nothing unless the address may be trusted. */
  static getReturnUrl(): string | null {
    const value = this.getQueryParametersUsingParameters(this.getInitialUrlParameters())['returnUrl'];
    if (!value) return null;
    try {
      const address = decodeURIComponent(value);
      return isTrustedAddress(address) ? address : null;
    } catch {
      return null; // malformed escapes or no address at all
    }
  }

  /** The address without its link to another user's account, which serves only once. */
  static withoutSwitch(address: string): string {
    const [, page, query, fragment] = /^([^?#]*)\??([^#]*)(.*)$/s.exec(address)!;
    if (!/(^|&)(impersonation|switchAccount)Token=/.test(query)) return address;
    const rest = query.split('&').filter((pair) => !/^(impersonationToken|switchAccountToken|tenantId)=/.test(pair));
    return page + (rest.length ? '?' + rest.join('&') : '') + fragment;
  }

  static getSingleSignIn(): string | false {
    return this.getQueryParametersUsingParameters(this.getInitialUrlParameters())['ss'] || false;
  }
}

/**
 * The address is resolved as the browser does it, so that "//host", "/\host" or "https:host" don't pass as relative:
 * a relative address stays on whatever site it is opened from.
 */
function isTrustedAddress(address: string): boolean {
  // Of two hosts, so that an address that names one of them doesn't pass either.
  const bases = ['http://own.invalid', 'https://other.invalid'];
  if (bases.every((base) => new URL(address, base).origin === base)) return true;
  const { origin, protocol } = new URL(address, location.href);
  return /^https?:$/.test(protocol) && (AppConstants.trustedReturnOrigins ?? []).includes(origin);
}
