/*
 * Lets a colleague change or check a record while the clerk is about to check or approve it, and
 * tests what the clerk is told. A form reads the record again before it asks, so its question
 * names the newest amount. A card asks with the amount it shows, and a change since then is told
 * once the check is done. The order of steps matters: the old state has to be on the screen before
 * the colleague acts.
 */
import { expect, test, type Clerk } from './support';

// Nobody checks or approves an amount that he hasn't seen. The first expense is of 640.

async function openForm(clerk: Clerk) {
  // Waiting for 640 makes sure that the form has read the record before a test lets it change.
  await clerk.open('/app/main/reimbursements');
  await clerk.page.locator('.kiv-card').first().click();
  const form = clerk.page.locator('app-create-or-edit-reimbursement');
  await expect(form.getByLabel('金额')).toHaveValue('640');
  return form;
}

test('the question of a form names the amount that is stored by now', async ({ clerk }) => {
  const form = await openForm(clerk);
  await form.getByLabel('备注').fill('发票已收');
  await clerk.colleagueSaves('Reimbursement', 1, { amount: 9999 });
  // The double click must bring one question, not two.
  await form.getByRole('button', { name: '完成' }).dblclick();
  await expect(clerk.dialog('现付运费9999元')).toHaveCount(1);
  // The newest amount replaces the 640 in the form, but the remark typed before that is kept.
  await expect(form.getByLabel('金额')).toHaveValue('9999');
  await expect(form.getByLabel('备注')).toHaveValue('发票已收');
  await clerk.answer('确定');
  await expect(form).toContainText('已检查');
  await expect(clerk.dialog('')).toHaveCount(0);
});

test('an amount that changes after a card’s question is told', async ({ clerk, page }) => {
  await clerk.open('/app/main/reimbursements');
  const card = page.locator('.kiv-card').first();
  await card.getByRole('button', { name: '未检查' }).click();
  await expect(clerk.dialog('现付运费640元')).toBeVisible();
  await clerk.colleagueSaves('Reimbursement', 1, { amount: 9999 });
  await clerk.answer('确定');
  await expect(clerk.dialog('检查完成，但金额已从640改变为9999')).toBeVisible();
  await expect(card).toContainText('9999 元');
});

// The places are those of cards that nobody has checked.
const amounts = [
  { list: 'bills', place: 2, amount: 254, kind: 'Bill', id: 1002, field: 'feeAmount' },
  { list: 'settlement-bills', place: 0, amount: 100, kind: 'Bill', id: 1000, field: 'charge1' },
  { list: 'settlement-transportations', place: 0, amount: 90, kind: 'Transportation', id: 1, field: 'cost1' },
  { list: 'offers', place: 1, amount: 222, kind: 'Offer', id: 2, field: 'feeAmountUnitPrice' },
  { list: 'offers', place: 1, amount: 144, kind: 'Offer', id: 2, field: 'costAmountUnitPrice', to: 0 },
];
// The default applies only where `to` is left out, so the 0 of the last entry stays 0.
for (const { list, place, amount, kind, id, field, to = 9999 } of amounts)
  test(`an amount that changes after a question in “${list}” is told once: ${field}`, async ({ clerk, page }) => {
    await clerk.open('/app/main/' + list);
    const card = page.locator('.kiv-card').nth(place);
    await card.getByRole('button', { name: '未检查' }).click();
    await expect(clerk.dialog('你确定吗')).toBeVisible();
    // A 0 is saved as null, and the clerk is still told of a change from 144 to 0.
    await clerk.colleagueSaves(kind, id, { [field]: to || null });
    await clerk.answer('确定');
    await expect(clerk.dialog(`检查完成，但金额已从${amount}改变为${to}`)).toBeVisible();
    await clerk.answer('确定');

    // Withdrawing the check goes through without the amount being told a second time.
    await card.getByRole('heading').click();
    const screen = page.locator('ion-modal');
    await screen.getByRole('button', { name: '取消' }).click();
    await clerk.answer('确定');
    await expect(screen).toContainText('未检查');
    await expect(clerk.dialog('')).toHaveCount(0);
  });

test('a step that a colleague has taken meanwhile is neither asked for nor withdrawn', async ({ clerk, page }) => {
  const form = await openForm(clerk);
  const steps: string[] = [];
  // Matches Check as well as Uncheck. The colleague's own check isn't among the requests of this
  // page, so the list stays empty unless the clerk's screen takes a step itself.
  page.on('request', (request) => /Reimbursement\/(Unc|C)heck/.test(request.url()) && steps.push(request.url()));
  await clerk.colleague('Reimbursement/Check?id=1');
  await form.getByRole('button', { name: '完成' }).click();
  await expect(clerk.dialog('其他人刚更新了检查或审批')).toBeVisible();
  await clerk.answer('确定');
  await expect(form).toContainText('已检查 admin');
  await expect(clerk.dialog('')).toHaveCount(0);
  expect(steps).toHaveLength(0);
});

test('a lock that the newest amount brings is told before the question', async ({ clerk }) => {
  // Has to come before the form is opened, because the page gets its configuration while loading.
  await clerk.change('AbpUserConfiguration/GetAll', (result) => {
    result['setting'].values['TenantSettingNames.ReimbursementMustBeCheckedBeforeApproved'] = 'false';
  });
  const form = await openForm(clerk);
  // The typed 1500 is given up once the colleague's check locks the expense. The clerk is told so
  // first, and the question after it names the stored 640.
  await form.getByLabel('金额').fill('1500');
  await clerk.colleague('Reimbursement/Check?id=1');
  await form.getByRole('button', { name: '批准' }).first().click();
  await expect(clerk.dialog('')).toContainText('修改没有保存：金额');
  await clerk.answer('确定');
  await expect(clerk.dialog('')).toContainText('现付运费640元');
});

test('whoever doesn’t wait for the newest amount is asked nothing', async ({ clerk, page }) => {
  const form = await openForm(clerk);
  let answer = (): void => undefined;
  const isGivenUp = new Promise<void>((resolve) => (answer = resolve));
  // Set up after the form is open, so that only the reading before the question is held back. It
  // goes on after the clerk has given up, when a late answer might still bring the question.
  await page.route('**/Reimbursement/GetReimbursementForEdit*', (route) => isGivenUp.then(() => route.continue()));
  await form.getByRole('button', { name: '完成' }).click();
  await clerk.giveUp();
  answer();
  // Typing shows that the form can be used again, and gives a late question time to appear.
  await form.getByLabel('备注').fill('发票已收');
  await expect(clerk.dialog('')).toHaveCount(0);
});
