/*
 * End-to-end checks of giving up on something the app is still waiting for. A request is held back
 * or lost, an action that depends on it is started, and the user gives up. After that the tests
 * look at what a late answer does and whether a second attempt works. `leave` adds to `cancel`
 * that a retry button must be offered, so it suits screens that read data, while the forms use
 * `cancel` alone.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Clerk } from './support';

/**
 * Anchored at both ends, so a button that merely contains 重试 doesn't match.
 */
const again = /^(重试|加载失败，点此重试)$/;

/** The user has had enough. Nothing covers the page any more. */
async function cancel(clerk: Clerk): Promise<void> {
  await clerk.giveUp();
  await expect(clerk.page.locator('.kiv-loading')).toHaveCount(0);
}

/** What wasn't read can be asked for again. */
async function leave(clerk: Clerk): Promise<void> {
  const { page } = clerk;
  await cancel(clerk);
  // A list that wasn't read must not pass for an empty one.
  await expect(page.getByText('暂无数据')).toHaveCount(0);
  // It must be seen without scrolling; `first()` allows for several retry buttons on one page.
  await expect(page.getByRole('button', { name: again }).first()).toBeInViewport();
}

test('a list without an answer leaves the way to another one', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.settled();
  const answer = await clerk.hold('Truck/GetTrucks');
  await clerk.openMenu();
  await page.getByRole('link', { name: '车辆' }).click();
  await leave(clerk);
  answer();
  await clerk.restore('Truck/GetTrucks');
  // A count of 0 is met at once while the list is empty, so without this pause the check would end
  // before the late answer could have filled it.
  await page.waitForTimeout(500);
  await expect(page.locator('kiv-list-row')).toHaveCount(0);
  await page.getByRole('button', { name: again }).click();
  await expect(page.locator('kiv-list-row').first()).toBeVisible();
  await clerk.openMenu();
  await page.getByRole('link', { name: '运单', exact: true }).click();
  await expect(clerk.bills).toHaveCount(17);
});

test('conditions and a branch without an answer keep the rows, and tell that they are old', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.settled();
  const answer = await clerk.hold('Bill/GetBills');
  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await leave(clerk);
  // After new conditions the 17 old rows stay beside the retry button. After a change of branch,
  // further down, none may stay.
  await expect(clerk.bills).toHaveCount(17);
  await clerk.openMenu();
  await clerk.choose('网点', '广州白云网点');
  await leave(clerk);
  await expect(clerk.bills).toHaveCount(0);
  await page.getByRole('link', { name: '运单', exact: true }).click();
  answer();
  await page.getByRole('button', { name: again }).click();
  await expect(clerk.bills.first()).toBeVisible();
});

test('the overview without an answer can be left', async ({ clerk, page }) => {
  // Held before the page is opened, since the summary is asked for as it opens.
  await clerk.hold('GetBillSummary');
  await clerk.open('/app/main/business-overview');
  await leave(clerk);
  await expect(page.getByText('票数')).toHaveCount(0);
  await clerk.restore('GetBillSummary');
  await page.getByRole('button', { name: again }).click();
  await expect(page.getByText('票数').first()).toBeVisible();
});

test('the places of a cargo line without an answer can be left', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.bills.nth(7).getByText('单号').click();
  await page.getByRole('button', { name: '货物位置' }).click();
  const places = page.locator('app-object-position li');
  await expect(places.first()).toBeVisible();
  await clerk.hold('GetAllObjectPositions');
  await clerk.choose(/^货物 /, '配套线缆');
  await leave(clerk);
  await clerk.restore('GetAllObjectPositions');
  await page.getByRole('button', { name: again }).click();
  await expect(places.first()).toBeVisible();
});

test('a bill whose columns got no answer can be left, opens the next time, and nothing is told later', async ({
  clerk,
  page,
}) => {
  await clerk.open();
  await clerk.loseOne('GetCustomizedColumnSetting');
  const open = () => clerk.bills.nth(1).getByText('单号').click();
  // The listener has to exist before the tap, or the request could be gone before anyone waits for
  // it.
  const asked = page.waitForRequest('**/GetCustomizedColumnSetting*');
  await open();
  const lost = await asked;
  await cancel(clerk);
  await open();
  await expect(page.getByLabel('品名').first()).toBeVisible();
  // `failure()` is null as long as a request hasn't failed, so this tells that the first one has
  // ended and isn't still pending.
  expect(lost.failure()).toBeTruthy();
});

test('a screen whose code is long in coming can be left, and opens when it is there', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.settled();
  // Held only after the page has settled, so that the scripts it loads by itself are through and
  // the one for the tapped screen is caught.
  const arrive = await clerk.hold('chunk-*.js');
  await clerk.openMenu();
  await page.getByRole('link', { name: '车辆' }).click();
  await clerk.giveUp();
  await expect(page).toHaveURL('/app/main/bills');
  await clerk.openMenu();
  arrive();
  // Code that comes late must not carry the user to the screen that was left.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL('/app/main/bills');
  await page.getByRole('link', { name: '车辆' }).click();
  await expect(page.locator('kiv-list-row').first()).toBeVisible();
});

for (const operation of ['Account/IsTenantAvailable', 'TokenAuth/Authenticate'])
  test(`a sign-in that waits for ${operation} can be left, and a late answer signs nobody in`, async ({
    clerk,
    page,
  }) => {
    const answer = await clerk.hold(operation);
    await page.goto('/');
    await clerk.fillSignIn();
    await page.getByRole('button', { name: '登录' }).click();
    await clerk.giveUp();
    answer();
    await page.waitForTimeout(1000);
    await expect(page).toHaveURL(/account\/login/);
    await page.getByRole('button', { name: '登录' }).click();
    await expect(clerk.bills).toHaveCount(17);
  });

test('a refusal that comes after the user has left is not told', async ({ clerk, page }) => {
  // A promise runs its executor at once, so `refuse` is the real `resolve` before the route needs
  // it. The handler keeps the request open until then.
  let refuse = (): void => undefined;
  const isLeft = new Promise<void>((resolve) => (refuse = resolve));
  await page.route('**/Truck/GetTruckForEdit*', (route) => isLeft.then(() => route.fulfill({ status: 500, json: {} })));
  await clerk.open('/app/main/trucks');
  await page.locator('kiv-list-row').first().click();
  await clerk.giveUp();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  refuse();
  await page.waitForTimeout(1500);
  await expect(clerk.dialog(/./)).toHaveCount(0);
});

/** Opens an offer and types something into it. */
async function openOffer(clerk: Clerk): Promise<Locator> {
  const { page } = clerk;
  await clerk.open('/app/main/offers');
  await page.locator('app-offer-list .kiv-card').nth(1).getByText('单号').click();
  const form = page.locator('app-create-or-edit-offer');
  await form.getByLabel('业务员').fill('张伟');
  return form;
}

test('a form that still reads what a check has made of the record can be left to save it again', async ({
  clerk,
  page,
}) => {
  const saves = clerk.watch('Offer/CreateOrUpdateOffer');
  const form = await openOffer(clerk);
  // Opening the form has already used up one such read, so the lost one is the read that follows
  // the check.
  await clerk.loseOne('Offer/GetOfferForEdit');
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(page.getByText('检查完成')).toBeVisible();
  await form.getByRole('button', { name: '保存' }).click();
  await cancel(clerk);
  await form.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  // An array matches only with the same length: the save that was left never went out. `isChecked`
  // shows that the second one carried what the check had made of the record.
  expect(saves).toMatchObject([{ salesman: '张伟', isChecked: true }]);
});

test('a save that waits for a check of its record can be left, and is not sent later', async ({ clerk, page }) => {
  const saves = clerk.watch('Offer/CreateOrUpdateOffer');
  const form = await openOffer(clerk);
  const answer = await clerk.hold('Offer/Check');
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await form.getByRole('button', { name: '保存' }).click();
  await cancel(clerk);
  answer();
  // Leaving the save doesn't undo the check, whose result still reaches the form.
  await expect(form).toContainText('已检查');
  await page.waitForTimeout(500);
  expect(saves).toHaveLength(0);
  await form.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(saves).toMatchObject([{ salesman: '张伟' }]);
});

test('a save that waits for what follows from the last entry can be left, and is not sent later', async ({
  clerk,
  page,
}) => {
  const saves = clerk.watch('Driver/CreateOrUpdateDriver');
  await clerk.open('/app/main/drivers');
  await page.locator('kiv-list-row').first().click();
  await clerk.settled();
  const arrive = await clerk.hold('chunk-*.js');
  await page.getByLabel('司机姓名').fill('周小强');
  await page.getByRole('button', { name: '保存' }).click();
  await cancel(clerk);
  arrive();
  await page.waitForTimeout(1000);
  expect(saves).toHaveLength(0);
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  // `ZXQ` isn't typed by the test. It is derived from the name, and the save waits for that, which
  // is why holding the scripts holds the save.
  expect(saves).toMatchObject([{ driverName: '周小强', alphabetCode: 'ZXQ' }]);
});

test('whoever leaves the look at what is stored after a refused save is told the refusal', async ({ clerk }) => {
  const form = await openOffer(clerk);
  await clerk.refuse('Offer/CreateOrUpdateOffer', '单号重复');
  // After the refused save the form reads the stored offer; with that read lost, the refusal is
  // still to be told once the user gives up.
  await clerk.loseOne('Offer/GetOfferForEdit');
  await form.getByRole('button', { name: '保存' }).click();
  await cancel(clerk);
  await expect(clerk.dialog('单号重复')).toBeVisible();
});
