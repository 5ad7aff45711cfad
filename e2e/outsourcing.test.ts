/*
 * Hands bills on to outside carriers and checks the form, the request and the card in the list
 * against each other. A tap on a card opens the form, a save may raise a question first, and
 * afterwards the card has to show the new costs, even where the list isn't read again. `refuse`
 * and `change` alter what the server seems to say, which is how missing rights, a foreign branch
 * and a failed reading of the list are played through.
 */
import { expect, test, type Clerk } from './support';

const cards = ({ page }: Clerk) => page.locator('app-outsourcing-bill-list .kiv-card');
const form = ({ page }: Clerk) => page.locator('app-create-or-edit-outsourcing-bill');
const save = ({ page }: Clerk) => page.getByRole('button', { name: '保存' }).click();

async function openList(clerk: Clerk): Promise<void> {
  await clerk.open('/app/main/outsourcing-bill-bills');
  await expect(cards(clerk).first()).toBeVisible();
}

test('a bill is handed to a partner, after a question, and its card tells so', async ({ clerk, page }) => {
  const sent = clerk.watch('OutsourcingBill/CreateOrUpdateOutsourcingBill');
  await openList(clerk);
  await cards(clerk).filter({ hasText: 'SH260996' }).click();
  await save(clerk);
  await expect(clerk.dialog('外包单号是必填项！')).toBeVisible();
  await clerk.answer('确定');
  // Binary fractions make 0.1 + 0.2 slightly more than 0.3, while `cost1` is compared exactly with
  // 0.3 below, so the sum has to be rounded.
  for (const [label, text] of Object.entries({
    外包单号: 'WB-1',
    承运方: '青浦快运',
    外包运费: '0.1',
    外包送货费: '0.2',
  }))
    await form(clerk).getByLabel(label, { exact: true }).fill(text);
  await form(clerk).getByRole('button', { name: '位置' }).click();
  await expect(page.getByText('上海青浦网点 发站库存')).toBeVisible();
  // `last()` picks the button of the screen opened last, which lies over the form.
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.locator('app-object-position')).toHaveCount(0);

  await save(clerk);
  await expect(clerk.dialog('保存后货物将转到发站代理')).toBeVisible();
  await clerk.answer('取消');
  expect(sent).toHaveLength(0);
  await save(clerk);
  await clerk.answer('确定');
  await expect(page.getByText('保存成功')).toBeVisible();
  const card = cards(clerk).filter({ hasText: 'SH260996' });
  await expect(card).toContainText('青浦快运');
  await expect(card).toContainText('应收 60 元');
  await expect(card).toContainText('成本 0.3 元');
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({ branchId: 1, billId: 1003, outsourcingType: 1, charge1: 60, fee1: 0.1, cost1: 0.3 });
  // The test enters no time, so the app must have filled it in, and within the last minute.
  expect(Date.now() - Date.parse(sent[0]['operationTime'])).toBeLessThan(60_000);
});

test('a bill that was handed on can’t be handed on again while the new list doesn’t come', async ({ clerk }) => {
  await openList(clerk);
  await cards(clerk).filter({ hasText: 'SH260996' }).click();
  await form(clerk).getByLabel('外包单号').fill('WB-2');
  // The save itself succeeds, but the reading of the list after it fails, so the list can't tell
  // yet that the bill was handed on. The second tap must find out nevertheless.
  await clerk.refuse('OutsourcingBill/GetOutsourcingBillAndBills', '服务器忙');
  await save(clerk);
  await clerk.answer('确定');
  await expect(clerk.dialog('服务器忙')).toBeVisible();
  await clerk.answer('确定');
  await clerk.restore('OutsourcingBill/GetOutsourcingBillAndBills');
  await cards(clerk).filter({ hasText: 'SH260996' }).click();
  await expect(clerk.dialog('此运单已外包给“WB-2”')).toBeVisible();
  await clerk.answer('确定');
  await expect(cards(clerk).filter({ hasText: 'SH260996' })).toContainText('成本 0 元');
});

test('a stored outsourcing bill takes over the changed receivable, and its costs must make up its fees', async ({
  clerk,
}) => {
  await openList(clerk);
  const card = cards(clerk).filter({ hasText: '应收 45.5 元' }).first();
  // Kept because the card may not be found by 45.5 any more once the receivable has changed; a
  // locator searches anew at each use.
  const number = (await card.getByText('单号').textContent())!;
  await card.click();
  await expect(clerk.dialog(/^警告应收金额已从45.5改变为\d+，请及时保存。/)).toBeVisible();
  await clerk.answer('确定');

  await clerk.choose('外包付款方式', '多种付款');
  await form(clerk).getByLabel('外包运费').fill('100.5');
  await form(clerk).getByLabel('现付外包费').fill('100');
  await save(clerk);
  await expect(clerk.dialog('外包费用合计与外包成本合计不一致')).toBeVisible();
  await clerk.answer('确定');
  // 100 + 20.5 = 120.5 now equals the fees, so besides the 100.5 typed above the stored bill
  // brings another 20.
  await form(clerk).getByLabel('月结外包费').fill('20.5');
  const queries = clerk.watch('OutsourcingBill/GetOutsourcingBillAndBills');
  await save(clerk);
  await expect(form(clerk)).toHaveCount(0);
  await expect(cards(clerk).filter({ hasText: number })).toContainText('成本 120.5 元');
  // Watching began after the list was there, so 0 means the card was updated without reading it
  // again.
  expect(queries).toHaveLength(0);
});

for (const knows of ['the client', 'only the server'])
  test(`without a right on bills, of which ${knows} knows, a bill is handed on by what the list says`, async ({
    clerk,
    page,
  }) => {
    if (knows === 'the client')
      await clerk.change(
        'AbpUserConfiguration/GetAll',
        ({ auth }) => delete auth.grantedPermissions['Pages.Tenant.Bills'],
      );
    await clerk.refuse('Bill/GetBillForEdit', '当前用户没有权限', undefined, 403);
    const sent = clerk.watch('OutsourcingBill/CreateOrUpdateOutsourcingBill');
    await openList(clerk);
    await cards(clerk).filter({ hasText: 'SH260996' }).click();
    // With the right taken from its configuration the client shows no refusal. Otherwise it learns
    // of it from the server, and that dialog has to be answered first.
    if (knows === 'only the server') await clerk.answer('确定');
    // The bill can't be read, so the 60 comes from the list.
    await expect(form(clerk)).toContainText(/应收合计\s*60/);
    await form(clerk).getByLabel('外包单号').fill('WB-3');
    await save(clerk);
    await clerk.answer('确定');
    await expect(page.getByText('保存成功')).toBeVisible();
    expect(sent).toMatchObject([{ billId: 1003, outsourcingType: 1, charge1: 60 }]);
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });

test('another branch’s outsourcing bill can only be read', async ({ clerk }) => {
  // The record comes back as belonging to branch 2, while the user's own saves above carry branch
  // 1.
  await clerk.change('GetOutsourcingBillForEdit', (outsourcingBill) => (outsourcingBill['branchId'] = 2));
  await openList(clerk);
  await cards(clerk).filter({ hasText: '应收 45.5 元' }).first().click();
  await expect(form(clerk).getByText('外包费用')).toBeVisible();
  await expect(form(clerk).getByRole('textbox')).toHaveCount(0);
  await expect(clerk.page.getByRole('button', { name: '保存' })).toHaveCount(0);
  await expect(clerk.dialog('警告')).toHaveCount(0);
});

test('conditions that were entered and cancelled don’t reach further pages', async ({ clerk, page }) => {
  const queries = clerk.watch('OutsourcingBill/GetOutsourcingBillAndBills');
  await openList(clerk);
  await page.getByRole('button', { name: '查询' }).click();
  await page.getByLabel('承运方', { exact: true }).fill('宏达');
  await page.getByLabel('其他').fill('陈国强');
  await page.getByRole('button', { name: '取消' }).click();
  await expect(page.locator('app-outsourcing-bill-query')).toHaveCount(0);
  await cards(clerk).first().hover();
  await clerk.scrollTo(cards(clerk).nth(16));
  await expect.poll(() => queries).toHaveLength(2);
  const [first, second] = queries;
  // Apart from skipping the 17 rows already read, the second request equals the first, so nothing
  // typed before 取消 has got into it.
  expect(second).toEqual({ ...first, outsourcingBill: { ...first['outsourcingBill'], skipCount: 17 } });
});
