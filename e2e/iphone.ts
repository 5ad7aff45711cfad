/*
 * Speaks the WebDriver protocol with WebKitGTK over plain HTTP, for tests that act by what is
 * readable on the screen. `open` has to come first, since it makes the session that the other
 * requests go through, and `close` ends the processes. `tap` and `fill` find their target through
 * `see`, which asks `placeOf` inside the page until the answer holds still.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFile } from 'node:fs/promises';
import { address, expect } from './support';

const port = Number(new URL(address).port) + 1000;

/** The engine of iPhones as Debian packs it, used like a phone: by what stands on its screen. */
export class Iphone {
  /**
   * Empty until `open` has a session, so that the status and the new session are asked for at the
   * driver's root.
   */
  private session = '';
  // The driver ends with its input, and so with this process, however that ends; display and browser follow it.
  private readonly driver = spawn('xvfb-run', ['-a', 'sh', '-c', `WebKitWebDriver --port=${port} & read _; kill $!`], {
    stdio: ['pipe', 'ignore', 'ignore'],
    detached: true,
  });
  /**
   * Listened for from the start, so that an exit before `close` isn't missed.
   */
  private readonly end = once(this.driver, 'exit');

  async open(): Promise<void> {
    await expect(() => this.ask('GET', '/status')).toPass({ timeout: 20_000 });
    const args = ['--automation', '--javascript-can-open-windows-automatically=true'];
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': { args } } };
    const { sessionId } = await this.ask<{ sessionId: string }>('POST', '/session', { capabilities });
    this.session = '/session/' + sessionId;
    // The browser's first window can't be as narrow as a phone.
    const first = await this.ask('GET', '/window');
    // `void` drops the new window, which couldn't be sent back as a result.
    await this.run((url) => void open(url, '', 'width=375,height=667'), address);
    const windows = await this.ask<string[]>('GET', '/window/handles');
    await this.ask('POST', '/window', { handle: windows.find((window) => window !== first) });
  }

  async close(): Promise<void> {
    // The end of the input lets the shell's `read` return, and the shell then kills the driver.
    this.driver.stdin.end();
    await this.end;
  }

  /** Waits until a text or a labelled button stands still with nothing above it. */
  async see(name: string): Promise<[x: number, y: number]> {
    let place: [x: number, y: number] | undefined;
    await expect(async () => {
      const last = place;
      place = await this.run(placeOf, name);
      // Two looks in a row must give the same point, so something still sliding in isn't tapped
      // where it no longer is.
      expect(place && String(place) === String(last), `"${name}" can be seen`).toBe(true);
    }).toPass({ intervals: [50], timeout: 20_000 });
    return place!;
  }

  async tap(name: string): Promise<void> {
    const [x, y] = await this.see(name);
    const steps = [
      { type: 'pointerMove', x, y },
      { type: 'pointerDown', button: 0 },
      { type: 'pointerUp', button: 0 },
    ];
    await this.ask('POST', '/actions', { actions: [{ type: 'pointer', id: 'finger', actions: steps }] });
  }

  async fill(row: string, text: string): Promise<void> {
    await this.tap(row);
    // The reference to an element is an object whose single value is its id.
    const focused = await this.ask<Record<string, string>>('GET', '/element/active');
    await this.ask('POST', `/element/${Object.values(focused)[0]}/value`, { text });
  }

  /** Runs a function in the page. */
  run<A extends unknown[], R>(script: (...args: A) => R, ...args: A): Promise<R> {
    // The function travels as source text: it can use its arguments and the page, but nothing from
    // the module around it.
    return this.ask('POST', '/execute/sync', { script: `return (${script})(...arguments)`, args });
  }

  async screenshot(path: string): Promise<void> {
    await writeFile(path, await this.ask<string>('GET', '/screenshot'), 'base64');
  }

  private async ask<R>(method: string, path: string, body?: object): Promise<R> {
    const url = `http://127.0.0.1:${port}${this.session}${path}`;
    const response = await fetch(url, { method, body: JSON.stringify(body) });
    const { value } = (await response.json()) as { value: R & { error?: string; message?: string } };
    // Errors are thrown, which is also what makes `open` try again while the driver is starting.
    if (!response.ok) throw new Error(`${value.error}: ${value.message}`);
    return value;
  }
}

/** The middle of the first uncovered element with this text or label. */
function placeOf(name: string): [x: number, y: number] | undefined {
  const within = (root: ParentNode): Element[] =>
    [...root.querySelectorAll('*')].flatMap((one) => [one, ...(one.shadowRoot ? within(one.shadowRoot) : [])]);
  // Only an element's own text counts, or its ancestors would match as well.
  const textOf = (one: Element) => [...one.childNodes].map((node) => (node instanceof Text ? node.data : '')).join('');
  const named = within(document).filter((one) => (one.getAttribute('aria-label') ?? textOf(one)).trim() === name);
  for (const one of named) {
    const { x, y, width, height } = one.getBoundingClientRect();
    const middle: [number, number] = [Math.round(x + width / 2), Math.round(y + height / 2)];
    // From the document, a point inside a shadow root yields the host, so the host is what gets
    // compared.
    const host = (one.getRootNode() as ShadowRoot).host ?? one;
    const top = width && document.elementFromPoint(...middle);
    if (top && (top.contains(host) || host.contains(top))) return middle;
  }
  // Found but covered or off the screen: it is scrolled into view for the next look.
  named[0]?.scrollIntoView({ block: 'nearest' });
  return undefined;
}
