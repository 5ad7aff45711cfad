/*
 * Checks how a stored layout is laid over a table's default columns, how often it is requested,
 * and how rows are summed. Each test sets `answer`, which a stubbed proxy hands out, and reads the
 * columns from a fresh service.
 */
import { TestBed } from '@angular/core/testing';
import { of, throwError, type Observable } from 'rxjs';
import { CustomizedSettingServiceProxy } from '@api/app-services/customized-setting-service';
import type { CustomizedColumnSettingEnum } from '@api/app-services/enums';
import { KivAgGridService, type KivColumn } from './column-layout';

const update = '2019-04-12T22:47:17+08:00';
const defaults = {
  update,
  columns: [{ title: 'A' }, { title: 'B', agGrid: { pinned: 'left' } }, { title: 'C', hide: true }],
};

describe('the customized columns of a table', () => {
  let answer: Observable<string | null>;
  let requests = 0;
  let setting = 0;
  const table = (): KivAgGridService => TestBed.runInInjectionContext(() => new KivAgGridService());
  const columns = async (): Promise<KivColumn[]> => {
    const service = table();
    await service.setColumnDefs(defaults, setting as CustomizedColumnSettingEnum);
    return service.columns();
  };

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    requests = 0;
    // A new number for each test keeps it from getting the layout that an earlier one has read.
    setting += 1; // what is read stays for as long as the client runs
    // Reads `answer` at the time of the call, so a test can replace it between two requests.
    const proxy = { getCustomizedColumnSetting: () => (requests++, answer) };
    TestBed.configureTestingModule({ providers: [{ provide: CustomizedSettingServiceProxy, useValue: proxy }] });
  });

  // A minus marks a hidden column. In "newer form" B comes first and hidden, then A; the unknown X
  // and the second B are dropped, and C, which isn't stored, follows with its default.
  const cases: [string, object | null, string][] = [
    ['none', null, 'A B -C'],
    [
      'newer form',
      { update, columns: [{ title: 'B', hide: true }, { title: 'A', hide: false }, { title: 'X' }, { title: 'B' }] },
      '-B A -C',
    ],
    ['older form', { update, columnsShow: [{ title: 'C' }], columnsHide: [{ title: 'B' }] }, 'C -B A'],
    ['older form without hidden ones', { update, columnsShow: [{ title: 'B' }] }, 'B A -C'],
    ['without a stamp', { columns: [{ title: 'B' }] }, 'A B -C'],
    ['of no use', { update, columns: 5 }, 'A B -C'],
  ];
  it.each(cases)('%s', async (_name, stored, expected) => {
    // Null goes through as null, not as the text "null".
    answer = of(stored && JSON.stringify(stored));
    expect((await columns()).map(({ title, hide }) => (hide ? '-' : '') + title).join(' ')).toBe(expected);
  });

  it('pins a column, and leaves the pinning of the others', async () => {
    answer = of(JSON.stringify({ update, columns: [{ title: 'A', pinned: 'right' }, { title: 'B' }] }));
    expect((await columns()).map((column) => column.agGrid?.pinned)).toEqual(['right', 'left', undefined]);
    // The defaults are shared by all tests, so laying a layout over them must not change them.
    expect(defaults.columns[0]).toEqual({ title: 'A' });
  });

  it('are asked for once by all tables, and again after a failure', async () => {
    answer = throwError(() => new Error('no network'));
    expect((await columns()).length).toBe(3);
    answer = of(JSON.stringify({ update, columns: [{ title: 'B' }] }));
    const both = await Promise.all([columns(), columns()]);
    expect(both.map(([first]) => first.title)).toEqual(['B', 'B']);
    // One request failed, and one served both tables, though each has its own service.
    expect(requests).toBe(2);
  });

  it('sums what is a number', () => {
    const target = { fees: { first: 0 } };
    const service = table();
    service.aggFns.set('fees.first', service.aggSum.bind(service));
    // The text '3' counts as a number, and rows without the value add nothing: 2 + 3 = 5.
    service.aggregate([{ fees: { first: 2 } }, { fees: { first: '3' } }, { fees: {} }, {}], target);
    expect(target.fees.first).toBe(5);
  });
});
