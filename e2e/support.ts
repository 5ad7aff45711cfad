import { expect, test as base, type Locator, type Page, type Route } from '@playwright/test';

/** Where the stories' server answers. */
export const address = `http://localhost:${process.env['PORT'] ?? 4210}`;

interface Envelope {
  result: Record<string, any>;
}

/** A clerk with sample records of their own, who knows what the screens are called. */
export class Clerk {
  constructor(
    readonly page: Page,
    private readonly name: string,
  ) {}

  /** Starts the client with a stored sign-in. */
  async open(path = '/'): Promise<void> {
    const url = address;
    await this.page.context().addCookies([
      { url, name: 'Abp.AuthToken', value: 'token-admin.' + this.name },
      { url, name: 'Abp.TenantId', value: '3' },
      { url, name: 'Abp.Localization.CultureName', value: 'zh-Hans' },
    ]);
    await this.page.goto(path);
  }

  async fillSignIn(tenant = 'demo', password = '123456'): Promise<void> {
    await this.page.getByRole('textbox', { name: '租户名' }).fill(tenant);
    await this.page.getByRole('textbox', { name: '用户名/邮箱' }).fill('admin.' + this.name);
    await this.page.getByRole('textbox', { name: '密码' }).fill(password);
  }

  /** A colleague works with the same records on another phone. */
  async colleague(operation: string, data?: object): Promise<Envelope['result']> {
    const headers = { Authorization: 'Bearer token-admin.' + this.name };
    const response = await this.page.request.post(`${address}/api/services/app/${operation}`, { headers, data });
    const { result, error } = (await response.json()) as Envelope & { error: unknown };
    expect(error).toBeNull();
    return result;
  }
  /** The colleague opens a record, changes it and saves it. */
  async colleagueSaves(service: string, id: number, changes: object): Promise<void> {
    const record = await this.colleague(`${service}/Get${service}ForEdit?Id=${id}`);
    await this.colleague(`${service}/CreateOrUpdate${service}`, { ...record, ...changes });
  }

  /** Changes the result of one operation on its way to the client. */
  async change(operation: string, change: (result: Envelope['result']) => void): Promise<void> {
    await this.page.route(`**/${operation}*`, async (route) => {
      const response = await route.fetch();
      const body = (await response.json()) as Envelope;
      change(body.result);
      await route.fulfill({ response, json: body });
    });
  }

  /** Makes one operation fail, as the server does it. */
  async refuse(operation: string, message: string, details?: string, status = 500): Promise<void> {
    const json = { __abp: true, success: false, result: null, targetUrl: null, error: { message, details } };
    await this.page.route(`**/${operation}*`, (route) => route.fulfill({ status, json }));
  }

  /** Leaves one operation without an answer until the returned function is called. */
  async hold(operation: string): Promise<() => void> {
    let release = (): void => undefined;
    const released = new Promise<void>((resolve) => (release = resolve));
    await this.page.route(`**/${operation}*`, async (route) => {
      await released;
      await route.fallback().catch(() => undefined); // the client may have given it up
    });
    return release;
  }

  /** The answer to the next request of one operation never comes. Those after it are answered. */
  async loseOne(operation: string): Promise<void> {
    let isLost = false;
    await this.page.route(`**/${operation}*`, async (route) => {
      if (isLost) await route.continue();
      isLost = true;
    });
  }

  async restore(operation: string): Promise<void> {
    await this.page.unroute(`**/${operation}*`);
  }

  /** Every request of one operation from now on, with its body. */
  watch(operation: string): Record<string, any>[] {
    const bodies: Record<string, unknown>[] = [];
    this.page.on('request', (request) => {
      if (new URL(request.url()).pathname.endsWith(operation)) bodies.push(request.postDataJSON() ?? {});
    });
    return bodies;
  }

  /** Waits until the client has loaded what it needs beside the first screen: the menu, dialogs, notifications. */
  async settled(): Promise<void> {
    await expect(this.page.locator('ion-menu')).toBeAttached();
    await this.page.waitForFunction(() => {
      const ends = performance
        .getEntriesByType('resource')
        .map((entry) => (entry as PerformanceResourceTiming).responseEnd);
      return performance.now() - Math.max(...ends) > 1000;
    });
  }

  get bills() {
    return this.page.locator('app-bill-card');
  }
  /** Scrolls as a thumb does it: again, when nothing more has come. */
  async scrollToEnd(): Promise<void> {
    await this.bills.first().hover();
    for (let swipe = 0; swipe < 4; swipe++) {
      await this.page.mouse.wheel(0, 20_000);
      await this.page.waitForTimeout(200);
      await this.page.mouse.wheel(0, -50);
    }
  }
  /** Turns the wheel over a list until its last row is seen; a turn right after a screen has come up can be lost. */
  async scrollTo(last: Locator): Promise<void> {
    await expect(async () => {
      await this.page.mouse.wheel(0, 20_000);
      await expect(last).toBeInViewport({ timeout: 1000 });
    }).toPass();
  }
  /** Taps a place, whatever lies there, but not the cover that holds a second tap. */
  async tapAt(x: number, y: number): Promise<void> {
    await expect(this.page.locator('.kiv-shield')).toHaveCount(0);
    await this.page.mouse.click(x, y);
  }
  /** A plain one stands for the kit's while its code isn't there. */
  private get dialogs() {
    return this.page.locator('ion-alert, dialog');
  }
  dialog(text: string | RegExp) {
    return this.dialogs.filter({ hasText: text });
  }
  async answer(button: string): Promise<void> {
    const alert = await this.dialogs.last().elementHandle();
    const next = this.page.waitForEvent('domcontentloaded', { timeout: 0 }).catch(() => undefined);
    await this.dialogs.last().getByRole('button', { name: button, exact: true }).click();
    // The answer may lead to another page.
    await Promise.race([next, this.page.waitForFunction((element) => !element?.isConnected, alert)]);
  }
  /** Leaves what takes too long. */
  async giveUp(): Promise<void> {
    await this.page.locator('.kiv-loading').getByRole('button', { name: '取消' }).click();
  }
  /** In the settings. */
  async signOut(): Promise<void> {
    await this.page.getByText('退出软件').click();
    await this.answer('确定');
  }
  /** Picks an option of a form's row, or the branch in the menu. */
  async choose(title: string | RegExp, option: string): Promise<void> {
    await this.page.getByRole('button', { name: title }).click();
    await this.page.getByRole('radio', { name: option, exact: true }).click();
    await this.answer('确定');
  }
  /** A notification arrives and opens the record that it is about. */
  async notify(objectType: string, id: string): Promise<void> {
    await this.settled();
    await this.receive({ aps: {}, extras: { objectType, id } });
  }
  /** A notification arrives and its title is spoken. */
  hear(title: string): Promise<void> {
    return this.receive({ aps: { alert: { title, body: '' } } });
  }
  /** As the phone's push plugin tells it. */
  private receive(notification: object): Promise<void> {
    return this.page.evaluate((event) => {
      document.dispatchEvent(Object.assign(new Event('jpush.receiveNotification'), event));
    }, notification);
  }
  async openMenu(): Promise<void> {
    await this.page.getByRole('button', { name: '菜单' }).click();
    await expect(this.page.locator('ion-menu')).toHaveClass(/show-menu/);
  }
}

let count = 0;
export const test = base.extend<{ clerk: Clerk }>({
  clerk: async ({ page }, use, info) => {
    await use(new Clerk(page, `${info.workerIndex}-${++count}`));
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
});
export { expect, type Route };
