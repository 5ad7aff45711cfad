/** How many screens lay over the page when the present entry of the browser's history was made. */
const entries = (): number => (history.state as { screens?: number } | null)?.screens ?? 0;

/**
 * Gives each screen over the page an entry of the browser's history, so that "back" meets the screen and not the page.
 * The browser moves in its own time: the next step waits until the last one has arrived.
 */
export class ScreenHistory {
  private screens = 0;
  private isMoving = false;

  constructor(
    private readonly onBack: () => void,
    private readonly onPageLeft: () => void,
  ) {
    addEventListener('popstate', (event) => this.arrive(event), { capture: true });
    this.follow(0); // a reload keeps the entries, but not their screens
  }

  follow(screens: number): void {
    this.screens = screens;
    this.align();
  }

  private arrive(event: Event): void {
    const missing = this.screens - entries();
    const isUser = !this.isMoving;
    this.isMoving = false;
    // The router must not change the page under an open screen.
    if (this.screens && missing) event.stopImmediatePropagation();
    if (isUser && missing > 0) {
      this.move(missing); // the screen may want to stay
      this.onBack();
      return;
    }
    if (isUser && !this.screens) this.onPageLeft();
    this.align();
  }

  private align(): void {
    if (this.isMoving) return;
    if (entries() > this.screens) this.move(this.screens - entries());
    while (entries() < this.screens) history.pushState({ ...history.state, screens: entries() + 1 }, '');
  }

  private move(steps: number): void {
    this.isMoving = true;
    history.go(steps);
  }
}
