/*
 * Looks at what the user is told when scripts of the app can't be loaded, and whether a notice
 * leaves the page usable. The first two tests stop script chunks only once bills are on the
 * screen, so the app itself can start.
 */
import { expect, test } from './support';

test("a question doesn't wait for code that never comes", async ({ clerk, page }) => {
  await page.route('**/chunk-*.js', async (route) => {
    // With bills shown, the request is neither continued nor aborted and hangs for good.
    if (!(await clerk.bills.count())) await route.continue();
  });
  await clerk.open();
  const card = clerk.bills.first();
  await card.getByRole('button', { name: '未二审' }).click();
  await expect(clerk.dialog('要批准运单 SH260999 吗')).toBeVisible();
  await clerk.answer('确定');
  await expect(card.getByRole('button', { name: '已二审' })).toBeVisible();
});

test("a tap whose screen can't be fetched is told without the code of the dialogs", async ({ clerk, page }) => {
  await page.route('**/chunk-*.js', async (route) => ((await clerk.bills.count()) ? route.abort() : route.continue()));
  await clerk.open();
  const told = clerk.dialog('没有网络');
  // What loads by itself may have failed before the tap.
  await page.addLocatorHandler(told, () => clerk.answer('确定'));
  await clerk.bills.first().getByText('单号').click();
  // Left in place, the handler would close the very dialog expected next.
  await page.removeLocatorHandler(told);
  await expect(told).toBeVisible();
});

test("the notice of a check leaves the form's button free", async ({ clerk, page }) => {
  await clerk.open('/app/main/offers');
  await page.getByText('BJ260002').click();
  const form = page.locator('app-create-or-edit-offer');
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  const notice = page.locator('ion-toast').getByText('检查完成');
  await expect(notice).toBeVisible();
  // A notice over the button would block the click; the short limit fails then instead of waiting
  // until it has gone.
  await form.getByRole('button', { name: '保存' }).click({ timeout: 1000 });
  await expect(form).toHaveCount(0);
});
