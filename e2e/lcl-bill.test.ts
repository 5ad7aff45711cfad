/*
 * Fills in and corrects bills with several lines of cargo, and checks the sums on the screen
 * against the request that stores them. Most tests open a new or a stored bill, change some
 * figures and compare the first entry of `sent`, with the bill under `bill` and its lines under
 * `cargoList`. Answers are changed before the client or the bill is opened, as they are read only
 * then. The figures follow one pattern: fees add up to the charge, unless an agreed amount stands
 * in its place.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Clerk } from './support';

const form = (clerk: Clerk): Locator => clerk.page.locator('app-create-or-edit-lcl-bill');
/**
 * Exact, since labels contain one another: 运单号 would otherwise also find a longer label with these
 * characters.
 */
const field = (clerk: Clerk, label: string): Locator => form(clerk).getByLabel(label, { exact: true });
/** The unit of a figure is part of its label. */
const cargo = (clerk: Clerk, position: number, label: string): Locator =>
  clerk.page
    .locator('lcl-bill-cargoes details')
    .nth(position)
    .getByLabel(new RegExp(`^\\s*${label}\\s*[吨方]?\\s*$`));
const save = (clerk: Clerk): Locator => clerk.page.getByRole('button', { name: '保存' });

async function openNew(clerk: Clerk): Promise<void> {
  await clerk.open();
  await clerk.page.getByRole('button', { name: '新建', exact: true }).click();
  await clerk.page.locator('ion-action-sheet').getByRole('button', { name: '新建零担运单' }).click();
  await expect(save(clerk)).toBeVisible();
}

/** The second bill of the samples has cargo lines. */
async function openStored(clerk: Clerk, position = 1): Promise<void> {
  // Positions count from zero, here as in `cargo`.
  await clerk.bills.nth(position).getByText('单号').click();
  await expect(save(clerk)).toBeVisible();
}

test('a new bill with two cargo lines stands in the list and comes back whole', async ({ clerk, page }) => {
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await openNew(clerk);
  await field(clerk, '发货方').fill('苏州新港贸易');
  await cargo(clerk, 0, '品名').fill('玻璃器皿');
  await cargo(clerk, 0, '体积').fill('2.5');
  await cargo(clerk, 0, '运输费单价').fill('120');
  await page.getByRole('button', { name: '添加货物' }).click();
  await expect(cargo(clerk, 1, '品名')).toBeFocused();
  await cargo(clerk, 1, '件数').fill('4');
  // Typed key by key, as a clerk would, to leave something in the field that is no number.
  await cargo(clerk, 1, '送货费').pressSequentially('35-5');
  await save(clerk).click();
  await expect(clerk.dialog('请输入正确的数字！')).toBeVisible();
  await clerk.answer('确定');
  await cargo(clerk, 1, '送货费').fill('35.5');
  // This third line stays empty. It neither stops the save nor gets stored, as the two lines
  // expected below show.
  await page.getByRole('button', { name: '添加货物' }).click();
  await save(clerk).click();
  // The message counts lines from one, so 货物2 is the line at position 1.
  await expect(clerk.dialog('货物2：品名是必填项！')).toBeVisible();
  await clerk.answer('确定');
  await expect(cargo(clerk, 1, '品名')).toBeFocused();
  await cargo(clerk, 1, '品名').fill('茶叶');
  await save(clerk).click();

  await expect(clerk.bills.first()).toContainText('玻璃器皿、茶叶');
  await expect(clerk.bills.first()).toContainText('335.5');
  // The two attempts that ended in a dialog sent nothing.
  expect(sent).toHaveLength(1);
  expect(sent[0]['cargoList']).toHaveLength(2);
  const { billNumber } = sent[0]['bill'];
  // 2.5 at 120 makes 300, and 35.5 for the delivery gives 335.5. The cargo number ends with the
  // pieces, 4 here, as the first line was given no count.
  expect(sent[0]['bill']).toMatchObject({
    charge1: 335.5,
    paymentMode: 1,
    cargoNumber: billNumber + '-4',
    startingStationId: 1,
  });

  // The new bill stands first in the list.
  await openStored(clerk, 0);
  await expect(field(clerk, '发货方')).toHaveValue('苏州新港贸易');
  await expect(cargo(clerk, 0, '运输费')).toHaveValue('300');
  await expect(cargo(clerk, 1, '件数')).toHaveValue('4');
  await expect(page.locator('lcl-bill-cargo')).toHaveCount(2);
  await expect(form(clerk).locator('ion-footer')).toContainText('运费合计 335.5');
});

test('a count typed right before the tap is stored, and everything else goes back as it came', async ({ clerk }) => {
  let stored: Record<string, any> = {};
  await clerk.change('Bill/GetLCLBillForEdit', (result) => {
    Object.assign(result['bill'], {
      startingStationId: 99,
      startingPlace: '昆山市',
      charge1: 170,
      cost7: 12.5,
      senderStreetCode: '310118001',
    });
    Object.assign(result['cargoList'][0], { cargoProperty3: 'x', length: 1.25 });
    // A copy taken after the changes above, so it holds what the form receives.
    stored = structuredClone(result);
  });
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await clerk.open();
  await openStored(clerk);
  await expect(form(clerk).getByRole('button', { name: '发站' })).toContainText('昆山市');
  // Adds a digit to the count that is there, where `fill` would replace it.
  await cargo(clerk, 0, '件数').pressSequentially('7');
  // Clicked from within the page, which leaves the focus in the count: the save can't rely on the
  // field being left first.
  await save(clerk).evaluate((button: HTMLElement) => button.click());
  await expect(form(clerk)).toHaveCount(0);

  // A text is joined here, not a sum: 10 becomes '107' and then 107.
  const numberOfPackage = Number(stored['cargoList'][0].numberOfPackage + '7');
  const { cargoNumber, numberOfPackage: packages, ...bill } = sent[0]['bill'];
  // The other lines count one piece each. With two lines and 107 in the first, the bill has 107 +
  // 2 - 1 = 108.
  expect(packages).toBe(numberOfPackage + stored['cargoList'].length - 1);
  expect(cargoNumber).toMatch(new RegExp(`-${packages}$`));
  // The loop below compares only what was sent, so a bill that lost its fields would pass without
  // this.
  expect(Object.keys(bill).length).toBeGreaterThan(40);
  for (const [name, value] of Object.entries(bill)) expect(value, name).toEqual(stored['bill'][name]);
  expect(bill).toMatchObject({
    startingStationId: 99,
    startingPlace: '昆山市',
    charge1: 170,
    cost7: 12.5,
    senderStreetCode: '310118001',
  });
  const { creator, creationTime, ...line } = stored['cargoList'][0]; // eslint-disable-line @typescript-eslint/no-unused-vars -- the server's own
  expect(sent[0]['cargoList'][0]).toMatchObject({ ...line, numberOfPackage });
});

test('a charge that was agreed on after a cargo line went is stored as the screen shows it', async ({ clerk }) => {
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await clerk.open();
  await openStored(clerk);
  // A line without its name drops out. The amount typed next has to outlast the new sum this
  // causes.
  await cargo(clerk, 0, '品名').fill('');
  await field(clerk, '现付').fill('50');
  await save(clerk).click();
  await expect(form(clerk)).toHaveCount(0);
  expect(sent[0]['bill']).toMatchObject({ charge1: 50 });
});

test('a lump sum is charged as it was agreed on, whatever the goods weigh and however many pay', async ({ clerk }) => {
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await openNew(clerk);
  await cargo(clerk, 0, '品名').fill('茶叶');
  await clerk.choose('计费单位', '千克');
  // The order matters: the agreed 420 comes after the unit price and before the weight. 0.3 tons
  // are 300 kilograms, and 300 at 1.2 would make 360, which must not replace the 420.
  for (const [label, figure] of ['运输费单价 1.2', '运输费 420', '毛重 0.3'].map((entry) => entry.split(' '))) {
    await cargo(clerk, 0, label).pressSequentially(figure);
    await clerk.page.waitForTimeout(600); // the clerk looks at the customer
  }
  await expect(cargo(clerk, 0, '计费数量')).toHaveValue('300');
  // Several ways to pay need a split, and the whole amount starts out under 现付.
  await clerk.choose('付款方式', '多种付款');
  await expect(field(clerk, '现付')).toHaveValue('420');
  await save(clerk).click();
  await expect(form(clerk)).toHaveCount(0);
  expect(sent[0]['bill']).toMatchObject({ paymentMode: 0, charge1: 420 });
  expect(sent[0]['cargoList'][0]).toMatchObject({ fee1: 420, feeAmount: 420 });
});

test('payment modes move the fee total, stations write and lock their places', async ({ clerk }) => {
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await clerk.open();
  await openStored(clerk);
  // Read before the mode changes, since the total moves to the other field.
  const total = await field(clerk, '现付').inputValue();
  await clerk.choose('付款方式', '到付');
  await expect(field(clerk, '到付')).toHaveValue(total);
  await expect(field(clerk, '现付')).toBeDisabled();

  await clerk.choose('到站', '无');
  await field(clerk, '目的地').fill('佛山市');
  await clerk.choose('发站', '广州白云网点');
  // Both stations are now the same, which the save refuses.
  await clerk.choose('到站', '广州白云网点');
  await save(clerk).click();
  await expect(clerk.dialog('发站和到站不能相同')).toBeVisible();
  await clerk.answer('确定');
  await clerk.choose('到站', '无');
  // The station had written its own name here, so the place is typed again after 无.
  await field(clerk, '目的地').fill('佛山市');
  await save(clerk).click();
  await expect.poll(() => sent.length).toBe(1);
  const { bill } = sent[0];
  expect(bill).toMatchObject({
    charge2: Number(total),
    startingStationId: 2,
    startingPlace: '广州白云网点',
    endPlace: '佛山市',
  });
  // Fields that are merely absent don't trouble `toMatchObject`, so they are looked for by
  // themselves. `charge1` is gone because the total moved to `charge2`.
  for (const absent of ['charge1', 'endStationId', 'routingStationId']) expect(bill).not.toHaveProperty(absent);
});

test('a cargo number follows the bill’s with the next change of the cargo, and one without it is left alone', async ({
  clerk,
  page,
}) => {
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await clerk.open();
  await openStored(clerk);
  await field(clerk, '运单号').fill('N1');
  await cargo(clerk, 0, '体积').fill('7');
  // The new bill number alone isn't what is waited for: the cargo number takes it over with the
  // change of the volume.
  await expect(field(clerk, '货号')).toHaveValue('N1-3');
  await field(clerk, '运单号').fill('N2');
  // X9 doesn't contain the bill's number, so from here on it counts as the clerk's own.
  await field(clerk, '货号').fill('X9');
  await form(clerk).getByRole('button', { name: '业务时间' }).click();
  const days = page.locator('ion-datetime .calendar-month:nth-child(2) .calendar-day:enabled');
  // A day other than the chosen one, or the time wouldn't change at all.
  await days.and(page.locator(':not(.calendar-day-active)')).first().click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.locator('ion-datetime')).toHaveCount(0);
  await cargo(clerk, 0, '体积').fill('8');
  // The footer shows that the new volume has been worked in. Without this wait, X9 could be
  // checked before anything had a chance to replace it.
  await expect(form(clerk).locator('ion-footer')).toContainText('体积 8');
  await expect(field(clerk, '货号')).toHaveValue('X9');
  await field(clerk, '运单号').fill('');
  await cargo(clerk, 0, '件数').fill('5');
  // 5 pieces in the first line and one in the other.
  await expect(form(clerk).locator('ion-footer')).toContainText('件数 6');
  await save(clerk).click();
  await expect.poll(() => sent.length).toBe(1);
  expect(sent[0]['bill'].cargoNumber).toBe('X9');
});

test('agreed amounts stay through corrections and slips, and every fee that stands there is charged', async ({
  clerk,
}) => {
  await clerk.change('Bill/GetLCLBillForEdit', (result) => {
    const [{ id, row, cargoName }, other] = result['cargoList'];
    // 12345 at 0.24 would be 2962.8, so the 3000 below is an agreed fee. The charge of 2900 is
    // agreed as well, as the fees come to 3000 + 45.05 = 3045.05.
    const weight = { chargeUnit: 4, grossWeight: 12.345, chargeAmount: 12345 };
    const fees = { fee1: 3000, fee1UnitPrice: 0.24, feeAmount: 3000, feeAmountUnitPrice: 0.24 };
    // Some clients store fees without their total.
    const untotalled = { id: other.id, row: other.row, cargoName: '配件', fee1: 45.05 };
    result['cargoList'] = [{ id, row, cargoName, numberOfPackage: 40, ...weight, ...fees }, untotalled];
    result['bill'].charge1 = 2900;
  });
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  await clerk.open();
  await openStored(clerk);
  const total = form(clerk).locator('ion-footer');
  await cargo(clerk, 0, '件数').fill('48');
  await expect(total).toContainText('件数 48');
  // A new count changes no fee, so the agreed charge stays.
  await expect(field(clerk, '现付')).toHaveValue('2900');

  await cargo(clerk, 0, '送货费').fill('5');
  // A new fee ends the agreement: 3000 + 5 + 45.05, with the line that has no total of its own
  // included.
  await expect(field(clerk, '现付')).toHaveValue('3050.05');
  await cargo(clerk, 0, '送货费').fill('');
  // With the slip undone the fees are what they were, and the agreed charge returns instead of
  // 3045.05.
  await expect(field(clerk, '现付')).toHaveValue('2900');

  await cargo(clerk, 0, '提货费单价').fill('0.01');
  // 12345 at 0.01 is 123.45, on top of 3045.05.
  await expect(field(clerk, '现付')).toHaveValue('3168.5');
  // Clearing the unit price leaves the fee of 3000 standing.
  await cargo(clerk, 0, '运输费单价').fill('');
  await cargo(clerk, 0, '提货费').fill('31.88');
  // 3000 + 31.88 + 45.05 = 3076.93. The line's own total, checked below, leaves out the 45.05 of
  // the other line.
  await expect(total).toContainText('运费合计 3076.93');
  await save(clerk).click();
  await expect(form(clerk)).toHaveCount(0);
  expect(sent[0]['bill'].charge1).toBe(3076.93);
  expect(sent[0]['cargoList'][0]).toMatchObject({ fee1: 3000, feeAmount: 3031.88 });
});

test('a refused save keeps the entries, and two taps on the next one make one bill', async ({ clerk, page }) => {
  await clerk.refuse('Bill/CreateOrUpdateLCLBill', '保存失败', '该客户已停用');
  // Set before the client starts, as the setting is read with the configuration. It gives cargo
  // numbers that begin with a date and time.
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.CargoNumberType'] = '2';
  });
  await openNew(clerk);
  await cargo(clerk, 0, '品名').fill('玻璃器皿');
  await cargo(clerk, 0, '运输费').fill('88');
  await save(clerk).click();
  await expect(clerk.dialog('该客户已停用')).toBeVisible();
  // The waiting sign has to go with the refusal, or it would cover the form.
  await expect(page.locator('.kiv-loading')).toHaveCount(0);
  await clerk.answer('确定');
  await expect(cargo(clerk, 0, '运输费')).toHaveValue('88');

  await clerk.restore('Bill/CreateOrUpdateLCLBill');
  await field(clerk, '运单号').fill('SH260999');
  // Watched only from here, so the refused attempt isn't in the count.
  const sent = clerk.watch('Bill/CreateOrUpdateLCLBill');
  // Both clicks happen in one go inside the page, before an answer to the first could arrive or
  // the button be drawn anew.
  await save(clerk).evaluate((button: HTMLElement) => [button, button].forEach((tapped) => tapped.click()));
  await expect(page.getByText('运单号 SH260999 已更新为')).toBeVisible();
  await expect(clerk.bills.first()).toContainText('玻璃器皿');
  expect(sent).toHaveLength(1);
  expect(sent[0]['bill']).toMatchObject({ charge1: 88 });
  expect(sent[0]['bill'].cargoNumber).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d-/);
});

test('among many lines of cargo a folded one opens, and a new one without a name is found', async ({ clerk, page }) => {
  await clerk.change('Bill/GetLCLBillForEdit', (result) => {
    const [line] = result['cargoList'];
    // Five copies of one line, told apart by id and name, are enough for the form to fold them.
    result['cargoList'] = [1, 2, 3, 4, 5].map((id) => ({ ...line, id, cargoName: '茶叶' + id }));
  });
  await clerk.open();
  await openStored(clerk);
  await page.getByText('茶叶5').click();
  await expect(cargo(clerk, 4, '品名')).toHaveValue('茶叶5');
  await page.getByRole('button', { name: '添加货物' }).click();
  // The new line opens with the focus in its name, though the others are folded.
  await expect(cargo(clerk, 5, '品名')).toBeFocused();
  await cargo(clerk, 5, '件数').fill('4');
  await save(clerk).click();
  await expect(clerk.dialog('货物6：品名是必填项！')).toBeVisible();
  await clerk.answer('确定');
  await expect(cargo(clerk, 5, '品名')).toBeFocused();
});

test('a layout that hides the names of the cargo keeps no bill from being saved', async ({ clerk, page }) => {
  const hidden = [{ title: 'CargoName' }, { title: 'Packing' }];
  const layout = { update: '2026-01-01T00:00:00+08:00', columnsShow: [{ title: 'Volume' }], columnsHide: hidden };
  // The layout is a JSON text within the JSON answer, as the form settings are.
  await page.route('**/GetCustomizedColumnSetting*', (route) =>
    route.fulfill({ json: { __abp: true, success: true, result: JSON.stringify(layout) } }),
  );
  await openNew(clerk);
  await cargo(clerk, 0, '体积').fill('2');
  await save(clerk).click();
  await clerk.answer('确定');
  // The name is hidden by the layout, but the failed save has to show it and put the focus there,
  // or the clerk couldn't fill in what is asked for.
  await expect(cargo(clerk, 0, '品名')).toBeFocused();
  // Typed to whatever has the focus, which proves that the field can really be used.
  await page.keyboard.type('茶叶');
  await save(clerk).click();
  await expect(clerk.bills.first()).toContainText('茶叶');
});

test('a bill that cannot be loaded says why and closes', async ({ clerk }) => {
  await clerk.refuse('Bill/GetLCLBillForEdit', '记录不存在或已被删除');
  await clerk.open();
  await clerk.bills.nth(1).getByText('单号').click();
  await expect(clerk.dialog('记录不存在或已被删除')).toBeVisible();
  // The form has to be gone while the message is still unanswered.
  await expect(form(clerk)).toHaveCount(0);
});
