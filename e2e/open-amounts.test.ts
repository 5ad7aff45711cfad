/*
 * Records money for settlements, mainly while a colleague changes what is open on them.
 * `openGoods` makes a settlement of 100 that is open on both sides, and `colleagueRecords` takes
 * part of it behind the user's back. The form then has to compare the amount it opened with
 * against what is open now, on its own side only.
 */
import { expect, test, type Clerk } from './support';

// What a receiver pays for the goods comes in and goes out again: such a settlement is open on two sides.

/** The newest bill gets one of 100. Gives its card. */
async function openGoods(clerk: Clerk) {
  await clerk.open('/app/main/bills');
  await clerk.colleagueSaves('Bill', 1000, { charge6: 100 });
  await clerk.page.goto('/app/main/settlement-bills');
  const card = clerk.page.locator('app-settlement-card').filter({ hasText: '代收货款' }).first();
  await expect(card).toContainText('未收 : 100 元');
  await expect(card).toContainText('未付 : 100 元');
  return card;
}

/** A colleague records money for that settlement. */
async function colleagueRecords(clerk: Clerk, kind: 'Income' | 'Outgo', amount: number): Promise<void> {
  const { items } = await clerk.colleague('Settlement/GetSettlements', { billId: 1000, maxResultCount: 9 });
  // The test doesn't know the id beforehand, so the settlement is looked up by its bill and type.
  // If none is found, taking `id` from the result throws, so `openGoods` has to come first.
  const { id } = items.find(({ settlementType }: { settlementType: number }) => settlementType === 106);
  await clerk.colleague(`${kind}/CreateOrUpdate${kind}`, { branchId: 1, objectType: 12100, objectId: id, amount });
}

test('money that a colleague has received is not received again because as much is still to be paid', async ({
  clerk,
  page,
}) => {
  const card = await openGoods(clerk);
  await card.getByText('未收').click();
  await expect(page.getByLabel('金额')).toHaveValue('100');
  // Comes after the form has shown 100, which makes that amount outdated: 100 - 100 = 0.
  await colleagueRecords(clerk, 'Income', 100);
  const sent = clerk.watch('Income/CreateOrUpdateIncome');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('未结金额已从100改变为0')).toBeVisible();
  await clerk.answer('取消');
  expect(sent).toHaveLength(0);
});

test('a payment is not questioned because another amount is still to be received', async ({ clerk, page }) => {
  const card = await openGoods(clerk);
  await colleagueRecords(clerk, 'Income', 40);
  await colleagueRecords(clerk, 'Outgo', 70);
  await card.getByText('未付').click();
  // 100 - 70 = 30. The 40 received count on the other side, where 100 - 40 = 60 stays open.
  await expect(page.getByLabel('金额')).toHaveValue('30');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('结算成功')).toBeVisible();
  await expect(card).toContainText('已付清');
  await expect(card).toContainText('未收 : 60 元');
});

test('whoever has heard what is still open corrects the amount and isn’t asked again', async ({ clerk, page }) => {
  const card = await openGoods(clerk);
  await card.getByText('未收').click();
  await expect(page.getByLabel('金额')).toHaveValue('100');
  await colleagueRecords(clerk, 'Income', 40);
  const save = page.getByRole('button', { name: '保存' });
  // Cancelling the question settles nothing, so the same amount is questioned a second time.
  for (let time = 1; time <= 2; time++) {
    await save.click();
    await expect(clerk.dialog('未结金额已从100改变为60')).toBeVisible(); // as long as the amount is the same
    await clerk.answer('取消');
  }
  // 50 fits into the 60 still open and is saved without a question, leaving 10.
  await page.getByLabel('金额').fill('50');
  await save.click();
  await expect(page.getByText('结算成功')).toBeVisible();
  await expect(card).toContainText('未收 : 10 元');
});

test('a correction in the list of incomes is not told as a settlement', async ({ clerk, page }) => {
  await clerk.open('/app/main/incomes');
  await page.locator('kiv-list-row').filter({ hasText: '现付' }).first().click();
  await page.getByLabel('备注').fill('现金已点');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.locator('ion-toast')).toContainText('保存成功');
  await expect(page.locator('ion-toast')).not.toContainText('结算成功');
});
