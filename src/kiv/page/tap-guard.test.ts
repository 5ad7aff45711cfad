/*
 * Puts the guard on a small class whose `sent` list shows which taps got through. Fake timers move
 * the guard's pause, while `answer` decides when a guarded call ends.
 */
import { preventRepeatedTaps } from './tap-guard';

class Screen {
  readonly sent: unknown[] = [];
  answer = (): void => undefined;

  @preventRepeatedTaps()
  check(card: { id: number }): Promise<void> {
    this.sent.push(card.id);
    // Each run replaces `answer`, so it settles only the latest call.
    return new Promise((resolve) => (this.answer = resolve));
  }
  @preventRepeatedTaps()
  async add(): Promise<void> {
    this.sent.push('new');
  }
}

describe('taps', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it('act once for each card, also while the server works on another one', async () => {
    const screen = new Screen();
    void screen.check({ id: 1 });
    // Far beyond the default pause of 500 ms: only the missing answer still holds card 1.
    await vi.advanceTimersByTimeAsync(5000);
    void screen.check({ id: 1 }); // the same card as the list has it after a new query
    void screen.check({ id: 2 });
    void screen.check({ id: 2 });
    void screen.add();
    void screen.add();
    expect(screen.sent).toEqual([1, 2, 'new']);
  });

  it('act again after the answer, but not in the same burst', async () => {
    const screen = new Screen();
    void screen.check({ id: 1 });
    screen.answer();
    await vi.advanceTimersByTimeAsync(100);
    void screen.check({ id: 1 });
    expect(screen.sent).toEqual([1]);
    // Now 600 ms have passed since the first tap, so both the pause and the action are over.
    await vi.advanceTimersByTimeAsync(500);
    void screen.check({ id: 1 });
    expect(screen.sent).toEqual([1, 1]);
  });
});
