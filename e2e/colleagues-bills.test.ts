/*
 * Lets a clerk work in an open form while a colleague stores something else in the same record,
 * then saves and checks what is asked, told and finally stored. Most tests open the record, type,
 * let the colleague save, save themselves and read the record back from the server. The order
 * matters: the colleague's save has to come after the form was loaded, otherwise there is nothing
 * to merge. Changes that don't touch each other are combined and amounts worked out anew, while
 * real conflicts bring a question that is answered with the stored or the own value. Lost answers
 * are a case of their own, because the server has then stored what the form believes unsaved.
 */
import { expect, test, type Clerk } from './support';
import {
  colleagueSavesBill,
  field,
  loseAnswer,
  open,
  openLclBill,
  question,
  readBill,
  save,
  saved,
  typeFee,
} from './two-people';

// Two people at one bill, offer, order or trip: what belongs together stays together.

const openOffer = (clerk: Clerk) => open(clerk, '/app/main/offers', 'BJ260003', 'Offer');

// The gross profit belongs to the prices that are stored with it.
test('the profit of an offer is right when it was checked after a price was typed', async ({ clerk, page }) => {
  const id = await openOffer(clerk);
  await field(clerk, '运输费单价').fill('999');
  // The total of 1029 contains the 999 just typed, so the form had worked with the new price
  // before the check.
  await expect(page.getByText('(合计 1029 元/方)')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(page.getByText(/已检查 admin/)).toBeVisible();
  await save(clerk).click();
  await saved(clerk);
  // Read from the server and not from the screen, since the three stored values have to fit each
  // other.
  const { feeAmountUnitPrice, costAmountUnitPrice, grossProfitUnitPrice } = await clerk.colleague(
    `Offer/GetOfferForEdit?Id=${id}`,
  );
  expect(grossProfitUnitPrice).toBe(feeAmountUnitPrice - costAmountUnitPrice);
});

// Whoever pays, the charge is the total of the fees.
test('a bill is charged when one changes who pays and the other adds a fee', async ({ clerk }) => {
  await openLclBill(clerk);
  await clerk.choose('付款方式', '到付');
  // The bill starts with fees and a prepaid charge of 217, and the colleague's tea line raises
  // both to 267. The clerk has only moved the payment to the receiver, so charge2 must become 267,
  // not the 217 on the clerk's screen.
  await colleagueSavesBill(clerk, ({ bill, cargoList }) => ({
    bill: { ...bill, charge1: 267 },
    cargoList: [...cargoList, { cargoName: '茶叶', fee1: 50, feeAmount: 50 }],
  }));
  await save(clerk).click();
  await saved(clerk);
  expect((await readBill(clerk)).bill).toMatchObject({ paymentMode: 2, feeAmount: 267, charge2: 267 });
});

test('a bill is charged in full when one adds a fee and the other changes who pays', async ({ clerk }) => {
  await openLclBill(clerk);
  // 77 is added to the 217 of the bill, which gives 294. The colleague has meanwhile moved only
  // the old 217 to charge2, so that charge has to be raised as well.
  await typeFee(clerk, '77', '294');
  await colleagueSavesBill(clerk, ({ bill }) => ({ bill: { ...bill, paymentMode: 2, charge1: null, charge2: 217 } }));
  await save(clerk).click();
  await saved(clerk);
  expect((await readBill(clerk)).bill).toMatchObject({ paymentMode: 2, feeAmount: 294, charge2: 294 });
});

for (const [decision, charge] of [
  ['采用已存的', 200],
  ['保存我填写的', 217],
] as const)
  test(`a charge that was agreed on doesn’t go unasked when somebody else pays it: ${decision}`, async ({ clerk }) => {
    await openLclBill(clerk);
    await clerk.choose('付款方式', '到付');
    // The fees stay at 217 but the charge is lowered to 200, which no sum explains. Moving it to
    // another payer could lose the reduction, so the form must ask: the stored answer gives
    // charge2 200, the own one 217.
    await colleagueSavesBill(clerk, ({ bill }) => ({ bill: { ...bill, charge1: 200 } }));
    await save(clerk).click();
    await expect(clerk.dialog(question)).toContainText('200');
    await clerk.answer(decision);
    await saved(clerk);
    expect((await readBill(clerk)).bill).toMatchObject({ paymentMode: 2, feeAmount: 217, charge2: charge });
  });

// Whoever saves first, a price and what it is for come to a fee.
for (const [label, entry, theirs] of [
  ['运输费单价', '10', { numberOfPackage: 3, chargeAmount: 3 }],
  ['件数', '3', { fee1UnitPrice: 10, fee1: 0, feeAmount: 0 }],
] as const)
  test(`a cargo line that two people fill in is charged: ${label}`, async ({ clerk, page }) => {
    const blank = { cargoName: '茶叶', chargeUnit: 1 };
    // The line is stored before the form opens, so both people work on the same third line and
    // don't add one each.
    await colleagueSavesBill(clerk, ({ cargoList }) => ({ cargoList: [...cargoList, blank] }));
    await openLclBill(clerk);
    await page.locator('lcl-bill-cargo').nth(2).getByLabel(label, { exact: true }).fill(entry);
    await colleagueSavesBill(clerk, ({ cargoList: [first, second, third] }) => ({
      cargoList: [first, second, { ...third, ...theirs }],
    }));
    await save(clerk).click();
    await saved(clerk);
    const { bill, cargoList } = await readBill(clerk);
    expect(cargoList[2]).toMatchObject({ chargeAmount: 3, fee1UnitPrice: 10, fee1: 30, feeAmount: 30 });
    expect(bill).toMatchObject({ feeAmount: 247, charge1: 247 });
  });

// Both entries were right, and what they come to stood on nobody's screen.
const agreed = { fee1UnitPrice: 12, fee1: 420, feeAmount: 420 };
// With the volume at 350 the line costs 350 × 12 = 4200 and the bill 4417. If the price came from
// the colleague, the clerk's screen still said 217 and the message must tell the new charge. If
// the price was there before, the form could work out 4417 itself and the message stays short.
for (const [name, before, meanwhile, told] of [
  ['that two people have made', {}, agreed, '保存成功 应收金额 217 已更新为 4417'],
  ['that was typed at the last moment', agreed, undefined, '保存成功'],
] as const)
  test(`a save tells of a charge ${name} only what nobody has seen`, async ({ clerk, page }) => {
    const tea = { cargoName: '茶叶', chargeUnit: 3, volume: 35, chargeAmount: 35 };
    await colleagueSavesBill(clerk, ({ cargoList }) => ({ cargoList: [...cargoList, { ...tea, ...before }] }));
    await openLclBill(clerk);
    await page.locator('[data-row="Volume"] input').nth(2).fill('350');
    // In the second case nobody else saves, so the form has all that the result is made of.
    if (meanwhile)
      await colleagueSavesBill(clerk, ({ bill, cargoList: [first, second, third] }) => ({
        bill: { ...bill, charge1: 637 },
        cargoList: [first, second, { ...third, ...meanwhile }],
      }));
    await save(clerk).click();
    await expect(page.locator('ion-toast .toast-message')).toHaveText(told);
    expect((await readBill(clerk)).bill).toMatchObject({ feeAmount: 4417, charge1: 4417 });
  });

// With another way of payment nobody can enter this charge.
test('a charge that is locked by now is told as not saved', async ({ clerk }) => {
  await openLclBill(clerk);
  await field(clerk, '现付').fill('200');
  // The colleague's payment mode has emptied charge1, so the 200 typed there has no place any
  // more. The dialog names the row, so that the clerk knows which entry is lost.
  await colleagueSavesBill(clerk, ({ bill }) => ({ bill: { ...bill, paymentMode: 2, charge1: null, charge2: 217 } }));
  await save(clerk).click();
  await expect(clerk.dialog('修改没有保存：现付')).toBeVisible();
});

// The server takes every reply: the client must ask before it replaces a colleague's, which the customer may know.
test('a colleague’s reply to an order is not replaced without a word', async ({ clerk, page }) => {
  await clerk.open('/app/main/appointment-orders');
  await page.locator('kiv-list-row').first().click();
  await page.getByLabel('回复').fill('明天接货');
  // The colleague's reply is stored after the clerk opened the order, so the form can know of it
  // only by asking the server again before it sends its own.
  await clerk.colleague(`AppointmentOrder/ReplyAppointmentOrder?id=1&reply=${encodeURIComponent('后天接货')}`);
  await save(clerk).click();
  await expect(clerk.dialog('后天接货')).toBeVisible();
});

// Also where a row writes several fields the clerk is asked.
test('both have named somebody in charge of a trip', async ({ clerk }) => {
  const id = await open(clerk, '/app/main/transportations', '沪B·66120', 'Transportation');
  await field(clerk, '负责人').fill('张三');
  // Only the name is changed here, though the clerk's row writes more than that; one differing
  // field has to be enough for the question.
  await clerk.colleagueSaves('Transportation', id, { sdSupervisorName: '李四' });
  await save(clerk).click();
  await expect(clerk.dialog('李四')).toBeVisible();
});

// Deleted here and changed there is a difference too.
test('a cargo line that a colleague has changed is not deleted without a question', async ({ clerk, page }) => {
  await openLclBill(clerk);
  await page.getByRole('button', { name: '删除货物2' }).click();
  await clerk.answer('确定');
  // The colleague puts a fee of 900 on the line that the clerk has just removed. A silent delete
  // would take that fee with it.
  await colleagueSavesBill(clerk, ({ cargoList: [first, second] }) => ({
    cargoList: [first, { ...second, fee6: 900, feeAmount: 900 }],
  }));
  await save(clerk).click();
  await expect(clerk.dialog(question)).toBeVisible();
});

test('a new cargo line whose save got no answer stays unfolded while it is worked on', async ({ clerk, page }) => {
  await colleagueSavesBill(clerk, ({ cargoList }) => ({ cargoList: [...cargoList, { cargoName: '茶叶' }] }));
  await openLclBill(clerk);
  await page.getByRole('button', { name: '添加货物' }).click();
  // Three lines are stored by now, so the new one is the fourth. Waiting for its button makes sure
  // that the last name field belongs to it.
  await expect(page.getByRole('button', { name: '删除货物4' })).toBeVisible();
  const name = page.getByLabel('品名', { exact: true }).last();
  await name.fill('玻璃器皿');
  await loseAnswer(clerk, 'CreateOrUpdateLCLBill');
  await save(clerk).click();
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
  // The second save has to fail as well, because a successful one would close the form and there
  // would be no line left to look at.
  await clerk.refuse('Bill/CreateOrUpdateLCLBill', '该客户已停用');
  await save(clerk).click();
  await expect(clerk.dialog('该客户已停用')).toBeVisible();
  await expect(name).toBeVisible();
});

// The server has the line from the first save: it must not pass for a colleague's.
test('a new cargo line stays deleted when its first save got no answer', async ({ clerk, page }) => {
  await openLclBill(clerk);
  await page.getByRole('button', { name: '添加货物' }).click();
  await expect(page.getByRole('button', { name: '删除货物3' })).toBeVisible();
  await page.getByLabel('品名', { exact: true }).last().fill('茶叶');
  await loseAnswer(clerk, 'CreateOrUpdateLCLBill');
  // This save reaches the server and only its answer is lost. From here on the server has three
  // lines, while the form doesn't know that its own one was stored.
  await save(clerk).click();
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '删除货物3' }).click();
  await expect(clerk.dialog('茶叶')).toBeVisible();
  await clerk.answer('确定');
  await save(clerk).click();
  await saved(clerk);
  // Two lines are left only if the second save really removes the line from the server and neither
  // keeps it nor brings it back as somebody else's.
  expect((await readBill(clerk)).cargoList).toHaveLength(2);
});

// Changed by a colleague since then it is still that line.
for (const [name, removes] of [
  ['is there once', false],
  ['is not deleted unasked', true],
] as const)
  test(`a new cargo line whose save got no answer and that a colleague has changed ${name}`, async ({
    clerk,
    page,
  }) => {
    await openLclBill(clerk);
    await page.getByRole('button', { name: '添加货物' }).click();
    await expect(page.getByRole('button', { name: '删除货物3' })).toBeVisible();
    await page.getByLabel('品名', { exact: true }).last().fill('茶叶');
    await page.getByLabel('包装费', { exact: true }).last().fill('10');
    await loseAnswer(clerk, 'CreateOrUpdateLCLBill');
    await save(clerk).click();
    await expect(clerk.dialog('离线提示')).toBeVisible();
    await clerk.answer('确定');
    // Once the clerk leaves the line alone after the lost answer, once the clerk deletes it. In
    // both cases the colleague's 20 stands against what the clerk wants, and the question must
    // come up.
    if (removes) {
      await page.getByRole('button', { name: '删除货物3' }).click();
      await clerk.answer('确定');
    }
    // The server already has the line with the clerk's 10, so the colleague can change it as the
    // third one.
    await colleagueSavesBill(clerk, ({ cargoList: [first, second, third] }) => ({
      cargoList: [first, second, { ...third, fee6: 20, feeAmount: 20 }],
    }));
    await save(clerk).click();
    await expect(clerk.dialog(question)).toContainText('20');
    await clerk.answer('采用已存的');
    await saved(clerk);
    const { cargoList } = await readBill(clerk);
    // Exactly one line may follow the first two. Had the form not recognised its own line, there
    // would be two of them, one with 10 and one with 20.
    expect(cargoList.slice(2)).toMatchObject([{ cargoName: '茶叶', feeAmount: 20 }]);
  });

// A short trip empties the places beside its stations.
test('stations and places that a colleague has stored don’t go with another service unasked', async ({ clerk }) => {
  const id = await open(clerk, '/app/main/transportations', '沪B·66120', 'Transportation');
  // Choosing this service clears the places on the clerk's screen, and the colleague stores new
  // ones afterwards. Saving without a question would wipe them out.
  await clerk.choose('业务类型', '短驳');
  const theirs = { startingPlace: '昆山工厂', endStationId: 3, endPlace: '成都双流网点' };
  await clerk.colleagueSaves('Transportation', id, { startingStationId: null, ...theirs });
  await save(clerk).click();
  await expect(clerk.dialog(question)).toContainText('昆山工厂');
  await expect(clerk.dialog(question)).toContainText('成都双流网点');
  await clerk.answer('采用已存的');
  await saved(clerk);
  const stored = await clerk.colleague(`Transportation/GetTransportationForEdit?Id=${id}`);
  // The clerk's service stays although the stored places were taken: the answer covers the places
  // in conflict, not the rest of the entries.
  expect(stored).toMatchObject({ transportationServiceType: 4, ...theirs });
});

test('whoever takes the service that a colleague has stored gets its places too', async ({ clerk }) => {
  const id = await open(clerk, '/app/main/transportations', '沪B·66120', 'Transportation');
  const read = () => clerk.colleague(`Transportation/GetTransportationForEdit?Id=${id}`);
  // Read before anything is changed, as these are the values that the choice of the short trip
  // clears on the form.
  const { startingStationId, startingPlace, endStationId, endPlace } = await read();
  await clerk.choose('业务类型', '短驳');
  await clerk.colleagueSaves('Transportation', id, { transportationServiceType: 3 });
  await save(clerk).click();
  await clerk.answer('采用已存的');
  await saved(clerk);
  // Taking the stored service alone would leave the cleared places behind and store a trip of type
  // 3 without them.
  const stored = { transportationServiceType: 3, startingStationId, startingPlace, endStationId, endPlace };
  expect(await read()).toMatchObject(stored);
});

// A station and its place are one decision.
for (const [answer, stored] of [
  ['采用已存的', { endStationId: 2, endPlace: '广州白云网点' }],
  ['保存我填写的', { endStationId: null, endPlace: '珠海港' }],
] as const)
  test(`a station doesn’t get the place that was typed without one: ${answer}`, async ({ clerk }) => {
    const id = await open(clerk, '/app/main/offers', '珠海', 'Offer');
    await field(clerk, '目的地').fill('珠海港');
    await clerk.colleagueSaves('Offer', id, { endStationId: 2, endPlace: '广州白云网点' });
    await save(clerk).click();
    await expect(clerk.dialog(question)).toContainText('【目的地】 已存的：广州白云网点 我填写的：珠海港');
    await clerk.answer(answer);
    await saved(clerk);
    // An empty station may be absent from the answer, so a missing field is read as null before
    // the comparison.
    const { endStationId = null, endPlace } = await clerk.colleague(`Offer/GetOfferForEdit?Id=${id}`);
    expect({ endStationId, endPlace }).toEqual(stored);
  });

// "采用已存的" means all of it, also a charge that was agreed on.
test('whoever takes the stored fee gets the stored charge too', async ({ clerk }) => {
  await openLclBill(clerk);
  await typeFee(clerk, '77', '294');
  // The colleague's fee of 100 brings the total to 317, but the agreed charge is 300. The clerk's
  // 77 is in the same line and causes the question. Taking the stored side must leave the 300
  // alone and not raise it to the total.
  await colleagueSavesBill(clerk, ({ bill, cargoList: [first, ...others] }) => ({
    bill: { ...bill, charge1: 300 },
    cargoList: [{ ...first, fee6: 100, feeAmount: 317 }, ...others],
  }));
  await save(clerk).click();
  await clerk.answer('采用已存的');
  await saved(clerk);
  expect((await readBill(clerk)).bill).toMatchObject({ feeAmount: 317, charge1: 300 });
});

// The card shows what the server has.
for (const [name, fail] of Object.entries({
  'got no answer': (clerk: Clerk) => loseAnswer(clerk, 'Offer/Check'),
  'was refused because a colleague was quicker': async (clerk: Clerk) => {
    await clerk.colleague('Offer/Check?id=3');
    await clerk.refuse('Offer/Check', '报价单已检查');
  },
}))
  test(`a card shows the check that ${name}`, async ({ clerk, page }) => {
    await clerk.open('/app/main/offers');
    const card = page.locator('app-offer-list .kiv-card').filter({ hasText: 'BJ260003' });
    await expect(card).toContainText('未检查');
    // This has to happen after the card was seen unchecked, or the list would have loaded the new
    // state by itself.
    await fail(clerk);
    await card.getByRole('button', { name: '未检查' }).click();
    await clerk.answer('确定');
    await expect(clerk.dialog(/离线提示|报价单已检查/)).toBeVisible();
    await clerk.answer('确定');
    await expect(card).toContainText('已检查');
  });

// Nobody else was there.
for (const [name, act] of Object.entries({
  'a fee that is corrected': (clerk: Clerk) => typeFee(clerk, '35', '252'),
  'a cargo line that is deleted': async (clerk: Clerk) => {
    // The exact name is needed because the buttons of the further lines begin with the same text
    // and add a number.
    await clerk.page.getByRole('button', { name: '删除货物', exact: true }).click();
    await clerk.answer('确定');
  },
}))
  test(`${name} after a save without an answer is no colleague’s`, async ({ clerk, page }) => {
    await openLclBill(clerk);
    await typeFee(clerk, '30', '247');
    await loseAnswer(clerk, 'CreateOrUpdateLCLBill');
    await save(clerk).click();
    await expect(clerk.dialog('离线提示')).toBeVisible();
    await clerk.answer('确定');
    await act(clerk);
    await save(clerk).click();
    // One of the two outcomes has to be there before the absence of the question is checked;
    // without this wait the check would pass while the save is still running.
    await expect(clerk.dialog(question).or(page.getByText('保存成功'))).toBeVisible();
    await expect(clerk.dialog(question)).toHaveCount(0);
  });

// The number on the packages belongs to the bill's number.
test('the cargo number follows a bill that a colleague has renumbered', async ({ clerk, page }) => {
  await openLclBill(clerk);
  await field(clerk, '件数').fill('9');
  // The 9 packages typed here and the one of the other line make 10. The sum must have arrived on
  // the form before the colleague saves.
  await expect(page.locator('.sums')).toContainText('件数 10');
  await colleagueSavesBill(clerk, ({ bill }) => ({ bill: { ...bill, billNumber: 'SH777', cargoNumber: 'SH777-3' } }));
  await save(clerk).click();
  await saved(clerk);
  // The number is put together from both sides: SH777 from the colleague, and 10 packages from the
  // clerk in place of the stored 3.
  expect((await readBill(clerk)).bill).toMatchObject({ billNumber: 'SH777', cargoNumber: 'SH777-10' });
});

// What was typed first counts too, also where something else has replaced it on the screen since then.
test('a volume still multiplies the fee that was typed before it', async ({ clerk, page }) => {
  const fee = page.locator('[data-row="BillFee1"] input').first();
  await openLclBill(clerk);
  await fee.fill('100');
  await page.locator('[data-row="Volume"] input').first().fill('5');
  // The volume has replaced the typed 100 by a fee in proportion to it. When the entries are
  // applied again to the colleague's bill, the 100 has to come first and the volume after it, or
  // the fee would not reach 2083.33 again.
  await expect(fee).toHaveValue('2083.33');
  // A change in another field of the same line, which forces the form to merge without giving it a
  // reason to ask.
  await colleagueSavesBill(clerk, ({ bill, cargoList: [first, ...others] }) => ({
    bill: { ...bill, charge1: 227 },
    cargoList: [{ ...first, fee6: 10, feeAmount: 227 }, ...others],
  }));
  await save(clerk).click();
  await saved(clerk);
  expect((await readBill(clerk)).cargoList[0]).toMatchObject({ fee1: 2083.33 });
});

test('charges that were typed are still moved to the one who pays', async ({ clerk }) => {
  // Drops each field whose name begins with fee. Without fees no charge can be worked out from
  // them, so the typed ones are all there is.
  const withoutFees = (line: object) => Object.fromEntries(Object.entries(line).filter(([name]) => !/^fee/.test(name)));
  await colleagueSavesBill(clerk, ({ bill, cargoList }) => ({
    bill: { ...bill, paymentMode: 0, charge1: null },
    cargoList: cargoList.map(withoutFees),
  }));
  await openLclBill(clerk);
  await field(clerk, '现付').fill('100');
  await field(clerk, '到付').fill('50');
  // The 100 and the 50 become one charge of 150 for the receiver. The colleague's line without a
  // fee then makes the form merge, and the result must still be 150.
  await clerk.choose('付款方式', '到付');
  await colleagueSavesBill(clerk, ({ cargoList }) => ({
    cargoList: [...cargoList, { cargoName: '茶叶', numberOfPackage: 2 }],
  }));
  await save(clerk).click();
  await saved(clerk);
  expect((await readBill(clerk)).bill).toMatchObject({ paymentMode: 2, charge2: 150 });
});

// Nobody has chosen what was only confirmed.
test('a dialog that is left as it was doesn’t take back what a colleague has stored meanwhile', async ({
  clerk,
  page,
}) => {
  const id = await openOffer(clerk);
  const countyOf = (senderCountyCode: string, senderCountyName: string) => ({
    ...{ senderProvinceCode: '33', senderProvinceName: '浙江省', senderCityCode: '3301', senderCityName: '杭州市' },
    ...{ senderCountyCode, senderCountyName },
  });
  const [first, last] = [countyOf('330106', '西湖区'), countyOf('330108', '滨江区')];
  const choice = page.locator('[data-row="RouteType"] button');
  const region = page.locator('[data-row="SenderAdministrativeDivision"] button');
  const time = page.locator('[data-row="OfferOperationTime"] button');
  // Each round uses another dialog. The first also stores the region 西湖区, so that the second opens
  // its dialog on that region before the colleague changes it to 滨江区.
  for (const { row, step, theirs } of [
    { row: choice, step: '完成', theirs: { routeType: 2, ...first } },
    { row: region, step: '取消', theirs: last },
    { row: time, step: '完成', theirs: { operationTime: '2026-03-05T02:00:00.000Z' } },
  ]) {
    let go = (): void => undefined;
    const isOpen = new Promise<void>((resolve) => (go = resolve));
    // The check is held back until the dialog is open and the colleague has saved. When it goes
    // on, the form reads the offer again beneath the dialog, which still shows the old value. The
    // route serves a single request, so each round sets up its own.
    await page.route(/Offer\/(Check|Uncheck)/, (route) => isOpen.then(() => route.continue()), { times: 1 });
    await page.getByRole('button', { name: step }).first().click();
    await clerk.answer('确定');
    await row.click();
    const dialog = page.locator('ion-alert, kiv-region-picker, kiv-date-time-picker');
    await expect(dialog).toBeVisible();
    await clerk.colleagueSaves('Offer', id, theirs);
    // The wait has to start before the request is let go, or the answer could pass unnoticed.
    const reading = page.waitForResponse('**/Offer/GetOfferForEdit*');
    go();
    await reading;
    // The answer has arrived, but the page still needs a moment to take it over before the dialog
    // is confirmed.
    await page.waitForTimeout(300);
    // Confirmed without a change: if the dialog wrote its old value back, it would undo what the
    // colleague has stored and the checks below would fail.
    await dialog.getByRole('button', { name: '确定' }).click();
    await expect(dialog).toHaveCount(0);
  }
  await expect(region).toContainText('滨江区');
  await expect(time).toContainText('2026-03-05');
  await save(clerk).click();
  await saved(clerk);
  expect(await clerk.colleague(`Offer/GetOfferForEdit?Id=${id}`)).toMatchObject({ routeType: 2, ...last });
});
