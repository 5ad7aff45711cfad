/*
 * Follows a clerk's reply to an online order from the detail to the reminder that the customer
 * gets. The first test sends the reminder and then saves the same reply again, which must ask
 * nothing; the second has the reminder refused. The question about the reminder comes with the
 * saving of the reply, so the reply stands whatever becomes of the reminder.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Clerk } from './support';

const rows = ({ page }: Clerk): Locator => page.locator('kiv-list-row');
const detail = ({ page }: Clerk): Locator => page.locator('app-appointment-order-detail');
const reminder = '要向下单人发送预约订单提醒吗？';

test('a changed reply is stored, and the customer is reminded if the clerk wants it', async ({ clerk, page }) => {
  // Watching starts before the page opens, so that the first query is counted too.
  const queries = clerk.watch('AppointmentOrder/GetAppointmentOrders');
  const reminders = clerk.watch('AppointmentOrder/SendAppointmentOrderTemplateMessage');
  await clerk.open('/app/main/appointment-orders');
  await expect(rows(clerk).first()).toBeVisible();
  await expect(page.getByRole('button', { name: '新建', exact: true })).toHaveCount(0);
  await clerk.openMenu();
  await clerk.choose('网点', '成都双流网点');
  await page.locator('ion-menu').getByText('预约单', { exact: true }).click();
  await rows(clerk).first().click();
  await expect(detail(clerk)).toContainText('网上下单');
  const reply = detail(clerk).getByLabel('回复');
  const save = detail(clerk).getByRole('button', { name: '保存' });

  // The reply is still empty here. Saving is refused, and the field gets the focus once the
  // message is answered.
  await save.click();
  await expect(clerk.dialog('回复是必填项！')).toBeVisible();
  await clerk.answer('确定');
  await expect(reply).toBeFocused();
  await reply.fill('明天上午接货');
  await save.click();
  await expect(clerk.dialog(reminder)).toBeVisible();
  // Appears while the question is still unanswered: the reply is stored whether or not a reminder
  // follows.
  await expect(page.getByText('保存成功')).toBeVisible();
  // A promise runs its callback at once, so send is the real resolve before the route can need it.
  // Holding the request back keeps the loading text up until it has been checked.
  let send = (): void => undefined;
  const sending = new Promise<void>((resolve) => (send = resolve));
  await page.route('**/SendAppointmentOrderTemplateMessage', (route) => sending.then(() => route.continue()));
  await clerk.answer('确定');
  await expect(page.locator('.kiv-loading')).toHaveText('正在发送');
  send();
  await expect(page.getByText('已向华东服饰厂发送预约订单提醒')).toBeVisible();
  await expect(detail(clerk)).toHaveCount(0);
  expect(reminders[0]).toMatchObject({ id: 1, reply: '明天上午接货' });

  // The row knows the new reply: saved as it is, it asks nothing.
  await rows(clerk).first().click();
  await expect(reply).toHaveValue('明天上午接货');
  await save.click();
  await expect(detail(clerk)).toHaveCount(0);
  // Checked after the detail has gone; earlier, a count of zero could just mean that the question
  // hadn't come yet.
  await expect(clerk.dialog(reminder)).toHaveCount(0);
  // The orders are those of every branch.
  expect(queries.filter(({ skipCount }) => !skipCount)).toHaveLength(1);
  // A branch was chosen in the menu above, yet the query carries none.
  expect(queries[0]).not.toHaveProperty('branchId');
});

test('a reminder that fails leaves the stored reply on the screen', async ({ clerk, page }) => {
  await clerk.refuse('AppointmentOrder/SendAppointmentOrderTemplateMessage', '提醒发送失败');
  await clerk.open('/app/main/settings');
  await clerk.notify('10001', '1');
  await expect(detail(clerk)).toContainText('网上下单');
  await expect(detail(clerk)).toContainText('√');
  await detail(clerk).getByLabel('回复').fill('已安排');
  await detail(clerk).getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  await expect(clerk.dialog('提醒发送失败')).toBeVisible();
  await clerk.answer('确定');
  // After a failure the detail stays open, whereas a reminder that was sent closes it.
  await expect(detail(clerk).getByLabel('回复')).toHaveValue('已安排');
  await page.getByRole('button', { name: '返回' }).click();
  await expect(detail(clerk)).toHaveCount(0);
});
