/*
 * Checks the text and address helpers of this folder, mostly through tables of input and expected
 * result. The helpers read shared state, so the cases set `initialUrl`, the trusted origins or the
 * user configuration before they call.
 */
import { TestBed } from '@angular/core/testing';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { AppConstants } from './constants';
import { FormatStringExtractor, FormatStringTokenizer } from './format-string';
import { AppLocalizationService } from './localization';
import { UrlQueryHelper } from './url-query-helper';

describe('return addresses', () => {
  const returnUrl = (address: string): string | null => {
    // The address stands in the query already percent-encoded, so that its own `?` and `&` don't
    // split the outer query.
    UrlQueryHelper.initialUrl = 'http://localhost/?returnUrl=' + address;
    return UrlQueryHelper.getReturnUrl();
  };
  beforeEach(() => (AppConstants.trustedReturnOrigins = ['https://trusted.example']));

  // Null stands for every refused address. `%2F%09%2F` decodes to two slashes around a tab, which
  // URL parsers drop, so it names another host; before `%40`, an `@`, the trusted name is mere
  // user information; `%E0%A4%A` can't be decoded and must not throw.
  it.each([
    ['%2Fapp%2Fmain', '/app/main'],
    ['https%3A%2F%2Ftrusted.example%2Fx%3Fa%3D1', 'https://trusted.example/x?a=1'],
    ['', null],
    ['%2F%2Fevil.example', null],
    ['%2F%2Fown.invalid', null],
    ['%2F%5Cevil.example', null],
    ['%2F%09%2Fevil.example', null],
    ['https%3Aevil.example', null],
    ['javascript%3Aalert(1)', null],
    ['https%3A%2F%2Ftrusted.example%40evil.example', null],
    ['https%3A%2F%2Ftrusted.example.evil.example', null],
    ['%E0%A4%A', null],
  ])('%s gives %s', (address, expected) => expect(returnUrl(address)).toBe(expected));
});

describe('the address without a link to another account', () => {
  // `tenantId` goes only together with a switch token; alone it stays, as the last case shows.
  it.each([
    ['/app?impersonationToken=a%2B&tenantId=3#top', '/app#top'],
    ['/?ss=true&switchAccountToken=a=b&returnUrl=%2Fx', '/?ss=true&returnUrl=%2Fx'],
    ['/?tenantId=3', '/?tenantId=3'],
  ])('%s gives %s', (address, expected) => expect(UrlQueryHelper.withoutSwitch(address)).toBe(expected));
});

describe('format strings', () => {
  // Positions count from zero: in `{{a}}` the second brace is at 1.
  it.each([
    ['{{a}}', 'Incorrect syntax at char 1! format string can not contain nested dynamic value expression!'],
    ['a}', 'Incorrect syntax at char 1! These is no opening brackets for the closing bracket }.'],
    ['{}', 'Incorrect syntax at char 1! Brackets does not containt any chars.'],
    ['{a', 'There is no closing } char for an opened { char.'],
  ])('%s is refused', (format, message) => expect(() => FormatStringTokenizer.Tokenize(format)).toThrow(message));

  // A placeholder at the end takes all that is left, hence `1-q`. Text behind a closing constant
  // is ignored, hence `/app` does no harm.
  it.each([
    ['x.y', '{A}.{B}', ['x', 'y']],
    ['p-1-q', 'p-{A}', ['1-q']],
    ['q', 'p{A}', []],
    ['https://acme.example/app', 'https://{TENANCY_NAME}.example', ['acme']],
  ])('%s against %s gives %j', (text, format, values) =>
    expect(FormatStringExtractor.IsMatch(text, format)).toEqual(values),
  );
});

describe('texts', () => {
  afterEach(resetUserConfiguration);

  it('fills placeholders one after another and falls back to the key', () => {
    mergeUserConfiguration({ localization: { values: { Nuv: { Both: '{0} 和 {1}，{0}', Empty: '' } } } });
    const { l } = { l: (...args: [string, ...unknown[]]) => TestBed.inject(AppLocalizationService).l(...args) };
    // `$&` must come out literally, and its array is flattened, so it fills `{1}`. A placeholder
    // without an argument stays as it is.
    expect([l('Both', 'a', ['$&']), l('Both', 'a'), l('Both'), l('Empty'), l('Missing')]).toEqual([
      'a 和 $&，a',
      'a 和 {1}，a',
      '{0} 和 {1}，{0}',
      'Empty',
      'Missing',
    ]);
  });
});
