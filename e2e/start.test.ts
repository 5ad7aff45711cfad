/*
 * Covers how the client starts and keeps going when something is missing: configuration, user
 * settings, sign-in, branches, code chunks, network or storage. Most stories put a fault in the
 * way with a route, a cookie or offline mode, open the client, check what the clerk is told, then
 * lift the fault and check that the same page recovers. Seeing the first 17 bill cards is the
 * usual sign of a completed start. Faults have to be in place before the step that meets them and
 * gone before the retry.
 */
import { address, expect, test, type Route } from './support';

const faults: [string, (status?: number) => object][] = [
  ['a server error', () => ({ status: 500, body: 'x' })],
  ['a page in the place of the data', () => ({ status: 200, contentType: 'text/html', body: '<html>proxy</html>' })],
  ['a refusal of the web server', () => ({ status: 401, body: 'x' })],
  ['a file without addresses', () => ({ status: 200, json: {} })],
];
for (const [name, answer] of faults) {
  test(`a start that meets ${name} says so and can be tried again`, async ({ clerk, page }) => {
    await page.route('**/appconfig.production.json*', (route) => route.fulfill(answer()));
    await clerk.open();
    await expect(page.getByRole('alertdialog')).toContainText('重试');
    // The route has to go before the retry, or the second attempt would meet the same fault.
    await page.unroute('**/appconfig.production.json*');
    await page.getByRole('button', { name: '重试' }).click();
    await expect(clerk.bills).toHaveCount(17);
  });
}

// With `as const` each entry stays a pair, so `answer` is typed as a route handler and not as a
// union of string and function.
for (const [name, answer] of [
  ['without an answer of the server', (route: Route) => route.abort()],
  ['with a refusal under status 200', (route: Route) => route.fulfill({ json: { success: false, result: null } })],
] as const) {
  test(`${name} the start can be tried again`, async ({ clerk, page }) => {
    await page.route('**/AbpUserConfiguration/GetAll*', answer);
    await clerk.open();
    await page.getByRole('button', { name: '重试' }).waitFor();
    await page.unroute('**/AbpUserConfiguration/GetAll*');
    await page.getByRole('button', { name: '重试' }).click();
    await expect(clerk.bills).toHaveCount(17);
  });
}

for (const operation of [
  'AbpUserConfiguration/GetAll',
  'Session/GetCurrentLoginInformations',
  'Branch/GetAllBranches',
]) {
  test(`a token that ${operation} refuses leads to the sign-in`, async ({ clerk, page }) => {
    // Status 401 replaces refuse()'s default of 500; that is what marks the token itself as not
    // accepted.
    await clerk.refuse(operation, 'expired', undefined, 401);
    await clerk.open();
    await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
    const token = (await page.context().cookies()).find((cookie) => cookie.name === 'Abp.AuthToken');
    expect(token?.value ?? '').toBe('');
  });
}

for (const [name, token, operation] of [
  ['another account', 'impersonationToken', 'ImpersonatedAuthenticate'],
  ['a linked account', 'switchAccountToken', 'LinkedAccountAuthenticate'],
]) {
  test(`a link to ${name} signs in there, with the forms of that account`, async ({ clerk, page, context }) => {
    const result = { accessToken: 'token-admin.linked', encryptedAccessToken: 'encrypted' };
    // Matches when the token is the first query parameter and another one follows it.
    const isAsked = ({ href }: URL): boolean => href.includes(`/TokenAuth/${operation}?${token}=good&`);
    await page.route(isAsked, (route) => route.fulfill({ json: { result } }));
    const layouts = clerk.watch('CustomizedSetting/GetCustomizedFormSetting');
    for (const [index, query] of ['', `?${token}=good&tenantId=9`].entries()) {
      await clerk.open('/app/main/warehouses' + query);
      await expect(page).toHaveURL(/warehouses$/);
      await page.getByRole('button', { name: '新建' }).click();
      await expect(page.getByLabel('仓库名称')).toBeVisible();
      // Each round must bring one more request for the form layout: one after the first, two after
      // the second. A layout kept from the previous account would leave the count at one.
      expect(layouts).toHaveLength(index + 1);
    }
    const cookies = Object.fromEntries((await context.cookies()).map(({ name, value }) => [name, value]));
    // open() writes the clerk's own token and tenant 3 before each visit, so these values can come
    // just from the sign-in through the link.
    expect(cookies).toMatchObject({ 'Abp.AuthToken': 'token-admin.linked', 'Abp.TenantId': '9' });
  });

  test(`a used-up link to ${name} is told, and the clerk goes on`, async ({ clerk, page, context }) => {
    const told: string[] = [];
    // These are the browser's own dialogs. Once a listener is attached, Playwright leaves them to
    // it, and the page stands still until one is accepted or dismissed.
    page.on('dialog', (dialog) => {
      told.push(dialog.message());
      void dialog.accept();
    });
    // The wildcard covers both sign-in operations of the table above.
    await clerk.refuse('TokenAuth/*Authenticate', 'used', undefined, 401);
    await clerk.open(`/app/main/bills?${token}=used&tenantId=9`);
    await expect(clerk.bills).toHaveCount(17);
    expect(told).toEqual(['此链接无法登录，请重新获取。']);
    expect(page.url()).not.toContain('used');
    // Tenant 3 was set by open(); a 9 here would mean that the failed link had already switched
    // the tenant.
    expect((await context.cookies()).find((cookie) => cookie.name === 'Abp.TenantId')?.value).toBe('3');
  });
}

test('a tenant has its own time, where the server keeps UTC, and its own style', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['clock'].provider = 'utcClockProvider';
    result['timing'].timeZoneInfo.iana.timeZoneId = 'Asia/Tokyo';
  });
  await clerk.change('Truck/GetTruckForEdit', (truck) => (truck['registerDate'] = '2026-03-01T04:30:00Z'));
  await clerk.change('Session/GetCurrentLoginInformations', ({ tenant }) => (tenant.customCssId = 7));
  const css = { contentType: 'text/css', body: 'ion-title { color: rgb(1, 2, 3) }' };
  // The id in the address ties the style to the customCssId set above; a request with another id
  // would not get this style sheet.
  await page.route(/GetCustomCss\?id=7$/, (route) => route.fulfill(css));
  await clerk.open('/app/main/trucks');
  await expect(page.locator('ion-title')).toHaveCSS('color', 'rgb(1, 2, 3)');
  await page.locator('kiv-list-row').first().click();
  // 04:30 UTC is 13:30 in Tokyo, nine hours ahead. The expected text depends on the tenant's zone,
  // not on that of the machine that runs the test.
  await expect(page.getByRole('button', { name: '注册日期' })).toContainText('13:30');
});

test('no link makes the client take texts for markup, not even on later pages', async ({ clerk, page }) => {
  const billNumber = '<img src=x onerror=alert(1)>';
  await clerk.change('Bill/GetBills', ({ items }) => Object.assign(items[0], { billNumber }));
  const settings = 'ionic:innerHTMLTemplatesEnabled=true&ionic:sanitizerEnabled=&ionic:persistConfig=true';
  // The first address carries Ionic settings, among them one that asks for them to be kept. The
  // second comes without them and shows whether anything was carried over.
  for (const path of ['/?' + settings, '/']) {
    await clerk.open(path);
    await clerk.settled();
    await clerk.bills.first().getByRole('button', { name: '未二审' }).click();
    // The number is found as text just when its tag is shown literally; parsed as markup it would
    // become an element and vanish from the text.
    await expect(page.locator('ion-alert')).toContainText(billNumber);
  }
});

for (const [name, targetUrl] of [
  ['', null],
  [', also when the answer names a script in the place of a page', 'javascript:void 0'],
])
  test(`a token that ends while the client is open leads to a new start${name}`, async ({ clerk, page }) => {
    const json = { __abp: true, success: false, targetUrl, error: { message: 'expired' } };
    // The start itself succeeds; the 401 comes with the notification list, after the client is up.
    await page.route('**/JPush/GetSendJPushs*', (route) => route.fulfill({ status: 401, json }));
    await clerk.open('/app/notifications');
    await clerk.answer('确定');
    await expect(page).toHaveURL(/main\/bills/);
  });

test('a screen that could not be fetched leaves the current one usable', async ({ clerk, page, context }) => {
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  // The menu and the dialogs have to be loaded before the network goes, so that the settings
  // screen is what cannot be fetched and the message can still be shown.
  await clerk.settled();
  await clerk.openMenu();
  await context.setOffline(true);
  await page.locator('ion-menu').getByText('设置').click();
  await expect(clerk.dialog('没有网络')).toBeVisible();
  await clerk.answer('确定');
  await context.setOffline(false);
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('设置').click();
  await expect(page.getByText('退出软件')).toBeVisible();
});

test('a client whose files a newer build has replaced offers a new start', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.settled();
  // The route comes after the start, so it hits just the code that is fetched from here on.
  await page.route(/\/(main|chunk)-.*\.js/, (route) => route.fulfill({ status: 404 }));
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('设置').click();
  await expect(clerk.dialog('程序已更新')).toBeVisible();
  // Confirming the dialog starts the client anew, which needs these files again, so they must be
  // available before the answer.
  await page.unroute(/\/(main|chunk)-.*\.js/);
  await clerk.answer('确定');
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await expect(clerk.bills).toHaveCount(17);
});

test('a network that goes right after the first bills costs neither menu nor further pages', async ({
  clerk,
  page,
}) => {
  // The test is made for each chunk at the moment it is asked for: with no bill card on the page
  // it passes, with one or more it is aborted.
  await page.route('**/chunk-*.js', async (route) => ((await clerk.bills.count()) ? route.abort() : route.continue()));
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  // The message can come up at any point from here on. The handler confirms it whenever it stands
  // in the way of a later step, so that no step has to expect it.
  await page.addLocatorHandler(clerk.dialog('没有网络'), () => clerk.answer('确定'));
  // Gives the chunks that are fetched after the first screen time to be asked for and to fail
  // before the network is back.
  await page.waitForTimeout(2000);
  await page.unroute('**/chunk-*.js');
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('运单', { exact: true }).click();
  await expect(page.locator('ion-menu')).not.toHaveClass(/show-menu/);
  await clerk.scrollToEnd();
  await expect.poll(() => clerk.bills.count()).toBeGreaterThan(17);
});

test('a tap on the menu counts, however long its code takes', async ({ clerk, page }) => {
  // The promise runs its function at once, so `release` is the real resolver before any route can
  // wait for it. The empty function just gives the variable a value to begin with.
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/chunk-*.js', async (route) => {
    if (await clerk.bills.count()) await released;
    await route.continue();
  });
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  await page.getByRole('button', { name: '菜单' }).click();
  await expect(page.locator('.kiv-loading')).toBeVisible();
  // The menu's code is held back for six seconds after the tap. The menu must then open without a
  // second tap, and the waiting sign must go.
  await page.waitForTimeout(6000);
  release();
  await expect(page.locator('ion-menu')).toHaveClass(/show-menu/);
  await expect(page.locator('.kiv-loading')).toHaveCount(0);
});

test('branches that were missing at the start can be chosen later', async ({ clerk, page }) => {
  await clerk.refuse('Branch/GetAllBranches', '服务器忙');
  await clerk.open();
  await clerk.answer('确定');
  // Lifted after the message has been confirmed, so the start has really gone through without
  // branches and the menu has to obtain them itself.
  await clerk.restore('Branch/GetAllBranches');
  await clerk.openMenu();
  await clerk.choose('网点', '成都双流网点');
  await expect(page.getByRole('button', { name: '网点 成都双流网点' })).toBeVisible();
});

test('without the code of its first screen the start can be tried again', async ({ clerk, page }) => {
  await page.route('**/chunk-*.js', (route) => route.abort());
  await clerk.open('/app/main/warehouses');
  await expect(page.getByRole('alertdialog')).toContainText('请稍后重试');
  await page.unroute('**/chunk-*.js');
  await page.getByRole('button', { name: '重试' }).click();
  await expect(page.getByText('一号发货仓')).toBeVisible();
});

test('a clerk whose server is gone can sign in again', async ({ clerk, page, context }) => {
  const gone = { url: address, name: 'remoteServiceBaseUrl', value: 'http%3A%2F%2Flocalhost%3A9' };
  await context.addCookies([gone]);
  await clerk.open();
  await page.getByRole('button', { name: '重新登录' }).click();
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
  // Set once more so that the sign-in page, too, begins with the unreachable address. A reload is
  // used because open() would put the stored sign-in back and skip the form.
  await context.addCookies([gone]);
  await page.reload();
  await clerk.fillSignIn();
  await page.getByRole('button', { name: '登录' }).click();
  await expect(clerk.bills).toHaveCount(17);
});

test('a later start asks ahead of its code, for everything once', async ({ clerk, page }) => {
  await clerk.open();
  // The early questions rest on what the previous start left under this key, so the reload has to
  // wait until it is written.
  await page.waitForFunction(() => localStorage.getItem('lastStart'));
  const asked: string[] = [];
  page.on('request', (request) => {
    // Reduces an address to the last part of its path, so that a query doesn't matter and a
    // question asked twice shows up as a repeated name.
    const name = new URL(request.url()).pathname.split('/').pop()!;
    if (/^(appconfig|Get)/.test(name)) asked.push(name);
  });
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/main-*.js', async (route) => {
    await released;
    await route.continue();
  });
  // The main script is held until release() is called further down, so waiting for the page's load
  // event here could block the test.
  await page.reload({ waitUntil: 'commit' });
  const questions = [
    'GetAll',
    'GetAllBranches',
    'GetBills',
    'GetCurrentLoginInformations',
    'appconfig.production.json',
  ];
  // The questions must be out while the main script is still held. Sorting a copy leaves the log
  // alone and makes the order of arrival irrelevant; capitals sort before small letters, so the
  // configuration file comes last.
  await expect.poll(() => [...asked].sort()).toEqual(questions);
  release();
  await expect(clerk.bills).toHaveCount(17);
  // The same five names after the start has finished: the answers fetched early were used, and
  // nothing was asked a second time.
  expect([...asked].sort()).toEqual(questions);
});

test('what was asked ahead in vain is asked again', async ({ clerk, page }) => {
  await clerk.open();
  await page.waitForFunction(() => localStorage.getItem('lastStart'));
  // Four failures match the four questions of a later start whose names begin with Get; the
  // configuration file is not touched. After that the route is used up, and repeated requests
  // reach the server.
  await page.route(/\/Get/, (route) => route.fulfill({ status: 503 }), { times: 4 });
  await page.reload();
  await expect(clerk.bills).toHaveCount(17);
});

test('a token against forged requests that nobody can read stops no request', async ({ clerk, page, context }) => {
  const tokens: (string | undefined)[] = [];
  page.on('request', (request) => {
    if (request.url().includes('Bill/GetBills')) tokens.push(request.headers()['x-xsrf-token']);
  });
  // A lone % cannot be decoded, the second value decodes to a character that a header cannot
  // carry, and the third becomes a/b. The bills must load with each of them.
  for (const value of ['%', '%E4%B8%AD', 'a%2Fb']) {
    await context.addCookies([{ url: address, name: 'XSRF-TOKEN', value }]);
    await clerk.open();
    await expect(clerk.bills).toHaveCount(17);
  }
  // Compares the first and the last request: no header for the value that cannot be decoded, the
  // decoded text for the plain one.
  expect([tokens[0], tokens.at(-1)]).toEqual([undefined, 'a/b']);
});

test('the menu opens on a phone that has no room left to remember anything', async ({ clerk, page }) => {
  await page.addInitScript(() => {
    // Tries 8,388,608 characters, then half of that, and so on down to one, keeping each piece
    // that fits. What remains free in the end is too little for a useful entry. It runs ahead of
    // the client's own code.
    for (let length = 2 ** 23; length >= 1; length /= 2)
      try {
        localStorage.setItem('full' + length, 'x'.repeat(length));
      } catch {
        // too much: the next half may still fit
      }
  });
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  await clerk.openMenu();
});

// Leaves out the clerk fixture, whose open() would set the sign-in cookies; without them the
// client has to turn to the login page by itself.
test('a visitor asks for nothing but the configuration file', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => {
    if (/\/api\/|AbpUser/.test(request.url())) asked.push(request.url());
  });
  await page.goto('/app/main/bills');
  await expect(page).toHaveURL(/account\/login/);
  expect(asked).toEqual([]);
});

for (const path of ['/app', '/dashboard'])
  test(`${path} shows the dashboard with its menu`, async ({ clerk, page }) => {
    await clerk.open(path);
    await expect(page.locator('app-dashboard')).toContainText('admin');
    await clerk.openMenu();
    await page.locator('ion-menu').getByText('运单', { exact: true }).click();
    await expect(clerk.bills).toHaveCount(17);
  });

test('the menu and the guard follow rights and features', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => (result['auth'].grantedPermissions = {}));
  await clerk.open();
  await expect(page).toHaveURL(/app\/notifications/);
  await clerk.openMenu();
  // A list of texts demands exactly these entries in this order, so a further entry without a
  // right behind it would fail here.
  await expect(page.locator('ion-menu ion-item')).toHaveText(['通知', '设置']);
});

test('a start without an answer about the branches goes on, and the list asks for them again', async ({
  clerk,
  page,
}) => {
  // The returned release function is not kept, so the requests caught by this route stay
  // unanswered for the whole story.
  await clerk.hold('Branch/GetAllBranches');
  const bills = clerk.watch('Bill/GetBills');
  await clerk.open();
  const wait = page.locator('.kiv-loading');
  // The way out is offered by the waiting sign once the start has come that far, hence the long
  // timeout.
  await wait.getByRole('button', { name: '取消' }).click({ timeout: 25_000 });
  await clerk.openMenu();
  await page.getByRole('link', { name: '发站库存' }).click();
  await wait.getByRole('button', { name: '取消' }).click();
  // A list that could not ask must not claim to be empty; together with the next line this shows
  // that the bills were not asked for without a branch.
  await expect(page.getByText('暂无数据')).toHaveCount(0);
  expect(bills).toEqual([]);
  // Requests made from now on reach the server; the ones already held remain open, so the list has
  // to ask anew.
  await clerk.restore('Branch/GetAllBranches');
  await page.getByRole('button', { name: '重试' }).click();
  await expect(page.locator('kiv-list-row').first()).toBeVisible();
});

test('without a branch the overview shows nobody’s figures', async ({ clerk, page }) => {
  await page.route('**/Branch/GetAllBranches*', (route) =>
    route.fulfill({ json: { __abp: true, success: true, result: [] } }),
  );
  const summaries = clerk.watch('GetBillSummary');
  await clerk.open('/app/main/business-overview');
  await expect(clerk.dialog('请先选择网点')).toBeVisible();
  await clerk.answer('确定');
  expect(summaries).toEqual([]);
  // restore() can lift the route set above because it builds the very same pattern string.
  await clerk.restore('Branch/GetAllBranches');
  await page.getByRole('button', { name: '加载失败，点此重试' }).click();
  await expect.poll(() => summaries.length).toBe(1);
  expect(summaries[0]).toMatchObject({ branchId: 1 });
});

test('a start that is tried again asks for everything anew, and only its own questions are kept', async ({
  clerk,
  page,
}) => {
  // Counts the questions remembered for the next start; a missing entry counts as 0.
  const questions = () => page.evaluate(() => JSON.parse(localStorage.getItem('lastStart') ?? '[]').length as number);
  await clerk.open();
  await expect.poll(questions).toBe(5);
  const bills = clerk.watch('Bill/GetBills');
  await clerk.refuse('AbpUserConfiguration/GetAll', '服务器忙');
  await page.reload();
  const again = page.getByRole('button', { name: '重试' });
  await again.waitFor();
  // Watched from after the first failure, so the count equals the number of retries.
  const starts = clerk.watch('AbpUserConfiguration/GetAll');
  for (let tries = 1; tries <= 2; tries++) {
    await again.click();
    await expect.poll(() => starts.length).toBe(tries);
    await again.waitFor();
  }
  await clerk.restore('AbpUserConfiguration/GetAll');
  // The one request was made ahead by the reload, from the remembered list. The two failed retries
  // added none.
  expect(bills).toHaveLength(1);
  // Without this the final check could be met by the list left from the first start.
  await page.evaluate(() => localStorage.removeItem('lastStart'));
  await again.click();
  await expect(clerk.bills).toHaveCount(17);
  expect(bills).toHaveLength(2);
  // Five again: the questions of the failed attempts have not been added to those of the
  // successful one.
  await expect.poll(questions).toBe(5);
});

test('an entry that is tapped while the menu still comes in closes it', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.settled();
  await page.evaluate(() => {
    const menu = document.querySelector('ion-menu')!;
    // A click from within the page does not wait for the menu to stand still, as Playwright's own
    // would. 100 ms after ionWillOpen it falls into the opening.
    const tap = () => setTimeout(() => menu.querySelector<HTMLElement>('ion-item[href$="trucks"]')!.click(), 100);
    menu.addEventListener('ionWillOpen', tap, { once: true });
  });
  // Not openMenu(), which would wait for the menu to be shown while the entry's tap is already
  // closing it.
  await page.getByRole('button', { name: '菜单' }).click();
  await expect(page.locator('app-truck-list kiv-list-row').first()).toBeVisible();
  await expect(page.locator('ion-menu')).not.toHaveClass(/show-menu/);
});
