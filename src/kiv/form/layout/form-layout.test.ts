/*
 * Runs KivDynamicFormUtility against a fake settings service and compares the titles that a form
 * would show. Each test puts a layout or a failure into `server` and then resolves default
 * elements, so the way from stored text through the cache to the combined elements is covered as a
 * whole. Order matters within a test: once a layout has been read without failure, a later `store`
 * has no effect, because the cached one is used.
 */
import { TestBed } from '@angular/core/testing';
import { of, throwError, type Observable } from 'rxjs';
import { CustomizedSettingServiceProxy } from '@api/app-services/customized-setting-service';
import { CustomizedFormSettingEnum, SettingLevelEnum } from '@api/app-services/enums';
import type { KivFormElement } from '../definition';
import { KivDynamicFormUtility } from './dynamic-form-utility';

const update = '2019-07-27T16:24:14+08:00';
const item = (title: string, more: Partial<KivFormElement> = {}): KivFormElement => ({ title, ...more });
const flat = (): KivFormElement[] => [
  item('A', { required: true }),
  item('B'),
  item('C'),
  item('D'),
  item('E', { hide: true }),
];
const sectioned = (): KivFormElement[] => [
  item('S', { content: flat() }),
  item('T', { contentTpl: 'ladder', hide: true }),
  item('U', { content: [item('F', { hide: true }), item('G')] }),
];
/**
 * A section becomes a pair of its title and its rows' titles; one with only a template, like T,
 * stays a plain title.
 */
const titles = (elements: KivFormElement[]): unknown[] =>
  elements.map(({ title, content }) => (content ? [title, titles(content)] : title));

describe('the customized layout of a form', () => {
  const setting = CustomizedFormSettingEnum.BillEdit;
  let server: Record<'getCustomizedFormSetting' | 'resetCustomizedFormSetting', () => Observable<string | null>>;
  let utility: KivDynamicFormUtility;

  beforeEach(() => {
    sessionStorage.clear();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    // Tests replace these methods later. That works after the injection because the utility calls
    // them on this same object.
    server = { getCustomizedFormSetting: () => of(null), resetCustomizedFormSetting: () => of(null) };
    TestBed.configureTestingModule({ providers: [{ provide: CustomizedSettingServiceProxy, useValue: server }] });
    utility = TestBed.inject(KivDynamicFormUtility);
  });

  const resolve = (settings: KivFormElement[], stamp = update): Promise<KivFormElement[]> =>
    utility.resolve({ update: stamp, setting, settings });
  // A string goes out as it is, so that unparsable text can be tested; null becomes the text
  // "null", which is read as no layout.
  const store = (layout: unknown): void => {
    const text = typeof layout === 'string' ? layout : JSON.stringify(layout);
    server.getCustomizedFormSetting = () => of(text);
  };
  const failure = (): Observable<never> => throwError(() => new Error('no network'));

  // B stands in both lists: the shown one is handled first and uses it up. "gone" matches no
  // default and is skipped, C is hidden, and D, which is not named, follows: B, A, D.
  const newer = { show: [{ title: 'B' }, { title: 'A' }, { title: 'gone' }], hide: [{ title: 'C' }, { title: 'B' }] };
  const cases: [string, KivFormElement[], object | null, unknown[]][] = [
    ['no layout', flat(), null, ['A', 'B', 'C', 'D']],
    [
      'no layout of sections',
      sectioned(),
      null,
      [
        ['S', ['A', 'B', 'C', 'D']],
        ['U', ['G']],
      ],
    ],
    ['items in its order, new ones at the end', flat(), newer, ['B', 'A', 'D']],
    [
      'sections',
      sectioned(),
      { show: [{ title: 'T' }, { title: 'S', content: newer }] },
      ['T', ['S', ['B', 'A', 'D']], ['U', ['G']]],
    ],
    [
      'sections in the older form',
      sectioned(),
      { show: [{ title: 'S', children: newer }], hide: [{ title: 'U' }] },
      [['S', ['B', 'A', 'D']]],
    ],
    [
      'a section without content',
      sectioned(),
      { show: [{ title: 'S' }] },
      [
        ['S', ['A', 'B', 'C', 'D']],
        ['U', ['G']],
      ],
    ],
  ];
  it.each(cases)('%s', async (_name, defaults, settings, expected) => {
    const before = structuredClone(defaults);
    store(settings && { update, settings });
    expect(titles(await resolve(defaults))).toEqual(expected);
    // Combining must copy, since a definition's elements are used again for the next form.
    expect(defaults).toEqual(before);
  });

  it('decides about required items and sizes, and leaves an item that it shows invisible', async () => {
    // An entry replaces `required` even when it says nothing, so A loses its default; the width
    // "6" becomes a number.
    const show = [{ title: 'A', titleWidth: '6' }, { title: 'B', required: true }, { title: 'E' }];
    store({ update, settings: { show } });
    const [a, b, e] = await resolve(flat());
    expect([a.required, a.titleWidth, b.required, e.hide]).toEqual([undefined, 6, true, true]);
  });

  // The first fails in parsing, the second when 5 is iterated; both fall back to the defaults.
  it.each(['not JSON', { update, settings: { show: 5 } }])('does not keep anyone from working: %s', async (layout) => {
    store(layout);
    expect(titles(await resolve(flat()))).toEqual(['A', 'B', 'C', 'D']);
  });

  it('is read once in a session, also when there is none, but again after a failure', async () => {
    server.getCustomizedFormSetting = failure;
    expect(titles(await resolve(flat()))).toEqual(['A', 'B', 'C', 'D']);
    // Empty text is cached as "no layout", so the layout stored next is never asked for.
    store('');
    await resolve(flat());
    store({ update, settings: newer });
    expect(titles(await resolve(flat()))).toEqual(['A', 'B', 'C', 'D']);
  });

  // Instants count, not clock times: the stored 16:24:14+08:00 is 08:24:14Z, so the first is
  // equal, the second a second later, and the third, 08:00Z, earlier.
  it.each([
    ['2019-07-27T08:24:14Z', false],
    ['2019-07-27T08:24:15Z', true],
    ['2019-07-27T17:00:00+09:00', false],
  ])('is brought up to date when the defaults, of %s, are newer: %s', async (stamp, saved) => {
    store({ update, settings: { show: [{ title: 'S', collapse: true, content: newer }] } });
    await resolve(sectioned(), stamp);
    const stored = await utility.getCustomizedFormSetting(setting);
    expect(stored.update !== update).toBe(saved);
    // Saving adds U, which the stored layout didn't name; T is hidden by default and goes to the
    // other list.
    expect(stored.settings?.show?.map((entry) => entry.title)).toEqual(saved ? ['S', 'U'] : ['S']);
    expect(titles(await resolve(sectioned()))).toEqual([
      ['S', ['B', 'A', 'D']],
      ['U', ['G']],
    ]);
  });

  it('is gone after a reset, but not after a failed one', async () => {
    store({ update, settings: newer });
    await resolve(flat());
    server.resetCustomizedFormSetting = failure;
    await expect(utility.resetCustomizedFormSetting(SettingLevelEnum.User, setting)).rejects.toThrow();
    expect(titles(await resolve(flat()))).toEqual(['B', 'A', 'D']);
    server.resetCustomizedFormSetting = () => of(null);
    await utility.resetCustomizedFormSetting(SettingLevelEnum.User, setting);
    // The server would still give the customized layout here; the defaults come from the empty
    // entry that the reset left in the cache.
    expect(titles(await resolve(flat()))).toEqual(['A', 'B', 'C', 'D']);
  });
});
