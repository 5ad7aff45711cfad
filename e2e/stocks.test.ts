/*
 * Follows cargo through the stock lists, a warehouse's list and the places of a single cargo line.
 * The stories compare what the screens show with the bodies of the requests recorded by watch(),
 * above all the moment a stock is asked for and the conditions sent along. The short helpers build
 * locators afresh from the page, so they can be used before a list or drawer exists and after it
 * has gone.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support';

const rows = (page: Page) => page.locator('app-position-cargo-bill-list kiv-list-row');
const drawer = (page: Page) => page.locator('app-position-cargo-bill-query');
const positions = (page: Page) => page.locator('app-object-position');

async function search(page: Page): Promise<void> {
  await drawer(page).getByRole('button', { name: '确定' }).click();
  // Confirming is complete when the drawer has left the page; a next step that came sooner could
  // still meet the old one.
  await expect(drawer(page)).toHaveCount(0);
}

test('the current stock is that of the moment, also on the next day; a time in the past stays', async ({
  clerk,
  page,
}) => {
  const today = Date.now();
  // Counts from the start of the test, not from the page's clock: hoursLater(24) stays the same
  // string however the clock is set.
  const hoursLater = (hours: number): string => new Date(today + hours * 3600_000).toISOString();
  const sent = clerk.watch('PositionCargoBill/GetPositionCargoBills');
  const reportTimes = () => sent.map(({ objectPosition }) => objectPosition.reportTime);
  const openDrawer = () => page.getByRole('button', { name: '查询' }).click();
  // The low window leaves the tenth row out of sight, so it takes scrolling to reach it and to
  // bring on the next page.
  await page.setViewportSize({ width: 375, height: 380 });
  // Fixes what Date returns in the page while its timers keep running, so the expected times can
  // be compared to the millisecond.
  await page.clock.setFixedTime(today);
  await clerk.open('/app/main/ss-stocks');
  await expect(rows(page).first()).toBeVisible();

  await page.clock.setFixedTime(hoursLater(24));
  await openDrawer();
  await search(page);
  // The drawer was confirmed without a change, yet the second request carries the new time: the
  // current list is asked for as of the search.
  await expect.poll(reportTimes).toEqual([hoursLater(0), hoursLater(24)]);
  await page.clock.setFixedTime(hoursLater(25));
  // The wheel acts on what lies under the mouse, so the pointer has to be over the list first.
  await rows(page).first().hover();
  await clerk.scrollTo(rows(page).nth(9));
  // The clock stands at 25 hours, but the second page asks for hour 24 like the first, so both
  // pages describe one and the same stock.
  await expect.poll(reportTimes).toEqual([hoursLater(0), hoursLater(24), hoursLater(24)]);
  expect(sent[2]).toMatchObject({
    objectPosition: { branchId: 1, positionType: 3, skipCount: 10, fileName: '发站库存当前清单' },
    cargo: {},
    bill: {},
  });

  await openDrawer();
  await clerk.choose('显示方式', '历史清单');
  // This condition belongs to the current list and must be gone in the other mode.
  await expect(drawer(page).getByRole('button', { name: '入库时间' })).toHaveCount(0);
  await clerk.choose('到站', '成都双流网点');
  await search(page);
  await page.clock.setFixedTime(hoursLater(30));
  await openDrawer();
  await clerk.choose('到站', '全部');
  await search(page);
  // The history list takes its time at hour 25. At hour 30 just the destination is changed, and
  // the request still says 25, unlike the current list, which moves along.
  await expect.poll(() => reportTimes().slice(3)).toEqual([hoursLater(25), hoursLater(25)]);
  // Choosing 全部 must remove the field from the request, not send it with some value.
  expect(sent.slice(3).map(({ bill }) => bill)).toEqual([{ endStationId: 3 }, {}]);
  await openDrawer();
  await drawer(page).getByRole('button', { name: '重置' }).click();
  await expect(drawer(page).getByRole('button', { name: '显示方式' })).toContainText('当前清单');
  await clerk.choose('显示方式', '历史清单');
  await expect(drawer(page).getByRole('button', { name: '统计时间' })).toContainText(/\d\d:\d\d/);
});

test("a warehouse shows its cargo; conditions that were cancelled don't count", async ({ clerk, page }) => {
  const sent = clerk.watch('PositionCargoBill/GetPositionCargoBills');
  await clerk.open('/app/main/warehouses');
  await page.getByRole('button', { name: '清单' }).first().click();
  await expect(rows(page)).toHaveCount(3);
  expect(sent[0]['objectPosition']).toMatchObject({ positionType: 8, positionId: 1, fileName: '仓库清单当前清单' });

  const list = page.locator('app-position-cargo-bill-list');
  await list.getByRole('button', { name: '查询' }).click();
  await drawer(page).getByLabel('其他').fill('没有的货');
  await drawer(page).getByRole('button', { name: '取消' }).click();
  // Cancelling asks for the list again, so there is a second request; the unchanged three rows
  // show that the typed text was left out of it.
  await expect.poll(() => sent.length).toBe(2);
  await expect(rows(page)).toHaveCount(3);
  await list.getByRole('button', { name: '查询' }).click();
  await drawer(page).getByLabel('其他').fill('没有的货');
  await search(page);
  await expect(list).toContainText('暂无数据哟~');
  expect(sent).toHaveLength(3);
  await list.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('button', { name: '清单' }).first()).toBeVisible();
});

test('a cargo line is followed from place to place, and never under the places of another one', async ({
  clerk,
  page,
}) => {
  await clerk.open();
  await clerk.bills.nth(7).getByText('单号').click();
  await page.getByRole('button', { name: '货物位置' }).click();
  const places = positions(page).locator('.places > div');
  await expect(places.first()).toContainText('运输中');
  await expect(places.filter({ hasText: '上海青浦网点 发站库存' })).toContainText('件数:8件');

  await clerk.refuse('ObjectPosition/GetAllObjectPositions', '服务器忙');
  // The button's name contains the cargo chosen at the moment, so it is found by how it begins.
  await clerk.choose(/^货物 /, '配套线缆');
  await expect(clerk.dialog('服务器忙')).toBeVisible();
  await clerk.answer('确定');
  // The places on the screen belonged to the previous cargo; after the failed request they must
  // not stay under the newly chosen one.
  await expect(places).toHaveCount(0);
  await clerk.restore('ObjectPosition/GetAllObjectPositions');
  await positions(page).getByRole('button', { name: '重试' }).click();
  await expect(places.last()).toContainText('件数:1件');

  await positions(page).getByRole('button', { name: '返回' }).click();
  // Works on the answer to the next request, so the bill, which had cargo a moment ago, now seems
  // to have none.
  await clerk.change('Cargo/GetCargoes', (answer) => Object.assign(answer, { totalCount: 0, items: [] }));
  await page.getByRole('button', { name: '货物位置' }).click();
  await expect(clerk.dialog('没有货物信息')).toBeVisible();
  await clerk.answer('确定');
  await expect(positions(page)).toHaveCount(0);
  // The clerk is still in the bill's form and not on an empty screen of places.
  await expect(page.getByRole('button', { name: '保存' })).toBeVisible();
});
