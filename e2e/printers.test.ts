import { readFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';
import { placePrinters, systems, type System } from './printer-stand-in';
import { expect, test, type Clerk } from './support';

/**
 * The complete label, line by line, with the word logo where the picture's data would stand.
 */
const expected = readFileSync(new URL('bill-label.txt', import.meta.url), 'utf8');

/**
 * All bytes are decoded in one go, so a Chinese character that was split between two pieces still
 * comes out whole.
 */
const printed = (page: Page): Promise<string> =>
  page.evaluate(() => new TextDecoder('gb18030').decode(Uint8Array.from(window.counter.printed)));

/** Goes to the printers and connects the one at the counter. */
async function connect(clerk: Clerk): Promise<void> {
  await clerk.open('/app/main/settings');
  await clerk.page.getByText('蓝牙设置').click();
  await clerk.page.getByText('柜台打印机').click();
  await clerk.page.getByRole('button', { name: '连接', exact: true }).click();
  await expect(clerk.dialog('连接【柜台打印机】蓝牙设备成功！')).toBeVisible();
  // Closes the message of success, no more. The app then asks a further question, and each caller
  // has to answer it: 确定 lets the phone remember the printer.
  await clerk.answer('确定');
}

for (const system of Object.keys(systems) as System[]) {
  test.describe('on ' + system, () => {
    test.use({ userAgent: systems[system] });
    test.beforeEach(({ page }) => placePrinters(page, system));

    test('a clerk finds a printer, connects it and lets the phone remember it', async ({ clerk, page }) => {
      await connect(clerk);
      await clerk.answer('确定');
      await page.getByRole('button', { name: '打印测试页' }).click();
      // Without the m flag, ^ and $ stand for the beginning and end of all that was printed, and
      // [^] also matches line breaks. Nothing may come before the header or after PRINT.
      await expect.poll(() => printed(page)).toMatch(/^! 0 200 200 640 1\n[^]*苏ABCDEF\nGAP-SENSE\nFORM\nPRINT\n$/);

      await clerk.open('/app/main/settings');
      await page.getByText('蓝牙设置').click();
      await expect(page.getByText('已连接')).toBeVisible();
      // Two items, in this order: the remembered printer comes first, and the other isn't marked
      // for automatic connection by this check.
      await expect(page.locator('app-bdevice-list ion-item')).toHaveText([/柜台打印机.*自动连接/, /仓库打印机/]);
    });

    test('a printer that is lost is told, and cannot be used', async ({ clerk, page }) => {
      await connect(clerk);
      await clerk.answer('取消');
      await page.evaluate(() => window.counter.lose());
      await expect(clerk.dialog('与【柜台打印机】蓝牙设备的连接已断开')).toBeVisible();
      await clerk.answer('确定');
      await expect(page.getByText('未能搜索到该设备')).toBeVisible();
      await expect(page.getByRole('button', { name: '连接', exact: true })).toBeDisabled();
    });

    test('without Bluetooth the list is empty and the clerk goes on', async ({ clerk, page }) => {
      // Sets the switch as the page loads, before the clerk gets to the Bluetooth list. It needs
      // the counter object to be there already.
      await page.addInitScript(() => (window.counter.isOn = false));
      await clerk.open('/app/main/settings');
      await page.getByText('蓝牙设置').click();
      // The iPhone run has a question to answer before the list can be used; for Android the test
      // goes straight on.
      if (system === 'iOS') {
        await expect(clerk.dialog('当前未启用蓝牙')).toBeVisible();
        await clerk.answer('取消');
      }
      await expect(page.getByText('暂无数据哟~')).toBeVisible();
      await page.getByRole('button', { name: '返回' }).click();
      // Opening another page of the settings shows that the failed search has not blocked the app.
      await page.getByText('通知设置', { exact: true }).click();
      await expect(page.getByText('通知总开关')).toBeVisible();
    });
  });
}

test('in a browser without a phone the list says that there is no printer', async ({ clerk, page }) => {
  await clerk.open('/app/main/settings');
  await page.getByText('蓝牙设置').click();
  await expect(page.getByText('暂无数据哟~')).toBeVisible();
});

test.describe('the label of a bill', () => {
  test.use({ userAgent: systems.iOS });

  test.beforeEach(async ({ clerk, page }) => {
    await placePrinters(page, 'iOS');
    await clerk.change('AbpUserConfiguration/GetAll', (result) => {
      result['setting'].values['WeiXinSettingNames.ServiceUrl'] = 'https://wx.example.com';
    });
    await clerk.change('Bill/GetLCLBillForEdit', ({ bill }) => {
      // The remark has a line break followed by PRINT, the word that ends a label. Put into the
      // output unchanged, it would stand on a line of its own and end the label early. The bill
      // also has no number, so the label must do without one.
      const paid = { paymentMode: 0, charge2: 0, charge3: 12.5 };
      Object.assign(bill, { ...paid, billNumber: null, hasReceipts: true, remark: '轻放\nPRINT' });
    });
  });
  /** Gives the button that prints the label. */
  const openBill = async ({ bills, page }: Clerk): Promise<Locator> => {
    await bills.nth(1).getByText('单号').click();
    const print = page.getByRole('button', { name: '打印标签' });
    await expect(print).toBeVisible();
    return print;
  };
  /** The same, with a printer that the phone remembers. */
  const openBillBesidePrinter = async (clerk: Clerk): Promise<Locator> => {
    await connect(clerk);
    await clerk.answer('确定');
    // Loading again drops the connection made by hand. What is left is the printer that the phone
    // remembers.
    await clerk.open();
    return openBill(clerk);
  };

  test('comes out of the printer that the phone remembers, also after the printer was lost', async ({
    clerk,
    page,
  }) => {
    const print = await openBillBesidePrinter(clerk);
    await print.click();
    await expect.poll(() => printed(page)).toContain('\nPRINT\n');
    // How a browser smooths the logo's edges is its own affair.
    const label = (await printed(page)).replace(/^(EG 18 72 0 0 )(?=0*[1-9a-f])[\da-f]{2592}$/m, '$1logo');
    expect(label.split('\n')).toEqual(expected.split('\n'));
    await expect(page.getByRole('status')).toHaveCount(0);

    // Clears the paper, so the following wait sees bytes of the second label and not of the first.
    await page.evaluate(() => (window.counter.printed = []));
    await print.click();
    // The loss has to fall in the middle of the label: later than the first bytes, but before
    // PRINT. The check after the dialogs confirms that the end was not reached.
    await page.waitForFunction(() => window.counter.printed.length > 100);
    await page.evaluate(() => window.counter.lose());
    await expect(clerk.dialog('与【柜台打印机】蓝牙设备的连接已断开')).toBeVisible();
    await clerk.answer('确定');
    await expect(clerk.dialog('打印失败')).toBeVisible();
    await clerk.answer('确定');
    expect(await printed(page)).not.toContain('\nPRINT\n');
    // The broken beginning is still in the counter. Since it holds no PRINT, finding one now
    // proves that the new attempt connected again and ran to its end.
    await print.click();
    await expect.poll(() => printed(page)).toContain('\nPRINT\n');
  });

  test('that the printer refuses leads to the printers nearby, once the clerk has read why', async ({
    clerk,
    page,
  }) => {
    await connect(clerk);
    await clerk.answer('确定');
    // Has to be an init script: the next open starts with a new counter, and a value set in the
    // current page would be gone.
    await page.addInitScript(() => (window.counter.isBusy = true));
    await clerk.open();
    await (await openBill(clerk)).click();
    await expect(clerk.dialog('连接【柜台打印机】蓝牙设备失败，请检查！')).toBeVisible();
    // One dialog at a time: the question about going to the printers must wait until the reason
    // has been read and closed.
    await expect(page.locator('ion-alert')).toHaveCount(1);
    await clerk.answer('确定');
    await expect(clerk.dialog('是否前往【蓝牙连接】')).toBeVisible();
    await clerk.answer('确定');
    await expect(page.locator('app-bdevice-list ion-item')).toHaveText([/^柜台打印机\s*p1\s*自动连接/, /仓库打印机/]);
  });

  test('is not printed in another layout than the tenant’s own', async ({ clerk, page }) => {
    const print = await openBillBesidePrinter(clerk);
    await clerk.refuse('CustomizedSetting/GetCustomizedFormSetting', '版式读取失败');
    await print.click();
    await expect(clerk.dialog('版式读取失败')).toBeVisible();
    await clerk.answer('确定');
    await expect(page.locator('ion-alert')).toHaveCount(0);
    // An unreadable layout stops the print before the first byte; no standard layout takes its
    // place.
    expect(await printed(page)).toBe('');
    await clerk.restore('CustomizedSetting/GetCustomizedFormSetting');
    await print.click();
    await expect.poll(() => printed(page)).toContain('\nPRINT\n');
  });

  const layout = 'CustomizedSetting/GetCustomizedFormSetting';
  /** Each gives what ends the wait. */
  const delays: [what: string, delay: (clerk: Clerk) => Promise<() => unknown>][] = [
    ['layout', (clerk) => clerk.hold(layout)],
    [
      'logo',
      async (clerk) => {
        // Here the layout is both refused and held back, as is the logo. When they are let go
        // after the clerk has given up, a refusal comes in late, and it must not open a dialog.
        await clerk.refuse(layout, '版式读取失败');
        const answers = [await clerk.hold(layout), await clerk.hold('label-logo.svg')];
        return () => answers.forEach((answer) => answer());
      },
    ],
    [
      'printer',
      async ({ page }) => {
        // Set in the loaded page, so it's the connecting for this print that hangs. Losing the
        // printer then ends that wait with a failure.
        await page.evaluate(() => (window.counter.isSilent = true));
        return () => page.evaluate(() => window.counter.lose());
      },
    ],
  ];
  for (const [what, delay] of delays)
    test(`whose ${what} is long in coming can be given up: it is not printed later, and nothing is told`, async ({
      clerk,
      page,
    }) => {
      const print = await openBillBesidePrinter(clerk);
      const answer = await delay(clerk);
      await print.click();
      // Giving up comes before the answer. The other way round the label could be printed rightly,
      // and the test would show nothing.
      await clerk.giveUp();
      await answer();
      // That nothing happens can't be polled for, since it is true at once. The pause gives a late
      // label or dialog time to appear.
      await page.waitForTimeout(2000);
      await expect(clerk.dialog(/./)).toHaveCount(0);
      expect(await printed(page)).toBe('');
      // Both hindrances are taken away whichever of the three was used, so the last print shows
      // that giving up left nothing behind that blocks a new one.
      await clerk.restore(layout);
      await page.evaluate(() => (window.counter.isSilent = false));
      await print.click();
      await expect.poll(() => printed(page)).toContain('\nPRINT\n');
    });

  test('of a bill that is gone is not printed, and the clerk learns it', async ({ clerk, page }) => {
    await clerk.open();
    const print = await openBill(clerk);
    // Placed after the bill was opened, so the form still has its data. The reading that the print
    // itself does is the one that finds no bill.
    await page.route('**/Bill/GetLCLBillForEdit*', (route) =>
      route.fulfill({ json: { __abp: true, success: true, result: null } }),
    );
    await print.click();
    await expect(clerk.dialog('加载失败')).toBeVisible();
  });

  test('is offered again where no printer is known', async ({ clerk, page }) => {
    // No printer was connected before, so the print button has to lead to the list of those
    // nearby.
    await clerk.open();
    await (await openBill(clerk)).click();
    await expect(clerk.dialog('当前未连接任何蓝牙设备')).toBeVisible();
    await clerk.answer('确定');
    await expect(page.getByText('柜台打印机')).toBeVisible();
  });
});
