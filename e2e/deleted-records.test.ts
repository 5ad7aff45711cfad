/*
 * Lets a colleague delete a record behind an open list, or makes the server fail, and checks that
 * the clerk is told in a single dialog. The tests that end in a message go through `readOnce`,
 * which confirms it and looks for a second one. Requests are awaited with promises made before the
 * tap that causes them, so that a quick answer isn't missed. Cards are locators, looked up anew at
 * each use, which is how a vanished card shows: its place holds another text.
 */
import { expect, test, type Clerk } from './support';

// What a colleague has deleted is told once where it is tapped, and its card goes.

const cards = ({ page }: Clerk) => page.locator('ion-router-outlet').locator('.kiv-card, kiv-list-row');

/** One dialog tells it, and no other one waits behind. */
async function readOnce(clerk: Clerk, text: string): Promise<void> {
  await expect(clerk.dialog(text)).toHaveCount(1);
  await clerk.answer('确定');
  // A count of zero passes at once, so a second dialog needs this time to turn up before it is
  // looked for.
  await clerk.page.waitForTimeout(500);
  await expect(clerk.dialog('')).toHaveCount(0);
}

/** The list's operation, what a colleague deletes of its first row, and where that is tapped. */
const lists = [
  ['settlement-bills', 'Settlement/GetSettlementAndBills', 'Bill/DeleteBill', 'bill', '发货方'],
  ['settlement-bills', 'Settlement/GetSettlementAndBills', 'Bill/DeleteBill', 'bill', '未收'],
  ['settlement-bills', 'Settlement/GetSettlementAndBills', 'Bill/DeleteBill', 'bill', '未检查'],
  ['outsourcing-bill-bills', 'OutsourcingBill/GetOutsourcingBillAndBills', 'Bill/DeleteBill', 'bill', '单号'],
  ['bills', 'Bill/GetBills', 'Bill/DeleteBill', '', '单号'],
  ['bills', 'Bill/GetBills', 'Bill/DeleteBill', '', '已一审'],
  ['offers', 'Offer/GetOffers', 'Offer/DeleteOffer', '', '单号'],
  ['incomes', 'Income/GetIncomes', 'Income/DeleteIncome', '', '元'],
  ['ss-stocks', 'PositionCargoBill/GetPositionCargoBills', 'Bill/DeleteBill', 'bill', ''],
];

for (const [path, query, deletion, part, place] of lists)
  test(`${path}, ${place}: a deleted record is told once and its card goes`, async ({ clerk, page }) => {
    const answer = page.waitForResponse(`**/${query}`);
    await clerk.open('/app/main/' + path);
    // The first item of the answer is taken to be the one on the first card.
    const [row] = (await (await answer).json()).result.items;
    const card = cards(clerk).first();
    const text = await card.innerText();
    // With 'bill' as the part the id is that of `row.bill`, with an empty part that of the row
    // itself.
    await clerk.colleague(`${deletion}?id=${(part ? row[part] : row).id}`);
    const again = page.waitForResponse(`**/${query}`);
    await card.getByText(place).first().click();
    // 未检查 and 已一审 ask for a confirmation before the server is called. The other places go there
    // directly.
    if (/检查|审/.test(place)) await clerk.answer('确定');
    await again;
    await readOnce(clerk, '记录不存在');
    await expect.poll(() => card.innerText()).not.toBe(text);
  });

test('a deleted income leaves the list of its settlement, whose card offers the amount again', async ({
  clerk,
  page,
}) => {
  await clerk.open('/app/main/settlement-bills');
  const card = cards(clerk).filter({ hasText: '未收' }).first();
  const name = await card.getByRole('heading').first().innerText();
  // The card's 未收 is gone once the income is saved, and `card` would then find another one. The
  // heading stays.
  const same = cards(clerk).filter({ hasText: name }).first();
  await same.getByText('未收').click();
  const stored = page.waitForResponse('**/Income/CreateOrUpdateIncome');
  await page.getByRole('button', { name: '保存' }).click();
  const { id } = (await (await stored).json()).result;
  await same.getByText('已结清').click();
  const list = page.locator('app-income-list');
  const row = list.locator('kiv-list-row');
  await expect(row).toHaveCount(1);
  await clerk.colleague(`Income/DeleteIncome?id=${id}`);
  await row.click();
  await readOnce(clerk, '记录不存在');
  await expect(row).toHaveCount(0);
  await list.getByRole('button', { name: '返回' }).click();
  await expect(same).toContainText('未收');
});

const badGateway = { status: 502, contentType: 'text/html', body: '<h1>502 Bad Gateway</h1>' };

for (const [path, part, operations] of [
  ['reimbursements', '未检查', 'Reimbursement'],
  ['settlement-bills', '未检查', 'Settlement'],
  ['bills', '单号', 'Bill'],
])
  test(`${path}, ${part}: a server that fails is told once`, async ({ clerk, page }) => {
    await clerk.open('/app/main/' + path);
    const card = cards(clerk).filter({ hasText: part }).first();
    await expect(card).toBeVisible();
    const before = await card.innerText();
    let answers = 0;
    // The failing route comes after the card is shown, so the first load still succeeds.
    await page.route(`**/${operations}/*`, async (route) => {
      await route.fulfill(badGateway);
      answers += 1;
    });
    await card.getByText(part).click();
    if (part === '未检查') await clerk.answer('确定');
    await expect.poll(() => answers).toBeGreaterThan(1); // the list was asked too
    await readOnce(clerk, 'An error has occurred');
    // A list that couldn't be loaded again leaves the card as it was, unlike a deleted record.
    expect(await card.innerText()).toBe(before);
  });

test('a refused record and its refused list are told in one dialog', async ({ clerk, page }) => {
  await clerk.open('/app/main/trucks');
  const row = page.locator('kiv-list-row').first();
  await expect(row).toBeVisible();
  await clerk.refuse('Truck/GetTruckForEdit', '没有权限');
  await clerk.refuse('Truck/GetTrucks', '没有权限查看列表');
  const again = page.waitForResponse('**/Truck/GetTrucks');
  await row.click();
  // Both refusals must have arrived before dialogs are counted, or the second could still follow.
  await again;
  await readOnce(clerk, '没有权限');
});
