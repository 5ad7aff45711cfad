import { address, expect, test } from './support';

const page1 = `${address}/app/main/settings`;

test.describe('with something typed', () => {
  test.beforeEach(async ({ clerk, page }) => {
    await clerk.open('/app/main/settings');
    await page.getByText('修改密码').click();
    await page.getByRole('textbox', { name: '当前密码' }).fill('123456');
  });

  for (const [way, goBack] of [
    ['the header', 'button'],
    ['the browser', 'browser'],
  ] as const) {
    test(`going back by ${way} asks first`, async ({ clerk, page }) => {
      const back = () => (goBack === 'button' ? page.getByRole('button', { name: '返回' }).click() : page.goBack());
      await back();
      await expect(clerk.dialog('放弃已修改的内容')).toBeVisible();
      await clerk.answer('取消');
      await expect(page.getByRole('textbox', { name: '当前密码' })).toHaveValue('123456');
      await page.waitForTimeout(600);
      await back();
      await clerk.answer('确定');
      await expect(page.locator('ion-modal')).toHaveCount(0);
      expect(page.url()).toBe(page1);
    });
  }

  test('pressing back again leaves the question open', async ({ clerk, page }) => {
    await page.goBack();
    await expect(clerk.dialog('放弃已修改的内容')).toBeVisible();
    await page.goBack();
    await page.goBack();
    await expect(clerk.dialog('放弃已修改的内容')).toHaveCount(1);
    await clerk.answer('取消');
    await expect(page.getByRole('textbox', { name: '当前密码' })).toHaveValue('123456');
    expect(page.url()).toBe(page1);
  });
});

test("the browser's back closes one screen after the other, then the page", async ({ clerk, page }) => {
  await clerk.open('/app/main/settings');
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('承运').first().click();
  await page.getByRole('button', { name: '查询' }).click();
  await page.locator('app-bill-query .kiv-input-list-item-calendar').click();
  await expect(page.locator('kiv-date-range-calendar')).toBeVisible();

  await page.goBack();
  await expect(page.locator('kiv-date-range-calendar')).toHaveCount(0);
  await expect(page.locator('app-bill-query')).toBeVisible();
  await page.goBack();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(page).toHaveURL('/app/main/bills');

  await page.goForward(); // half a screen would come back
  await page.waitForTimeout(300);
  await expect(clerk.bills.first()).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(page1);
});

test('a reload with a screen open starts at the page underneath', async ({ clerk, page }) => {
  await clerk.open('/app/main/settings');
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('承运').first().click();
  await page.getByRole('button', { name: '查询' }).click();
  await expect(page.locator('app-bill-query')).toBeVisible();
  await page.reload();
  await expect(clerk.bills.first()).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.goBack();
  await expect(page).toHaveURL(page1);
});
