/*
 * Records money on settlement cards, from the card itself, from the edit form or from a list lying
 * above another, and expects the amount still open to be right wherever it is shown. Tests that
 * pay pick a card through `unpaid` and compute what they expect from the amount it read, so they
 * don't depend on fixed sums. Failures are set up just before the request they are meant for,
 * since an earlier read would otherwise meet them. Further tests follow checks, warnings,
 * approvals and the conditions that queries carry.
 */
import { expect, test, type Clerk } from './support';

const cards = ({ page }: Clerk) => page.locator('app-settlement-card');
const income = ({ page }: Clerk) => page.locator('app-create-or-edit-income');

/** A charge of which nothing is paid yet: its card, by its heading, and the amount. */
async function unpaid(clerk: Clerk, position = 0) {
  // The position counts only cards on which nothing has been received, so it shifts as soon as one
  // of them is paid.
  const heading = cards(clerk).filter({ hasText: '现付' }).filter({ hasText: '已收 : 0 元' }).nth(position);
  await expect(heading.getByRole('heading')).toBeVisible(); // else it has no text yet
  const text = await heading.getByRole('heading').innerText();
  // From here on the card is found by its heading, because it no longer matches "已收 : 0 元" once
  // money is recorded. The amount is the first run of digits and points: "现付 120.5 元" would give
  // 120.5.
  return { card: cards(clerk).filter({ hasText: text }), amount: Number(/[\d.]+/.exec(text)) };
}

test('an open amount is settled from its card, once, also when the card could not be read after it', async ({
  clerk,
  page,
}) => {
  const saved = clerk.watch('Income/CreateOrUpdateIncome');
  await clerk.open('/app/main/settlement-bills');
  // Both are picked before any money is recorded; afterwards position 1 would mean another card.
  const [atOnce, inPart] = [await unpaid(clerk, 0), await unpaid(clerk, 1)];

  // The second click of the pair must not open a second form.
  await atOnce.card.getByText('未收').dblclick();
  await expect(income(clerk)).toHaveCount(1);
  await page.getByRole('button', { name: '保存' }).click();
  await expect(atOnce.card).toContainText('已结清');
  await expect(page.getByText('结算成功')).toBeVisible();
  const { amount } = atOnce;
  // Matching an array compares its length too, so one entry proves that the money was sent once.
  // It is checked before the next payment adds another.
  expect(saved).toMatchObject([
    { objectType: 12100, amount, incomeType: '结算', relatedObject: expect.stringContaining('SH') },
  ]);

  await inPart.card.getByText('未收').click();
  await income(clerk).getByLabel('金额').fill('10');
  // The refusal starts only when the save is under way: the income is recorded, and just the
  // reading of the card after it fails.
  await page.route('**/Income/CreateOrUpdateIncome*', async (route) => {
    await clerk.refuse('Settlement/GetSettlement', '服务器忙');
    await route.continue();
  });
  await page.getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('服务器忙')).toBeVisible();
  await clerk.answer('确定');
  // The card couldn't be read again, so it still shows the whole amount although 10 have been
  // received.
  await expect(inPart.card).toContainText(`未收 : ${inPart.amount} 元`);
  await clerk.restore('Settlement/GetSettlement');
  await inPart.card.getByText('未收').click();
  // The form must offer what is really open, not what the card showed: of 217 that would be 207.
  // The card is corrected along with it.
  await expect(income(clerk).getByLabel('金额')).toHaveValue(String(inPart.amount - 10));
  await expect(inPart.card).toContainText(`未收 : ${inPart.amount - 10} 元`);
});

test('a card names its payer in full, and a thumb that just misses an open amount still settles it', async ({
  clerk,
  page,
}) => {
  const senderName = '上海明远电子有限公司青浦工业园区第二分公司（华新镇仓库）';
  // Every bill in the answer gets the long name, so it doesn't matter which card is picked.
  await clerk.change('Settlement/GetSettlementAndBills', ({ items }) => {
    for (const { bill } of items) Object.assign(bill, { senderName });
  });
  await clerk.open('/app/main/settlement-bills');
  const { card } = await unpaid(clerk);
  const payer = card.getByText(senderName);
  // A text that is cut off is wider than its box; a difference of 0 means that the name fits in
  // completely.
  expect(await payer.evaluate((name) => name.scrollWidth - name.clientWidth)).toBe(0);
  for (const side of [-1, 1]) {
    // Measured anew in each round, as the layout may have moved while the form was open. The taps
    // land 20 pixels above and below the middle of the label.
    const { x, y, width, height } = (await card.getByText('未收').boundingBox())!;
    await clerk.tapAt(x + width / 2, y + height / 2 + side * 20);
    await expect(income(clerk)).toBeVisible();
    await page.getByRole('button', { name: '返回' }).click();
    await expect(income(clerk)).toHaveCount(0);
  }
});

test('money that may have been recorded is not offered again', async ({ clerk, page }) => {
  await clerk.open('/app/main/settlement-bills');
  const { card, amount } = await unpaid(clerk);
  const form = page.locator('app-edit-settlement');
  await card.getByText('发货方').click();
  await form.getByRole('button', { name: '结算', exact: true }).click();
  await income(clerk).getByLabel('金额').fill('10');
  // The request reaches the server and its answer is thrown away, so the income exists while the
  // page sees only a failure.
  await page.route('**/Income/CreateOrUpdateIncome*', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await income(clerk).getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  // The second try has to warn before it sends anything, because the client can't tell whether the
  // first one was recorded. The clerk declines.
  await income(clerk).getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('可能已经保存成功')).toBeVisible();
  await clerk.answer('取消');
  await income(clerk).getByRole('button', { name: '返回' }).click();
  await clerk.answer('确定');
  await expect(income(clerk)).toHaveCount(0);
  await form.getByRole('button', { name: '返回' }).click();
  await expect(form).toHaveCount(0);
  await card.getByText('未收').click();
  // One payment of 10 is missing from the open amount. Had the second try gone out as well, it
  // would be 20.
  await expect(income(clerk).getByLabel('金额')).toHaveValue(String(amount - 10));
});

test('what was settled over a list is not offered there again', async ({ clerk, page }) => {
  await clerk.open('/app/main/settlement-bills');
  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '到期未结清' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  // Two lists are open at once: this one in the page, and the one from the notification in a modal
  // above it. The filter for overdue settlements lets both begin with the same card.
  const below = page.locator('ion-router-outlet app-settlement-card').first();
  await expect(below).toHaveClass(/warning-type/);
  await clerk.notify('12100', 'null');
  const above = page.locator('ion-modal app-settlement-card').first();
  await above.getByText('未收').click();
  await income(clerk).getByRole('button', { name: '保存' }).click();
  await expect(above).toContainText('已结清');
  await expect(income(clerk)).toHaveCount(0);
  await page.getByRole('button', { name: '返回' }).click();
  await expect(above).toHaveCount(0);
  // The payment was made in the modal, yet the card underneath has to show it once the modal is
  // gone.
  await expect(below).toContainText('已结清');
});

test('a check that is answered after its form was left stands on the card', async ({ clerk, page }) => {
  // The empty function only gives the variable a value from the start. The promise replaces it at
  // once, since its callback runs while it is being created.
  let answer = (): void => undefined;
  const isLeft = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/Settlement/Check*', (route) => isLeft.then(() => route.continue()));
  await clerk.open('/app/main/settlement-bills');
  const { card } = await unpaid(clerk);
  const form = page.locator('app-edit-settlement');
  await card.getByText('发货方').click();
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await form.getByRole('button', { name: '返回' }).click();
  await expect(form).toHaveCount(0);
  // Released only now that the form is gone, so the result can't reach the card by way of an open
  // form.
  answer();
  await expect(card).toContainText('已检查');
});

test('a settlement can be worked on although the receipts of its bill can’t be read', async ({ clerk, page }) => {
  // Refused before the page is opened, so even the first attempt to read the receipts fails.
  await clerk.refuse('Bill/GetReceiptInformation', '服务器忙');
  await clerk.open('/app/main/settlement-bills');
  const { card } = await unpaid(clerk);
  await card.getByText('发货方').click();
  await expect(clerk.dialog('服务器忙')).toBeVisible();
  await clerk.answer('确定');
  await expect(page.locator('app-edit-settlement').getByRole('button', { name: '保存' })).toBeVisible();
});

test('an invoice that is being entered stays while money is recorded', async ({ clerk, page }) => {
  const saved = clerk.watch('Settlement/CreateOrUpdateSettlement');
  await clerk.open('/app/main/settlement-bills');
  const { card, amount } = await unpaid(clerk);
  await card.getByText('发货方').click();
  const form = page.locator('app-edit-settlement');
  await form.getByLabel('已开票').check();
  // Ticking the box fills in 30 days by itself; the same 30 is expected in the saved settlement.
  await expect(form.getByLabel('账期')).toHaveValue('30');
  await form.getByLabel('发票号').fill('FP20261231');

  // `beforeSave` runs after the amount is filled in and right before the click, so a refusal set
  // there meets the reading that follows the save and not the opening of the form.
  const record = async (money: string, beforeSave?: () => Promise<void>) => {
    await form.getByRole('button', { name: '结算', exact: true }).click();
    await income(clerk).getByLabel('金额').fill(money);
    await beforeSave?.();
    await income(clerk).getByRole('button', { name: '保存' }).click();
    await expect(income(clerk)).toHaveCount(0);
  };
  await record('10');
  await expect(form.locator('[data-row=Unreceived]')).toContainText(String(amount - 10));
  // The 5 are recorded, but the form can't read the settlement afterwards. It must neither close
  // nor lose the invoice.
  await record('5', () => clerk.refuse('Settlement/GetSettlementForEdit', '服务器忙'));
  await clerk.answer('确定');
  await clerk.restore('Settlement/GetSettlementForEdit');
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(form).toContainText('已检查');
  await form.getByLabel('备注', { exact: true }).fill('月底寄出');
  // By now the number has been through two payments, a failed reading and a check.
  await expect(form.getByLabel('发票号')).toHaveValue('FP20261231');

  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);
  // The open amount lacks 10 + 5, including the payment after which the reading was refused. What
  // was typed since the form opened goes out with it.
  expect(saved[0]).toMatchObject({
    unreceived: amount - 15,
    isInvoiced: true,
    invoiceNumber: 'FP20261231',
    paymentDays: 30,
    remark: '月底寄出',
  });
  await expect(card).toContainText(`未收 : ${amount - 15} 元`);
  await expect(card).toContainText('已开票');
});

test('a notification opens the overdue settlements, where a warning is confirmed', async ({ clerk, page }) => {
  const queries = clerk.watch('Settlement/GetSettlementAndBills');
  await clerk.open();
  await clerk.notify('12100', 'null');
  const card = cards(clerk).first();
  await card.getByText('到期时间').click();
  await expect(clerk.dialog('开票金额已到期未收')).toContainText('请联系客户付款');
  await clerk.answer('确定');
  await expect(card).toHaveClass(/kiv-settlement-warning-confirmed/);
  // Tapping the due date only confirms the warning; it must not open the form as tapping 发货方 does.
  await expect(page.locator('app-edit-settlement')).toHaveCount(0);
  expect(queries).toMatchObject([{ settlement: { settlementStatus: 13, branchId: 1, skipCount: 0 } }]);

  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '全部', exact: true }).click();
  // Resetting comes after 全部 on purpose: it has to undo that choice and return to the conditions
  // the notification came with, so the second query equals the first.
  await page.getByRole('button', { name: '重置' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect.poll(() => queries.length).toBe(2);
  expect(queries[1]).toEqual(queries[0]);
});

test('a settlement is approved from a notification', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.notify('12100', '2');
  const detail = page.locator('app-settlement-detail');
  // Approval waits for the check: the button is disabled until 完成 has been confirmed, and the
  // later click waits until it is enabled.
  await expect(detail.getByRole('button', { name: '批准' }).first()).toBeDisabled();
  await detail.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await detail.getByRole('button', { name: '批准' }).first().click();
  await expect(clerk.dialog(/要批准.+的结算吗/)).toBeVisible();
  await clerk.answer('确定');
  await expect(detail).toContainText('已一审 admin');
});

test('what a trip costs is chosen by its kind and paid, and the conditions stay', async ({ clerk, page }) => {
  const queries = clerk.watch('Settlement/GetSettlementAndTransportations');
  const saved = clerk.watch('Outgo/CreateOrUpdateOutgo');
  await clerk.open('/app/main/settlement-transportations');
  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '结算类型' }).click();
  await page.getByRole('checkbox', { name: '油卡' }).last().click();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '未结清', exact: true }).click();
  await page.getByRole('button', { name: '确定' }).click();
  // The first query belongs to the opening of the page, the second to the chosen conditions.
  await expect.poll(() => queries.length).toBe(2);
  const type = { value: 2004, name: 'TransportationCost4', displayName: '油卡' };
  expect(queries[1]['settlement']).toMatchObject({ settlementTypes: [type], paymentUnits: [], settlementStatus: 1 });

  await cards(clerk).first().getByText('未付').click();
  await page.locator('app-create-or-edit-outgo').getByRole('button', { name: '保存' }).click();
  await expect(cards(clerk).first()).toContainText('已付清');
  // The related object must end in the kind of cost and a number, with something before them.
  expect(saved[0]).toMatchObject({ relatedObject: expect.stringMatching(/^.+油卡\d+$/), outgoType: '结算' });
});

test('a stored bill leads to its settlements, which are asked for by the bill alone', async ({ clerk, page }) => {
  const queries = clerk.watch('Settlement/GetSettlements');
  await clerk.open();
  await clerk.bills.nth(1).getByText('单号').click();
  await page.getByRole('button', { name: '相关结算' }).click();
  await expect(cards(clerk)).toContainText('合作方 : 无');
  // The page size is taken from the query itself, as its value doesn't matter here. The rest is
  // compared exactly, so a status or a date left among the conditions would fail.
  const { maxResultCount } = queries[0];
  expect(queries).toEqual([{ billId: 1001, branchId: 1, skipCount: 0, maxResultCount, sorting: '' }]);
});
