/*
 * Checks that a save repeated after a failure sends the same data as the first attempt. The cases
 * table supplies a way to open a form and a series of entries; one loop lets the first save be
 * refused, allows the second and compares the two requests. The entries are chosen so that a later
 * one touches something an earlier one depends on, where a fresh calculation between attempts
 * could show. Two further tests cover a save that was stored although its answer was lost, and a
 * bill that is read again while a number is being typed.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Clerk } from './support';

// A save that has failed is tried again: it sends what the screen has shown all the time.

const save = ({ page }: Clerk): Locator => page.getByRole('button', { name: '保存', exact: true });
/** The first field of a row, by the row's name: units and prices have like labels. */
const input = ({ page }: Clerk, row: string): Locator => page.locator(`[data-row="${row}"] input`).first();

async function openLclBill(clerk: Clerk): Promise<void> {
  await clerk.open();
  await clerk.bills.filter({ hasText: 'SH260998' }).getByText('单号').click();
  await expect(save(clerk)).toBeVisible();
}

/**
 * One case of the loop. open runs before the requests are watched and enter afterwards, so enter
 * must not save anything itself: the loop expects exactly two requests.
 */
interface Entries {
  operation: string;
  open: (clerk: Clerk) => Promise<void>;
  enter: (clerk: Clerk) => Promise<void>;
}
/**
 * Spread into the bill cases first, so that a case can replace open with its own.
 */
const bill = { operation: 'Bill/CreateOrUpdateLCLBill', open: openLclBill };
const cases: Record<string, Entries> = {
  'a fee, then the volume by which it is charged': {
    ...bill,
    enter: async (clerk) => {
      // The order matters: the volume comes after a fee that was typed by hand and that depends on
      // it.
      await input(clerk, 'BillFee1').fill('100');
      await input(clerk, 'Volume').fill('5');
    },
  },
  'the number of a bill, then its packages': {
    ...bill,
    enter: async (clerk) => {
      await input(clerk, 'BillNumber').fill('SH888');
      await input(clerk, 'NumberOfPackage').fill('9');
    },
  },
  'charges by hand, then who pays them': {
    ...bill,
    open: async (clerk) => {
      await clerk.change('Bill/GetLCLBillForEdit', ({ bill, cargoList }) => {
        // Empties the first charge and the fees of the cargo lines, so the charges on the screen
        // are those typed below. The change has to be in place before the bill is opened.
        Object.assign(bill, { paymentMode: 0, charge1: null });
        for (const cargo of cargoList)
          for (const field of Object.keys(cargo)) if (field.startsWith('fee')) cargo[field] = null;
      });
      await openLclBill(clerk);
    },
    enter: async (clerk) => {
      await input(clerk, 'BillCharge1').fill('100');
      await input(clerk, 'BillCharge2').fill('50');
      await clerk.choose('付款方式', '到付');
    },
  },
  'one service of a trip after the other': {
    operation: 'Transportation/CreateOrUpdateTransportation',
    open: async (clerk) => {
      await clerk.open('/app/main/transportations');
      await clerk.page.getByText('沪B·66120').first().click();
      await expect(save(clerk)).toBeVisible();
    },
    enter: async (clerk) => {
      await clerk.choose('业务类型', '接货');
      // The second choice replaces the first; nothing of the first may turn up in just one of the
      // two requests.
      await clerk.choose('业务类型', '短驳');
      await input(clerk, 'StartingPlace').fill('昆山');
    },
  },
};

for (const [name, { operation, open, enter }] of Object.entries(cases))
  test(name, async ({ clerk, page }) => {
    await open(clerk);
    const sent = clerk.watch(operation);
    await enter(clerk);
    await clerk.refuse(operation, '服务器忙');
    await save(clerk).click();
    await expect(clerk.dialog('服务器忙')).toBeVisible();
    await clerk.answer('确定');
    await clerk.restore(operation);
    await save(clerk).click();
    await expect(page.getByText('保存成功')).toBeVisible();
    // The refused request counts too, which makes two.
    expect(sent).toHaveLength(2);
    // Compares the whole request, not a selection of fields, so a value recalculated after the
    // refusal is noticed.
    expect(sent[1]).toEqual(sent[0]);
  });

test('a charge that followed from a fee is no colleague’s when it is corrected before the second try', async ({
  clerk,
  page,
}) => {
  await openLclBill(clerk);
  await input(clerk, 'BillFee6').fill('30');
  // Waits until the fee of 30 has reached the total, so the first save already contains the charge
  // that followed from it.
  await expect(page.locator('.sums')).toContainText('运费合计 247');
  const lose = async (route: { fetch(): Promise<unknown>; abort(): Promise<void> }): Promise<void> => {
    // The server stores the first save, but the page sees a broken connection and can't know that.
    await route.fetch();
    await route.abort();
  };
  // Applies to a single request. The second save gets through and meets a bill that already holds
  // the values of the first; the app must not take these for somebody else's change.
  await page.route('**/CreateOrUpdateLCLBill', lose, { times: 1 });
  await save(clerk).click();
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
  await input(clerk, 'BillCharge1').fill('240');
  await save(clerk).click();
  await expect(page.getByText('保存成功')).toBeVisible();
});

// A fee for one package isn't the price of twelve.
test('digits are one number, also when the bill is read again between them', async ({ clerk, page }) => {
  await clerk.change('Bill/GetLCLBillForEdit', ({ cargoList: [line] }) => {
    // The clearing comes first, because fee1 and feeAmount begin with fee too and would be wiped
    // if they were set before it.
    for (const field of Object.keys(line)) if (field.startsWith('fee')) line[field] = null;
    Object.assign(line, { chargeUnit: 1, chargeAmount: null, numberOfPackage: null, fee1: 100, feeAmount: 100 });
  });
  await clerk.change('Bill/GetBillForEdit', (bill) => (bill['isCompleted'] = true));
  await openLclBill(clerk);
  await clerk.notify('12000', '1001');
  // The function given to a Promise runs at once, so check is already the real resolve when the
  // route is set up. The empty function is just a starting value.
  let check = (): void => undefined;
  const isTyping = new Promise<void>((resolve) => (check = resolve));
  // Keeps the check unanswered until the first digit has been typed.
  await page.route('**/Bill/Check*', (route) => isTyping.then(() => route.continue()));
  const detail = page.locator('app-bill-detail');
  await detail.getByRole('button', { name: '完成' }).click();
  await clerk.answer('确定');
  await detail.getByRole('button', { name: '返回' }).click();
  await expect(detail).toHaveCount(0);
  // Listening starts before the check is let go; started later, it could miss the response.
  const reading = page.waitForResponse('**/Bill/GetLCLBillForEdit*');
  await input(clerk, 'NumberOfPackage').pressSequentially('1');
  check();
  await reading;
  // The response has arrived, but the page still needs a moment to take it in. The second digit
  // must come after that.
  await page.waitForTimeout(300);
  // Typing adds to what is there, while fill would replace it: 1 and then 2 give 12.
  await input(clerk, 'NumberOfPackage').pressSequentially('2');
  await expect(input(clerk, 'ChargeAmount')).toHaveValue('12');
  // If the 100 were taken as the price of one package after the first digit, twelve would come to
  // 1200. The fee has to stay at 100 although the charged amount follows to 12.
  await expect(input(clerk, 'BillFee1')).toHaveValue('100');
});
