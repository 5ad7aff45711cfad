/*
 * Opens the business overview, whose tiles each show the figures of one kind of business, and
 * follows the queries behind them. These run one after the other, so a failure or a pending answer
 * in the middle leaves the tiles before it filled and those after it without new figures. The
 * tests use this order to stop a round at a chosen tile, and wait for the last tile to know that a
 * round is complete. Branch, period, side and day are changed in between, and the figures and the
 * sent conditions have to follow.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test, type Clerk } from './support';

const path = '/app/main/business-overview';
/**
 * A tile is found by its exact heading, since its other text changes with the figures.
 */
const tile = ({ page }: Clerk, name: string): Locator =>
  page.locator('app-business-overview a').filter({ has: page.getByRole('heading', { name, exact: true }) });

/** The last of the tiles has its figures: eleven answers, one after the other. */
const complete = (clerk: Clerk) => expect(tile(clerk, '到站代理')).toContainText(/票数: \d/, { timeout: 20_000 });

/**
 * The last tap has to be one that closes the dialog, as the helper ends by waiting for it to be
 * gone.
 */
async function choose(page: Page, ...taps: string[]): Promise<void> {
  await page.getByRole('button', { name: '查询' }).click();
  for (const name of taps) await page.getByRole('button', { name }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
}

test('after a failure each tile tells whether its figures are those of the new branch', async ({ clerk, page }) => {
  await clerk.change('GetBillSummary', (summary) => Object.assign(summary, { count: 77, grossProfitMargin: 0.12345 }));
  const [bills, trips, outgoes] = ['GetBillSummary', 'GetTransportationSummary', 'GetOutgoSummary'].map((name) =>
    clerk.watch(name),
  );
  await clerk.open(path);
  await complete(clerk);
  await expect(tile(clerk, '运单')).toContainText('票数: 77 票');
  // 0.12345 is 12.345 percent, shown with two decimals as 12.35.
  await expect(tile(clerk, '运单')).toContainText('毛利率: 12.35%');
  expect(trips.map((trip) => trip['transportationServiceType'])).toEqual([1, 2, 3, 4]);

  await clerk.refuse('GetIncomeSummary', '收入统计暂不可用');
  await clerk.openMenu();
  await clerk.choose('网点', '成都双流网点');
  await expect(clerk.dialog('收入统计暂不可用')).toBeVisible();
  await clerk.answer('确定');
  await expect(tile(clerk, '短驳')).toContainText('数量: 0 车');
  // The whole text is compared, so no figure of the former branch may be left beside the message.
  // The tile checked before had its answer ahead of the refused query and shows the new branch.
  for (const name of ['收入', '支出', '到站代理']) await expect(tile(clerk, name)).toHaveText(name + '加载失败');
  // This one only receives.
  expect(bills.at(-1)).toMatchObject({ branchId: 3, esQuery: true });
  // The one query is that of the first branch: the round stopped at the refused income and never
  // came to the outgoes.
  expect(outgoes).toHaveLength(1);

  await clerk.restore('GetIncomeSummary');
  await page.getByRole('link', { name: '经营概况' }).click();
  await page.getByRole('button', { name: '加载失败，点此重试' }).click();
  await complete(clerk);
  await expect(page.getByText('加载失败')).toHaveCount(0);
  // Emptying the watched array leaves only queries sent from here on, so the comparison below also
  // proves that the reset sends exactly one.
  bills.length = 0;
  await choose(page, '重置');
  await expect.poll(() => bills).toMatchObject([{ branchId: 3, esQuery: true }]);
});

test('a late answer for the former branch is dropped', async ({ clerk, page }) => {
  await clerk.open(path);
  await complete(clerk);
  let release = (): void => undefined;
  // The promise runs its function at once, so the release is in place before any request can wait
  // for it.
  const late = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/GetOutgoSummary', async (route) => {
    const isLate = route.request().postDataJSON().branchId === 2;
    if (isLate) await late;
    await route
      .fulfill({ json: { __abp: true, success: true, result: { count: isLate ? 222 : 333 } } })
      .catch(() => undefined);
  });
  await clerk.openMenu();
  await clerk.choose('网点', '广州白云网点');
  await expect(tile(clerk, '收入')).toContainText(/数量: \d/);
  // The income has its figure, so the round has reached the outgoes and hangs there. Only now is
  // there a late answer to drop when the branch changes again.
  await expect(tile(clerk, '支出')).toContainText('数量: …');
  await clerk.choose('网点', '成都双流网点');
  await expect(tile(clerk, '支出')).toContainText('数量: 333 笔');
  // The held answer of 222 comes in only after the 333 of the newer branch, and must not replace
  // it.
  release();
  await complete(clerk);
  await expect(tile(clerk, '支出')).toContainText('数量: 333 笔');
});

test('the manager chooses a period and a side, and changes nothing by leaving the choice', async ({ clerk, page }) => {
  // Rounding makes a period count the same whether it ends in the last second of a day or at the
  // next midnight, and absorbs an hour gained or lost by a clock change.
  const days = ({ operationTimeFrom, operationTimeTo }: Record<string, string>): number =>
    Math.round((Date.parse(operationTimeTo) - Date.parse(operationTimeFrom)) / 86_400_000);
  const bills = clerk.watch('GetBillSummary');
  const stocks = clerk.watch('GetPositionCargoBillSummary');
  await clerk.open(path);
  await complete(clerk);

  // The choice has been loaded by now.
  await clerk.settled();
  // With scripts blocked, the dialog can open only from code that is already in the browser.
  await page.route('**/*.js', (route) => route.abort());
  await choose(page, '本周', '到站', '确定');
  await page.unroute('**/*.js');
  await expect.poll(() => bills.length).toBe(2);
  expect(days(bills[1])).toBe(7);
  expect(bills[1]).toMatchObject({ esQuery: true });
  await complete(clerk);
  // The chosen week moves the period of the bills, while the stock is still asked for from the
  // same start as at first.
  expect(stocks[4]['objectPosition']['moveInTimeFrom']).toBe(stocks[0]['objectPosition']['moveInTimeFrom']);

  await choose(page, '昨日', '取消');
  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '自定义' }).click();
  await page.locator('kiv-date-range-calendar').getByRole('button', { name: '取消' }).click();
  // The week is still chosen, so both ways of leaving had no effect: yesterday was dropped with
  // the dialog, and the calendar was cancelled without switching to a period of one's own.
  await expect(page.getByRole('button', { name: '本周' })).toHaveAttribute('aria-pressed', 'true');
  await expect(page.locator('kiv-date-range-calendar')).toHaveCount(0);
  await page.getByRole('button', { name: '取消' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '自定义' }).click();
  await page.locator('kiv-date-range-calendar').getByRole('button', { name: '确定' }).click();
  await expect(page.locator('kiv-date-range-calendar')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '自定义' })).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('button', { name: '确定' }).click();
  // The third query is the first one after the week, so the cancelled choices sent none.
  await expect.poll(() => bills.length).toBe(3);
  // The days are those the calendar proposes. Their number isn't fixed here, it only has to be at
  // least 28.
  expect(days(bills[2])).toBeGreaterThan(27);

  await choose(page, '重置');
  await expect.poll(() => bills.length).toBe(4);
  expect(days(bills[3])).toBe(1);
  expect(bills[3]).toMatchObject({ esQuery: false });
});

test('a phone that is taken up again on another day shows the figures of that day', async ({ clerk, page }) => {
  // Around noon, adding 24 hours lands on the next day even where the clocks are changed that
  // night.
  const noon = new Date().setHours(12);
  await page.clock.setFixedTime(noon);
  const bills = clerk.watch('GetBillSummary');
  await clerk.open(path);
  await complete(clerk);
  const takeUp = () => page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));
  await takeUp();
  await page.clock.setFixedTime(noon + 86_400_000);
  // The phone has no network yet.
  await page.route('**/GetBillSummary', (route) => route.abort(), { times: 1 });
  await takeUp();
  await clerk.answer('确定');
  // The failed attempt must not count as the figures of the new day, or nothing would be asked
  // this time.
  await takeUp();
  await complete(clerk);
  // The query in the middle is the aborted one and is left out; the third has to begin exactly one
  // day after the first.
  const [first, , second] = bills.map(({ operationTimeFrom }) => Date.parse(operationTimeFrom));
  expect(second - first).toBe(86_400_000);
});

test('nobody has to wait for the last figure before going on', async ({ clerk, page }) => {
  // The request is neither answered nor passed on, so the round never gets beyond the trips.
  await page.route('**/GetTransportationSummary', () => undefined);
  await clerk.open(path);
  await expect(tile(clerk, '运单')).toContainText(/票数: \d/);
  await clerk.openMenu();
  await page.getByRole('link', { name: '运单', exact: true }).click();
  await expect(clerk.bills.first()).toBeVisible();
});

test('a tile opens its list, and the way back brings new figures', async ({ clerk, page }) => {
  const trips = clerk.watch('Transportation/GetTransportations');
  const bills = clerk.watch('GetBillSummary');
  await clerk.open(path);
  await complete(clerk);
  await tile(clerk, '接货').click();
  await expect(page).toHaveURL('/app/main/transportations?transportationServiceType=2&esQuery=true');
  await expect.poll(() => trips.at(-1)).toMatchObject({ transportationServiceType: 2, esQuery: true });
  await expect(page.locator('kiv-list-row').first()).toBeVisible();
  // Set before going back, so that the new round gets past the bills and fails at the income,
  // whose old figure is known.
  await clerk.refuse('GetIncomeSummary', '收入统计暂不可用');
  await page.goBack();
  await expect.poll(() => bills.length).toBe(2);
  await clerk.answer('确定');
  // What was known stays, and says that it isn't new.
  await expect(tile(clerk, '收入')).toContainText(/加载失败.*数量: \d/);
  await tile(clerk, '干线').click();
  await expect(page).toHaveURL('/app/main/transportations?transportationServiceType=1');
});

test('without the right to bills the start leads to the overview, which asks only for what the user may see', async ({
  clerk,
  page,
}) => {
  await clerk.change('AbpUserConfiguration/GetAll', ({ auth }) => {
    for (const right of ['Bills', 'Incomes', 'Outgoes']) delete auth.grantedPermissions['Pages.Tenant.' + right];
  });
  const asked = ['GetBillSummary', 'GetIncomeSummary', 'GetOutgoSummary'].map((name) => clerk.watch(name));
  await clerk.open();
  await complete(clerk);
  await expect(page).toHaveURL(path);
  await expect(page.getByRole('heading', { name: /收入|支出|运单/ })).toHaveCount(0);
  // The last tile has been filled, so the round is over and a query without permission would have
  // been sent by now.
  expect(asked.flat()).toEqual([]);
});
