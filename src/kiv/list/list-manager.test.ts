/*
 * Drives the list manager against a fake query whose answers the tests give by hand, so that
 * replies can come late, fail or overlap. Each call of the query is recorded with its range and
 * conditions and hands out its own subject, and `answer` completes the one at a given index.
 * Requests go out synchronously unless they must wait for a running page, so the index follows the
 * order of the calls.
 */
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular/platform';
import { Subject } from 'rxjs';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivListManger, KivListQueryMode } from './list-manager';

interface Row {
  id: number;
}
const rows = (from: number, to: number): Row[] =>
  Array.from({ length: to - from }, (_, index) => ({ id: from + index }));

describe('the list manager', () => {
  let list: KivListManger<Row>;
  let requests: {
    skip: number;
    take: number;
    conditions: string;
    answer: Subject<{ totalCount?: number; items?: Row[] }>;
  }[];
  let conditions: string;

  beforeEach(() => {
    // The height sets the page size that the tests count on: 667 / 60 * 1.5 = 16.675, rounded up
    // to 17 rows.
    TestBed.configureTestingModule({
      providers: [
        KivListManger,
        { provide: Platform, useValue: { height: () => 667 } },
        { provide: KivLoadingService, useValue: { show: vi.fn(), hide: vi.fn() } },
      ],
    });
    list = TestBed.inject<KivListManger<Row>>(KivListManger);
    requests = [];
    conditions = 'first';
    list.getData(
      ({ skipCount: skip, maxResultCount: take }, taken) => {
        const answer = new Subject<{ totalCount?: number; items?: Row[] }>();
        requests.push({ skip, take, conditions: taken, answer });
        return answer;
      },
      () => conditions,
    );
  });

  // The total stays at 40 by default, because a smaller one on a further page makes the manager
  // step back and ask again.
  async function answer(index: number, items: Row[], totalCount = 40): Promise<void> {
    requests[index].answer.next({ items, totalCount });
    requests[index].answer.complete();
    // Into an empty list the manager puts two rows first and the others after a frame; the wait
    // outlasts that, and lets a queued query send its request.
    await new Promise((resolve) => setTimeout(resolve, 120));
  }
  const ids = (): number[] => list.items().map((row) => row.id);

  it('repeats the conditions of the shown rows for further pages, until a refresh has succeeded', async () => {
    void list.refresh();
    await answer(0, rows(0, 17));
    conditions = 'edited';
    void list.getMore();
    await answer(1, rows(17, 34));
    // The failed refresh has read 'edited' but never stores it, so the rest still asks with
    // 'first', from row 34.
    const failing = list.refresh().catch(() => undefined);
    requests[2].answer.error(new Error());
    await failing;
    void list.getRest();
    expect(requests.map(({ skip, take, conditions: taken }) => [skip, take, taken])).toEqual([
      [0, 17, 'first'],
      [17, 17, 'first'],
      [0, 17, 'edited'],
      [34, 1000, 'first'],
    ]);
    expect(list.noMore()).toBe(false);
    await answer(3, rows(34, 40));
    expect(ids()).toEqual(rows(0, 40).map((row) => row.id));
    expect(list.noMore()).toBe(true);
  });

  it('drops the answers of superseded queries and asks once for a page', async () => {
    void list.refresh();
    await answer(0, rows(0, 17));
    void list.getMore();
    void list.getMore();
    void list.refresh();
    // The second `getMore` shares the running page's promise, so only two refreshes and one page
    // were sent.
    expect(requests).toHaveLength(3);
    await answer(1, rows(17, 34));
    expect(list.isLoading()).toBe(true);
    await answer(2, rows(100, 105), 5);
    expect(ids()).toEqual([100, 101, 102, 103, 104]);
    expect(list.isLoading()).toBe(false);
  });

  it('keeps a row that was changed while a refresh was on its way', async () => {
    void list.refresh();
    await answer(0, rows(0, 3));
    void list.refresh();
    const changed = { id: 1 };
    list.replace(changed);
    await answer(1, rows(0, 3));
    // Identity is compared, since the server's row has the same id and would be equal by value.
    expect(list.items()[1]).toBe(changed);
    void list.refresh();
    await answer(2, rows(0, 3));
    expect(list.items()[1]).not.toBe(changed);
  });

  it('gives the rest although a page is on its way', async () => {
    void list.refresh();
    await answer(0, rows(0, 17));
    void list.getMore();
    // Its request goes out only once the page has ended, and therefore starts at 34.
    const rest = list.getRest();
    await answer(1, rows(17, 34));
    await answer(2, rows(34, 40));
    expect((await rest).items).toHaveLength(40);
    expect(requests.map(({ skip, take }) => [skip, take])).toEqual([
      [0, 17],
      [17, 17],
      [34, 1000],
    ]);
  });

  it('ends the pull indicator and keeps the rows when a query fails', async () => {
    void list.refresh();
    await answer(0, rows(0, 17));
    const complete = vi.fn();
    const failing = list.refresh({ target: { complete } }).catch((error) => error);
    requests[1].answer.error(new Error('no'));
    expect(await failing).toMatchObject({ message: 'no' });
    expect(complete).toHaveBeenCalledOnce();
    expect([ids().length, list.isLoading(), list.failed()]).toEqual([17, false, KivListQueryMode.Refresh]);
  });

  it('shows a row once that moved to the next page meanwhile', async () => {
    void list.refresh();
    await answer(0, rows(0, 17));
    void list.getMore();
    // Row 16 comes a second time and is dropped by its key, which leaves 33 rows.
    await answer(1, rows(16, 33));
    expect(new Set(ids()).size).toBe(ids().length);
  });
});
