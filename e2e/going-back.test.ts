/*
 * Walks back from screens, questions and pages, by the header's button and by the browser, and
 * checks what closes and which address remains. A screen over a page takes a step back of its own,
 * so the tests compare the number of steps with what is still open. The settings page comes first
 * in most of them, as a known place to end at: landing there too early or too late shows a step
 * too many or too few. `returned` keeps a test from stepping again while the history is still
 * moving.
 */
import { expect, test, type Clerk } from './support';

const settings = '/app/main/settings';
const question = '放弃已修改的内容？';

/** The browser returns to the screen's entry in its own time. A step back before that would leave the page. */
const returned = ({ page }: Clerk) => expect.poll(() => page.evaluate(() => history.state?.screens)).toBe(1);

test.describe('with something typed', () => {
  test.beforeEach(async ({ clerk, page }) => {
    await clerk.open(settings);
    await page.getByText('修改密码').click();
    await page.getByRole('textbox', { name: '当前密码' }).fill('123456');
  });

  for (const way of ['header', 'browser']) {
    test(`the ${way}'s way back asks first`, async ({ clerk, page }) => {
      // One function for both steps, so that the second goes the same way as the cancelled first.
      const back = () => (way === 'header' ? page.getByRole('button', { name: '返回' }).click() : page.goBack());
      await back();
      await expect(clerk.dialog(question)).toBeVisible();
      await clerk.answer('取消');
      await expect(page.getByRole('textbox', { name: '当前密码' })).toHaveValue('123456');
      // Cancelling has to bring the history back to the screen's entry, or the next step would
      // leave from the wrong place.
      await returned(clerk);
      await back();
      await clerk.answer('确定');
      await expect(page.locator('ion-modal')).toHaveCount(0);
      await expect(page).toHaveURL(settings);
    });
  }

  test('going back again leaves the question open', async ({ clerk, page }) => {
    await clerk.settled(); // the browser gives up what still loads
    await page.goBack();
    await expect(clerk.dialog(question)).toBeVisible();
    for (let step = 0; step < 2; step++) {
      await returned(clerk);
      await page.goBack();
    }
    // Three steps back in all, and still a single question.
    await expect(clerk.dialog(question)).toHaveCount(1);
    await clerk.answer('取消');
    await expect(page.getByRole('textbox', { name: '当前密码' })).toHaveValue('123456');
    await expect(page).toHaveURL(settings);
  });
});

test('a time that is confirmed as it was is no change to ask about', async ({ clerk, page }) => {
  await clerk.open();
  await page.getByRole('button', { name: '新建' }).click();
  await page.getByRole('button', { name: '新建运单' }).click();
  await page.getByRole('button', { name: '业务时间' }).click();
  // Confirmed without picking a day or an hour, so the value stays what it was.
  await page.locator('ion-datetime').getByRole('button', { name: '确定' }).click();
  await expect(page.locator('ion-datetime')).toHaveCount(0);
  await page.getByRole('button', { name: '返回' }).click();
  // No question is answered here; one that was asked would keep the form open.
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

/** The page before the bills is the settings page. */
async function openQuery(clerk: Clerk): Promise<void> {
  await clerk.open(settings);
  await clerk.openMenu();
  await clerk.page.getByRole('link', { name: '运单', exact: true }).click();
  await clerk.page.getByRole('button', { name: '查询' }).click();
  await expect(clerk.page.locator('app-bill-query')).toBeVisible();
}

test("the browser's back closes one screen after the other, then the page", async ({ clerk, page }) => {
  await openQuery(clerk);
  await page.getByRole('button', { name: '业务时间' }).click();
  await expect(page.locator('kiv-date-range-calendar')).toBeVisible();

  await page.goBack();
  await expect(page.locator('kiv-date-range-calendar')).toHaveCount(0);
  await expect(page.locator('app-bill-query')).toBeVisible();
  await page.goBack();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(page).toHaveURL('/app/main/bills');

  await page.goForward(); // to a screen that is gone
  await expect(clerk.bills.first()).toBeVisible();
  // A single step from the left-over entry has to reach the settings, so going forward must not
  // cost a step of its own.
  await page.goBack();
  await expect(page).toHaveURL(settings);
});

test('two quick steps back close two screens', async ({ clerk, page }) => {
  await openQuery(clerk);
  await page.getByRole('button', { name: '业务时间' }).click();
  await expect(page.locator('kiv-date-range-calendar')).toBeVisible();
  await page.goBack();
  // Deliberately short, with no check that the calendar has gone: the second step may come while
  // the first screen is still closing.
  await page.waitForTimeout(150);
  await page.goBack();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // Two steps are used up by two screens, and none is left over to leave the bills.
  await expect(page).toHaveURL('/app/main/bills');
});

test('a reload starts at the page under the open screen', async ({ clerk, page }) => {
  await openQuery(clerk);
  await page.reload();
  await expect(clerk.bills.first()).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // The query screen had an entry of its own before the reload, yet one step back is enough.
  await page.goBack();
  await expect(page).toHaveURL(settings);
});

test('a question goes with the page that asked it', async ({ clerk, page }) => {
  await clerk.open(settings);
  await clerk.openMenu();
  await page.getByRole('link', { name: '运单', exact: true }).click();
  await clerk.bills.first().getByRole('button', { name: '未二审' }).click();
  await expect(clerk.dialog('SH260999')).toBeVisible();
  await page.goBack();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  // A question asked from a card takes no step for itself: the same step removes it and leaves the
  // page, whereas a form's screen would only close.
  await expect(page).toHaveURL(settings);
});

test('a step back while a screen is on its way gives it up, and the page stays', async ({ clerk, page }) => {
  await clerk.open(settings);
  await clerk.openMenu();
  // The bills come with the client: what is asked for once they stand belongs to the screens over them.
  await page.route('**/chunk-*.js', async (route) => {
    // Code asked for before the bills are shown passes at once, and only what the tapped bill
    // needs is held up.
    if (await clerk.bills.count()) await page.waitForTimeout(3000);
    await route.continue();
  });
  await page.getByRole('link', { name: '运单', exact: true }).click();
  await clerk.bills.first().getByText('单号').click();
  await expect(page.getByText('正在加载')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('正在加载')).toHaveCount(0);
  await expect(page).toHaveURL('/app/main/bills');
  // As long as the code is held up, so that it has arrived and could still open the bill if the
  // step back hadn't given it up.
  await page.waitForTimeout(3000);
  await expect(page.locator('app-bill-detail')).toHaveCount(0);
});
