/*
 * Enters, finds and corrects trucks and drivers, partly from a photographed licence, and compares
 * the forms with the requests they send. `clerk.watch` gives a list that grows with the requests
 * of one operation, so an index picks one save and `at(-1)` the latest query. Changed answers,
 * permissions and form settings are put in place before the page that loads them is opened or the
 * row is tapped. The times expected in requests are those of a clerk eight hours ahead of UTC.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './support';

const save = (page: Page) => page.getByRole('button', { name: '保存' }).click();

async function photograph(page: Page, licence: string): Promise<void> {
  // The chooser is awaited before the tap, as its event could otherwise pass unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: `拍照识别${licence}` }).click();
  // A screenshot of the current page serves as the picture, so no image file is needed.
  const picture = { name: 'licence.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await (await chooser).setFiles(picture);
}

test('a truck is entered from a photograph of its licence, found and corrected', async ({ clerk, page }) => {
  const sent = clerk.watch('Truck/CreateOrUpdateTruck');
  const queries = clerk.watch('Truck/GetTrucks');
  const form = page.locator('app-create-or-edit-truck');
  const rows = page.locator('kiv-list-row');
  await clerk.open('/app/main/trucks');
  await page.getByRole('button', { name: '新建', exact: true }).click();
  // Typed before the photograph is read, and expected in the saved truck next to what the reading
  // filled in.
  await form.getByLabel('发动机号码').fill('CA6DK1');
  await photograph(page, '行驶证');
  await expect(form.getByLabel('车牌号码')).toHaveValue('苏A12345');
  await expect(form.getByRole('button', { name: '注册日期' })).toContainText('2019-03-12 00:00');
  await save(page);
  await expect(form).toHaveCount(0);
  expect(sent[0]).toMatchObject({ plateNumber: '苏A12345', engineNumber: 'CA6DK1', truckType: 0, branchId: 1 });
  // Midnight of 12 March on the screen is 16:00 UTC of the day before.
  expect(sent[0]['registerDate']).toBe('2019-03-11T16:00:00.000Z');

  await page.getByRole('button', { name: '查询' }).click();
  const drawer = page.locator('app-truck-query');
  await drawer.getByLabel('车牌号码').fill('沪B');
  await drawer.getByLabel('挂车').fill('x');
  // A field that was filled and emptied again is sent as an empty text, while the untouched
  // contact is left out of the query.
  await drawer.getByLabel('挂车').fill('');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(rows).toHaveCount(1);
  expect(queries.at(-1)).toMatchObject({ plateNumber: '沪B', trailerName: '' });
  expect(queries.at(-1)).not.toHaveProperty('contact');

  // The form shows names, not these ids. They must come back with the save, even though the
  // trailer's name is changed below.
  await clerk.change('Truck/GetTruckForEdit', (truck) => Object.assign(truck, { driverId: 7, trailerId: 8 }));
  await rows.click();
  await form.getByLabel('车牌号码').fill('沪B·66121');
  await form.getByLabel('挂车').fill('沪B·9挂');
  await save(page);
  await expect(rows).toHaveText('沪B·66121');
  expect(sent[1]).toMatchObject({ driverId: 7, trailerId: 8, trailerName: '沪B·9挂' });
  expect(sent[1]).not.toHaveProperty('creator');
});

test('a driver is saved at once after the name was corrected, and is found by the new initials', async ({
  clerk,
  page,
}) => {
  const sent = clerk.watch('Driver/CreateOrUpdateDriver');
  const form = page.locator('app-create-or-edit-driver');
  await clerk.open('/app/main/drivers');
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await photograph(page, '驾驶证');
  await expect(form.getByLabel('司机姓名')).toHaveValue('李建国');
  await expect(form.getByLabel('拼音码')).toHaveValue('LJG');
  await form.getByRole('button', { name: '有效期限' }).click();
  // The 月 right before the digit keeps 18日 and 28日 from matching. The first match lies in the
  // earliest month shown.
  await page.getByRole('button', { name: /月8日/ }).first().click();
  // Six years on, the 7th ends a period that began on the 8th.
  for (let year = 0; year < 6; year++) await page.getByRole('button', { name: '下一年' }).click();
  await page.getByRole('button', { name: /月7日/ }).first().click();
  await page.getByRole('button', { name: '确定' }).click();
  await form.getByLabel('司机姓名').fill('黎建国强');
  // No wait for the new initials: the save itself has to send LJGQ, not the LJG of the name that
  // was read.
  await save(page);
  await expect(form).toHaveCount(0);
  expect(sent[0]).toMatchObject({ driverName: '黎建国强', alphabetCode: 'LJGQ', sex: '男', driverClass: 'A2' });
  const { validPeriodFrom, validPeriodTo } = sent[0];
  expect(validPeriodFrom).toContain('T16:00:00.000Z');
  // The last day counts to its end, 23:59:59.999 on the clerk's clock, which is 15:59:59.999 UTC.
  expect(validPeriodTo).toContain('T15:59:59.999Z');
  // `parseInt` stops at the first hyphen and so compares years only, as in 2032 - 2026 = 6.
  expect(parseInt(validPeriodTo) - parseInt(validPeriodFrom)).toBeGreaterThan(4);
});

test('a code that was corrected by hand outlasts a slip in the name, and a required period counts as filled in', async ({
  clerk,
  page,
}) => {
  const content = { show: [{ title: 'ValidPeriod', required: true }], hide: [] };
  const settings = { show: [{ title: 'DriverLicenseSection', content }], hide: [] };
  // The settings travel as a JSON text inside the JSON answer, so they are encoded twice.
  const result = JSON.stringify({ update: '2030-01-01T00:00:00Z', settings });
  await page.route('**/GetCustomizedFormSetting*', (route) =>
    route.fulfill({ json: { __abp: true, success: true, result } }),
  );
  const sent = clerk.watch('Driver/CreateOrUpdateDriver');
  await clerk.open('/app/main/drivers');
  await page.getByText('周大勇').click();
  const code = page.getByLabel('拼音码');
  await code.fill('ZDYONG');
  await page.getByLabel('司机姓名').fill('王芳');
  // Another name replaces even a code typed by hand. Going back to the first name below brings
  // ZDYONG back, not the plain initials.
  await expect(code).toHaveValue('WF');
  await page.getByLabel('司机姓名').fill('周大勇');
  await expect(code).toHaveValue('ZDYONG');
  await save(page);
  await expect(clerk.dialog('有效期限是必填项！')).toBeVisible();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '有效期限' }).click();
  for (const day of [/月8日/, /月9日/]) await page.getByRole('button', { name: day }).first().click();
  await page.getByRole('button', { name: '确定' }).click();
  await save(page);
  await expect(page.getByText('保存成功')).toBeVisible();
  // An array matches only with the same length, so the save that was stopped for the missing
  // period sent nothing.
  expect(sent).toMatchObject([{ driverName: '周大勇', alphabetCode: 'ZDYONG' }]);
});

test('whoever doesn’t wait until a licence is read types it in', async ({ clerk, page }) => {
  let answer = (): void => undefined;
  // The promise runs its function at once, so `answer` already releases the reading when the route
  // below waits for it.
  const isTyped = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/OCR/GetDrivingLicense', (route) => isTyped.then(() => route.continue()));
  await clerk.open('/app/main/drivers');
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await photograph(page, '驾驶证');
  await clerk.giveUp();
  await page.getByLabel('司机姓名').fill('赵长江');
  const answered = page.waitForResponse('**/OCR/GetDrivingLicense');
  answer();
  await answered;
  // The name stands there already, so the late answer gets time to overwrite it or to raise an
  // alert before the checks.
  await page.waitForTimeout(300);
  await expect(page.getByLabel('司机姓名')).toHaveValue('赵长江');
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test('who may not change drivers sees all that is stored about one', async ({ clerk, page }) => {
  // The permissions are taken away before the client starts and asks for them.
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    delete result['auth'].grantedPermissions['Pages.Tenant.Drivers.Edit'];
    delete result['auth'].grantedPermissions['Pages.Tenant.Drivers.Create'];
  });
  // The value is put in here, so the form can show it only by reading the stored driver.
  await clerk.change('Driver/GetDriverForEdit', (driver) => Object.assign(driver, { sex: '未说明' }));
  await clerk.open('/app/main/drivers');
  await page.getByText('13817260001').click();
  await expect(page.locator('app-create-or-edit-driver')).toContainText('未说明');
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('button', { name: '新建', exact: true })).toHaveCount(0);
});
