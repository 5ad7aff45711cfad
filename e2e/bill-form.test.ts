/*
 * Fills in, corrects and saves bills in the form, and compares the request that goes out with what
 * was typed and what was stored. Small helpers bring the form up, empty or with the first bill of
 * the list, and fill its required rows. The watch on the save has to start before the save button
 * is tapped, since the tests read the sent bill from its array. Answers of the server are replaced
 * where a test needs a refusal, a missing offer or other form settings.
 */
import { expect, test, type Clerk } from './support';

/**
 * The label must match exactly and is looked up inside the form only, as the list and the detail
 * stay in the page around it.
 */
const row = (clerk: Clerk, label: string) =>
  clerk.page.locator('app-create-or-edit-bill').getByLabel(label, { exact: true });

async function openNew(clerk: Clerk): Promise<void> {
  await clerk.open();
  await clerk.page.getByRole('button', { name: '新建', exact: true }).click();
  await clerk.page.locator('ion-action-sheet').getByRole('button', { name: '新建运单' }).click();
  await expect(clerk.page.getByRole('button', { name: '保存' })).toBeVisible();
}

async function openStored(clerk: Clerk): Promise<void> {
  await clerk.open();
  await clerk.bills.first().getByText('单号').click();
  await clerk.page.getByRole('button', { name: '编辑' }).click();
  await expect(clerk.page.getByRole('button', { name: '保存' })).toBeVisible();
}

async function fillRequired(clerk: Clerk): Promise<void> {
  const texts = {
    发货方: '苏州新港贸易',
    品名: '玻璃器皿',
    包装: '木箱',
    尺寸: '1×1×1',
    计费数量: '3.5',
    始发地: '苏州市',
    目的地: '武汉市',
  };
  // The keys are the labels of the rows, filled in the order in which they are written above. The
  // transport mode is picked from a choice, so it can't be filled like a text.
  for (const [label, text] of Object.entries(texts)) await row(clerk, label).fill(text);
  await clerk.choose('运输方式', '铁路');
}

test('two taps make one bill, which tells its number and stands in the list', async ({ clerk, page }) => {
  const sent = clerk.watch('Bill/CreateOrUpdateBill');
  await openNew(clerk);
  const save = page.getByRole('button', { name: '保存' });
  // Nothing is filled in yet, so this tap must only bring the complaint. Had it sent anything, the
  // count of sent bills below would be 2.
  await save.click();
  await expect(clerk.dialog('发货方是必填项！')).toBeVisible();
  await clerk.answer('确定');
  await fillRequired(clerk);

  // Both clicks run in one go inside the page, before any answer can arrive. Two clicks from the
  // test would leave time between them for the form to lock or close.
  await save.evaluate((button: HTMLElement) => [button, button].forEach((tapped) => tapped.click()));
  await expect(page.getByText(/运单号 +已更新为 SH/)).toBeVisible();
  await expect(clerk.bills.first()).toContainText('玻璃器皿');
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({ senderName: '苏州新港贸易', chargeAmount: 3.5, transportationMode: 2, branchId: 1 });
  // The form fills in the time by itself; a minute is the allowance for the steps of the test.
  expect(Date.now() - Date.parse(sent[0]['operationTime'])).toBeLessThan(60_000);
});

test('a correction leaves everything else of the bill as it was', async ({ clerk, page }) => {
  let stored: Record<string, unknown> = {};
  await clerk.change('Bill/GetBillForEdit', (bill) => {
    Object.assign(bill, {
      transportationMode: 1,
      fee7: 12.5,
      endStationId: 99,
      senderStreetCode: '310118001',
      cargoNumber: 'C-7',
    });
    // Only the first answer is kept, as a copy with the five values above. The bill may be read
    // again after the save, and would then already have the new cargo name.
    stored = 'id' in stored ? stored : { ...bill };
  });
  const sent = clerk.watch('Bill/CreateOrUpdateBill');
  await openStored(clerk);
  await row(clerk, '品名').fill('光学仪器');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.locator('app-create-or-edit-bill')).toHaveCount(0);

  const { cargoName, ...others } = sent[0];
  expect(cargoName).toBe('光学仪器');
  // The loop below would also pass for a request with hardly a field in it, so a minimum is set
  // first.
  expect(Object.keys(others).length).toBeGreaterThan(40);
  // A field that the form adds on its own fails here too, because the stored bill has no value for
  // it. The field name is passed along to tell which one differs.
  for (const [field, value] of Object.entries(others)) expect(value, field).toEqual(stored[field]);
  expect(others).toMatchObject({ fee7: 12.5, endStationId: 99, senderStreetCode: '310118001', cargoNumber: 'C-7' });
  await expect(page.locator('app-bill-detail')).toContainText('光学仪器');
  await expect(clerk.bills.first()).toContainText('光学仪器');
});

const envelope = { __abp: true, success: true };
const refusal = { ...envelope, success: false, error: { message: '没有权限' } };
// The offer is refused, is answered with nothing, or isn't answered at all: without an answer the
// route is left pending and the row keeps its dots.
for (const [what, stands, answer] of [
  ['may not be seen', '加载失败', { status: 403, json: refusal }],
  ['was deleted', '加载失败', { json: { ...envelope, result: null } }],
  ['takes for ever', '…', undefined],
] as const)
  test(`a bill whose offer ${what} can be read and corrected, and keeps the offer`, async ({ clerk, page }) => {
    await page.route('**/Offer/GetOfferForEdit*', (route) => answer && route.fulfill(answer));
    const sent = clerk.watch('Bill/CreateOrUpdateBill');
    await openStored(clerk);
    await expect(page.locator('app-create-or-edit-bill')).toContainText('报价单号 ' + stands);
    await row(clerk, '品名').fill('光学仪器');
    await page.getByRole('button', { name: '保存' }).click();
    const detail = page.locator('app-bill-detail');
    await expect(detail).toContainText('光学仪器');
    await expect(detail).toContainText(`报价运费 ${stands}`);
    // The offer couldn't be shown, but its id must still go out, or the save would cut the bill
    // off from its offer.
    expect(sent[0]).toMatchObject({ cargoName: '光学仪器', offerId: 1 });
  });

test('a refused save keeps what was entered and can be repeated', async ({ clerk, page }) => {
  await clerk.refuse('Bill/CreateOrUpdateBill', '保存失败', '该客户已停用');
  await openNew(clerk);
  await fillRequired(clerk);
  await page.getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('该客户已停用')).toBeVisible();
  await clerk.answer('确定');
  await expect(row(clerk, '品名')).toHaveValue('玻璃器皿');

  // The form is still open with the same entries, so the same button is enough once the server
  // accepts again.
  await clerk.restore('Bill/CreateOrUpdateBill');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('已更新为')).toBeVisible();
});

test('a bill that is checked on the form keeps its checker when it is saved', async ({ clerk, page }) => {
  const settings = { show: [{ title: 'CheckSection' }, { title: 'ApprovalSection' }], hide: [] };
  // The settings travel as text inside the answer, hence the separate conversion to JSON.
  const result = JSON.stringify({ update: '2030-01-01T00:00:00Z', settings });
  await page.route('**/GetCustomizedFormSetting*', (route) =>
    route.fulfill({ json: { __abp: true, success: true, result } }),
  );
  // The bill has to start unapproved, unchecked and not completed, so that it can be checked on
  // the form.
  await clerk.colleague('Bill/Approve?id=1000&index=1&approve=false');
  await clerk.colleague('Bill/Uncheck?id=1000');
  await clerk.colleagueSaves('Bill', 1000, { isCompleted: false });
  const sent = clerk.watch('Bill/CreateOrUpdateBill');
  await openStored(clerk);

  const form = page.locator('app-create-or-edit-bill');
  await expect(form.getByRole('button', { name: '批准' }).first()).toBeDisabled();
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(form.getByText('已检查')).toBeVisible();
  await expect(form.getByRole('button', { name: '批准' }).first()).toBeEnabled();
  await page.getByRole('button', { name: '保存' }).click();
  // The form was loaded with an unchecked bill. If it sent what it had loaded, the save would undo
  // the check made a moment ago.
  await expect.poll(() => sent[0]).toMatchObject({ isChecked: true, checkerUserId: 57 });
});
