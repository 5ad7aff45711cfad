/*
 * These browser tests check how lists, dialogs and forms behave when answers fail, come late or
 * come empty, and when a clerk taps too fast. The first ones count requests and cards to see when
 * a list asks for its next page and when it stops. Then come taps and approvals, with requests
 * that are slowed down or answered without content. The last ones open forms under altered
 * settings or records and check which rows are demanded, shown or locked. Checks that something
 * does not happen wait a while first, since an absence is met at once.
 */
import { expect, test } from './support';

test('after a failed page nothing more is asked until the clerk wants it', async ({ clerk, page }) => {
  const queries = clerk.watch('Bill/GetBills');
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  await clerk.refuse('Bill/GetBills', '查询失败');
  await clerk.scrollToEnd();
  await expect(clerk.dialog('查询失败')).toHaveCount(1);
  await clerk.answer('确定');
  await clerk.scrollToEnd();
  await page.waitForTimeout(1500);
  // One request for the first page and one that was refused. The second scroll to the end must not
  // add a third, or a failing server would be asked again with each movement.
  expect(queries).toHaveLength(2);
  await expect(page.locator('ion-alert')).toHaveCount(0);

  await clerk.restore('Bill/GetBills');
  await page.getByRole('button', { name: '加载失败，点此重试' }).click();
  // A page holds 17 bills, so 34 means that the retry brought the second page once, without gaps
  // or doubles in the count. Scrolling then works by itself again.
  await expect(clerk.bills).toHaveCount(34);
  await clerk.scrollToEnd();
  await expect.poll(() => clerk.bills.count()).toBeGreaterThan(34);
});

test('a page that brings nothing new is not asked for again and again', async ({ clerk, page }) => {
  const queries = clerk.watch('Warehouse/GetWarehouses');
  // The server now claims one record more than it has, so the list can't tell from the total that
  // it is complete. It asks a second time, gets nothing new and has to stop there.
  await clerk.change('Warehouse/GetWarehouses', (result) => (result['totalCount'] += 1));
  await clerk.open('/app/main/warehouses');
  await expect.poll(() => queries.length).toBe(2);
  await page.waitForTimeout(1500);
  expect(queries).toHaveLength(2);
});

test('a tap on a second card works while the first one waits for the server', async ({ clerk, page }) => {
  await clerk.open();
  const steps = clerk.bills.getByRole('button', { name: '未二审', disabled: false });
  await page.route('**/Bill/Approve*', async (route) => {
    await page.waitForTimeout(3000);
    await route.continue();
  });
  await clerk.open();
  const approved = clerk.watch('Bill/Approve');
  await steps.first().click();
  await clerk.answer('确定');
  await steps.last().click();
  await clerk.answer('确定');
  // The first approval is held for 3000 ms. With a limit of 2000 ms, a second request that waited
  // for the first one would come too late, as long as the steps in between take less than a
  // second.
  await expect.poll(() => approved.length, { timeout: 2000 }).toBe(2);
});

test('the second of two quick taps on an answer does not reach what lies under it', async ({ clerk, page }) => {
  await clerk.open();
  await clerk.bills.first().getByRole('button', { name: '未二审' }).click();
  // The first click closes the dialog, and the second lands on the same spot, where the card now
  // lies bare.
  await clerk.dialog('SH260999').getByRole('button', { name: '取消' }).dblclick();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await page.getByRole('button', { name: '新建' }).click();
  await page.locator('ion-action-sheet').getByRole('button', { name: '取消' }).dblclick();
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  // A form opened by the stray click would need a moment to appear, so the count of modals is
  // taken after a pause.
  await page.waitForTimeout(500);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('the second of two quick taps does not reach what the first one has brought', async ({ clerk, page }) => {
  await clerk.refuse('Bill/GetBills', '查询失败');
  await clerk.open();
  await clerk.answer('确定');
  await clerk.restore('Bill/GetBills');
  await page.getByRole('button', { name: '重试' }).evaluate((button: HTMLElement) => {
    // The position is measured before the first tap, because the retry button may be gone
    // afterwards. The 5 pixels keep the point off the edge of the button.
    const { x, y } = button.getBoundingClientRect();
    const tap = (): void => (document.elementFromPoint(x + 5, y + 5) as HTMLElement).click();
    tap();
    // By now the bills may lie at this point, so the element is looked up anew. The timer isn't
    // awaited by `evaluate`; the pause of 500 ms further down is longer than these 300 ms and
    // covers it.
    setTimeout(tap, 300);
  });
  await expect(clerk.bills).toHaveCount(17);
  await page.waitForTimeout(500);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('an approval that is answered without a word is read again', async ({ clerk, page }) => {
  await clerk.open();
  const step = clerk.bills.first().getByRole('button', { name: '未二审' });
  await expect(step).toBeVisible();
  await page.route('**/Bill/Approve*', async (route) => {
    // The server carries out the approval and its answer is dropped; the page gets an empty 204
    // instead. This order matters: a reading that follows the empty answer must find the approval
    // already stored.
    await route.fetch();
    await route.fulfill({ status: 204 });
  });
  await step.click();
  await clerk.answer('确定');
  await expect(clerk.bills.first().getByRole('button', { name: '已二审' })).toBeVisible();
});

test('what is missing or unreadable is shown, named and ready to be written', async ({ clerk, page }) => {
  await clerk.open();
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await page.locator('ion-action-sheet').getByRole('button', { name: '新建运单' }).click();
  const form = page.locator('app-create-or-edit-bill');
  const save = page.getByRole('button', { name: '保存' });
  await form.getByLabel('发货方', { exact: true }).fill('苏州新港贸易');
  await form.getByText('货物', { exact: true }).click(); // folds the section
  await save.click();
  await expect(clerk.dialog('品名是必填项！')).toBeVisible();
  await clerk.answer('确定');
  // The section was folded before the save, so focus and visibility together show that the refusal
  // opened it again and led the clerk to the row.
  await expect(form.getByLabel('品名')).toBeFocused();
  await expect(form.getByLabel('品名')).toBeInViewport();

  // Typed key by key, as a clerk would. `fill` sets the value in one go and refuses text that a
  // number input can't hold.
  await form.getByLabel('件数').pressSequentially('1-2');
  await save.click();
  await expect(clerk.dialog('件数')).toContainText('请输入正确的数字！');
  await clerk.answer('确定');
  await expect(form.getByLabel('件数')).toBeFocused();
});

/** A stored record in whose form a row isn't asked for, by its list and a text there; the tenant requires the row. */
const notAsked: Record<string, { path: string; text: string; section?: string; row: string }> = {
  'the invoice number of what has no invoice': {
    path: 'settlement-bills',
    text: '发货方',
    section: 'InvoiceSection',
    row: 'InvoiceNumber',
  },
  'the number of a contract that isn’t signed': {
    path: 'offers',
    text: 'BJ260003',
    section: 'ContractSection',
    row: 'ContractNumber',
  },
  'who pays a cost that the kind of trip doesn’t have': {
    path: 'transportations',
    text: '沪B·66120',
    section: 'CostSection',
    row: 'TransportationPaymentUnit7',
  },
  'the payment mode of a charge that is shared': { path: 'bills', text: 'SH260998', row: 'PaymentMode' },
};
for (const [name, { path, text, section, row }] of Object.entries(notAsked))
  test(`a row that is required holds no save back where it isn’t asked for: ${name}`, async ({ clerk, page }) => {
    const rows = { show: [{ title: row, required: true }], hide: [] };
    // A row within a section is nested in the `content` of that section, for example
    // ContractNumber in ContractSection. PaymentMode has no section and stands at the top level.
    const settings = section ? { show: [{ title: section, content: rows }], hide: [] } : rows;
    // The settings travel as a string inside the JSON answer, so they are serialized here and once
    // more by `fulfill`.
    const result = JSON.stringify({ update: '2030-01-01T00:00:00Z', settings });
    await page.route('**/GetCustomizedFormSetting*', (route) =>
      route.fulfill({ json: { __abp: true, success: true, result } }),
    );
    // Set for each case, but meant for the bill: with 117 in one charge and 100 in another, no
    // single payment mode fits the whole.
    await clerk.change('Bill/GetLCLBillForEdit', ({ bill }) =>
      Object.assign(bill, { paymentMode: 0, charge1: 117, charge3: 100 }),
    );
    await clerk.open('/app/main/' + path);
    await page.getByText(text).first().click();
    await page.getByRole('button', { name: '保存' }).click();
    await expect(page.getByText('保存成功')).toBeVisible();
  });

for (const [path, text, service] of [
  ['transportations', '沪B·66120', 'Transportation'],
  ['offers', 'BJ260003', 'Offer'],
])
  test(`${path}: a stored choice that nobody can make any more is shown, and can be kept`, async ({ clerk, page }) => {
    await clerk.change(`${service}/Get${service}ForEdit`, (record) => (record['conveyanceType'] = 13));
    await clerk.open('/app/main/' + path);
    await page.getByText(text).first().click();
    const row = page.getByRole('button', { name: '运输工具' });
    await expect(row).toContainText('运输工具1(预留)');
    await clerk.choose('运输工具', '货船');
    await row.click();
    // The name matches as a part of the text, so a count of 1 means that just one reserved kind is
    // offered, the stored one, and that it is still there after 货船 was picked.
    await expect(page.getByRole('radio', { name: '(预留)' })).toHaveCount(1);
    await page.getByRole('radio', { name: '(预留)' }).click();
    await clerk.answer('确定');
    await expect(row).toContainText('运输工具1(预留)');
  });

test('a locked bill offers no way into a form in which nothing can be changed', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.ApprovedBillIsReadOnly'] = 'true';
  });
  await clerk.open();
  await clerk.bills.first().getByText('单号').click();
  const detail = page.locator('app-bill-detail');
  // Waits for the content of the detail page; on a page that is still loading, the count of 0 edit
  // buttons would prove nothing.
  await expect(detail.getByText('已一审')).toBeVisible();
  await expect(page.getByRole('button', { name: '编辑' })).toHaveCount(0);
  // Takes back the last approval that can still be undone. The edit button must then return
  // without the page being opened anew.
  await detail.getByRole('button', { name: '取消', disabled: false }).last().click();
  await clerk.answer('确定');
  await expect(page.getByRole('button', { name: '编辑' })).toBeVisible();
});
