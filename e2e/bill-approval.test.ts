/*
 * Takes bills through approval, checking, a cost warning and a change of query conditions, and
 * compares what the card, the detail and the form show afterwards. A step taken in one place has
 * to appear in the others without the list being loaded again. Watches, refusals and altered
 * answers are set up before the page opens, so that they cover its first query too.
 */
import { expect, test } from './support';

test('an approval in the detail shows on the card, without a new query', async ({ clerk, page }) => {
  const queries = clerk.watch('Bill/GetBills');
  await clerk.open();
  const card = clerk.bills.first();
  await card.getByText('单号').click();
  const detail = page.locator('app-bill-detail');
  await expect(detail).toContainText('已一审');
  await detail.getByRole('button', { name: '批准' }).first().click();
  await expect(clerk.dialog('SH260999')).toBeVisible();
  await clerk.answer('确定');
  await expect(detail).toContainText('已二审');
  await page.getByRole('button', { name: '返回' }).click();
  await expect(card.getByRole('button', { name: '已二审' })).toBeEnabled();
  // The one query is that of opening the list, so the card got its new state from the approval
  // itself.
  expect(queries).toHaveLength(1);

  // Withdrawing is sent as such.
  const approvals = page.waitForRequest('**/Bill/Approve*');
  // The wait for the request is already running here; begun after the tap, it could miss a request
  // that is sent at once.
  await card.getByRole('button', { name: '已二审' }).click();
  await clerk.answer('确定');
  expect((await approvals).url()).toContain('approve=false');
  await expect(card.getByRole('button', { name: '未二审' })).toBeVisible();
});

test('a bill that is checked from a notification can still be saved in the form beneath', async ({ clerk, page }) => {
  await clerk.open();
  const card = clerk.bills.filter({ hasText: 'SH260997' });
  await card.getByText('单号').click();
  await page.getByRole('button', { name: '编辑' }).click();
  const form = page.locator('app-create-or-edit-bill');
  await form.getByLabel('发货方', { exact: true }).fill('苏州新港贸易');
  await clerk.notify('12000', '1002');
  // The detail from which the form was opened may still be in the page, so the last one is the one
  // the notification has brought.
  const detail = page.locator('app-bill-detail').last();
  await detail.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(detail).toContainText('已检查');
  await expect(card).toContainText('已检查');
  await detail.getByRole('button', { name: '返回' }).click();
  // The check has changed the stored bill beneath the open form. The save must go through all the
  // same and keep the sender that was typed before the check.
  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);
  await expect(card).toContainText('苏州新港贸易');
});

test('a refused approval changes nothing, and no tap in the button row opens the bill', async ({ clerk, page }) => {
  await clerk.refuse('Bill/Approve', '余额不足');
  await clerk.open();
  const card = clerk.bills.first();
  await card.getByRole('button', { name: '未二审' }).click();
  await clerk.answer('确定');
  await expect(clerk.dialog('余额不足')).toBeVisible();
  // The first answer confirmed the approval, this one closes the refusal.
  await clerk.answer('确定');
  await expect(card.getByRole('button', { name: '未二审' })).toBeVisible();

  const disabled = card.getByRole('button', { name: '未三审' });
  await expect(disabled).toBeDisabled();
  const box = (await disabled.boundingBox())!;
  // A normal click would wait for the button to be enabled, so bare coordinates are tapped: the
  // middle of the button, then 4 pixels left of it. With x 100 and width 40 that is x 120 and x
  // 96.
  await clerk.tapAt(box.x + box.width / 2, box.y + box.height / 2);
  await clerk.tapAt(box.x - 4, box.y + box.height / 2);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('a warning is read as text and confirmed where the cost stands', async ({ clerk, page }) => {
  await clerk.change('Bill/GetBills', (result) => {
    const warning = { billWarningType: 1, billWarningLevel: 1, isWarningConfirmed: false };
    // Index 4 is the card taken below. The dialog must show the tags as characters; read as
    // markup, they would be missing from its text.
    Object.assign(result['items'][4], warning, { warningTip: '<b>成本</b>过高\r\n请核对' });
  });
  await clerk.open();
  const card = clerk.bills.nth(4);
  await card.getByText('成本').first().click();
  await expect(clerk.dialog('<b>成本</b>过高')).toContainText('请核对');
  await clerk.answer('确定');
  await expect(card).toHaveClass(/kiv-bill-warning-confirmed/);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('conditions wait for the confirmation and never mix with the rows of the last query', async ({ clerk, page }) => {
  const queries = clerk.watch('Bill/GetBills');
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  const enter = async (): Promise<void> => {
    await page.getByRole('button', { name: '查询' }).click();
    // On the second call this shows that the cancelled conditions were not kept.
    await expect(page.getByRole('textbox', { name: '运单号' })).toHaveValue('');
    await page.getByRole('textbox', { name: '运单号' }).fill('SH26099');
    // Cards have buttons of this name too, and the dialog's comes last in the page.
    await page.getByRole('button', { name: '未一审' }).last().click();
  };
  await enter();
  await page.getByRole('button', { name: '取消' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await clerk.scrollToEnd();
  await expect.poll(() => queries.length).toBeGreaterThan(1);
  expect(queries[1]).not.toHaveProperty('billNumber');

  await enter();
  await page.getByRole('button', { name: '确定' }).click();
  await expect.poll(() => queries.at(-1)).toMatchObject({ billNumber: 'SH26099', isApproved1: false, skipCount: 0 });

  await page.getByRole('button', { name: '查询' }).click();
  await page.getByRole('button', { name: '重置' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect.poll(() => queries.at(-1)).not.toHaveProperty('billNumber');
  // Resetting returns to the conditions of the first query, not to none: start time and branch are
  // sent again.
  expect(queries.at(-1)).toMatchObject({ operationTimeFrom: queries[0]['operationTimeFrom'], branchId: 1 });
});
