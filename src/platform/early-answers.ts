/** All that makes the server answer as it does. */
interface Question {
  address: string;
  method: string;
  headers: Record<string, string>;
  body?: string;
}
export interface EarlyAnswer {
  headers: Headers;
  body: ArrayBuffer;
}

const KEY = 'lastStart';
/** A change must never be sent a second time: only operations that read are asked ahead. */
export const READS = /\/(Get\w+|[\w.]+\.json)(\?|$)/;

/** On a lost connection an answer may never come: after this time the client asks itself. */
const PATIENCE = 20_000;

/** What `ask-ahead.js` has asked from the page, before this code was there. */
const early =
  (window as { earlyAnswers?: { question: Question; answer: Promise<EarlyAnswer | undefined> }[] }).earlyAnswers ?? [];
/** What this start has asked, as JSON; nothing once its first screen stands. */
let asked: Set<string> | undefined = new Set();

/** The answer to exactly this question, if it was asked early. It serves once, and only while the client starts. */
export async function takeEarlyAnswer(
  address: string,
  request: { method: string; headers: [string, string][]; body?: string },
): Promise<EarlyAnswer | undefined> {
  if (!asked) return undefined;
  const headers = Object.fromEntries(new Headers(request.headers));
  const question = JSON.stringify({ address, method: request.method, headers, body: request.body });
  if (READS.test(address)) asked.add(question);
  const found = early.findIndex((one) => JSON.stringify(one.question) === question);
  if (found < 0) return undefined;
  const lost = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
  return Promise.race([early.splice(found, 1)[0].answer, lost]);
}

/** The start has failed. Until the next try, what was answered may have become old. */
export function startAgain(): void {
  early.length = 0;
  asked?.clear();
}

/** The first screen stands: the next start will ask what this one has asked. The token is not kept. */
export function keepQuestions(): void {
  if (!asked) return;
  const questions = [...asked].map((question) => JSON.parse(question) as Question);
  for (const { headers } of questions) if (headers['authorization']) headers['authorization'] = '';
  asked = undefined;
  try {
    localStorage.setItem(KEY, JSON.stringify(questions));
  } catch {
    forgetQuestions(); // no room left: the next start is only slower
  }
}

export function forgetQuestions(): void {
  localStorage.removeItem(KEY);
}
