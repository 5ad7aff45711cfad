/*
 * Checks that what is typed into an offer's form survives whatever happens meanwhile, and that a
 * Chinese full stop in a number counts as the decimal point. Each entry of the two tables becomes
 * a test of its own. In the first table, prepare arranges the disturbance and hands back a
 * function, which the test calls after the first digit so that the disturbance falls amid the
 * typing.
 */
import { expect, test, type Clerk } from './support';

/** What opens over a form although nobody has asked for it. Each gives what makes it come. */
const unasked: [what: string, prepare: (clerk: Clerk) => Promise<() => unknown>, shown: string][] = [
  [
    'what is read in the background is refused',
    async (clerk) => {
      await clerk.refuse('Offer/GetOfferForEdit', '没有权限');
      // The refusal is held until the returned function is called, so the test decides after which
      // digit it arrives.
      const answer = await clerk.hold('Offer/GetOfferForEdit');
      await clerk.page.getByRole('button', { name: '完成' }).click();
      await clerk.answer('确定');
      await expect(clerk.page.getByText('检查完成')).toBeVisible();
      return answer;
    },
    '没有权限',
  ],
  [
    'a notification can’t be spoken',
    async (clerk) => {
      await clerk.page.route('**/text2audio', (route) => route.fulfill({ json: { err_no: 502, err_msg: 'token' } }));
      return () => clerk.hear('新运单');
    },
    '语音合成失败',
  ],
  ['a notification opens its record', async (clerk) => () => clerk.notify('12000', '1000'), '承运 SH260999'],
];
for (const [what, prepare, shown] of unasked)
  test(`what is typed arrives while ${what}`, async ({ clerk, page }) => {
    await clerk.open('/app/main/offers');
    await page.getByText('BJ260002').click();
    await clerk.settled();
    const happen = await prepare(clerk);
    const field = page.getByLabel('业务员');
    await field.fill('');
    await page.clock.install();
    // From here the page's timers move only by runFor: 400 ms after each digit from 2 to 6. The
    // ten seconds put the stop ahead of the page's own time, as the clock can't be paused in its
    // past.
    await page.clock.pauseAt(Date.now() + 10_000);
    await page.keyboard.press('1');
    await happen();
    for (const digit of '23456') {
      await page.keyboard.press(digit);
      await page.waitForTimeout(300); // for what the clock doesn't hold
      await page.clock.runFor(400);
    }
    await expect(field).toHaveValue('123456');
    // The message is looked for once time runs again. Without this check the test would also pass
    // if the disturbance had never come.
    await page.clock.resume();
    await expect(page.getByText(shown)).toBeVisible();
  });

/** Chinese keyboards have their full stop where others have the point. */
const pointless: Record<string, (clerk: Clerk) => Promise<unknown>> = {
  typed: async ({ page }) => {
    for (const text of ['12', '。', '5']) await page.keyboard.insertText(text);
  },
  composed: async ({ page }) => {
    // insertText alone opens no composition. Through Chrome's protocol the full stop first stands
    // as provisional text and is then committed, as a Chinese keyboard does it.
    const keyboard = await page.context().newCDPSession(page);
    await page.keyboard.insertText('12');
    await keyboard.send('Input.imeSetComposition', { text: '。', selectionStart: 1, selectionEnd: 1 });
    await keyboard.send('Input.insertText', { text: '。' });
    await page.keyboard.insertText('5');
  },
  pasted: async ({ page }) => {
    const remark = page.getByLabel('备注', { exact: true }).first();
    await remark.fill('12。5');
    // Cutting fills the clipboard by keys alone and leaves the remark empty again.
    for (const key of ['ControlOrMeta+A', 'ControlOrMeta+X']) await remark.press(key);
    await price(page).focus();
    await page.keyboard.press('ControlOrMeta+V');
  },
};
/**
 * The entry for pasting can use this constant although it is declared later, because it runs only
 * inside a test, when the module has been evaluated.
 */
const price = (page: Clerk['page']) => page.getByLabel('运输费单价');
for (const [how, enter] of Object.entries(pointless))
  test(`a number that is ${how} with a Chinese full stop keeps its decimals`, async ({ clerk, page }) => {
    await clerk.open('/app/main/offers');
    await page.getByText('BJ260003').click();
    await price(page).fill('');
    await enter(clerk);
    await expect(price(page)).toHaveValue('12.5');
    await expect(page.getByText('(合计 42.5 元/方)')).toBeVisible();
  });
