/*
 * Plays a server by hand to check how KivReading and KivLoadingService work together when a user
 * gives up waiting. Each read adds an entry to `requests`, which the test answers or finds
 * cancelled, so the length of that list tells how many reads were begun.
 */
import { TestBed } from '@angular/core/testing';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivReading } from './reading';

/** A server that answers when the test says so, unless the request was given up. */
function startReading() {
  const loading = TestBed.inject(KivLoadingService);
  const requests: { answer: () => void; isCancelled: boolean }[] = [];
  const read = (): Promise<void> =>
    new Promise((answer, fail) => {
      const request = { answer, isCancelled: false };
      requests.push(request);
      loading.left?.addEventListener('abort', () => {
        request.isCancelled = true;
        fail(new Error('given up'));
      });
    });
  const reading = TestBed.runInInjectionContext(() => new KivReading(read));
  // Waits as a screen does: the catching up runs inside the loading service, so giveUp() can end
  // it.
  return { loading, reading, requests, wait: () => loading.reading(() => reading.catchUp()) };
}
/**
 * A timer fires only after the promise callbacks already queued, so what follows an answer has run
 * by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

it.each([
  ['had begun before', 0],
  ['began anew with news that came meanwhile', 1],
])('whoever leaves the wait for a reading that %s ends it, and the next one asks anew', async (_, news) => {
  const { loading, reading, requests, wait } = startReading();
  // Turns the expected rejection into a value to compare and keeps it from counting as unhandled.
  const before = reading.again().catch(() => 'ended');
  const save = wait();
  for (let count = 0; count < news; count++) {
    // Called while a request is open, so answering that one starts another: with one piece of news
    // the request given up is the second, and the next wait makes the third.
    reading.again().catch(() => undefined);
    requests.at(-1)!.answer();
    await settled();
  }
  loading.giveUp();
  expect(await save).toBeUndefined();
  expect(await before).toBe('ended');
  expect(requests.at(-1)!.isCancelled).toBe(true);

  const next = wait();
  expect(requests).toHaveLength(news + 2);
  requests.at(-1)!.answer();
  expect(await next).toEqual({ result: undefined });
  await wait(); // nothing is left to read
  expect(requests).toHaveLength(news + 2);
});

it('news during a reading that is given up does not begin another one', async () => {
  const { loading, reading, requests, wait } = startReading();
  const save = wait();
  reading.again().catch(() => undefined);
  loading.giveUp();
  expect(await save).toBeUndefined();
  await settled();
  expect(requests).toHaveLength(1);
});

it('whoever leaves a wait for something else leaves the reading alone', async () => {
  const { loading, reading, requests } = startReading();
  // Never settles by itself, so only giveUp() can end this wait.
  const other = loading.reading(() => new Promise(() => undefined));
  const own = reading.again();
  reading.again().catch(() => undefined);
  loading.giveUp();
  await other;
  expect(requests[0].isCancelled).toBe(false);
  requests[0].answer();
  await settled();
  // The second again() came during the first read and led to this further request, which needs its
  // own answer.
  requests[1].answer();
  await own;
});
