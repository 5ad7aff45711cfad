/*
 * Holds back, spoils or loses the server's answers to check what the client does during a wait and
 * after it: which screen closes, what can still be answered or given up, and whether a save of
 * unknown outcome is sent twice. Most tests stop a request in a route handler and let it go once
 * the screen is in the state they need. Where a handler calls fetch first, the server has really
 * done the work and only the client doesn't know.
 */
import { expect, test, type Clerk } from './support';

/** Types a new password and saves it; the server answers when the returned function is called. */
async function savePassword(clerk: Clerk, answer?: { contentType: string; body: string }): Promise<() => void> {
  const { page } = clerk;
  let release = (): void => undefined;
  // A promise runs its executor at once, so release is already the resolver when it is returned;
  // the empty function before it only gives the variable a first value.
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/Profile/ChangePassword', async (route) => {
    await released;
    // Without a prepared answer the request reaches the server only after the release. With one it
    // never does, and the password stays as it was.
    await (answer ? route.fulfill(answer) : route.continue());
  });
  await clerk.open('/app/main/settings');
  await clerk.settled();
  await page.getByText('修改密码').click();
  for (const [name, text] of Object.entries({ 当前密码: '123456', 新密码: '654321', '新密码（核对）': '654321' }))
    await page.getByRole('textbox', { name, exact: true }).fill(text);
  await page.keyboard.press('Enter');
  // The helper returns only when the save is visibly under way, so whatever the caller does next
  // falls into the wait.
  await expect(page.locator('.kiv-loading')).toHaveText('正在保存');
  return release;
}

test('a save that ends under a newer screen closes its own screen', async ({ clerk, page }) => {
  const answer = await savePassword(clerk);
  await clerk.notify('12000', '1000');
  await expect(page.locator('app-bill-detail .kiv-section').first()).toBeVisible();
  answer();
  await expect(page.locator('app-change-password')).toHaveCount(0);
  await expect(page.locator('app-bill-detail')).toBeVisible();
  // One step back must leave no modal at all: the save has taken its own screen out from under the
  // bill. Opening it once more shows that nothing left behind blocks it.
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.getByText('修改密码').click();
  await expect(page.locator('app-change-password')).toBeVisible();
});

test('what comes up during a wait can be answered, and the wait goes on', async ({ clerk, page }) => {
  // The notification's bill can't be read, so a dialog comes up while the save is still held.
  await clerk.refuse('Bill/GetBillForEdit', '没有权限');
  const answer = await savePassword(clerk);
  await clerk.notify('12000', '1000');
  await clerk.dialog('没有权限').getByRole('button', { name: '确定' }).click();
  await expect(clerk.dialog('没有权限')).toHaveCount(0);
  // Answering the dialog must not take the wait away with it, as the save has no answer yet.
  await expect(page.locator('.kiv-loading')).toBeVisible();
  answer();
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('a page of a hotel network in place of the answer is no success', async ({ clerk, page }) => {
  // A fulfilled route has status 200 unless told otherwise, so only the content shows that this
  // isn't the server's answer. One dialog is expected, and after it the form still has its values.
  const answer = await savePassword(clerk, { contentType: 'text/html; charset=utf-8', body: '<h1>Welcome</h1>' });
  answer();
  await expect(clerk.dialog('An error has occurred!')).toHaveCount(1);
  await clerk.answer('确定');
  await expect(page.locator('ion-alert, ion-toast')).toHaveCount(0);
  await expect(page.getByRole('textbox', { name: '当前密码' })).toHaveValue('123456');
});

/**
 * None of these tells the client whether the record was saved. The last has no status and
 * therefore goes out as 200: a success whose text breaks off and can't be parsed, which is why the
 * test has a second dialog to answer there.
 */
const gatewaysAnswers = {
  'a page': { status: 504, contentType: 'text/html', body: '<h1>Gateway Timeout</h1>' },
  JSON: { status: 504, json: { message: 'Endpoint request timed out' } },
  'a refusal that is cut off': { status: 500, contentType: 'application/json', body: '{"__abp":true,"success":fal' },
  'a result that is cut off': { contentType: 'application/json', body: '{"__abp":true,"success":true,"resu' },
};
for (const [name, answer] of Object.entries(gatewaysAnswers))
  test(`a new record whose save a gateway answers with ${name} is not sent again without a question`, async ({
    clerk,
    page,
  }) => {
    await page.route('**/Warehouse/CreateOrUpdateWarehouse', async (route) => {
      // The server stores the warehouse here, and its real answer is dropped for the gateway's.
      // The name can therefore be in the list although the client never saw a success.
      await route.fetch();
      await route.fulfill(answer);
    });
    await clerk.open('/app/main/warehouses');
    await page.getByRole('button', { name: '新建' }).click();
    await page.getByLabel('仓库名').fill('三号中转仓');
    await page.getByRole('button', { name: '保存' }).click();
    await clerk.answer('确定');
    if (!('status' in answer)) await clerk.answer('确定'); // what can't be read is told by its reader, too
    await page.getByRole('button', { name: '保存' }).click();
    await expect(clerk.dialog('可能已经保存成功')).toBeVisible();
    await clerk.answer('取消');
    await page.getByRole('button', { name: '返回' }).click();
    await clerk.answer('确定');
    // A count of one rules out both mistakes: none would mean that the list wasn't read again, two
    // that the second press sent the record again.
    await expect(page.getByText('三号中转仓')).toHaveCount(1);
  });

test('a change whose save was not answered stands in the list when the form is given up', async ({ clerk, page }) => {
  await page.route('**/Warehouse/CreateOrUpdateWarehouse', async (route) => {
    await route.fetch();
    // The client sees a broken connection without any status, while the new name is already
    // stored.
    await route.abort();
  });
  await clerk.open('/app/main/warehouses');
  await page.getByText('一号发货仓').click();
  await page.getByLabel('仓库名').fill('一号中转仓');
  await page.getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '返回' }).click();
  await clerk.answer('确定');
  await expect(page.getByText('一号中转仓')).toBeVisible();
});

test('a record that is long in coming can be given up, and nothing of it comes later', async ({ clerk, page }) => {
  let answer = (): void => undefined;
  // Requests for a truck all wait for this one promise. Once it is resolved it stays so, and the
  // last opening goes straight through the same route.
  const isLeft = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/Truck/GetTruckForEdit*', (route) => isLeft.then(() => route.continue()));
  await clerk.open('/app/main/trucks');
  const rows = page.locator('kiv-list-row');
  await rows.first().click();
  const wait = page.locator('.kiv-loading');
  await expect(wait).toBeVisible();
  // The first record is given up by going back, the second by the button of the wait. Both
  // requests are still held.
  await page.goBack();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.waitForTimeout(500); // it would count as the second of two quick taps
  await rows.first().click();
  await wait.getByRole('button', { name: '取消' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // Now the answers to both abandoned requests may come. Neither may bring back the wait, and the
  // next tap must open a record normally.
  answer();
  await expect(wait).toHaveCount(0);
  await rows.first().click();
  await expect(page.getByLabel('备注', { exact: true })).toBeVisible();
});

test('going back while a screen is on its way in leaves it', async ({ clerk, page }) => {
  await clerk.open('/app/main/trucks');
  await clerk.settled();
  // The observer runs inside the page and goes back as soon as the modal is in the document,
  // before its entrance can end; a command from the test could come too late. It disconnects
  // first, so it goes back only once.
  await page.evaluate(() => {
    const arrival = new MutationObserver(() => {
      if (!document.querySelector('ion-modal')) return;
      arrival.disconnect();
      document.documentElement.dataset['wentBack'] = '';
      history.back();
    });
    arrival.observe(document.body, { childList: true, subtree: true });
  });
  await page.locator('kiv-list-row').first().click();
  // The mark is awaited first: before the modal has arrived, a count of zero would be true without
  // proving anything.
  await expect(page.locator('[data-went-back]')).toHaveCount(1);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});
