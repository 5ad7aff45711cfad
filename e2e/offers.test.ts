/*
 * Takes offers from entry through check, approval and withdrawal, on the form, on the cards of the
 * list and from a notification. The small helpers at the top give locators, and since a locator is
 * looked up anew at each use, they stay right while forms open and close. Where the number or
 * content of requests matters, `watch` is started before the page is opened.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Clerk } from './support';

const cards = ({ page }: Clerk): Locator => page.locator('app-offer-list .kiv-card');
const form = ({ page }: Clerk): Locator => page.locator('app-create-or-edit-offer');
const save = (clerk: Clerk): Locator => form(clerk).getByRole('button', { name: '保存' });

test('a new offer adds up while it is typed, and is stored once with all that was typed', async ({ clerk, page }) => {
  const sent = clerk.watch('Offer/CreateOrUpdateOffer');
  await clerk.open('/app/main/offers');
  await page.getByRole('button', { name: '新建', exact: true }).click();
  const field = (label: string): Locator => form(clerk).getByLabel(label, { exact: true });
  for (const [label, text] of Object.entries({ 品名: '光学仪器', 包装: '木箱', 尺寸: '2×1×1' }))
    await field(label).fill(text);

  await clerk.choose(/^发站/, '广州白云网点');
  // Only 发站 was chosen, yet both stations are refused as equal, so 到站 holds the same station by
  // now. Choosing 无 clears it, and `endStationId` is then missing from what is sent.
  await save(clerk).click();
  await expect(clerk.dialog('发站和到站不能相同！')).toBeVisible();
  await clerk.answer('确定');
  await clerk.choose(/^到站/, '无');
  await field('目的地').fill('珠海');

  await field('已签合同').check();
  await field('合同编号').fill('HT1');
  await field('运输费单价').fill('10');
  await field('提货费单价').fill('2.5');
  // 10 + 2.5: the two receivable prices are added up before anything is saved.
  await expect(page.getByText('(合计 12.5 元/方)')).toBeVisible();
  await field('干线费单价').fill('8');
  // Two quick clicks must store one offer, as the length of `sent` proves.
  await save(clerk).dblclick();

  await expect(page.getByText('保存成功')).toBeVisible();
  // 12.5 - 8 = 4.5, and 4.5 / 12.5 = 0.36.
  await expect(cards(clerk).first()).toContainText('应收 12.5 - 应付 8 = 4.5 元/方');
  await expect(cards(clerk).first()).toContainText('毛利率 : 36%');
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({ branchId: 1, startingStationId: 2, endPlace: '珠海', contractNumber: 'HT1' });
  expect(sent[0]).toMatchObject({ costAmountUnitPrice: 8, grossProfitUnitPrice: 4.5, grossProfitMargin: 0.36 });
  expect(sent[0]['contractTermTo']).toBe(sent[0]['contractTime']);
  expect(sent[0]).not.toHaveProperty('endStationId');
});

test('the first approval locks an offer and its withdrawal opens it again, with what was typed', async ({
  clerk,
  page,
}) => {
  const queries = clerk.watch('Offer/GetOffers');
  await clerk.open('/app/main/offers');
  const card = cards(clerk).nth(1);
  await card.getByText('单号').click();
  await form(clerk).getByLabel('业务员').fill('张伟');
  await form(clerk).getByRole('button', { name: '完成' }).click();
  await expect(clerk.dialog('BJ260002')).toBeVisible();
  await clerk.answer('确定');
  await form(clerk).getByRole('button', { name: '批准' }).first().click();
  await clerk.answer('确定');
  // The typed name isn't saved with the approval, and the locked form has no save button. The form
  // keeps the name and puts it back after the withdrawal.
  await expect(clerk.dialog('修改没有保存：业务员')).toBeVisible();
  await clerk.answer('确定');
  await expect(save(clerk)).toHaveCount(0);
  await expect(card).toContainText('已一审');

  await page.getByRole('button', { name: '返回' }).click();
  await clerk.dialog('放弃已修改的内容？').getByRole('button', { name: '取消' }).click();
  await form(clerk).getByRole('button', { name: '取消' }).last().click();
  await clerk.answer('确定');
  await expect(clerk.dialog('已可以修改，请核对后保存：业务员')).toBeVisible();
  await clerk.answer('确定');
  await expect(form(clerk).getByLabel('业务员')).toHaveValue('张伟');
  await save(clerk).click();
  await expect(form(clerk)).toHaveCount(0);
  await expect(card.getByRole('button', { name: '已检查' })).toBeEnabled();
  // One query for the whole test: the card followed the check, approval and withdrawal without the
  // list being read again.
  expect(queries).toHaveLength(1);
});

test('an offer that is being checked on its card opens as it is then, and its save is not refused', async ({
  clerk,
  page,
}) => {
  let check = (): void => undefined;
  // Keeps the check in flight until `check()` is called, so the offer is opened while its card is
  // still waiting.
  const checking = new Promise<void>((resolve) => (check = resolve));
  await page.route('**/Offer/Check*', (route) => checking.then(() => route.continue()));
  await clerk.open('/app/main/offers');
  const card = cards(clerk).nth(1);
  await card.getByRole('button', { name: '未检查' }).click();
  await clerk.answer('确定');
  await card.getByText('单号').click();
  await expect(form(clerk)).toContainText('未检查');
  check();
  // The open form takes over the result of a check that was started on the card.
  await expect(form(clerk)).toContainText('已检查');
  await form(clerk).getByLabel('业务员').fill('张伟');
  await save(clerk).click();
  await expect(page.getByText('保存成功')).toBeVisible();
});

test('a notification shows the offer, to be checked there', async ({ clerk, page }) => {
  await clerk.open('/app/main/settings');
  await clerk.notify('10200', '2');
  const detail = page.locator('app-offer-detail');
  await expect(detail).toContainText('报价 BJ260002');
  await detail.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(detail.getByText('已检查')).toBeVisible();
  await expect(detail.getByRole('button', { name: '批准' }).first()).toBeEnabled();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(detail).toHaveCount(0);
});
