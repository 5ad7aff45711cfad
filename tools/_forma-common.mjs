/*
 * Starts Chromium with a phone-sized touch screen, signs in to the locally running app and returns
 * once the dashboard shows #all. The caller gets the browser too and has to close it.
 */
import { chromium } from '@playwright/test';
export async function open(width = 375, height = 667, cpu = 1) {
  const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: 2, hasTouch: true, locale: 'zh-CN', timezoneId: 'Asia/Shanghai' });
  const page = await context.newPage();
  page.on('console', (m) => { if (m.type() !== 'debug') console.log('[' + m.type() + ']', m.text().slice(0, 300)); });
  page.on('pageerror', (e) => console.log('[pageerror]', e.message.slice(0, 500)));
  await page.goto('http://localhost:4301/');
  await page.getByRole('textbox', { name: '租户名' }).fill('demo');
  await page.getByRole('textbox', { name: '用户名/邮箱' }).fill('admin.forma');
  await page.getByRole('textbox', { name: '密码' }).fill('123456');
  await page.getByRole('button', { name: '登录' }).click();
  // Gives the sign-in time to finish, since the next goto loads the page anew.
  await page.waitForTimeout(1500);
  await page.goto('http://localhost:4301/app/main/dashboard');
  await page.waitForSelector('#all');
  // Slows the processor only now, so loading and sign-in run at full speed; a rate of 4 means four
  // times slower.
  if (cpu > 1) await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: cpu });
  return { browser, page };
}
