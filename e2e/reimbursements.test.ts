/*
 * Walks reimbursements through entering, checking, approving and saving, and compares the cards,
 * the form and the requests. A check changes the record on the server while the form may hold
 * unsaved entries, so the tests look at which entries survive and what a later save sends.
 * Settings and permissions are changed before the app is opened, because the app reads them when
 * it starts. The last test slows the check down to make it overlap with a save and with leaving
 * the form.
 */
import { expect, test } from './support';

test('a checked reimbursement is locked with the amount in the books, and can still be saved', async ({
  clerk,
  page,
}) => {
  const sent = clerk.watch('Reimbursement/CreateOrUpdateReimbursement');
  const card = page.locator('.kiv-card').first();
  const form = page.locator('app-create-or-edit-reimbursement');
  // The name contains markup. The dialog has to show the tags as plain characters, so the text
  // looked for below includes them.
  await clerk.change('Reimbursement/GetReimbursementForEdit', (result) => (result['relatedObject'] = '<b>沪A</b>'));
  await clerk.open('/app/main/reimbursements');
  await card.click();
  // Two unsaved entries go into the check. The amount gives way to the 640 in the books and is
  // named in a message, while the remark stays in the form and is saved later.
  await form.getByLabel('金额').fill('1500');
  await form.getByLabel('备注').fill('发票已收');
  await form.getByRole('button', { name: '完成' }).click();
  await expect(clerk.dialog('<b>沪A</b>现付运费640元')).toBeVisible();
  await clerk.answer('确定');
  await expect(clerk.dialog('修改没有保存：金额')).toBeVisible();
  await clerk.answer('确定');

  // Locked means that the input itself is gone; the row then shows the amount as text.
  await expect(form.getByLabel('金额')).toHaveCount(0);
  await expect(form.locator('[data-row=Amount]')).toContainText('640');
  await expect(form.locator('[data-row=Checker]')).toContainText('检查人/时间');
  await form.getByRole('button', { name: '批准' }).first().click();
  await clerk.answer('确定');
  await expect(form).toContainText('已一审');
  // Once the first approval is given, the check beneath it can't be taken back.
  await expect(form.getByRole('button', { name: '取消' }).first()).toBeDisabled();

  await page.getByRole('button', { name: '保存' }).click();
  await expect(card).toContainText('发票已收');
  // An array also fixes the number of saves at one. It carries 640 and not the 1500 that was
  // typed. The row value is '3' after a check and an approval; the later test that saves after a
  // check alone sends '2'.
  expect(sent).toMatchObject([{ amount: 640, remark: '发票已收', row: '3', checkerUserId: 57, approverUserId1: 57 }]);
  await expect(card.getByRole('button', { name: '已一审' })).toBeEnabled();
  await expect(card.getByRole('button', { name: '未二审' })).toBeEnabled();
});

test('a new expense has nothing to check yet; a tenant decides which ones are listed first', async ({
  clerk,
  page,
}) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.DefaultReimbursementQueryConditionTabIndex'] = '3';
  });
  const queries = clerk.watch('Reimbursement/GetReimbursements');
  const drawer = page.locator('app-reimbursement-query');
  await clerk.open('/app/main/reimbursements');
  await page.getByRole('button', { name: '新建', exact: true }).click();
  await expect(page.getByLabel('金额')).toBeVisible();
  // A record that has not been saved can't be checked, so the form does not show even the
  // unchecked state.
  await expect(page.locator('app-create-or-edit-reimbursement').getByText('未检查')).toHaveCount(0);
  await page.getByRole('button', { name: '保存' }).click();
  await expect(clerk.dialog('金额是必填项')).toBeVisible();
  await clerk.answer('确定');
  await page.getByLabel('金额').fill('35');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.locator('.kiv-card').first()).toContainText('35 元');
  // The first entry is the query made on opening. The tenant's setting is the text '3' and arrives
  // in the query as the number 3.
  expect(queries[0]).toMatchObject({ reimbursementStatus: 3, settlementTypes: [] });

  await page.getByRole('button', { name: '查询' }).click();
  await drawer.getByRole('button', { name: '全部', exact: true }).click();
  await drawer.getByRole('button', { name: '确定' }).click();
  // Choosing all leaves the property out instead of sending a value for it.
  await expect.poll(() => queries.at(-1)).not.toHaveProperty('reimbursementStatus');
  await page.getByRole('button', { name: '查询' }).click();
  await drawer.getByRole('button', { name: '重置' }).click();
  // A reset goes back to the tenant's choice, not to all.
  await expect(drawer.getByRole('button', { name: '未一审' })).toHaveAttribute('aria-pressed', 'true');
});

test('whoever may check but not edit does so from a notification', async ({ clerk, page }) => {
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    // Takes away the right to edit and leaves the others, so the form must offer checking without
    // inputs or a save button.
    delete result['auth'].grantedPermissions['Pages.Tenant.Reimbursements.Edit'];
  });
  const form = page.locator('app-create-or-edit-reimbursement');
  await clerk.open();
  await clerk.notify('12200', '1');
  await expect(form.locator('[data-row=Amount]')).toContainText('640');
  await expect(form.locator('input, textarea')).toHaveCount(0);
  await expect(form.getByRole('button', { name: '保存' })).toHaveCount(0);
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await expect(form).toContainText('已检查 admin');
});

test('a save waits for a check that is under way, and the list hears of one that was left', async ({ clerk, page }) => {
  const sent = clerk.watch('Reimbursement/CreateOrUpdateReimbursement');
  const form = page.locator('app-create-or-edit-reimbursement');
  const cards = page.locator('.kiv-card');
  await page.route('**/Reimbursement/Check*', async (route) => {
    // Holds the check for 1.5 seconds, long enough for the clerk to press save or go back before
    // it is answered.
    await page.waitForTimeout(1500);
    await route.continue();
  });
  // Returns while the check is still on its way. The remark gives the form something unsaved as
  // well.
  const check = async (card: number): Promise<void> => {
    await cards.nth(card).click();
    await form.getByLabel('备注').fill('发票已收');
    await form.getByRole('button', { name: '完成' }).click();
    await clerk.answer('确定');
  };
  await clerk.open('/app/main/reimbursements');
  await check(0);
  await page.getByRole('button', { name: '保存' }).click();
  await expect(cards.nth(0)).toContainText('发票已收');
  // Proves the waiting: isChecked and the new row value can be sent only after the check has been
  // answered.
  expect(sent).toMatchObject([{ isChecked: true, row: '2' }]);

  await check(3);
  await page.getByRole('button', { name: '返回' }).last().click();
  await clerk.answer('确定');
  // The form is gone before the check is answered, so the card below has to learn of it without
  // the form on screen.
  await expect(form).toHaveCount(0);
  await expect(cards.nth(3)).toContainText('已检查');
});
