/*
 * Scrolls, switches the branch and cuts off the answers or the network, and checks which bills the
 * list shows and what it asks for. The list loads 17 bills at a time, and skipCount tells the
 * server where the next page begins. The tests read the queries from a live array, so an index in
 * it stands for the order in which they were sent.
 */
import { expect, test } from './support';

test('further pages follow while scrolling, each bill once, and none is skipped', async ({ clerk, page }) => {
  const queries = clerk.watch('Bill/GetBills');
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  await expect(page.locator('ion-title').first()).toContainText('运单 (17 / ');
  await clerk.bills.first().hover();
  // Reaching the last loaded row brings the next page: from 17 rows to 34, then 51, then 68. That
  // row must stay in view, so the list may not jump when rows are added.
  for (const count of [17, 34, 51]) {
    await clerk.scrollTo(clerk.bills.nth(count - 1));
    await expect(clerk.bills).toHaveCount(count + 17);
    await expect(clerk.bills.nth(count - 1)).toBeInViewport();
  }
  // Only the offset may differ between pages: 0, 17, 34, 51.
  for (const [index, query] of queries.entries()) expect(query).toEqual({ ...queries[0], skipCount: index * 17 });
  const numbers = await clerk.bills.getByText('单号').allTextContents();
  expect(new Set(numbers).size).toBe(numbers.length);
});

test('another branch shows its own bills at once, from the first one', async ({ clerk }) => {
  const queries = clerk.watch('Bill/GetBills');
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  // The list has to be away from its top, or the check that the first bill is in view would prove
  // nothing.
  await clerk.scrollToEnd();
  await clerk.openMenu();
  await clerk.choose('网点', '成都双流网点');
  await expect.poll(() => queries.at(-1)).toMatchObject({ branchId: 3, esQuery: true, skipCount: 0 });
  await expect(clerk.bills.first()).toBeInViewport();
});

test('after a failed change of the branch no other one’s bills are left, and trying again asks for the new one', async ({
  clerk,
  page,
}) => {
  const queries = clerk.watch('Bill/GetBills');
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  await clerk.openMenu();
  // The first query has been answered by now, so the refusal hits the one for the new branch.
  await clerk.refuse('Bill/GetBills', '查询失败');
  await clerk.choose('网点', '成都双流网点');
  await expect(clerk.dialog('查询失败')).toBeVisible();
  await clerk.answer('确定');
  await clerk.restore('Bill/GetBills');
  await page.locator('ion-menu').getByText('运单', { exact: true }).click();
  await expect(clerk.bills).toHaveCount(0);
  await page.getByRole('button', { name: '重试' }).click();
  // Index 0 is the first branch, 1 the refused query and 2 the repeated one, which must ask for
  // the new branch from its beginning.
  await expect.poll(() => queries[2]).toMatchObject({ branchId: 3, skipCount: 0 });
});

test('a refused query tells why, as text, and the list can be asked again', async ({ clerk, page }) => {
  await clerk.refuse('Bill/GetBills', '查询失败', '<img src=x onerror=alert(1)>原因');
  await clerk.open();
  // The text matches only if the tag is shown as characters and not built as an element.
  await expect(clerk.dialog('<img src=x onerror=alert(1)>原因')).toBeVisible();
  await clerk.answer('确定');
  await expect(page.getByText('加载失败')).toBeVisible();
  await clerk.restore('Bill/GetBills');
  await page.getByRole('button', { name: '重试' }).click();
  await expect(clerk.bills).toHaveCount(17);
});

test('without network the rows stay and the user is told', async ({ clerk, page, context }) => {
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  // Nothing may still be loading when the network goes, so that the failure comes from scrolling.
  await clerk.settled();
  await context.setOffline(true);
  await clerk.scrollToEnd();
  await expect(clerk.dialog('没有网络')).toBeVisible();
  await clerk.answer('确定');
  await expect(clerk.bills).toHaveCount(17);
  await context.setOffline(false);
  await page.getByRole('button', { name: '加载失败，点此重试' }).click();
  await expect.poll(() => clerk.bills.count()).toBeGreaterThan(17);
});
