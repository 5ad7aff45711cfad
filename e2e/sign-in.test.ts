/*
 * Follows a clerk through signing in and out, and watches which server gets the password and the
 * token, what stays in cookies and storage, and what is shown when a server refuses, is silent or
 * answers nonsense. Some tests fill in the form, others start from a stored sign-in through
 * `clerk.open`. Listeners, routes and cookies are set before the step they observe, because
 * requests go out as soon as a page loads. `serveFrom` puts the client under another origin, and
 * `followAlias` records the alias under which the phone is notified.
 */
import type { Page } from '@playwright/test';
import { address, expect, test, type Clerk } from './support';

test('a clerk signs in and lands on the bills of the default branch', async ({ clerk, page }) => {
  const requests = clerk.watch('TokenAuth/Authenticate');
  const asked: string[] = [];
  page.on('request', (request) => {
    // Other requests don't match, and the empty array then leaves `operation` undefined instead of
    // throwing. A call to /api/TokenAuth/Authenticate is noted as "TokenAuth/Authenticate of
    // tenant 3".
    const [, operation] = /\/(?:api|AbpUserConfiguration)\/([^?]+)/.exec(request.url()) ?? [];
    if (operation) asked.push(`${operation} of tenant ${request.headers()['abp.tenantid']}`);
  });
  await page.goto('/');
  await expect(page).toHaveURL(/account\/login/);
  await clerk.fillSignIn();
  // The second click must not send a second sign-in.
  await page.getByRole('button', { name: '登录' }).dblclick();
  await expect(clerk.bills).toHaveCount(17);
  expect(requests).toHaveLength(1);
  const signIn = asked.findIndex((one) => one.startsWith('TokenAuth/Authenticate'));
  // Before the sign-in the tenant may still be unknown, so only the requests from there on have to
  // name it.
  expect(asked.slice(signIn).filter((one) => !one.endsWith(' of tenant 3'))).toEqual([]);

  // The token and the server's address outlive the web view.
  const cookies = await page.context().cookies();
  const cookie = (name: string) => cookies.find((one) => one.name === name)!;
  // Cookies expire in seconds, while the clock counts milliseconds. The token's limit of 86,000 is
  // a little under a day, which leaves room for the time the test has taken. A cookie that ends
  // with the session has an expiry of -1 and would fail.
  const today = Date.now() / 1000;
  expect(cookie('Abp.AuthToken').expires).toBeGreaterThan(today + 86_000);
  expect(cookie('remoteServiceBaseUrl').expires).toBeGreaterThan(today + 86_400 * 365);
  expect(decodeURIComponent(cookie('remoteServiceBaseUrl').value)).toBe(address);
});

test('a server address without a trailing slash stays whole', async ({ clerk, page }) => {
  // The client has to put the slash between this address and the path of an operation itself.
  await clerk.change('Account/IsTenantAvailable', (result) => (result['serverRootAddress'] = address));
  await page.goto('/');
  await clerk.fillSignIn();
  await page.keyboard.press('Enter');
  await expect(clerk.bills).toHaveCount(17);
});

/** Where another server or a phone's shell would serve the client. */
async function serveFrom(origin: string, page: Page): Promise<void> {
  await page.route(origin + '/**', async (route) => {
    // Fetched from the real server. In the answer its address is then replaced by the new origin,
    // so the client goes on asking through this route.
    const response = await route.fetch({ url: route.request().url().replace(origin, address) });
    await route.fulfill({ response, body: (await response.text()).replaceAll(address, origin) });
  });
}

test('a page that came by https leaves no cookie to plain http and takes none from its neighbours', async ({
  clerk,
  page,
  context,
}) => {
  // Begins after the scheme, so that https and http can both be put in front.
  const host = '://client.example';
  await serveFrom('https' + host, page);
  const misled: string[] = [];
  page.on('request', (request) => {
    const { authorization } = request.headers();
    // Notes each request that leaves the https origin or carries one of the tokens placed below.
    // Without the header the pattern is tried on the text "undefined", which doesn't match.
    if (!request.url().startsWith('https' + host) || /planted|before/.test(authorization)) misled.push(request.url());
  });
  /** As any site below the same domain can do it. */
  const plant = async (): Promise<void> => {
    const cookies = { remoteServiceBaseUrl: 'https%3A%2F%2Fplanted.example', 'Abp.AuthToken': 'token-admin.planted' };
    for (const [name, value] of Object.entries(cookies))
      await context.addCookies([{ domain: '.client.example', path: '/', secure: true, name, value }]);
  };
  await plant();
  // What a sign-in has left before the cookies were protected.
  await context.addCookies([{ url: 'https' + host, name: 'Abp.AuthToken', value: 'token-admin.before' }]);
  await page.goto('https' + host);
  await clerk.fillSignIn();
  // Loading the sign-in page is enough to remove the earlier token; the button hasn't been pressed
  // yet.
  expect((await context.cookies()).filter(({ value }) => value.endsWith('before'))).toEqual([]);
  await page.getByRole('button', { name: '登录' }).click();
  await expect(clerk.bills).toHaveCount(17);
  // Placed again after the sign-in, so that at the reload the client has to tell its own cookies
  // from others set for the same domain.
  await plant();
  await page.reload();
  await expect(clerk.bills).toHaveCount(17);
  await expect(page.locator('html')).toHaveClass(/signed-in/); // asked ahead, too
  expect(misled).toEqual([]);
  // Asking for the http address returns only cookies that would be sent there. Those placed by the
  // test are marked secure and don't count, so whatever appears was left by the client.
  expect(await context.cookies('http' + host)).toEqual([]);
});

test('on a phone, whose shell serves the client by https too, a stored sign-in holds', async ({ clerk, page }) => {
  // The route has to stand before the first page is asked for, as the client is reached at this
  // origin only through it.
  await serveFrom('https://localhost', page);
  await clerk.open('https://localhost');
  await expect(clerk.bills).toHaveCount(17);
  await expect(page.locator('html')).toHaveClass(/signed-in/);
});

test('an address that an open network has planted among the cookies gets no token', async ({
  clerk,
  page,
  context,
}) => {
  const value = 'http%3A%2F%2Fplanted.example';
  // Valid under /app only, so it isn't seen at the sign-in. It comes into play when the bills page
  // is reloaded, where browsers list it ahead of a cookie of the same name with a shorter path.
  await context.addCookies([{ domain: 'localhost', path: '/app', name: 'remoteServiceBaseUrl', value }]);
  await page.goto('/');
  await clerk.fillSignIn();
  await page.getByRole('button', { name: '登录' }).click();
  await expect(page).toHaveURL(/bills$/);
  await page.reload();
  await expect(clerk.bills).toHaveCount(17);
});

test('a sign-in takes no earlier token along, and whoever only looks at it stays signed in', async ({
  clerk,
  page,
}) => {
  const tokens: (string | undefined)[] = [];
  page.on('request', (request) => {
    if (/IsTenantAvailable|Authenticate/.test(request.url())) tokens.push(request.headers()['authorization']);
  });
  await clerk.open('/account/login?ss=true');
  await clerk.fillSignIn();
  // Leaves the form without sending it; the bills must still open with the earlier sign-in.
  await page.goto('/');
  await expect(clerk.bills).toHaveCount(17);
  await page.goBack();
  await clerk.fillSignIn();
  await page.getByRole('button', { name: '登录' }).click();
  await expect(clerk.bills).toHaveCount(17);
  // One lookup of the tenant and one sign-in, both without an authorization header although a
  // valid token was stored.
  expect(tokens).toEqual([undefined, undefined]);
});

test('a single sign-on sends the clerk back with a token for the site that asked', async ({ clerk, page }) => {
  await clerk.open('/account/login?ss=true&returnUrl=%2Fapp%2Fmain%2Ftrucks');
  // The clerk is signed in already, so no form has to be filled in. The pattern ends with the
  // tenant, so nothing may follow the three parameters.
  await expect(page).toHaveURL(/trucks\?accessToken=once&userId=NTc&tenantId=Mw$/);
  await expect(page.locator('app-truck-list kiv-list-row').first()).toBeVisible();
});

test('after a wait for a server that is gone the next try asks another one', async ({ clerk, page, context }) => {
  await context.addCookies([{ url: address, name: 'remoteServiceBaseUrl', value: 'http%3A%2F%2Fgone.example' }]);
  // Neither answers nor ends the request, so the page goes on waiting until the clerk gives up.
  await page.route('http://gone.example/**', () => undefined);
  await page.goto('/');
  await clerk.fillSignIn();
  await page.getByRole('button', { name: '登录' }).click();
  await clerk.giveUp();
  // The stored address still named the silent server at the first try; this one must not depend on
  // it again.
  await page.getByRole('button', { name: '登录' }).click();
  await expect(clerk.bills).toHaveCount(17);
});

for (const [name, tenant, password, message] of [
  ['an unknown tenant', 'Nobody', '123456', '没有名为 Nobody 的租户'],
  ['an inactive tenant', 'closed', '123456', '租户 closed 未激活'],
  ['a wrong password', 'demo', 'wrong', '用户名或密码无效'],
]) {
  test(`${name} is told and the entries stay`, async ({ clerk, page }) => {
    await page.goto('/');
    await clerk.fillSignIn(tenant, password);
    await page.getByRole('button', { name: '登录' }).click();
    await expect(clerk.dialog(message)).toBeVisible();
    // The waiting display has to be gone as well, not just covered by the dialog.
    await expect(page.getByRole('status')).toHaveCount(0);
    await clerk.answer('确定');
    await expect(page.getByRole('textbox', { name: '租户名' })).toHaveValue(tenant);
    await expect(page.getByRole('textbox', { name: '密码' })).toHaveValue(password);
  });
}

for (const [name, file, key] of [
  ['tenant', 'Account/IsTenantAvailable', 'serverRootAddress'],
  ['account', 'appconfig.production.json', 'accountServers'],
]) {
  test(`without a server for the ${name} no password is sent to the last one`, async ({ clerk, page, context }) => {
    const passwords = clerk.watch('TokenAuth/Authenticate');
    // The address of the last server is at hand, and the client must not fall back on it.
    await context.addCookies([{ url: address, name: 'remoteServiceBaseUrl', value: encodeURIComponent(address) }]);
    await page.route(`**/${file}*`, async (route) => {
      const answer = await (await route.fetch()).json();
      // An operation wraps its content in `result`, the configuration file doesn't; the key is
      // removed from whichever is there.
      delete (answer.result ?? answer)[key];
      await route.fulfill({ json: answer });
    });
    await page.goto('/');
    await clerk.fillSignIn();
    await page.getByRole('button', { name: '登录' }).click();
    await expect(clerk.dialog('没有找到此租户的服务器')).toBeVisible();
    await clerk.answer('确定');
    await expect(page.getByRole('textbox', { name: '密码' })).toHaveValue('123456');
    // The notice alone would not prove it: no sign-in request may have gone out before it either.
    expect(passwords).toEqual([]);
  });
}

// The constant assertion keeps each row a tuple, so the operation stays a string and the answer an
// object. Both answers arrive with status 200 and fail only by their content.
for (const [name, operation, answer] of [
  ['an unknown state of the tenant', 'Account/IsTenantAvailable', { json: { __abp: true, success: true, result: {} } }],
  ['a page in the place of the texts', 'AbpUserConfiguration/GetAll', { contentType: 'text/html', body: '<html>' }],
] as const) {
  test(`${name} ends the sign-in with a notice that can be closed`, async ({ clerk, page }) => {
    await page.route(`**/${operation}*`, (route) => route.fulfill(answer));
    await page.goto('/');
    await clerk.fillSignIn();
    await page.getByRole('button', { name: '登录' }).click();
    await expect(clerk.dialog('登录失败')).toBeVisible();
    await clerk.answer('确定');
  });
}

test('missing entries are asked for one by one', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: '登录' }).click();
  // All the entries are empty, but just the first one is asked for.
  await expect(page.locator('ion-toast')).toContainText('请输入租户名');
});

test('a sign-in that needs more than this client has is explained', async ({ clerk, page }) => {
  // The request succeeds without a token, so success alone must not count as being signed in.
  await clerk.change('TokenAuth/Authenticate', (result) =>
    Object.assign(result, { accessToken: null, requiresTwoFactorVerification: true }),
  );
  await page.goto('/');
  await clerk.fillSignIn();
  await page.getByRole('button', { name: '登录' }).click();
  await expect(clerk.dialog('两步验证')).toBeVisible();
});

/** In the settings. The phone gets notifications for its alias: it goes with the user. */
async function followAlias(clerk: Clerk): Promise<string[]> {
  const { page } = clerk;
  const aliases: string[] = [];
  await page.exposeFunction('tellAlias', (alias = 'none') => void aliases.push(alias));
  // Runs before the page's own scripts at every load, so the plugin is there when the client
  // starts, also after a reload.
  await page.addInitScript(() => {
    const setAlias = ({ alias }: { alias?: string }) => (window as any).tellAlias(alias);
    const getRegistrationID = (success: (id: string) => void) => success('phone');
    // Deleting goes through the same function as setting. It passes no alias, which is recorded as
    // "none".
    Object.assign(window, { JPush: { init: () => 0, getRegistrationID, setAlias, deleteAlias: setAlias } });
  });
  await clerk.open('/app/main/settings');
  // The tests go on only after the alias has been set, so their lists begin with this entry.
  await expect.poll(() => aliases).toEqual(['3.57']);
  return aliases;
}

test('signing out leads back to the sign-in, the next user starts at the bills, and a refused sign-out changes nothing', async ({
  clerk,
  page,
}) => {
  const aliases = await followAlias(clerk);
  await clerk.refuse('TokenAuth/LogOut', 'no');
  const refusal = page.waitForEvent('dialog').then((dialog) => dialog.accept()); // until then the page stands still
  await clerk.signOut();
  await refusal;
  await expect(page).toHaveURL(/settings/);
  // The alias is taken away at the sign-out and set again after the refusal; otherwise the clerk
  // would stay signed in without notifications.
  await expect.poll(() => aliases).toEqual(['3.57', 'none', '3.57']);
  await clerk.restore('TokenAuth/LogOut');
  await clerk.signOut();
  await expect(page).toHaveURL(/account\/login/);
  // The first three entries belong to the refused attempt. The successful one adds the removal and
  // doesn't set the alias again.
  expect(aliases.slice(3)).toEqual(['none']);
  await clerk.fillSignIn();
  await page.getByRole('button', { name: '登录' }).click();
  await expect(clerk.bills).toHaveCount(17);
});

test('whoever signs out leaves only what belongs to the phone', async ({ clerk, page, context }) => {
  // A cookie that is left with an empty value counts as removed.
  const cookies = async () => (await context.cookies()).filter(({ value }) => value).map(({ name }) => name);
  await clerk.open('/app/main/warehouses');
  await page.getByRole('button', { name: '新建' }).click();
  await page.getByRole('button', { name: '返回' }).click();
  await clerk.settled();
  // Plays the plugin's event for an incoming notification. It leads the client to fetch a token
  // for speech, so there is one more cookie to clear away.
  await page.evaluate(() => {
    const aps = { alert: { title: '新运单' } };
    document.dispatchEvent(Object.assign(new Event('jpush.receiveNotification'), { aps }));
  });
  await expect.poll(cookies).toContain('speech_token');
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('设置').click();
  await clerk.signOut();
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible();
  expect((await cookies()).sort()).toEqual(['Abp.Localization.CultureName', 'Abp.TenantId']);
  // Spreading both storages into one object gives the keys of either; a single one left over would
  // fail.
  expect(await page.evaluate(() => Object.keys({ ...localStorage, ...sessionStorage }))).toEqual([]);
});

test('a sign-out without an answer can be left, and a late answer takes nothing that was typed since', async ({
  clerk,
  page,
}) => {
  const aliases = await followAlias(clerk);
  // The answer is held back until the returned function is called.
  const answer = await clerk.hold('TokenAuth/LogOut');
  await clerk.signOut();
  await clerk.giveUp();
  await page.getByText('修改密码').click();
  await page.getByRole('textbox', { name: '当前密码' }).fill('123456');
  answer();
  // That nothing happens can't be waited for, so the late answer gets a second in which it could
  // still leave the page.
  await page.waitForTimeout(1000);
  await expect(page.getByRole('textbox', { name: '当前密码' })).toHaveValue('123456');
  expect(aliases).toEqual(['3.57', 'none', '3.57']);
});

test('after a sign-out nobody goes on typing while the next page is long in coming', async ({ clerk, page }) => {
  await clerk.open('/app/main/settings');
  // The page that follows the sign-out never arrives, so the old one stays on the screen.
  await page.route('/', () => undefined);
  // Nothing can be looked up on a page that is about to go.
  await page.evaluate(() => {
    // What lies on top at this point would get a tap. If it belongs to the veil, the page beneath
    // can't be reached.
    const isCovered = (): boolean => !!document.elementFromPoint(100, 300)?.closest('.busy-veil');
    setInterval(() => isCovered() && console.log('covered'), 100);
  });
  // Listening starts before the sign-out, so the first message can't be missed.
  const cover = page.waitForEvent('console', (message) => message.text() === 'covered');
  await clerk.signOut();
  await cover;
});

test('a link that signs out without an answer can be left too', async ({ clerk, page }) => {
  // Held back before the page is opened, because this address signs out by itself while loading.
  const answer = await clerk.hold('TokenAuth/LogOut');
  await clerk.open('/account/logout?returnUrl=/app/main/settings');
  await clerk.giveUp();
  await clerk.bills.nth(1).getByText('单号').click();
  await page.getByLabel('备注', { exact: true }).fill('轻放');
  answer();
  await page.waitForTimeout(1000);
  await expect(page.getByLabel('备注', { exact: true })).toHaveValue('轻放');
});

test('signing out with a token that has ended leads to the sign-in', async ({ clerk, page }) => {
  await clerk.open('/app/main/settings');
  // With status 401 there is no sign-in left to keep, so this refusal leads to the form, unlike
  // the one that leaves the clerk in the settings.
  await clerk.refuse('TokenAuth/LogOut', 'no', undefined, 401);
  await clerk.signOut();
  await expect(page).toHaveURL(/account\/login/);
});

test("a page that the browser brings back isn't the last user's any more", async ({ clerk, page, context }) => {
  await clerk.open('/app/main/settings');
  await expect(page.getByText('退出软件')).toBeVisible();
  await context.clearCookies();
  // Browsers send this event with `persisted` set when they restore a page from memory. Its
  // scripts don't start again then, so the client has to notice here that the cookies are gone.
  await page.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })));
  await expect(page).toHaveURL(/account\/login/);
});
