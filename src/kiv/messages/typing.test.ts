/*
 * Checks how long `typingPaused` holds a dialog back after typing, taps and ways back. The events
 * are dispatched on real elements and caught by the listeners of `followTyping`, while fake timers
 * let the waits be measured to the millisecond.
 */
import { followTyping, typingPaused } from './typing';

describe('typing', () => {
  const field = document.createElement('input');
  const button = document.createElement('button');

  // Once is enough: the listeners and the typing state belong to the module and outlast each test.
  beforeAll(followTyping);
  beforeEach(() => {
    vi.useFakeTimers();
    document.body.append(field, button);
    // A click outside a text field ends the typing state, so each test starts without a wait.
    tap(button); // whatever the tests of other files have typed
  });
  afterEach(() => {
    document.body.replaceChildren();
    vi.useRealTimers();
  });

  const type = (isComposing = false) =>
    field.dispatchEvent(new InputEvent('beforeinput', { bubbles: true, isComposing }));
  const tap = (element: Element) => element.dispatchEvent(new Event('click', { bubbles: true }));
  /** With what the control kit asks for: after the tests of other files it may listen, too. */
  const pressBack = () =>
    document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register: () => undefined } }));

  /** Tells how long a dialog waits that wants to open now. */
  async function wait(): Promise<number> {
    // The start is taken before the timers run, so the result is the fake time that passed until
    // the promise resolved.
    const start = performance.now();
    const paused = typingPaused().then(() => performance.now() - start);
    await vi.runAllTimersAsync();
    return paused;
  }

  it.each<[string, () => unknown, number]>([
    ['nothing', () => undefined, 0],
    ['a letter', () => type(), 1000],
    ['a letter of a word that is being composed', () => type(true), 5000],
    ['a letter and a tap into the next field', () => (type(), tap(field)), 1000],
    ['a letter and a tap on a button', () => (type(), tap(button)), 0],
    ['a letter and the way back', () => (type(), dispatchEvent(new Event('popstate'))), 0],
    ['a letter and the phone’s back button', () => (type(), pressBack()), 0],
  ])('after %s a dialog opens', async (_, act, time) => {
    act();
    expect(await wait()).toBe(time);
  });

  it('what waits comes neither between two letters nor into a tap, and keeps nothing back that the tap asks for', async () => {
    const opened: string[] = [];
    const open = (name: string) => void typingPaused().then(() => opened.push(name));
    // Letters at 0 and 900 move the end of the rest to 1900, the pointer at 1850 moves it to 2850,
    // and the click at 1950 to 2950. That click also ends the typing state, so `asked` opens at
    // once, while the other two share one pause and open in their order at 2950.
    type();
    open('first');
    await vi.advanceTimersByTimeAsync(900);
    type();
    open('second');
    await vi.advanceTimersByTimeAsync(950);
    button.dispatchEvent(new Event('pointerdown', { bubbles: true }));
    await vi.advanceTimersByTimeAsync(100);
    tap(button);
    open('asked');
    await vi.advanceTimersByTimeAsync(999);
    expect(opened).toEqual(['asked']);
    await vi.advanceTimersByTimeAsync(1);
    expect(opened).toEqual(['asked', 'first', 'second']);
  });
});
