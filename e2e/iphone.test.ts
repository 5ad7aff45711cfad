/*
 * Drives the client in the engine of iPhones through `Iphone`, by the texts on the screen, instead
 * of through Playwright's own page. The `phone` fixture starts a driver for each test and ends it
 * afterwards, and both tests sign in first.
 */
import { hasIphoneEngine } from '../tools/browser.mjs';
import { Iphone } from './iphone';
import { expect, test as base } from './support';

const test = base.extend<{ phone: Iphone }>({
  phone: async ({}, use, info) => {
    const phone = new Iphone();
    await phone.open();
    await use(phone);
    // The picture needs the session, so it is taken before the phone is closed.
    if (info.status !== info.expectedStatus) await phone.screenshot(info.outputPath('phone.png'));
    await phone.close();
  },
});
// On CI the tests run even where the engine isn't found, so its absence can't pass as a skip.
test.skip(!process.env['CI'] && !hasIphoneEngine());
test.slow();
test.describe.configure({ mode: 'default' }); // one driver at a time

async function signIn(phone: Iphone, user: string): Promise<void> {
  await phone.fill('租户名', 'demo');
  await phone.fill('用户名/邮箱', user);
  await phone.fill('密码', '123456');
  await phone.tap('登录');
}

test('on an iPhone a clerk signs in, approves a bill and saves one with a region', async ({ phone }, info) => {
  // The number of the attempt gives a retry a user name of its own.
  await signIn(phone, 'admin.iphone' + info.retry);

  await phone.tap('未二审');
  await phone.tap('确定');
  const firstCard = () => phone.run(() => document.querySelector('app-bill-card')!.textContent);
  await expect.poll(firstCard).toContain('已二审');

  await phone.tap('新建');
  await phone.tap('新建零担运单');
  await phone.fill('发货方', '苏州新港贸易');
  await phone.fill('品名', '玻璃器皿');
  await phone.tap('收货地区');
  await phone.tap('河北省');
  // Reads what lies in the middle of the wheel, the chosen entry. Confirming before it stands
  // there could store another province.
  const province = () =>
    phone.run(() => {
      const { x, y, width, height } = document.querySelector('ion-picker-column')!.getBoundingClientRect();
      return document.elementFromPoint(x + width / 2, y + height / 2)!.textContent!.trim();
    });
  await expect.poll(province).toBe('河北省');
  await phone.tap('确定');
  await phone.tap('保存');
  await phone.tap('玻璃器皿');
  await phone.see('河北省-石家庄市-长安区');
});

test('on an iPhone a later start asks ahead of its code, for everything once', async ({ phone }, info) => {
  await signIn(phone, 'admin.iphone-start' + info.retry);
  await phone.see('未二审');
  // The reload is a later start only once this has been stored.
  await expect.poll(() => phone.run(() => localStorage.getItem('lastStart'))).toBeTruthy();
  await phone.run(() => location.reload());
  await phone.see('未二审');
  // Cuts each address down to what follows its last slash and keeps duplicates, so a request made
  // twice would lengthen the list.
  const asked = await phone.run(() =>
    performance
      .getEntriesByType('resource')
      .map(({ name }) => name.replace(/^.*\//, ''))
      .filter((name) => /^(appconfig|Get)/.test(name))
      .sort(),
  );
  // The client's own code would add the time to the first and the last one.
  expect(asked).toEqual([
    'GetAll',
    'GetAllBranches',
    'GetBills',
    'GetCurrentLoginInformations',
    'appconfig.production.json',
  ]);
});
