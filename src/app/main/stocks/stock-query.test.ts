/*
 * Checks which times a stock list asks for in each tested mode and place, and how positions are
 * grouped by report time. The clock is faked, so a query can begin in the morning and be sent in
 * the evening of the same day.
 */
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import { PositionTypeEnum } from '@api/waybills/enums';
import { ObjectPositionDisplayMode as Mode } from '@freight/object-position-display-mode';
import { readDate } from '@platform/date';
import { groupByTime } from './positions';
import { beginningOf, StockQuery, timesOf } from './stock-query';

describe('the times that a stock list asks for', () => {
  // Months count from 0, so this is 5 March. Seven days back from it is 26 February, where
  // `lastDays` begins; it ends with the last millisecond of 5 March.
  const morning = new Date(2026, 2, 5, 9, 7);
  const evening = new Date(2026, 2, 5, 19, 30);
  const lastDays = [new Date(2026, 1, 26), new Date(2026, 2, 5, 23, 59, 59, 999)];
  const { SSStock, Warehouse, Transportation } = PositionTypeEnum;

  beforeEach(() => vi.useFakeTimers({ now: morning }));
  afterEach(() => vi.useRealTimers());

  const queryIn = (mode: Mode, positionType: PositionTypeEnum): StockQuery =>
    Object.assign(new StockQuery(), { positionType }, beginningOf(mode));
  // The round trip through JSON turns dates of different classes into comparable strings and drops
  // undefined fields.
  const asked = (query: StockQuery) =>
    JSON.parse(JSON.stringify(new GetObjectPositionsInput(timesOf(query, { days: 7 }))));
  const json = (times: object) => JSON.parse(JSON.stringify(times));

  it.each([
    [Mode.CurrentList, SSStock, { reportTime: evening, moveInTimeFrom: lastDays[0], moveInTimeTo: lastDays[1] }],
    [Mode.CurrentList, Transportation, { reportTime: evening }],
    [Mode.HistoryList, Warehouse, { reportTime: morning }],
    [Mode.MoveInHistory, SSStock, { moveInTimeFrom: lastDays[0], moveInTimeTo: lastDays[1] }],
    [Mode.MoveOutHistory, Warehouse, { moveOutTimeFrom: lastDays[0], moveOutTimeTo: lastDays[1] }],
    [Mode.SSList, Transportation, {}],
    [Mode.GrossProfit, Transportation, {}],
  ])('mode %i at a place of kind %i', (mode, place, times) => {
    const query = queryIn(mode, place);
    // The query began at 9:07 and is asked at 19:30. The current list must report the evening, so
    // its time is taken on asking; the history list must keep the morning it began with.
    vi.setSystemTime(evening);
    expect(asked(query)).toEqual(json(times));
  });

  it('keeps a picked period until another mode begins', () => {
    const query = queryIn(Mode.MoveInHistory, SSStock);
    const picked = { moveInTimeFrom: readDate('2026-01-01'), moveInTimeTo: readDate('2026-01-31') };
    Object.assign(query.objectPosition!, picked);
    expect(asked(query)).toEqual(json(picked));
    // Beginning another mode has to discard the picked January period, so the range starts at 26
    // February again.
    Object.assign(query, beginningOf(Mode.CurrentList));
    expect(asked(query)).toMatchObject(json({ moveInTimeFrom: lastDays[0] }));
  });
});

it('only neighbours with the same report time form a group', () => {
  // 17:00+08:00 is the same moment as 09:00Z, so the first two form one group. The last 09:00Z
  // stands apart because 4 March lies between, and the two missing times group together: 2, 1, 1,
  // 2.
  const times = ['2026-03-05T09:00:00Z', '2026-03-05T17:00:00+08:00', '2026-03-04T09:00:00Z', '2026-03-05T09:00:00Z'];
  const positions = [...times.map(readDate), undefined, undefined].map((reportTime) => ({ reportTime }) as never);
  expect(groupByTime(positions).map((group) => group.positions.length)).toEqual([2, 1, 1, 2]);
});
