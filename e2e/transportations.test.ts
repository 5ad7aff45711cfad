/*
 * These browser tests plan, change, copy and look at trips, and compare what the form shows with
 * what is sent to the server. Small helpers find the form, its fields and the list rows, and bring
 * a test to the open list or to a new form. Most of the checks are about money: totals, who pays,
 * and which costs may still change. Since saved trips are compared by the watched request, a field
 * that should be absent is tested as such, next to those with values.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Clerk } from './support';

/**
 * A locator searches the page anew at each use, so the helpers stay valid when the form is closed
 * and opened again.
 */
const form = (clerk: Clerk): Locator => clerk.page.locator('app-create-or-edit-transportation');
/**
 * The exact match is needed because labels contain each other: 现付运费 is also the beginning of
 * 现付运费付款单位.
 */
const field = (clerk: Clerk, label: string): Locator => form(clerk).getByLabel(label, { exact: true });
const rows = (clerk: Clerk): Locator => clerk.page.locator('kiv-list-row');
const save = (clerk: Clerk): Locator => clerk.page.getByRole('button', { name: '保存' });

async function openList(clerk: Clerk): Promise<void> {
  await clerk.open('/app/main/transportations');
  await expect(rows(clerk).first()).toBeVisible();
}
async function openNew(clerk: Clerk): Promise<void> {
  await openList(clerk);
  await clerk.page.getByRole('button', { name: '新建', exact: true }).click();
  await expect(save(clerk)).toBeVisible();
}
/**
 * Presses save, expects the given message and closes it. The form stays open with its input, so a
 * test can correct one thing after another and call this again.
 */
async function refused(clerk: Clerk, message: string): Promise<void> {
  await save(clerk).click();
  await expect(clerk.dialog(message)).toBeVisible();
  await clerk.answer('确定');
}

test('a trip is planned with its stations and costs, and stands in the list', async ({ clerk, page }) => {
  const sent = clerk.watch('Transportation/CreateOrUpdateTransportation');
  await openNew(clerk);
  // With no station chosen, the place of departure can be written by hand. The request must then
  // carry no `startingStationId`.
  await clerk.choose('发站', '无');
  await field(clerk, '始发地').fill('昆山工厂');
  await clerk.choose('业务类型', '接货');
  // Choosing 接货 has filled in the station of arrival by itself; the test doesn't touch that row
  // before.
  await expect(form(clerk).getByRole('button', { name: '到站' })).toContainText('上海青浦网点');
  await form(clerk).getByLabel('运输名称').fill('沪C·10001');
  await field(clerk, '现付运费').fill('0.1');
  await field(clerk, '到付运费').fill('0.2');
  // In floating point, 0.1 + 0.2 gives 0.30000000000000004, so the total has to be rounded before
  // it is shown.
  await expect(form(clerk).getByText('成本(合计 0.3 元)')).toBeVisible();

  await refused(clerk, '现付运费付款单位是必填项！');
  await clerk.choose('现付运费付款单位', '本网点');
  await clerk.choose('到付运费付款单位', '司机');
  await refused(clerk, '费用备注是必填项！');
  await expect(field(clerk, '费用备注')).toBeFocused();
  await field(clerk, '费用备注').fill('含过路费');
  await field(clerk, '信息费').pressSequentially('1-2');
  await refused(clerk, '信息费：请输入正确的数字！');
  await field(clerk, '信息费').fill('');
  // Another sum that isn't exact: 0.1 + 0.7 gives 0.7999999999999999, while the request must carry
  // 0.8.
  await field(clerk, '到付运费').fill('0.7');
  // Both clicks happen in one go inside the page, before it can redraw or disable the button.
  // Still only one request may go out, or the trip would be stored twice.
  await save(clerk).evaluate((button: HTMLElement) => [button, button].forEach((tapped) => tapped.click()));

  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(rows(clerk).first()).toContainText('公路 沪C·10001');
  await expect(rows(clerk).first()).toContainText('昆山工厂 → 上海青浦网点');
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({ branchId: 1, endStationId: 1, passThroughES: true, cost2: 0.7, costAmount: 0.8 });
  for (const absent of ['startingStationId', 'passThroughSS', 'cost5']) expect(sent[0]).not.toHaveProperty(absent);
});

test('a stored trip changes in its row, and goes back whole', async ({ clerk, page }) => {
  // The total of 130 is made up of 90 for 现付运费 and the added 40 of `cost9`. The test doesn't edit
  // `truckId` and `ssSealNumber`, so they have to come back in the request unchanged.
  await clerk.change('Transportation/GetTransportationForEdit', (trip) =>
    Object.assign(trip, { cost9: 40, paymentUnit9: 1, costAmount: 130, truckId: 77, ssSealNumber: 'F-1' }),
  );
  const [queries, sent] = ['GetTransportations', 'CreateOrUpdateTransportation'].map((name) => clerk.watch(name));
  await openList(clerk);
  await rows(clerk).first().click();
  await clerk.choose('运输类型', '公路');
  await field(clerk, '现付运费').fill('100');
  // 现付运费 goes from 90 to 100 and `cost9` still counts with its 40, hence 140.
  await expect(form(clerk).getByText('成本(合计 140 元)')).toBeVisible();
  await form(clerk).getByLabel('运输名称').fill('沪C·10002');
  await save(clerk).click();
  await expect(rows(clerk).first()).toContainText('沪C·10002');
  // Requests without a `skipCount` are those for the first page. There is just the one from
  // opening the list, so the save has changed the row in place and not loaded the list again.
  expect(queries.filter(({ skipCount }) => !skipCount)).toHaveLength(1);
  expect(sent[0]).toMatchObject({ cost1: 100, cost9: 40, costAmount: 140, truckId: 77, ssSealNumber: 'F-1' });

  await rows(clerk).first().click();
  await clerk.choose('运输类型', '铁路');
  await expect(field(clerk, '现付运费')).toHaveCount(0);
  await field(clerk, '铁路运费').fill('800');
  await clerk.choose('铁路运费付款单位', '本网点');
  await clerk.choose('发站', '广州白云网点');
  await clerk.choose('到站', '广州白云网点');
  await refused(clerk, '发站和到站不能相同！');
  await clerk.choose('到站', '无');
  await save(clerk).click();
  await expect(rows(clerk).first()).toContainText('铁路 沪C·10002');
  // The change to rail drops the road costs of 100 and 40 instead of merely hiding them. The total
  // is 800, and the remark on the costs is emptied.
  expect(sent[1]).toMatchObject({ cost7: 800, costAmount: 800, costRemark: '' });
  for (const absent of ['cost1', 'cost9', 'endStationId']) expect(sent[1]).not.toHaveProperty(absent);

  await rows(clerk).first().getByRole('button', { name: '详情' }).click();
  await expect(page.locator('transportation-detail')).toContainText('成本(合计 800 元)');
});

test('an order of the freight platform fills the trip, with the times and amounts that it names', async ({ clerk }) => {
  const order = { truckNumber: '沪A·D8826', protocolInfo: { arriveMoney: 450000, loadTime: '2026-12-01T01:30:00Z' } };
  const asked: string[] = [];
  await clerk.page.route('**/YunManMan/GetOrderDetailByOrderId*', (route) => {
    asked.push(new URL(route.request().url()).search);
    // The number is noted before the answer is chosen: at the first call `asked` has one entry and
    // the result is null, from the second call on the order is found.
    return route.fulfill({ json: { __abp: true, success: true, result: asked.length > 1 ? order : null } });
  });
  await openNew(clerk);
  const copy = form(clerk).getByRole('button', { name: '复制订单' });
  // The button for copying isn't offered for this number with a leading zero; it appears for the
  // longer one below.
  await form(clerk).getByLabel('外部单号').fill('012345');
  await expect(copy).toHaveCount(0);
  await form(clerk).getByLabel('外部单号').fill('12345678901234567');
  await copy.click();
  await expect(clerk.dialog('没有找到此订单。')).toBeVisible();
  await clerk.answer('确定');
  await copy.click();
  await expect(form(clerk).getByLabel('运输名称')).toHaveValue('沪A·D8826');
  // The platform gives the amount in hundredths: 450000 becomes 4500 in the form.
  await expect(field(clerk, '到付运费')).toHaveValue('4500');
  await expect(form(clerk).getByText('成本(合计 4500 元)')).toBeVisible();
  await expect(form(clerk).getByRole('button', { name: '到达时间' })).toContainText('2026-12-01');
  // This number is too long for a JavaScript number, which would turn it into 12345678901234568.
  // So it has to stay text all the way to the address.
  expect(asked[1]).toBe('?orderId=12345678901234567');
});

test('the costs of a checked bill stay, whatever is copied', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.CheckedBillIsReadOnly'] = 'true';
  });
  await clerk.change('Bill/GetBillForEdit', (bill) => Object.assign(bill, { isChecked: true }));
  await clerk.change('Transportation/GetTransportationForEdit', (trip) =>
    Object.assign(trip, { billId: 500, externalNumber: '10086001' }),
  );
  await openList(clerk);
  await rows(clerk).first().click();
  await expect(form(clerk).getByText('成本(合计 90 元)')).toBeVisible();
  await form(clerk).getByRole('button', { name: '复制订单' }).click();
  // The contact comes with the copied order, so its arrival proves that the copy is done. Checked
  // earlier, the unchanged total of 90 would say nothing.
  await expect(form(clerk).getByLabel('联系人')).toHaveValue('周大勇');
  await expect(form(clerk).getByText('成本(合计 90 元)')).toBeVisible();
  await expect(field(clerk, '现付运费')).toHaveCount(0);

  await page.getByRole('button', { name: '返回' }).click();
  await clerk.answer('确定');
  await expect(form(clerk)).toHaveCount(0);
  // Opened again, the trip belongs to branch 2. It can be read, but neither saved nor filled from
  // an order, while its settlement stays within reach.
  await clerk.change('Transportation/GetTransportationForEdit', (trip) => Object.assign(trip, { branchId: 2 }));
  await rows(clerk).first().click();
  await expect(form(clerk).getByText('周大勇')).toBeVisible();
  await expect(save(clerk)).toHaveCount(0);
  await expect(form(clerk).getByRole('button', { name: '复制订单' })).toHaveCount(0);
  const settlement = form(clerk).getByRole('button', { name: '结算单' });
  // Scripts are slowed down from here on, so that code loaded for the settlement takes a second
  // and the press on the back button falls into that time.
  await page.route('**/*.js', async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await settlement.click();
  await page.getByRole('button', { name: '返回' }).click({ force: true }); // too early: the settlement is on its way
  await expect(page.locator('app-edit-settlement')).toContainText('现付运费');
  await page.getByRole('button', { name: '返回' }).last().click();
  // The trip is still open beneath the settlement, so the early press on the back button has not
  // closed it behind the clerk's back.
  await expect(settlement).toBeVisible();
});

test('the cargo of a trip opens at its button, and not the trip', async ({ clerk, page }) => {
  const asked = clerk.watch('PositionCargoBill/GetPositionCargoBills');
  await openList(clerk);
  await rows(clerk).nth(1).getByRole('button', { name: '清单' }).click();
  await expect(page.locator('ion-title').filter({ hasText: '运输清单 (' })).toBeVisible();
  await expect(form(clerk)).toHaveCount(0);
  expect(asked[0]['objectPosition']).toMatchObject({ positionType: 7, positionId: expect.any(Number) });
});

test('the trips of one service are named after it, and the menu leads from them to all trips', async ({
  clerk,
  page,
}) => {
  const asked = clerk.watch('Transportation/GetTransportations');
  const title = page.locator('app-transportation-list ion-title');
  await clerk.open('/app/main/transportations?transportationServiceType=2&esQuery=true');
  await expect(title).toContainText('接货 (');
  // Refused just before the change of list, so that the new query fails. The old rows must go
  // then, as they would stand under a title they don't belong to.
  await clerk.refuse('Transportation/GetTransportations', '服务器忙');
  await clerk.openMenu();
  await page.locator('ion-menu').getByText('运输单', { exact: true }).click();
  await clerk.answer('确定');
  await expect(rows(clerk)).toHaveCount(0);
  await clerk.restore('Transportation/GetTransportations');
  await page.getByRole('button', { name: '重试' }).click();
  await expect(title).toContainText('运输单 (');
  const lists = asked.filter(({ skipCount }) => !skipCount);
  // The three first pages are the opening, the refused change and the retry. The retry repeats the
  // query for all trips and doesn't fall back to service 2. The values from the address arrive as
  // a number and a boolean, not as text.
  expect(lists.map((input) => [input['transportationServiceType'], input['esQuery']])).toEqual([
    [2, true],
    [undefined, false],
    [undefined, false],
  ]);
});
