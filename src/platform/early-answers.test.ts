/*
 * Checks that an answer asked for ahead of the start is handed out only for exactly the same
 * question, once, and only during the start. Each case loads the module afresh with one prepared
 * answer on `window`, then asks through `takeEarlyAnswer`. The last case follows the questions
 * into `localStorage`.
 */
import { setToken } from './framework/cookies';

/**
 * Questions are compared as JSON text, so the order of the keys counts. The header names are in
 * lower case and sorted, as `Headers` yields them.
 */
const question = {
  address: '/api/services/app/Bill/GetBills',
  method: 'POST',
  headers: { 'abp.tenantid': '3', authorization: 'Bearer a' },
  body: '{"branchId":1}',
};
/**
 * Capitalised and in the other order on purpose: the match has to survive that.
 */
const headers = (tenant: string, token: string): [string, string][] => [
  ['Authorization', 'Bearer ' + token],
  ['Abp.TenantId', tenant],
];
const request = { method: 'POST', headers: headers('3', 'a'), body: question.body };

/** The module as a start finds it, with one answer that was asked from the page. */
async function start(answer: Promise<unknown> = Promise.resolve('the bills')) {
  // The module reads `window.earlyAnswers` once, while it loads. The reset therefore comes first,
  // and the answer must be in place before the import.
  vi.resetModules();
  Object.assign(window, { earlyAnswers: [{ question, answer }] });
  return import('./early-answers');
}

it.each([
  ['the same question', question.address, request, 'the bills'],
  ['another operation', '/api/services/app/Trip/GetTrips', request, undefined],
  ['another tenant', question.address, { ...request, headers: headers('4', 'a') }, undefined],
  ['another user', question.address, { ...request, headers: headers('3', 'b') }, undefined],
  ['another branch', question.address, { ...request, body: '{"branchId":2}' }, undefined],
])('%s', async (_name, address, asked, expected) => {
  const { takeEarlyAnswer } = await start();
  expect(await takeEarlyAnswer(address, asked)).toBe(expected);
});

it('serves once, and neither a second try nor what follows the start', async () => {
  const first = await start();
  await first.takeEarlyAnswer(question.address, request);
  expect(await first.takeEarlyAnswer(question.address, request)).toBeUndefined();
  // Either call ends it in its own way: `startAgain` empties the list of answers, `keepQuestions`
  // stops the lookup altogether. Each needs a new start with an untaken answer.
  for (const end of ['startAgain', 'keepQuestions'] as const) {
    const later = await start();
    later[end]();
    expect(await later.takeEarlyAnswer(question.address, request)).toBeUndefined();
  }
});

it('gives up an answer that never comes', async () => {
  const { takeEarlyAnswer } = await start(new Promise(() => undefined));
  // The fake clock must be set before the question is asked, since that call starts the 20-second
  // timer.
  vi.useFakeTimers();
  const taken = takeEarlyAnswer(question.address, request);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await taken).toBeUndefined();
  vi.useRealTimers();
});

it('keeps what was read, without the token, until another one is set', async () => {
  const { keepQuestions, takeEarlyAnswer } = await start();
  await takeEarlyAnswer(question.address, request);
  // Neither this address nor the next one matches `READS`, so of three questions only GetBills is
  // kept for the next start.
  await takeEarlyAnswer('/api/services/app/Bill/Approve?id=7', request);
  await takeEarlyAnswer('/api/TokenAuth/LogOut', request);
  keepQuestions();
  const kept = [{ ...question, headers: { ...question.headers, authorization: '' } }];
  expect(JSON.parse(localStorage.getItem('lastStart')!)).toEqual(kept);
  setToken('b');
  expect(localStorage.getItem('lastStart')).toBeNull();
});
