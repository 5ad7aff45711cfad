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
const READS = /\/(Get\w+|[\w.]+\.json)(\?|$)/;

/** On a lost connection an answer may never come: after this time the client asks itself. */
const PATIENCE = 20_000;

/** What `ask-ahead.js` has asked from the page, before this code was there. */
const early =
  (window as { earlyAnswers?: { question: Question; answer: Promise<EarlyAnswer | undefined> }[] }).earlyAnswers ?? [];
/** What this start has asked; nothing once its first screen stands. */
let asked: Question[] | undefined = [];

/** The answer to exactly this question, if it was asked early. It serves once, and only while the client starts. */
export async function takeEarlyAnswer(
  address: string,
  request: { method: string; headers: [string, string][]; body?: string },
): Promise<EarlyAnswer | undefined> {
  if (!asked) return undefined;
  const headers = Object.fromEntries(new Headers(request.headers));
  const question = { address, method: request.method, headers, body: request.body };
  if (READS.test(address)) asked.push(question);
  const found = early.findIndex((one) => JSON.stringify(one.question) === JSON.stringify(question));
  if (found < 0) return undefined;
  const lost = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
  return Promise.race([early.splice(found, 1)[0].answer, lost]);
}

/** The first screen stands: the next start will ask what this one has asked. The token is not kept. */
export function keepQuestions(): void {
  if (!asked) return;
  for (const { headers } of asked) if (headers['authorization']) headers['authorization'] = '';
  localStorage.setItem(KEY, JSON.stringify(asked));
  asked = undefined;
}

export function forgetQuestions(): void {
  localStorage.removeItem(KEY);
}
