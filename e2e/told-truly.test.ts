/*
 * These browser tests set up moments in which an edit, a save or an approval doesn't reach the
 * server as the clerk expects, and check what the app then says and sends. They work through two
 * fixtures: `clerk` alters or refuses server answers and deals with dialogs, `page` is the
 * Playwright page for the rest. Where the order of events matters, a request is held by a promise
 * that the test resolves itself, so nothing depends on the speed of the machine. Altered answers
 * are registered before the app is opened, so that the first reading has them. The arrays from
 * `clerk.watch` fill up while the test runs, so they are compared only after the screen has shown
 * an outcome.
 */
import { expect, test } from './support';

// "保存成功" is true, and nothing that was typed is dropped without a word.

test('an amount that an approval locks before its save is told as not saved', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.ApprovedReimbursementIsReadOnly'] = 'true';
    result['setting'].values['TenantSettingNames.ReimbursementMustBeCheckedBeforeApproved'] = 'false';
  });
  // The executor of a promise runs at once, so `approve` already holds the resolver after the next
  // line. The empty function only gives the variable a first value.
  let approve = (): void => undefined;
  const approving = new Promise<void>((resolve) => (approve = resolve));
  // The approval stays on its way until `approve()` is called, which leaves time to press save
  // while it is still open.
  await page.route('**/Reimbursement/Approve*', (route) => approving.then(() => route.continue()));
  const sent = clerk.watch('Reimbursement/CreateOrUpdateReimbursement');
  await clerk.open('/app/main/reimbursements');
  await page.locator('.kiv-card').first().click();
  await page.getByLabel('金额').fill('1500');
  await page.getByRole('button', { name: '批准' }).first().click();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '保存' }).click();
  // Released only after the press on save. Released earlier, the approval could be finished before
  // the save begins, and the case of the title wouldn't arise.
  approve();
  await expect(clerk.dialog('修改没有保存：金额')).toBeVisible();
  await expect(page.getByText('保存成功')).toHaveCount(0);
  // The dialog alone would not prove it: a request could have gone out all the same. By the time
  // the dialog stands, none has.
  expect(sent).toHaveLength(0);

  // With the approval taken back the amount is there again.
  await clerk.answer('确定');
  await page.getByRole('button', { name: '取消' }).first().click();
  await clerk.answer('确定');
  await expect(page.getByLabel('金额')).toHaveValue('1500');
});

test('a payment whose correction got no answer is not told as settled', async ({ clerk, page }) => {
  await clerk.open('/app/main/settlement-bills');
  await page.getByText('未收').first().click();
  await page.getByRole('button', { name: '保存' }).click();
  await page.getByText('已结清').first().click();
  await expect(page.getByText('结算成功')).toHaveCount(0);
  await page.locator('app-income-list kiv-list-row').first().click();
  await page.getByLabel('备注').fill('现金已点');
  // Aborting ends the request as a network failure, without any HTTP answer, which is a different
  // case from a refusal by the server.
  await page.route('**/Income/CreateOrUpdateIncome*', (route) => route.abort());
  await page.getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  // The page beneath can have a back button too, so the last one in the document is taken. The
  // count of the payment form two steps on checks that it was the right one.
  await page.getByRole('button', { name: '返回' }).last().click();
  await clerk.answer('确定');
  await expect(page.locator('app-create-or-edit-income')).toHaveCount(0);
  // A count of 0 is met at once while nothing has appeared yet. The half second gives a late
  // message time to show up before the check.
  await page.waitForTimeout(500);
  await expect(page.getByText('结算成功')).toHaveCount(0);
});

test('a deleted cargo line is a change: leaving asks, and no label is printed', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.bills.filter({ hasText: 'SH260998' }).getByText('单号').click();
  await page.getByRole('button', { name: '删除货物', exact: true }).click();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '打印标签' }).click();
  // Answering this dialog doesn't store the deletion, so the change is still open and leaving has
  // to ask as well, with a dialog of its own.
  await expect(clerk.dialog('有未保存的修改')).toBeVisible();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '返回' }).click();
  await expect(clerk.dialog('放弃已修改的内容？')).toBeVisible();
});

test('a driver is not stored without the initials of the new name', async ({ clerk, page }) => {
  const sent = clerk.watch('Driver/CreateOrUpdateDriver');
  await clerk.open('/app/main/drivers');
  await page.locator('kiv-list-row').first().click();
  await expect(page.getByRole('button', { name: '保存' })).toBeVisible();
  // From here on no script or JSON file can be loaded. The form must be on the screen by now,
  // hence the wait for its save button; otherwise its own files could be cut off too.
  await page.route('**/*.{js,json}', (route) => route.abort());
  await page.getByLabel('姓名').fill('赵长江');
  await clerk.answer('确定');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('保存失败，请稍后重试。')).toBeVisible();
  await clerk.answer('确定');
  expect(sent).toHaveLength(0);
  // The pattern has to be the same as in `page.route`, or the handler stays. The form is still
  // open with the new name in it, so the second save needs no new input.
  await page.unroute('**/*.{js,json}');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  // `toMatchObject` also compares the length of an array, so this proves a single request, with
  // one letter for each character of the name: 赵长江 gives ZCJ.
  expect(sent).toMatchObject([{ driverName: '赵长江', alphabetCode: 'ZCJ' }]);
});

test('a new record belongs to a branch, also when the start could not read the branches', async ({ clerk, page }) => {
  await clerk.refuse('Branch/GetAllBranches', '服务器忙');
  const sent = clerk.watch('Truck/CreateOrUpdateTruck');
  await clerk.open('/app/main/trucks');
  await clerk.answer('确定');
  const add = page.getByRole('button', { name: '新建', exact: true });
  await add.click();
  await expect(clerk.dialog('服务器忙')).toBeVisible();
  await clerk.answer('确定');
  // Without the branches the form stays closed, so no record without a branch can be filled in.
  // After `restore`, the same button opens it and the truck is sent with branch 1.
  await expect(page.locator('app-create-or-edit-truck')).toHaveCount(0);
  await clerk.restore('Branch/GetAllBranches');
  await add.click();
  await page.getByLabel('车牌号').fill('沪A99999');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(sent).toMatchObject([{ branchId: 1 }]);
});

test('what is typed on after the enter key doesn’t pass for stored', async ({ clerk, page }) => {
  let store = (): void => undefined;
  const isTyped = new Promise<void>((resolve) => (store = resolve));
  // The save is held here, so that the typing below falls between the request and its answer.
  await page.route('**/Truck/CreateOrUpdateTruck', (route) => isTyped.then(() => route.continue()));
  await clerk.open('/app/main/trucks');
  await page.locator('kiv-list-row').first().click();
  const fuel = page.getByLabel('燃料类型');
  await fuel.fill('LNG');
  // Listening starts before the key is pressed; a request that went out earlier than the listener
  // would be missed, and `await sent` would wait until its timeout.
  const sent = page.waitForRequest('**/Truck/CreateOrUpdateTruck');
  await fuel.press('Enter');
  await sent;
  await page.keyboard.type(' 2');
  // The keys typed while the save is open don't get into the field. So it shows LNG, which is what
  // was sent, and not "LNG 2".
  await expect(fuel).toHaveValue('LNG');
  store();
});

test('whoever has given up an amount isn’t told later that it was not saved', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.ApprovedReimbursementIsReadOnly'] = 'true';
    result['setting'].values['TenantSettingNames.ReimbursementMustBeCheckedBeforeApproved'] = 'false';
  });
  await clerk.open('/app/main/reimbursements');
  await page.locator('.kiv-card').first().click();
  await page.getByLabel('金额').fill('1500');
  await page.getByRole('button', { name: '批准' }).first().click();
  await expect(clerk.dialog('要批准')).toBeVisible();
  let answer = (): void => undefined;
  const isLeft = new Promise<void>((resolve) => (answer = resolve));
  // Set up only now, because a reading that the form does on opening would be held back as well.
  await page.route('**/Reimbursement/GetReimbursementForEdit*', (route) => isLeft.then(() => route.continue()));
  const reading = page.waitForRequest('**/Reimbursement/GetReimbursementForEdit*');
  await clerk.answer('确定');
  await reading;
  await page.getByRole('button', { name: '返回' }).click();
  await clerk.answer('确定');
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  // The held reading is let through after the form is gone. Its late answer must not raise a
  // dialog about an amount that the clerk has just given up.
  answer();
  await page.waitForTimeout(500);
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test("a record without its id isn't opened: its save would make a second one", async ({ clerk, page }) => {
  await clerk.change('Truck/GetTruckForEdit', (truck) => delete truck['id']);
  await clerk.open('/app/main/trucks');
  await page.locator('kiv-list-row').first().click();
  await expect(clerk.dialog('加载失败，请稍后重试。')).toBeVisible();
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
});

test('a deleted record leaves the list when somebody opens it', async ({ clerk, page }) => {
  await clerk.open('/app/main/trucks');
  const rows = page.locator('kiv-list-row');
  // `count()` doesn't wait for rows. On an empty list it would give 0, and the test would then
  // expect -1 rows.
  await rows.first().waitFor();
  const count = await rows.count();
  // Deletes truck 1 on the server while the list still shows it. The test relies on that truck
  // standing in the first row, which is the one opened next.
  await clerk.colleague('Truck/DeleteTruck?id=1');
  await rows.first().click();
  await clerk.answer('确定');
  await expect(rows).toHaveCount(count - 1);
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test('whoever gives up a deleted record isn’t told again, and it leaves the list', async ({ clerk, page }) => {
  await clerk.open('/app/main/trucks');
  const rows = page.locator('kiv-list-row');
  await rows.first().click();
  await page.getByLabel('备注', { exact: true }).fill('已保养');
  await clerk.colleague('Truck/DeleteTruck?id=1');
  await page.getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  await page.getByRole('button', { name: '返回' }).click();
  // Counted while the question about leaving is still open: the row is there until the clerk
  // answers, and only then the list gets shorter by one.
  const count = await rows.count();
  await clerk.answer('确定');
  await expect(rows).toHaveCount(count - 1);
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

for (const [list, service, title, other] of [
  ['transportations', 'Transportation', '运输类型', '空运'],
  ['transportations', 'Transportation', '业务类型', '接货'],
  ['ss-stocks', 'LCLBill', '到站', '无'],
  ['ss-stocks', 'LCLBill', '付款方式', '月结'],
])
  test(`${title}: a choice by mistake that is taken back changes nothing else`, async ({ clerk, page }) => {
    let stored: Record<string, any> = {};
    await clerk.change(`Get${service}ForEdit`, (result) => {
      // The bill comes wrapped in `bill`, a trip comes bare. `stored` is the same object as the
      // answer, so the charges set on the next line count as stored too.
      stored = result['bill'] ?? result;
      if (service === 'LCLBill') Object.assign(stored, { paymentMode: 0, charge1: 100, charge2: 117 });
    });
    const sent = clerk.watch(`CreateOrUpdate${service}`);
    await clerk.open(`/app/main/${list}`);
    await page.locator('kiv-list-row').first().click();
    const row = page.getByRole('button', { name: title });
    // The choice is read off the row before anything is touched, as the test has to go back to
    // just this one.
    const own = String(await row.locator('.kiv-input-list-item-select').textContent()).trim();
    await clerk.choose(title, other);
    await clerk.choose(title, own);
    await page.getByRole('button', { name: '保存' }).click();
    await expect(page.getByText('保存成功')).toBeVisible();
    const ways = ['startingStationId', 'startingPlace', 'endStationId', 'endPlace'];
    const money = ['cost1', 'cost2', 'costAmount', 'charge1', 'charge2', 'charge3'];
    const { bill = sent[0] } = sent[0];
    // The field name is compared along with the value so that a failure tells which field differs.
    // A field absent on both sides counts as equal.
    for (const field of [...ways, ...money]) expect([field, bill[field]]).toEqual([field, stored[field]]);
  });
