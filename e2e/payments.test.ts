/*
 * Drives the pages for incoming and outgoing payments in a browser and compares what the screen
 * shows with what goes over the wire. The arrays from clerk.watch fill up while a test runs, so a
 * test starts its watch before opening the page, and later checks read counts or the newest entry.
 * The first test runs once per entry in kinds, with path, entity and labels put into the same
 * steps. The others cover a save whose answer is lost, the query drawer, and the incomes listed
 * beside a settlement.
 */
import { expect, test } from './support';

const kinds = [
  { path: 'incomes', entity: 'Income', plural: 'Incomes', type: '收入类型', field: 'incomeType' },
  { path: 'outgoes', entity: 'Outgo', plural: 'Outgoes', type: '支出类型', field: 'outgoType' },
];

for (const { path, entity, plural, type, field } of kinds) {
  test(`${path} are recorded once and corrected in their place`, async ({ clerk, page }) => {
    const queries = clerk.watch(`${entity}/Get${plural}`);
    const sent = clerk.watch(`${entity}/CreateOrUpdate${entity}`);
    const rows = page.locator('kiv-list-row');
    await clerk.open('/app/main/' + path);
    await page.getByRole('button', { name: '新建', exact: true }).click();
    const amount = page.getByLabel('金额');
    // Empty, zero and negative amounts are turned away alike. After the message is closed the
    // focus has to be back in the amount, so the clerk can type on at once.
    for (const refused of ['', '0', '-5']) {
      await amount.fill(refused);
      await page.getByRole('button', { name: '保存' }).click();
      await expect(clerk.dialog('金额必须大于 0')).toBeVisible();
      await clerk.answer('确定');
      await expect(amount).toBeFocused();
    }
    await page.getByLabel(type).fill('停车');
    await amount.fill('12.5');
    // The second click lands while the first save may still be running. It must not make a second
    // record, which the length of sent shows further down.
    await page.getByRole('button', { name: '保存' }).dblclick();
    await expect(rows.first()).toContainText('12.5 元');
    expect(sent).toHaveLength(1);
    expect(sent[0]).toMatchObject({ amount: 12.5, [field]: '停车', branchId: 1, paymentType: 0 });
    // toMatchObject lets additional properties pass, so the names are compared as a complete set.
    // Sorting both sides leaves their order out of it.
    expect(Object.keys(sent[0]).sort()).toEqual(['amount', 'branchId', field, 'operationTime', 'paymentType'].sort());

    // Counts queries for the first page, those with skipCount 0. It is a function because queries
    // keeps growing: the number taken before the correction has to equal the one taken after it,
    // which shows that the row was changed in its place without loading the list again.
    const refreshes = (): number => queries.filter(({ skipCount }) => skipCount === 0).length;
    const asked = refreshes();
    await rows.first().click();
    await page.getByLabel('相关单据').fill('SH260999');
    await page.getByRole('button', { name: '保存' }).click();
    await expect(rows.first()).toContainText('SH260999');
    // The correction carries an id, which the first save did not have, and keeps the operationTime
    // of the first save instead of taking a new one.
    expect(sent[1]).toMatchObject({ id: expect.anything(), row: '1', operationTime: sent[0]['operationTime'] });
    expect(refreshes()).toBe(asked);
  });
}

test('an income whose saving wasn’t answered stands in the list when the clerk goes back', async ({ clerk, page }) => {
  await page.route('**/Income/CreateOrUpdateIncome', async (route) => {
    // The request does reach the server and is recorded there; the abort then withholds the answer
    // from the page. Without the fetch there would be no 77.7 to find in the list.
    await route.fetch();
    await route.abort();
  });
  await clerk.open('/app/main/incomes');
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await page.getByLabel('金额').fill('77.7');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '返回' }).click();
  await clerk.answer('确定');
  await expect(page.locator('kiv-list-row').first()).toContainText('77.7 元');
});

test('incomes are found by what was chosen and typed, and the choice is there again', async ({ clerk, page }) => {
  const queries = clerk.watch('Income/GetIncomes');
  const drawer = page.locator('app-income-query');
  const search = page.getByRole('button', { name: '查询' });
  await clerk.open('/app/main/incomes');
  await search.click();
  await drawer.getByRole('button', { name: '支付类型' }).click();
  await page.getByRole('checkbox', { name: '现金' }).click();
  await clerk.answer('确定');
  await drawer.getByLabel('金额 从').fill('86');
  await drawer.getByLabel('金额 到').fill('86.50');
  await drawer.getByRole('button', { name: '确定' }).click();
  // An array makes this a check of the whole list: exactly one row, and it holds 86.5. The upper
  // bound 86.50 therefore includes an amount equal to it.
  await expect(page.locator('kiv-list-row')).toHaveText([/86\.5 元/]);
  const paymentTypes = [{ value: 101, name: 'Cash', displayName: '现金' }];
  // The amounts are sent as typed, so '86.50' keeps its last zero and is a string, not a number.
  expect(queries.at(-1)).toMatchObject({ paymentTypes, amountFrom: '86', amountTo: '86.50' });
  expect(queries[0]).not.toHaveProperty('paymentTypes');

  await search.click();
  await expect(drawer.getByRole('button', { name: '支付类型' })).toContainText('现金');
  await drawer.getByRole('button', { name: '重置' }).click();
  await expect(drawer.getByRole('button', { name: '支付类型' })).toContainText('全部支付类型');
  await drawer.getByRole('button', { name: '确定' }).click();
  // Polled because the query goes out some time after the click. Once it matches, the newest entry
  // is the one sent after the reset, and the next line can read it directly. After a reset the
  // lists are sent empty, whereas the very first query had no paymentTypes at all.
  await expect.poll(() => queries.at(-1)).toMatchObject({ paymentTypes: [], settlementTypes: [] });
  expect(queries.at(-1)).not.toHaveProperty('amountFrom');
});

test('what was recorded for a settlement is asked for once, and its opener hears of each correction', async ({
  clerk,
  page,
}) => {
  const queries = clerk.watch('Income/GetIncomes');
  const settlements = clerk.watch('Settlement/GetSettlementForList');
  await clerk.open('/app/main/settlement-bills');
  await page.getByText('未收').first().click();
  await page.getByRole('button', { name: '保存' }).click();
  await page.getByText('已结清').first().click();
  const list = page.locator('app-income-list');
  await expect(list.getByText('相关收入')).toBeVisible();
  await expect(list.getByRole('button', { name: /查询|新建|菜单/ })).toHaveCount(0);
  await list.locator('kiv-list-row').first().click();
  await page.getByLabel('备注').fill('现金已点');
  await page.getByRole('button', { name: '保存' }).click();
  // The watch began before the page was opened, so the count covers the whole test. Waiting for it
  // makes sure the opener has asked again after the correction before the income queries are
  // counted.
  await expect.poll(() => settlements.length).toBe(4);
  await expect(list.locator('kiv-list-row').first()).toBeVisible();
  expect(queries).toHaveLength(1);
  expect(queries[0]).toMatchObject({ objectType: 12100, objectId: expect.anything(), branchId: 1 });
  // Without a starting time, incomes of the settlement are not cut off by a period.
  expect(queries[0]).not.toHaveProperty('operationTimeFrom');
});
