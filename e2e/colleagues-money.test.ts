/*
 * Drives the clerk's forms and lists in a browser while a colleague's writes, made through
 * `clerk.colleague` and `clerk.colleagueSaves`, or held, refused and aborted requests get in
 * between. A typical test opens a record, changes something, lets the other side act, and then
 * checks the dialog, the list or the record as stored. The order of the steps is what is being
 * tested: a write made before the form has read its record would simply be shown in it. Waits for
 * a request or an answer are therefore set up before the click that causes it, and awaited later.
 */
import type { Page } from '@playwright/test';
import { expect, test, type Clerk } from './support';

/**
 * Playwright matches names by substring unless told otherwise. The exact match keeps out buttons
 * with a longer name that merely contains 保存.
 */
const save = (page: Page) => page.getByRole('button', { name: '保存', exact: true });
/**
 * The form counts as stored once its save button has gone. This also holds before a form has
 * opened, so call it only after a click on a visible button.
 */
const isSaved = (page: Page) => expect(save(page)).toHaveCount(0);

test('a region that a colleague has stored is not overwritten unasked', async ({ clerk, page }) => {
  await clerk.open('/app/main/warehouses');
  await page.getByText('一号发货仓').click();
  await page.getByRole('button', { name: '所在地区' }).click();
  const picker = page.locator('kiv-region-picker');
  await picker.getByText('黄浦区').click();
  await picker.getByRole('button', { name: '确定' }).click();
  // Stored after the clerk has confirmed another county but before the save, so the form is sent
  // on the basis of an outdated record. Both sides have changed the same region, and the question
  // must name the stored county.
  await clerk.colleagueSaves('Warehouse', 1, {
    ...{ provinceCode: '44', provinceName: '广东省', cityCode: '4401', cityName: '广州市' },
    ...{ countyCode: '440111', countyName: '白云区' },
  });
  await save(page).click();
  await expect(clerk.dialog('其他人刚修改了此记录')).toContainText('白云区');
});

test('a period that a colleague has stored is not overwritten unasked', async ({ clerk, page }) => {
  await clerk.open('/app/main/drivers');
  await page.getByText('周大勇').click();
  await page.getByRole('button', { name: '有效期限' }).click();
  // With 月 directly before the digit, the pattern matches the 8th but not the 18th or 28th. The
  // 8th is picked before the 9th, which gives a period whose start lies before its end.
  await page.getByRole('button', { name: /月8日/ }).first().click();
  await page.getByRole('button', { name: /月9日/ }).first().click();
  await page.getByRole('button', { name: '确定' }).click();
  const theirs = { validPeriodFrom: '2024-03-01T00:00:00.000Z', validPeriodTo: '2030-03-01T00:00:00.000Z' };
  await clerk.colleagueSaves('Driver', 1, theirs);
  await save(page).click();
  await expect(clerk.dialog('其他人刚修改了此记录')).toContainText('2030-03-01');
});

/**
 * Opens the first settlement with the given invoice state and returns its id. The id comes from
 * the request with which the form reads its record, so the tests need no fixed number.
 */
async function openSettlement(clerk: Clerk, invoice: '已开票' | '未开票'): Promise<number> {
  await clerk.open('/app/main/settlement-bills');
  // Has to be set up before the click, since a request sent earlier than the wait would be missed.
  // It is awaited only once the form is visible.
  const reading = clerk.page.waitForRequest('**/Settlement/GetSettlementForEdit*');
  await clerk.page.locator('app-settlement-card').filter({ hasText: invoice }).first().getByText('发货方').click();
  await expect(save(clerk.page)).toBeVisible();
  // `Number(null)` is 0, so a request without an `Id` would yield 0 here instead of an error.
  return Number(new URL((await reading).url()).searchParams.get('Id'));
}

test('an invoice that was ticked by mistake leaves nothing behind', async ({ clerk, page }) => {
  const id = await openSettlement(clerk, '未开票');
  await page.getByLabel('已开票').check();
  await page.getByLabel('发票号').fill('FP1');
  // The number is filled in while the box is ticked, so unticking has to clear the number as well
  // as the flag.
  await page.getByLabel('已开票').uncheck();
  await save(page).click();
  await isSaved(page);
  const { isInvoiced, invoiceNumber } = await clerk.colleague(`Settlement/GetSettlementForEdit?Id=${id}`);
  // The number may come back as null, as an empty string or not at all. The fallback turns these
  // into '' so that each counts as empty.
  expect([isInvoiced, invoiceNumber ?? '']).toEqual([false, '']);
});

test('an invoice that both enter keeps the day and the term that the colleague has stored', async ({ clerk, page }) => {
  const id = await openSettlement(clerk, '未开票');
  await page.getByLabel('已开票').check();
  // Both people tick the same box, but only the colleague gives a time, a term of 60 days and a
  // number. The clerk's save must not replace these with values of its own.
  const theirs = { lastInvoiceTime: '2026-12-01T02:00:00.000Z', paymentDays: 60, invoiceNumber: 'FP1' };
  await clerk.colleagueSaves('Settlement', id, { isInvoiced: true, ...theirs });
  await save(page).click();
  // Either outcome will do. If the question appears it stays unanswered, and if the save goes
  // through it must have kept the colleague's values; the comparison below holds in both cases.
  await expect(clerk.dialog('其他人刚修改了此记录').or(page.getByText('保存成功'))).toBeVisible();
  expect(await clerk.colleague(`Settlement/GetSettlementForEdit?Id=${id}`)).toMatchObject(theirs);
});

test('an invoice that a colleague has just corrected is not withdrawn unasked', async ({ clerk, page }) => {
  const id = await openSettlement(clerk, '已开票');
  await page.getByLabel('已开票').uncheck();
  // The colleague leaves the flag alone and changes only the number and the amount. Unticking
  // would remove exactly these, so it has to count as a conflict although the two edited different
  // fields.
  await clerk.colleagueSaves('Settlement', id, { invoiceNumber: 'FP-NEU', invoiceAmount: 77 });
  await save(page).click();
  await expect(clerk.dialog('其他人刚修改了此记录')).toContainText('FP-NEU');
  // The answer alone completes the save: the form closes without another click.
  await clerk.answer('采用已存的');
  await isSaved(page);
  expect(await clerk.colleague(`Settlement/GetSettlementForEdit?Id=${id}`)).toMatchObject({ invoiceNumber: 'FP-NEU' });
});

test('an invoice number that a colleague has corrected isn’t emptied unasked where its row is hidden', async ({
  clerk,
  page,
}) => {
  const content = { show: [{ title: 'IsInvoiced' }], hide: [{ title: 'InvoiceNumber' }] };
  const settings = { show: [{ title: 'InvoiceSection', content }], hide: [] };
  // The settings travel as a JSON string inside the JSON answer, so they are encoded here and once
  // more by `fulfill`.
  const result = JSON.stringify({ update: '2030-01-01T00:00:00Z', settings });
  // Registered before the page is opened, so that a request for the settings can't get past it.
  await page.route('**/GetCustomizedFormSetting*', (route) =>
    route.fulfill({ json: { __abp: true, success: true, result } }),
  );
  const id = await openSettlement(clerk, '已开票');
  await page.getByLabel('已开票').uncheck();
  await clerk.colleagueSaves('Settlement', id, { invoiceNumber: 'FP-NEU' });
  await save(page).click();
  // The number has no row in this form, yet the question must still show it, because unticking the
  // invoice would empty it.
  await expect(clerk.dialog('其他人刚修改了此记录')).toContainText('FP-NEU');
});

test('a bill’s changed charge is told once, not with every try at a save', async ({ clerk, page }) => {
  await clerk.open('/app/main/outsourcing-bill-bills');
  const card = page.locator('app-outsourcing-bill-list .kiv-card').filter({ hasText: '宏达快运' }).first();
  const reading = page.waitForRequest('**/Bill/GetBillForEdit*');
  await card.click();
  const id = Number(new URL((await reading).url()).searchParams.get('Id'));
  await expect(save(page)).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  // No form is open at this moment. The change is therefore noticed when the card is opened again,
  // and that is the one time it may be told.
  await clerk.colleagueSaves('Bill', id, { charge2: 555 });
  await card.click();
  await expect(clerk.dialog('应收金额已从')).toBeVisible();
  await clerk.answer('确定');
  // Makes the first save fail, so that a second try with the same form is needed. A form that
  // forgot what it had told would tell it again then.
  await clerk.refuse('OutsourcingBill/CreateOrUpdateOutsourcingBill', '服务器忙');
  await save(page).click();
  await clerk.answer('确定');
  await clerk.restore('OutsourcingBill/CreateOrUpdateOutsourcingBill');
  await save(page).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  // An alert told again would stay open, as nothing answers it. The check comes after the success
  // message because a count of zero would also pass before the save had got anywhere.
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test('a bill’s charge that has changed since its form was opened is told and stored', async ({ clerk, page }) => {
  await clerk.open('/app/main/outsourcing-bill-bills');
  const reading = page.waitForRequest('**/Bill/GetBillForEdit*');
  await page.locator('.kiv-card').filter({ hasText: '宏达快运' }).first().click();
  const id = Number(new URL((await reading).url()).searchParams.get('Id'));
  await expect(save(page)).toBeVisible();
  await clerk.colleagueSaves('Bill', id, { charge2: 555 });
  // Starts before the first click, so that a request sent by either of the two clicks is recorded.
  const sent = clerk.watch('OutsourcingBill/CreateOrUpdateOutsourcingBill');
  await save(page).click();
  await expect(clerk.dialog('改变为555')).toBeVisible();
  await clerk.answer('确定');
  await save(page).click();
  await isSaved(page);
  // Matching an array also compares its length, so exactly one request may have been sent. The
  // first click only tells of the change; the second sends 555 in both fields.
  expect(sent).toMatchObject([{ charge: 555, charge1: 555 }]);
});

test('a payment mode that was chosen holds after a save that failed', async ({ clerk, page }) => {
  await clerk.open('/app/main/outsourcing-bill-bills');
  await page.locator('app-outsourcing-bill-list .kiv-card').filter({ hasText: '宏达快运' }).first().click();
  await expect(save(page)).toBeVisible();
  await clerk.choose('外包付款方式', '月结外包费');
  await clerk.refuse('OutsourcingBill/CreateOrUpdateOutsourcingBill', '服务器忙');
  await save(page).click();
  await clerk.answer('确定');
  await clerk.restore('OutsourcingBill/CreateOrUpdateOutsourcingBill');
  // The choice has to survive the refused save: the form must close now without the mode being
  // chosen again.
  await save(page).click();
  await isSaved(page);
});

test('an amount that is set right after a save without an answer is stored', async ({ clerk, page }) => {
  await clerk.open('/app/main/incomes');
  await page.locator('kiv-list-row').first().click();
  const amount = page.getByLabel('金额');
  await expect(amount).toHaveValue('86.5');
  await amount.fill('865');
  // The request reaches the server and is carried out, but the page sees a network failure. From
  // here on 865 is stored while the form can't know it.
  await page.route('**/Income/CreateOrUpdateIncome', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await save(page).click();
  await clerk.answer('确定');
  await page.unroute('**/Income/CreateOrUpdateIncome');
  // This is the value the form was opened with. A form that compared it with its first reading
  // would find nothing changed, send nothing and leave 865 stored.
  await amount.fill('86.5');
  await save(page).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(await clerk.colleague('Income/GetIncomeForEdit?Id=1')).toMatchObject({ amount: 86.5 });
});

test('money that a colleague has recorded meanwhile is not recorded again unasked', async ({ clerk, page }) => {
  // The list is read while the page opens, so the wait has to come first.
  const answer = page.waitForResponse('**/Settlement/GetSettlementAndBills');
  await clerk.open('/app/main/settlement-bills');
  const { settlement } = (await (await answer).json()).result.items.find(
    (row: { settlement: { unreceived: number } }) => row.settlement.unreceived > 0,
  );
  await page.getByText('未收').first().click();
  // Ties the form to the settlement taken from the answer: the amount offered must be the whole of
  // what that one still lacks.
  await expect(page.getByLabel('金额')).toHaveValue(String(settlement.unreceived));
  const payment = { branchId: 1, objectType: 12100, objectId: settlement.id, amount: settlement.unreceived };
  // The colleague records the full amount while the clerk's form still offers it. Saving now would
  // record the same money twice, so an alert has to come first.
  await clerk.colleague('Income/CreateOrUpdateIncome', payment);
  await save(page).click();
  await expect(page.locator('ion-alert')).toBeVisible();
});

test('no row is left out when one is checked while the next page is on its way', async ({ clerk, page }) => {
  await clerk.open('/app/main/reimbursements');
  // Adds enough rows for the list to need a further page when it is scrolled.
  for (let amount = 1; amount <= 25; amount++)
    await clerk.colleague('Reimbursement/CreateOrUpdateReimbursement', {
      branchId: 1,
      amount,
      operationTime: new Date(),
    });
  await page.getByRole('button', { name: '查询' }).click();
  // Cards carry a button of the same name, so the search is limited to the query panel.
  await page.locator('app-reimbursement-query').getByRole('button', { name: '未检查', exact: true }).click();
  const answer = page.waitForResponse('**/Reimbursement/GetReimbursements');
  await page.getByRole('button', { name: '确定' }).click();
  // Counted before the check. The checked row stays on screen although it no longer meets the
  // filter, so this remains the number of cards to expect.
  const { totalCount } = (await (await answer).json()).result;
  const cards = page.locator('.kiv-card');
  let send = (): void => undefined;
  // The executor runs at once, so `send` is already the real resolver when the route is set up.
  // The empty function only gives the variable a value to begin with.
  const isChecked = new Promise<void>((resolve) => (send = resolve));
  await page.route('**/Reimbursement/GetReimbursements', (route) => isChecked.then(() => route.continue()));
  // Set up after the filtered list was answered, so it catches the request for the following page.
  const next = page.waitForRequest('**/Reimbursement/GetReimbursements');
  // Wheel events go to whatever lies under the mouse, so the pointer must rest on the list before
  // it is scrolled.
  await cards.first().hover();
  await clerk.scrollTo(cards.nth(16));
  await next;
  // Checking takes the row out of the filter on the server while the next page is asked for. Say
  // 20 rows are loaded: the 21st now becomes the 20th, and a request that skips 20 would pass it
  // by.
  await cards.nth(15).getByRole('button', { name: '未检查' }).click();
  await clerk.answer('确定');
  await expect(cards.nth(15)).toContainText('已检查');
  send();
  // One turn of the wheel may not load the rest, so scrolling and counting are repeated. The short
  // inner timeout keeps a failed count from using up the whole time.
  await expect(async () => {
    await page.mouse.wheel(0, 20_000);
    await expect(cards).toHaveCount(totalCount, { timeout: 500 });
  }).toPass({ timeout: 10_000 });
});

test('after a check without an answer the next save is not refused as a colleague’s', async ({ clerk, page }) => {
  await page.route('**/Reimbursement/Check*', async (route) => {
    // The check is carried out but its answer is lost, so the record has changed on the server
    // without the form being told.
    await route.fetch();
    await route.abort();
  });
  await clerk.open('/app/main/reimbursements');
  await page.locator('.kiv-card').first().click();
  await page.getByLabel('备注').fill('发票已收');
  await page.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
  // The difference stems from the clerk's own check. The save has to succeed directly, as no
  // further question is answered here.
  await save(page).click();
  await expect(page.getByText('保存成功')).toBeVisible();
});

test('after a save that was refused the list shows what a colleague has stored', async ({ clerk, page }) => {
  await clerk.open('/app/main/reimbursements');
  const card = page.locator('.kiv-card').first();
  await card.click();
  await page.getByLabel('备注').fill('发票已收');
  await clerk.colleagueSaves('Reimbursement', 1, { amount: 999 });
  await clerk.refuse('Reimbursement/CreateOrUpdateReimbursement', '服务器忙');
  await save(page).click();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '返回' }).click();
  // Confirms leaving the form although the remark was not stored.
  await clerk.answer('确定');
  // The locator is resolved anew here, so it reads the card as it is after the return. The 999
  // comes from the colleague, although the clerk's own save failed.
  await expect(card).toContainText('999 元');
});

test('initials that the clerk enters stay, however late the computed ones come', async ({ clerk, page }) => {
  await clerk.open('/app/main/drivers');
  await page.locator('kiv-list-row').first().click();
  await expect(save(page)).toBeVisible();
  let load = (): void => undefined;
  const isEntered = new Promise<void>((resolve) => (load = resolve));
  // Set up once the form is visible, since holding scripts back earlier could keep the form itself
  // from loading.
  await page.route('**/*.{js,json}', (route) => isEntered.then(() => route.continue()));
  const table = page.waitForRequest('**/*.{js,json}');
  await page.getByLabel('姓名').fill('单长江');
  // Proves that the computation has begun and is waiting, so the initials typed next really come
  // before the computed ones.
  await table;
  await page.getByLabel('拼音码').fill('SHAN');
  load();
  // The field already holds the expected value, so the check below would pass at once. The pause
  // gives late initials the time to overwrite it.
  await page.waitForTimeout(1000);
  await expect(page.getByLabel('拼音码')).toHaveValue('SHAN');
});

test('a check from a notification leaves the screen free while the stock beneath is read again', async ({
  clerk,
  page,
}) => {
  await clerk.open('/app/main/ss-stocks');
  await clerk.notify('12000', '1002');
  const detail = page.locator('app-bill-detail');
  let answer = (): void => undefined;
  const isOver = new Promise<void>((resolve) => (answer = resolve));
  // Holds back the rereading of the stock list until the end of the test.
  await page.route('**/PositionCargoBill/GetPositionCargoBills', (route) => isOver.then(() => route.continue()));
  await detail.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(detail).toContainText('已检查');
  // A click waits until nothing covers the button. A busy overlay that lasted as long as the held
  // request would make it fail after five seconds.
  await detail.getByRole('button', { name: '批准' }).first().click({ timeout: 5000 });
  answer();
});

test('a check that has succeeded is shown also when the record can’t be read after it', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.notify('12100', '2');
  const detail = page.locator('app-settlement-detail');
  await expect(detail).toContainText('未检查');
  // Set up after the detail has been shown, so the first reading gets through and the one after
  // the check fails.
  await page.route('**/Settlement/GetSettlementForEdit*', (route) => route.abort());
  await detail.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
  await expect(detail).toContainText('已检查');
});

test('a check is not withdrawn beneath an approval that is on its way', async ({ clerk, page }) => {
  let approve = (): void => undefined;
  const isUnchecked = new Promise<void>((resolve) => (approve = resolve));
  // The approval stays on its way until `approve` is called, which leaves time to look at the card
  // in between.
  await page.route('**/Reimbursement/Approve*', (route) => isUnchecked.then(() => route.continue()));
  await clerk.open('/app/main/reimbursements');
  const card = page.locator('.kiv-card').nth(1);
  await card.getByRole('button', { name: '未一审' }).click();
  await clerk.answer('确定');
  // While the approval is pending the same card must not let its check be taken back.
  await expect(card.getByRole('button', { name: '已检查' })).toBeDisabled({ timeout: 3000 });
  approve();
});

test('money can be recorded while a check of its settlement waits for an answer', async ({ clerk, page }) => {
  let check = (): void => undefined;
  const isOpen = new Promise<void>((resolve) => (check = resolve));
  await page.route('**/Settlement/Check*', (route) => isOpen.then(() => route.continue()));
  await clerk.open('/app/main/settlement-bills');
  const card = page.locator('app-settlement-card').filter({ hasText: '未收' }).filter({ hasText: '未检查' }).first();
  await card.getByRole('button', { name: '未检查' }).click();
  await clerk.answer('确定');
  // The check is still unanswered at this point, so the form for the money must open without
  // waiting for it.
  await card.getByText('未收').click();
  await expect(page.getByLabel('金额')).toBeVisible();
  check();
});

test('a decision to keep what was entered is asked for once', async ({ clerk, page }) => {
  await clerk.open('/app/main/trucks');
  await page.locator('kiv-list-row').first().click();
  await page.getByLabel('备注', { exact: true }).fill('我的修改');
  await clerk.colleagueSaves('Truck', 1, { remark: '同事的修改' });
  await save(page).click();
  // Set between the first save and the answer, so that it strikes the save which follows the
  // decision.
  await clerk.refuse('Truck/CreateOrUpdateTruck', '服务器忙');
  await clerk.answer('保存我填写的');
  await expect(clerk.dialog('服务器忙')).toBeVisible();
  await clerk.answer('确定');
  await clerk.restore('Truck/CreateOrUpdateTruck');
  // The decision was already made before the refusal. A question asked again would stay unanswered
  // and keep the success message from appearing.
  await save(page).click();
  await expect(page.getByText('保存成功')).toBeVisible();
});
