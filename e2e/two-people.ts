import type { Locator } from '@playwright/test';
import { expect, type Clerk } from './support';

// What a clerk does at a record while a colleague works on it too.

export const save = ({ page }: Clerk): Locator => page.getByRole('button', { name: '保存' });
export const field = ({ page }: Clerk, label: string): Locator => page.getByLabel(label, { exact: true }).first();
export const question = '其他人刚修改了此记录';

/** Opens a record by a text of its row; gives its id. */
export async function open(clerk: Clerk, path: string, text: string, service: string): Promise<number> {
  await clerk.open(path);
  const reading = clerk.page.waitForRequest(`**/${service}/Get${service}ForEdit*`);
  await clerk.page.getByText(text).first().click();
  await expect(save(clerk)).toBeVisible();
  return Number(new URL((await reading).url()).searchParams.get('Id'));
}
export async function saved(clerk: Clerk): Promise<void> {
  await expect(save(clerk)).toHaveCount(0);
}
/** The answer to the next request is lost, but the server has done its work. */
export async function loseAnswer({ page }: Clerk, operation: string): Promise<void> {
  const lose = async (route: { fetch(): Promise<unknown>; abort(): Promise<void> }): Promise<void> => {
    await route.fetch();
    await route.abort();
  };
  await page.route(`**/${operation}*`, lose, { times: 1 });
}

interface LclBill {
  bill: Record<string, unknown>;
  cargoList: Record<string, unknown>[];
}
export const readBill = (clerk: Clerk) => clerk.colleague('Bill/GetLCLBillForEdit?Id=1001') as Promise<LclBill>;
export async function colleagueSavesBill(clerk: Clerk, change: (stored: LclBill) => Partial<LclBill>): Promise<void> {
  const stored = await readBill(clerk);
  await clerk.colleague('Bill/CreateOrUpdateLCLBill', { ...stored, ...change(stored) });
}
export async function openLclBill(clerk: Clerk): Promise<void> {
  await clerk.open();
  await clerk.bills.filter({ hasText: 'SH260998' }).getByText('单号').click();
  await expect(save(clerk)).toBeVisible();
}
/** The sums follow what is typed after a pause. */
export async function typeFee(clerk: Clerk, fee: string, total: string): Promise<void> {
  await field(clerk, '包装费').fill(fee);
  await expect(clerk.page.locator('.sums')).toContainText(`运费合计 ${total}`);
}
