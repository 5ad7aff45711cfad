/*
 * Lets a clerk edit a record while a lost answer or a colleague's save leaves the screen behind
 * the server, then compares what is stored with what the screen showed. The bill cases stand in a
 * table that is unfolded into a test for each answer to the question; an offer, the trips and the
 * wording of the question have tests of their own. A record is opened before the colleague saves,
 * as the screen would otherwise start from the new state and nothing could collide. Results are
 * read back from the server, not from the page.
 */
import { expect, test, type Clerk } from './support';
import {
  colleagueSavesBill,
  field,
  loseAnswer,
  open,
  openLclBill,
  question,
  readBill,
  save,
  saved,
  typeFee,
} from './two-people';

// What is stored is what was on the screen, and what a colleague has stored beside it.

/** The save arrives, and its answer doesn't. */
async function saveWithoutAnswer(clerk: Clerk, operation: string): Promise<void> {
  // The loss is arranged before the click, or the save could be answered in the usual way. The
  // dialog is closed at the end because the callers go on editing the same form.
  await loseAnswer(clerk, operation);
  await save(clerk).click();
  await expect(clerk.dialog('离线提示')).toBeVisible();
  await clerk.answer('确定');
}
const volume = async (clerk: Clerk, value: string, total: string): Promise<void> => {
  // Waiting for the sum makes sure the fee has followed the volume before the next step saves: 2.4
  // gives 2170, 0.24 gives 217.
  await clerk.page.locator('[data-row="Volume"] input').first().fill(value);
  await expect(clerk.page.locator('.sums')).toContainText(`运费合计 ${total}`);
};

const tea = { cargoName: '茶叶', fee1: 10, feeAmount: 10 };
/** Of a question both answers are given: what is stored then, and what after "采用已存的". */
interface Case {
  act: (clerk: Clerk) => Promise<void>;
  stored: Record<string, unknown>;
  /**
   * Left out where the save has to go through without a question.
   */
  asked?: string;
  /**
   * Given only where the colleague's version is tried too; without it the case makes a single
   * test.
   */
  taken?: Record<string, unknown>;
}
/**
 * The tea brings a fee of 10, so the colleague's charge is 217 + 10 = 227.
 */
const addTea = (clerk: Clerk): Promise<void> =>
  colleagueSavesBill(clerk, ({ bill, cargoList }) => ({
    bill: { ...bill, charge1: 227 },
    cargoList: [...cargoList, tea],
  }));
/** The colleague lets two pay. */
const shareOut = (clerk: Clerk): Promise<void> =>
  colleagueSavesBill(clerk, ({ bill }) => ({ bill: { ...bill, paymentMode: 0, charge1: 117, charge3: 100 } }));
/**
 * The same shares that `shareOut` stores, 117 + 100 for a bill of 217, with the share nobody
 * entered empty.
 */
const shares = { paymentMode: 0, charge1: 117, charge2: null, charge3: 100 };
const bills: Record<string, Case> = {
  'a volume that is put right after a save without an answer': {
    // The screen is back at 217, but the unanswered save has carried 2170 to the server. The
    // second save must therefore send the volume and its sums again, even if they look unchanged
    // to the clerk.
    act: async (clerk) => {
      await volume(clerk, '2.4', '2170');
      await saveWithoutAnswer(clerk, 'CreateOrUpdateLCLBill');
      await volume(clerk, '0.24', '217');
    },
    stored: { feeAmount: 217, charge1: 217 },
  },
  'a payer who is put right after a save without an answer': {
    act: async (clerk) => {
      await clerk.choose('付款方式', '到付');
      await saveWithoutAnswer(clerk, 'CreateOrUpdateLCLBill');
      await clerk.choose('付款方式', '现付');
    },
    stored: { paymentMode: 1, charge1: 217 },
  },
  'a charge that a later fee has replaced': {
    // The typed 200 gives way to the fee's 247, so the charge follows the fees again. With the
    // colleague's tea it becomes 247 + 10 = 257, and nobody has to be asked.
    act: async (clerk) => {
      await field(clerk, '现付').fill('200');
      await typeFee(clerk, '30', '247');
      await expect(field(clerk, '现付')).toHaveValue('247');
      await addTea(clerk);
    },
    stored: { feeAmount: 257, charge1: 257 },
  },
  'an agreed charge that was typed back while a colleague corrects the cargo': {
    // The charge ends at 217, where it was before the fee changed, so comparing it with the opened
    // bill would show no edit. It was typed all the same and has to be put against the colleague's
    // 227.
    act: async (clerk) => {
      await typeFee(clerk, '30', '247');
      await field(clerk, '现付').fill('217');
      await addTea(clerk);
    },
    asked: '【应收金额】 已存的：227 我填写的：217',
    stored: { feeAmount: 257, charge1: 217 },
  },
  'a charge that was agreed on below the fees of both': {
    // The fees of both add up to 257 whatever is answered; the question decides only about the
    // charge, 200 or 227.
    act: async (clerk) => {
      await typeFee(clerk, '30', '247');
      await field(clerk, '现付').fill('200');
      await addTea(clerk);
    },
    asked: '【应收金额】 已存的：227 我填写的：200',
    stored: { feeAmount: 257, charge1: 200 },
    taken: { feeAmount: 257, charge1: 227 },
  },
  'shares that both have entered': {
    // Both have entered 117 for 现付, so the question leaves it out and names just the two shares
    // that differ.
    act: async (clerk) => {
      await clerk.choose('付款方式', '多种付款');
      await field(clerk, '现付').fill('117');
      await field(clerk, '到付').fill('100');
      await shareOut(clerk);
    },
    asked: '【到付】 已存的：空 我填写的：100 【月结】 已存的：100 我填写的：空',
    stored: { paymentMode: 0, charge1: 117, charge2: 100, charge3: null },
    taken: shares,
  },
  'another fee of a bill that a colleague has shared out': {
    // The fee of 247 isn't disputed and stays with either answer. Keeping the clerk's entries also
    // brings back the single payer and empties the colleague's 月结.
    act: async (clerk) => {
      await typeFee(clerk, '30', '247');
      await shareOut(clerk);
    },
    asked: '【现付】 已存的：117 我填写的：247 【月结】 已存的：100 我填写的：空',
    stored: { paymentMode: 1, feeAmount: 247, charge1: 247, charge2: null, charge3: null },
    taken: { ...shares, feeAmount: 247 },
  },
};
/**
 * A case with `taken` gives two tests, one for each answer. Where nothing is asked, the answer is
 * neither used nor put into the test's name.
 */
const decisions = Object.entries(bills).flatMap(([name, { act, asked, stored, taken }]) => [
  { name, act, asked, answer: '保存我填写的', stored },
  ...(taken ? [{ name, act, asked, answer: '采用已存的', stored: taken }] : []),
]);
for (const { name, act, asked, answer, stored } of decisions)
  test(`a bill stores what its screen shows: ${name}${asked ? ', ' + answer : ''}`, async ({ clerk }) => {
    await openLclBill(clerk);
    await act(clerk);
    await save(clerk).click();
    if (asked) {
      await expect(clerk.dialog(question)).toContainText(asked);
      await clerk.answer(answer);
    }
    await saved(clerk);
    const { bill } = await readBill(clerk);
    // The spread comes last, so the nulls stand in only for charges that the answer leaves out; a
    // stored charge overrides them and is compared.
    expect({ charge2: null, charge3: null, ...bill }).toMatchObject(stored);
  });

test('an offer keeps the total of a price that is put right after a save without an answer', async ({
  clerk,
  page,
}) => {
  const id = await open(clerk, '/app/main/offers', 'BJ260003', 'Offer');
  const price = field(clerk, '运输费单价');
  // Read from the field, so that exactly the same text can be typed back later.
  const before = await price.inputValue();
  await price.fill('1800');
  await expect(page.getByText('(合计 1830 元/方)')).toBeVisible();
  await saveWithoutAnswer(clerk, 'CreateOrUpdateOffer');
  await price.fill(before);
  // The total has to return to 234 on the screen first; the unanswered save has carried the one of
  // 1830.
  await expect(page.getByText('(合计 234 元/方)')).toBeVisible();
  await save(clerk).click();
  await saved(clerk);
  expect(await clerk.colleague(`Offer/GetOfferForEdit?Id=${id}`)).toMatchObject({ feeAmountUnitPrice: 234 });
});

const trip = (clerk: Clerk) => open(clerk, '/app/main/transportations', '沪B·66120', 'Transportation');
const readTrip = (clerk: Clerk, id: number) => clerk.colleague(`Transportation/GetTransportationForEdit?Id=${id}`);

test('what was copied from an order and typed back stays so, with a colleague’s new cost', async ({ clerk, page }) => {
  const order = { truckNumber: '沪X·1', driverName: '王五', protocolInfo: { arriveMoney: 450000 } };
  // The envelope in which the ABP framework wraps its results. The order is answered here, so the
  // test needs no order on the server.
  const json = { __abp: true, success: true, result: order };
  await page.route('**/YunManMan/GetOrderDetailByOrderId*', (route) => route.fulfill({ json }));
  const id = await trip(clerk);
  const before = await readTrip(clerk, id);
  await field(clerk, '外部单号').fill('123456');
  await page.getByRole('button', { name: '复制订单' }).click();
  // The order's 450000 appears as 4500 in the field. Waiting for it also keeps a late copy from
  // overwriting what is typed back next.
  await expect(field(clerk, '到付运费')).toHaveValue('4500');
  // A missing value is typed back as an empty text, not as "null".
  for (const [label, name] of Object.entries({ 到付运费: 'cost2', 联系人: 'contact' }))
    await field(clerk, label).fill(String(before[name] ?? ''));
  await page.getByLabel('运输名称').fill(before['transportationName']);
  await clerk.colleagueSaves('Transportation', id, {
    cost5: 60,
    paymentUnit5: 1,
    costAmount: before['costAmount'] + 60,
  });
  await save(clerk).click();
  await saved(clerk);
  const { transportationName, contact, cost2, costAmount } = before;
  // The total is the old one plus the colleague's 60; nothing of the copied 4500 may be left in
  // it.
  expect(await readTrip(clerk, id)).toMatchObject({ transportationName, contact, cost2, costAmount: costAmount + 60 });
});

test('a trip whose type is locked meanwhile keeps its costs', async ({ clerk }) => {
  const id = await trip(clerk);
  const { cost1, cost2, costAmount } = await readTrip(clerk, id);
  await clerk.choose('运输类型', '铁路');
  await clerk.colleagueSaves('Transportation', id, { billId: 1001 });
  await save(clerk).click();
  await expect(clerk.dialog('已被锁定，修改没有保存：运输类型')).toBeVisible();
  await clerk.answer('确定');
  // The first save was turned down because of the type alone. The second goes through, and the
  // costs must equal those read before the type was touched.
  await save(clerk).click();
  await saved(clerk);
  expect(await readTrip(clerk, id)).toMatchObject({ cost1, cost2, costAmount });
});

const questions = {
  'a driver’s sex': {
    path: '/app/main/drivers',
    row: '周大勇',
    service: 'Driver',
    act: (clerk: Clerk) => clerk.page.getByRole('button', { name: '女', exact: true }).click(),
    theirs: { sex: '不详' },
    asked: '【性别】 已存的：不详 我填写的：女',
  },
  'the time at a point of a route': {
    path: '/app/main/transportations',
    row: '沪B·66120',
    service: 'Transportation',
    act: (clerk: Clerk) => field(clerk, '负责人').fill('张三'),
    theirs: { sdSupervisorName: '李四', sdArrived: true, sdArrivalTime: '2030-01-01T04:00:00Z' },
    asked: /^【\S+ 负责人】\s已存的：李四\s我填写的：张三$/,
  },
};
for (const [name, { path, row, service, act, theirs, asked }] of Object.entries(questions))
  test(`the question about ${name} names just what differs`, async ({ clerk }) => {
    const id = await open(clerk, path, row, service);
    await act(clerk);
    await clerk.colleagueSaves(service, id, theirs);
    await save(clerk).click();
    // A text is compared as a whole here and the pattern is anchored, so a further entry would
    // fail. The colleague's arrival and its time, stored along with the name, must not be listed.
    await expect(clerk.dialog(question).locator('.alert-message')).toHaveText(asked);
  });
