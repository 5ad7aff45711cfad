/*
 * Follows the screens and drawers that open over the list of bills: they have to make room for
 * each other, recover from a lost network, ignore taps while one is being fetched, and carry a
 * name for screen readers. Two of the tests count `ion-modal` elements, so that one which is
 * merely hidden still shows up as a leftover.
 */
import { expect, test } from './support';

test('a drawer that is left by a tap beside it makes room for the next screen', async ({ clerk, page }) => {
  await clerk.open();
  await page.getByRole('button', { name: '查询' }).click();
  await expect(page.locator('app-bill-query')).toBeVisible();
  await clerk.tapAt(10, 300);
  await clerk.bills.first().getByText('单号').click();
  await expect(page.locator('app-bill-detail')).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(1);
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.getByRole('button', { name: '查询' }).click();
  await expect(page.locator('app-bill-query')).toBeVisible();
});

test('a screen that cannot be fetched is explained, and opens once there is network again, however slow', async ({
  clerk,
  page,
  context,
}) => {
  await clerk.open();
  await expect(clerk.bills.first()).toBeVisible();
  // Requests the page makes by itself should be through before the network goes, so that the
  // dialog belongs to the tap.
  await clerk.settled();
  await context.setOffline(true);
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await page.getByRole('button', { name: '新建零担运单' }).click();
  await expect(clerk.dialog('没有网络')).toBeVisible();
  await clerk.answer('确定');
  await context.setOffline(false);
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await page.getByRole('button', { name: '新建零担运单' }).click();
  await expect(page.locator('app-create-or-edit-lcl-bill')).toBeVisible();
});

test('while a screen is still being fetched, taps elsewhere open nothing', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.settled();
  // Each script now comes a second late, which leaves time for the two taps below.
  await page.route('**/*.js', async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await clerk.bills.nth(1).getByText('单号').click();
  // `force` skips Playwright's test whether something covers the button, so the taps are made even
  // while the page is blocked.
  for (const name of ['查询', '菜单']) await page.getByRole('button', { name, exact: true }).click({ force: true });
  await expect(page.locator('app-create-or-edit-lcl-bill')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(page.locator('ion-menu')).not.toHaveClass(/show-menu/);
});

test('a screen reader is told what lies over the page', async ({ clerk, page }) => {
  const isCalled = (name: string) => expect(page.getByRole('dialog', { name })).toBeVisible();
  await clerk.open();
  await clerk.bills.first().getByText('单号').click();
  await isCalled('承运');
  await page.getByRole('button', { name: '编辑' }).click();
  await isCalled('运单');
  await page.getByRole('button', { name: '返回' }).click();
  // The screen below must get its name back once the upper one has closed.
  await isCalled('承运');
});
