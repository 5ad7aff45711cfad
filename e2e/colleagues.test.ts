/*
 * Runs the same merge checks over a table of record kinds, followed by single cases for cargo
 * lines, payments, bills handed on, replies and paged lists. In the table's tests `openForm` opens
 * a record and yields its id, the clerk fills one field, the colleague stores others under that
 * id, and `expectStored` reads the record back after the save. The colleague must write after the
 * form or list has been read, or there would be nothing outdated to deal with.
 */
import type { Page } from '@playwright/test';
import { expect, test, type Clerk } from './support';

// Two people work on one record: what either has written stays.

interface Family {
  /**
   * The page that has to be open before `open` can look for the record.
   */
  path: string;
  /** Opens a record of the list in its form. */
  open: (page: Page) => Promise<void>;
  /**
   * Also gives the name of the reading method: 'Truck' leads to `Truck/GetTruckForEdit`, both in
   * the awaited request and in the final check.
   */
  service: string;
  label: string;
  /**
   * The record's name for the input found by `label`; the two have to denote the same value.
   * `theirs` must leave this field out, or the two people would be in conflict.
   */
  field: string;
  /** What the colleague stores; a null empties a field that had a value. */
  theirs: object;
}

/**
 * Takes the text first and the page later, so that its result fits `open`.
 */
const row = (text: string | RegExp) => (page: Page) => page.getByText(text).first().click();
/**
 * The keys appear in the test names, and some tests below look a family up by its key, so renaming
 * one means changing those too.
 */
const families: Record<string, Family> = {
  bill: {
    path: '/',
    open: async (page) => {
      await page.getByText('SH260997').first().click();
      await page.getByRole('button', { name: '编辑' }).click();
    },
    service: 'Bill',
    label: '备注',
    field: 'remark',
    theirs: { attachNote: '合格证', receiptNumber: null },
  },
  offer: {
    path: '/app/main/offers',
    open: row('BJ260003'),
    service: 'Offer',
    label: '业务员',
    field: 'salesman',
    theirs: { senderContact: null, customerCode: 'KH777' },
  },
  reimbursement: {
    path: '/app/main/reimbursements',
    open: (page) => page.locator('.kiv-card').first().click(),
    service: 'Reimbursement',
    label: '备注',
    field: 'remark',
    theirs: { relatedPerson: '赵敏', operationTime: null },
  },
  settlement: {
    path: '/app/main/settlement-bills',
    open: (page) => page.locator('app-settlement-card').getByText('发货方').first().click(),
    service: 'Settlement',
    label: '备注',
    field: 'remark',
    theirs: { isInvoiced: true, invoiceNumber: 'FP1', invoiceAmount: 88 },
  },
  trip: {
    path: '/app/main/transportations',
    open: (page) => page.locator('kiv-list-row').first().click(),
    service: 'Transportation',
    label: '发货备注',
    field: 'senderRemark',
    theirs: { receiverRemark: '夜间到货', contact: null },
  },
  'outsourcing bill': {
    path: '/app/main/outsourcing-bill-bills',
    open: (page) => page.locator('app-outsourcing-bill-list .kiv-card').filter({ hasText: '宏达快运' }).first().click(),
    service: 'OutsourcingBill',
    label: '外包单号',
    field: 'outsourcingBillNumber',
    theirs: { partnerContact: null, transportationTerm: 3 },
  },
  income: {
    path: '/app/main/incomes',
    open: (page) => page.locator('kiv-list-row').first().click(),
    service: 'Income',
    label: '备注',
    field: 'remark',
    theirs: { accountType: '现金账', relatedObject: null },
  },
  truck: {
    path: '/app/main/trucks',
    open: (page) => page.locator('kiv-list-row').first().click(),
    service: 'Truck',
    label: '备注',
    field: 'remark',
    theirs: { driverName: '孙师傅', owner: null },
  },
};

/** The form as the clerk sees it, and the record's id. */
async function openForm(clerk: Clerk, { path, open, service }: Family): Promise<number> {
  await clerk.open(path);
  // Begins before `open`, which may take several clicks, so the request is caught whichever of
  // them causes it. The final asterisk covers the query with the id.
  const reading = clerk.page.waitForRequest(`**/${service}/Get${service}ForEdit*`);
  await open(clerk.page);
  await expect(clerk.page.getByRole('button', { name: '保存' })).toBeVisible();
  return Number(new URL((await reading).url()).searchParams.get('Id'));
}
/** An emptied field may be missing. */
async function expectStored(clerk: Clerk, service: string, id: number, expected: object): Promise<void> {
  const record = await clerk.colleague(`${service}/Get${service}ForEdit?Id=${id}`);
  // Compares just the fields that are expected. A missing one becomes null, so `receiptNumber:
  // null` also fits a record without that field, while false and 0 stay as they are.
  const fields = Object.keys(expected).map((field) => [field, record[field] ?? null]);
  expect(Object.fromEntries(fields)).toEqual(expected);
}
/**
 * Matches by substring, so a count of zero means that no button with 保存 anywhere in its name is
 * left.
 */
const save = ({ page }: Clerk) => page.getByRole('button', { name: '保存' });

for (const [name, family] of Object.entries(families)) {
  test(`${name}: a save stores both people’s entries, without a question`, async ({ clerk, page }) => {
    const { service, label, field, theirs } = family;
    const id = await openForm(clerk, family);
    await page.getByLabel(label, { exact: true }).fill('我的修改');
    await clerk.colleagueSaves(service, id, theirs);
    await save(clerk).click();
    // Nothing answers a dialog here, so a question would keep the form open and fail the test.
    await expect(save(clerk)).toHaveCount(0);
    // For a truck this expects the driver 孙师傅, no owner and the clerk's remark together in one
    // record.
    await expectStored(clerk, service, id, { ...theirs, [field]: '我的修改' });
  });
}

for (const name of ['offer', 'reimbursement', 'settlement'])
  test(`${name}: a check in the form brings what a colleague has stored, and the next save keeps it`, async ({
    clerk,
    page,
  }) => {
    const { service, label, field, theirs } = families[name];
    const id = await openForm(clerk, families[name]);
    await page.getByLabel(label, { exact: true }).fill('我的修改');
    await clerk.colleagueSaves(service, id, theirs);
    // The check is made while the clerk's entry is still unsaved. Its result brings in the
    // colleague's values and must not discard that entry.
    await page.getByRole('button', { name: '完成' }).click();
    await clerk.answer('确定');
    await expect(page.getByText(/已检查 admin/)).toBeVisible();
    await save(clerk).click();
    await expect(save(clerk)).toHaveCount(0);
    // The flag shows that the later save doesn't undo the check, which was stored separately from
    // the form's own fields.
    await expectStored(clerk, service, id, { ...theirs, [field]: '我的修改', isChecked: true });
  });

// Each pair holds the answer the clerk gives and the value that must be stored after it.
for (const [decision, expected] of [
  ['保存我填写的', '我的修改'],
  ['采用已存的', '同事的修改'],
])
  test(`where both have written, the clerk decides: ${decision}`, async ({ clerk, page }) => {
    const { service, label, field } = families['offer'];
    const id = await openForm(clerk, families['offer']);
    await page.getByLabel(label, { exact: true }).fill('我的修改');
    // Here the colleague writes to the very field the clerk has filled, so the two entries can't
    // be merged and a question must follow.
    await clerk.colleagueSaves(service, id, { [field]: '同事的修改' });
    await save(clerk).click();
    await expect(clerk.dialog('【业务员】 已存的：同事的修改 我填写的：我的修改')).toBeVisible();
    await clerk.answer(decision);
    await expect(save(clerk)).toHaveCount(0);
    await expectStored(clerk, service, id, { [field]: expected });
  });

test('a bill keeps the cargo lines that a colleague has added, and those that either has deleted stay deleted', async ({
  clerk,
  page,
}) => {
  const read = () => clerk.colleague('Bill/GetLCLBillForEdit?Id=1001');
  const { bill, cargoList } = await read();
  const line = { cargoName: '茶叶', fee1: 10, feeAmount: 10 };
  // The first line is kept and three new ones with a fee of 10 each follow: 茶叶, 瓷器 and 图书. Stored
  // before the form opens, they are the common basis for both people.
  const four = [...cargoList.slice(0, 1), line, { ...line, cargoName: '瓷器' }, { ...line, cargoName: '图书' }];
  await clerk.colleague('Bill/CreateOrUpdateLCLBill', { bill, cargoList: four });
  await clerk.open();
  await clerk.bills.filter({ hasText: 'SH260998' }).getByText('单号').click();
  const form = page.locator('app-create-or-edit-lcl-bill');
  // Deletes the second line, 茶叶, in the clerk's form only; the server still has it.
  await form.getByRole('button', { name: '删除货物2' }).click();
  await clerk.answer('确定');
  // The last line is 图书. Its packing fee of 30 raises its total from 10 to 40.
  await form.getByLabel('包装费', { exact: true }).last().fill('30');

  // Read anew after the clerk's edits, which aren't stored yet. The colleague therefore still
  // sends 茶叶 along, drops 瓷器 and adds 家具.
  const theirs = await read();
  const kept = theirs.cargoList.filter(({ cargoName }: typeof line) => cargoName !== '瓷器');
  await clerk.colleague('Bill/CreateOrUpdateLCLBill', {
    ...theirs,
    cargoList: [...kept, { ...line, cargoName: '家具' }],
  });
  await save(clerk).click();
  await expect(form).toHaveCount(0);
  const stored = await read();
  const fees = stored.cargoList.map(({ cargoName, feeAmount }: typeof line) => [cargoName, feeAmount]);
  // Skips the line that was there from the start. Both deletions hold, the clerk's fee has gone
  // into 图书, and the colleague's 家具 is kept.
  expect(fees.slice(1)).toEqual([
    ['图书', 40],
    ['家具', 10],
  ]);
  // The bill's charge has to follow the merged lines: the first line's fee plus 40 and 10, not the
  // sum either person had on screen.
  expect(stored.bill.charge1).toBe(fees.reduce((sum: number, [, fee]: [string, number]) => sum + fee, 0));
});

test('money is offered as far as nobody has received it yet', async ({ clerk, page }) => {
  const queries = clerk.page.waitForResponse('**/Settlement/GetSettlementAndBills');
  await clerk.open('/app/main/settlement-bills');
  // Takes a settlement that awaits money and has received none, so that the payment of 60 below is
  // the first.
  const { settlement } = (await (await queries).json()).result.items.find(
    (row: { settlement: { unreceived: number; received: number } }) =>
      row.settlement.unreceived && !row.settlement.received,
  );
  const payment = { branchId: 1, objectType: 12100, objectId: settlement.id, amount: 60 };
  await clerk.colleague('Income/CreateOrUpdateIncome', payment);
  // Found by the old amount, which the list still shows because it was read before the payment.
  const card = page
    .locator('app-settlement-card')
    .filter({ hasText: `未收 : ${settlement.unreceived} 元` })
    .first();
  await card.getByText('未收').click();
  // The form must offer the current remainder, not the list's figure: with 100 open it would be
  // 40.
  await expect(page.getByLabel('金额')).toHaveValue(String(settlement.unreceived - 60));
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByText(`未收 : ${settlement.unreceived - 60} 元`).first()).toBeVisible();
});

test('a bill that a colleague has handed on is not handed on again', async ({ clerk, page }) => {
  await clerk.open('/app/main/outsourcing-bill-bills');
  const card = page.locator('app-outsourcing-bill-list .kiv-card').filter({ hasText: 'SH260996' });
  // Makes sure that the list was read before the colleague hands the bill on, so the card is
  // outdated when it is clicked.
  await expect(card).toBeVisible();
  const handedOn = { branchId: 1, billId: 1003, outsourcingBillNumber: 'WB-9', partnerName: '远方专线' };
  await clerk.colleague('OutsourcingBill/CreateOrUpdateOutsourcingBill', { ...handedOn, operationTime: new Date() });
  await card.click();
  await expect(clerk.dialog('此运单已外包给“远方专线”')).toBeVisible();
  await clerk.answer('确定');
  // Once the message is closed, no form for handing the bill on may remain, while the card takes
  // over the partner's name.
  await expect(page.locator('app-create-or-edit-outsourcing-bill')).toHaveCount(0);
  await expect(card).toContainText('远方专线');
});

test('the reply to an order is the newest one, whatever the list says', async ({ clerk, page }) => {
  await clerk.open('/app/main/appointment-orders');
  // Waits for the list first, so that the reply stored next can't already be in it.
  await expect(page.locator('kiv-list-row').first()).toBeVisible();
  await clerk.colleague(`AppointmentOrder/ReplyAppointmentOrder?id=1&reply=${encodeURIComponent('后天接货')}`);
  await page.locator('kiv-list-row').first().click();
  await expect(page.getByLabel('回复')).toHaveValue('后天接货');
});

for (const who of ['the clerk', 'a colleague'])
  test(`no row is left out when ${who} has settled some of the first ones meanwhile`, async ({ clerk, page }) => {
    await clerk.open('/app/main/settlement-bills');
    await page.getByRole('button', { name: '查询' }).click();
    await page.getByRole('button', { name: '未结清', exact: true }).click();
    const answer = page.waitForResponse('**/Settlement/GetSettlementAndBills');
    await page.getByRole('button', { name: '确定' }).click();
    // The total is taken before anything is settled. Settled rows stay on screen, so it remains
    // the number of cards to expect.
    const { totalCount, items } = (await (await answer).json()).result;
    const cards = page.locator('app-settlement-card');
    // The clerk settles the third row through its form, with the amount it offers, and the row
    // stays in place.
    if (who === 'the clerk') {
      await cards.nth(2).getByText('未收').click();
      await save(clerk).click();
      await expect(cards.nth(2)).toContainText('已结清');
    } else
      for (const { settlement } of items.slice(0, 3)) {
        // A sum of 0 is falsy, so a settlement with nothing left to receive is settled by paying
        // out what is unpaid.
        const kind = settlement.unreceived ? 'Income' : 'Outgo';
        const amount = settlement.unreceived || settlement.unpaid;
        const payment = { branchId: 1, objectType: 12100, objectId: settlement.id, amount };
        await clerk.colleague(`${kind}/CreateOrUpdate${kind}`, payment);
      }
    // Puts the pointer over the list, as the wheel scrolls what lies beneath it.
    await cards.first().hover();
    await expect(async () => {
      await page.mouse.wheel(0, 20_000);
      await expect(cards).toHaveCount(totalCount, { timeout: 500 });
    }).toPass();
    // The title must agree with the cards: as many rows loaded as there were in total.
    await expect(page.locator('ion-title')).toContainText(`(${totalCount} / ${totalCount} )`);
  });
