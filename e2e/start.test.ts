import { expect, test } from './support';

const faults: [string, (status?: number) => object][] = [
  ['a server error', () => ({ status: 500, body: 'x' })],
  ['a page in the place of the data', () => ({ status: 200, contentType: 'text/html', body: '<html>proxy</html>' })],
  ['a file without addresses', () => ({ status: 200, json: {} })],
];
for (const [name, answer] of faults) {
  test(`a start that meets ${name} says so and can be tried again`, async ({ clerk, page }) => {
    await page.route('**/appconfig.production.json*', (route) => route.fulfill(answer()));
    await clerk.open();
    await expect(page.getByRole('alert')).toContainText('重试');
    await page.unroute('**/appconfig.production.json*');
    await page.getByRole('button', { name: '重试' }).click();
    await expect(clerk.bills).toHaveCount(17);
  });
}

test('without an answer of the server the start can be tried again', async ({ clerk, page }) => {
  await page.route('**/AbpUserConfiguration/GetAll*', (route) => route.abort());
  await clerk.open();
  await page.getByRole('button', { name: '重试' }).waitFor();
  await page.unroute('**/AbpUserConfiguration/GetAll*');
  await page.getByRole('button', { name: '重试' }).click();
  await expect(clerk.bills).toHaveCount(17);
});

for (const operation of ['AbpUserConfiguration/GetAll', 'Session/GetCurrentLoginInformations']) {
  test(`a token that ${operation} refuses leads to the sign-in`, async ({ clerk, page }) => {
    await clerk.refuse(operation, 'expired', undefined, 401);
    await clerk.open();
    await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
    const token = (await page.context().cookies()).find((cookie) => cookie.name === 'Abp.AuthToken');
    expect(token?.value ?? '').toBe('');
  });
}

test('a visitor asks for nothing but the configuration file', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => {
    if (/\/api\/|AbpUser/.test(request.url())) asked.push(request.url());
  });
  await page.goto('/app/main/bills');
  await expect(page).toHaveURL(/account\/login/);
  expect(asked).toEqual([]);
});

test('the menu and the guard follow rights and features', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    delete result['auth'].grantedPermissions['Pages.Tenant.Bills'];
  });
  await clerk.open();
  await expect(page).toHaveURL(/app\/notifications/);
  await clerk.openMenu();
  await expect(page.locator('ion-menu ion-item')).toHaveText(['通知', '设置']);
});
