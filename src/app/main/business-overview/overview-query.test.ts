import { boundsOf, type OverviewPeriod } from './overview-query';

describe('the periods of the overview', () => {
  // A Sunday, and the first second of a month.
  beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 2, 1) }));
  afterEach(() => void vi.useRealTimers());

  it.each<[OverviewPeriod, string, string]>([
    ['day', '2026-03-01', '2026-03-01'],
    ['yesterday', '2026-02-28', '2026-02-28'],
    ['week', '2026-02-23', '2026-03-01'],
    ['month', '2026-03-01', '2026-03-31'],
    ['custom', '2026-03-01', '2026-03-31'],
  ])('%s is from the start of %s to the end of %s', (period, from, to) => {
    const bounds = boundsOf(period).map((bound) => bound.format('YYYY-MM-DD HH:mm:ss.SSS'));
    expect(bounds).toEqual([from + ' 00:00:00.000', to + ' 23:59:59.999']);
  });
});
