import { TestBed } from '@angular/core/testing';
import { KitModals } from '@platform/kit';
import { Platform } from '@ionic/angular/platform';
import { ToastController } from '@ionic/angular/toast-controller';
import { KivToastService } from '@kiv/messages/toast';
import { KivModalService } from '@kiv/modal/modal.service';
import { NativeService } from '@platform/phone/native.service';
import { KivAndroidBackButtonService } from './android-back-button.service';
import { followKeyboard } from './keyboard';

describe('back button', () => {
  const overlays = ['ion-toast', 'ion-alert', 'ion-action-sheet', 'ion-popover', 'ion-loading'];
  let shown: Set<string>;
  let done: string[];
  const does = (what: string) => async () => void done.push(what);

  function modal(isToolkit: boolean): HTMLElement {
    const element = Object.assign(document.createElement('ion-modal'), { dismiss: does('dismiss the modal') });
    // The wrapper is all that distinguishes the two kinds: with it the press goes back inside the
    // modal, without it the modal is dismissed.
    if (isToolkit) element.append(document.createElement('kiv-modal-wrapper'));
    return element;
  }

  const notice = () => Object.assign(document.createElement('ion-toast'), { present: does('show the notice') });

  beforeEach(() => {
    vi.useFakeTimers();
    shown = new Set();
    done = [];
    // The plain modal is asked for first, because it lies on top when both are shown.
    const top = () => (shown.has('plain modal') ? modal(false) : shown.has('toolkit modal') ? modal(true) : undefined);
    TestBed.configureTestingModule({
      providers: [
        { provide: KitModals, useValue: { getTop: async () => top() } },
        { provide: NativeService, useValue: { appMinimize: does('leave') } },
        { provide: ToastController, useValue: { create: async () => document.body.appendChild(notice()) } },
      ],
    });
    vi.spyOn(TestBed.inject(KivModalService), 'leave').mockImplementation(does('back in the toolkit modal'));
  });
  afterEach(() => {
    vi.useRealTimers();
    // The handler searches the whole document, so an overlay left behind would change the next
    // test.
    document.body.replaceChildren();
  });

  // Nothing else is shown here. Without the loading element the press would leave the app, as the
  // first row of the table below shows.
  it('does nothing during a save: its screen must still be there to close', async () => {
    document.body.append(Object.assign(document.createElement('div'), { className: 'kiv-loading' }));
    await TestBed.inject(KivAndroidBackButtonService).androidBackButtonHandler();
    expect(done).toEqual([]);
  });

  it.each([
    ['nothing', [], 'leave'],
    ['the menu', ['menu'], 'close the menu'],
    ['a toolkit modal', ['toolkit modal', 'menu'], 'back in the toolkit modal'],
    ['a plain modal', ['plain modal', 'menu'], 'dismiss the modal'],
    ['a plain modal over a toolkit modal', ['toolkit modal', 'plain modal'], 'dismiss the modal'],
    ...overlays.map((name) => [name, [name, 'toolkit modal', 'menu'], undefined] as [string, string[], undefined]),
  ])('with %s shown', async (_, names, action) => {
    shown = new Set(names);
    // The menu element exists in each case; only the answer of isOpen tells whether it is shown.
    const menu = { isOpen: async () => shown.has('menu'), close: does('close the menu') };
    document.body.append(Object.assign(document.createElement('ion-menu'), menu));
    // All five overlays are in the document each time, so a handler that looked only for the
    // element and not for the class would fail even the first row. A shown overlay swallows the
    // press although a modal and the menu are open beneath it.
    for (const name of overlays) {
      const overlay = document.body.appendChild(document.createElement(name));
      overlay.classList.toggle('overlay-hidden', !shown.has(name)); // created but not presented
    }
    await TestBed.inject(KivAndroidBackButtonService).androidBackButtonHandler();
    expect(done).toEqual(action ? [action] : []);
  });

  // The notice is asked to stay for 5000 ms but holds back the press for only 2000. At 1900 ms the
  // press is swallowed; 100 ms later it leaves the app, though nothing has removed the notice from
  // the document.
  it('waits for a notice, but not longer than two seconds', async () => {
    await TestBed.inject(KivToastService).success('单号已改变', 5000);
    await vi.advanceTimersByTimeAsync(1900);
    await TestBed.inject(KivAndroidBackButtonService).androidBackButtonHandler();
    expect(done).toEqual(['show the notice']);
    await vi.advanceTimersByTimeAsync(100);
    await TestBed.inject(KivAndroidBackButtonService).androidBackButtonHandler();
    expect(done).toEqual(['show the notice', 'leave']);
  });

  describe('pressed on the phone', () => {
    /** As the control kit does it: of all that ask for the press, the one with the highest priority gets it. */
    async function press(): Promise<void> {
      type Handler = (next: () => void) => void;
      // The kit's own handler has priority 100. It would win, and note its action, if the service
      // had not registered with a higher one.
      const handlers = [{ priority: 100, handler: does('the kit acts') as Handler }];
      const register = (priority: number, handler: Handler) => handlers.push({ priority, handler });
      // Handlers register while the event is being dispatched, so the list is complete when it is
      // sorted.
      document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
      // The argument is the call that passes the press on to the next handler. It would leave a
      // note if the service used it.
      handlers.sort((a, b) => b.priority - a.priority)[0].handler(does('the kit acts too'));
      // Lets the pending promises finish without moving the clock, so several presses fall into
      // the same instant.
      await vi.advanceTimersByTimeAsync(0);
    }

    beforeEach(async () => {
      vi.spyOn(TestBed.inject(Platform), 'is').mockImplementation((name) => name === 'android');
      TestBed.inject(KivAndroidBackButtonService).init();
      // The service subscribes only after the platform's ready promise, so a press sent before
      // this would miss it.
      await vi.advanceTimersByTimeAsync(0);
    });

    it('acts at once, folds quick presses into one more run, and leaves none to the control kit', async () => {
      // The first press acts and starts a rest of 100 ms; the other three only set a flag. At 100
      // ms the flag causes one more run, which clears it, so the rest that follows ends without a
      // third.
      for (let count = 0; count < 4; count++) await press();
      expect(done).toEqual(['leave']);
      await vi.advanceTimersByTimeAsync(100);
      expect(done).toEqual(['leave', 'leave']);
      await vi.advanceTimersByTimeAsync(1000);
      expect(done).toHaveLength(2);
    });

    it('does nothing while the keyboard is there and for a moment after it has gone', async () => {
      followKeyboard();
      dispatchEvent(new Event('keyboardWillShow'));
      await press();
      // Outlasts the 100 ms rest of the first press. Otherwise the next press would be folded and
      // not be tested against the keyboard.
      await vi.advanceTimersByTimeAsync(200);
      dispatchEvent(new Event('keyboardDidHide'));
      await vi.advanceTimersByTimeAsync(30);
      await press();
      expect(done).toEqual([]);
      // Now 150 ms have passed since the keyboard went and 120 since the last press, so neither
      // the 50 ms mark nor the rest is left.
      await vi.advanceTimersByTimeAsync(120);
      await press();
      expect(done).toEqual(['leave']);
    });
  });
});

it('keeps the mark of the open keyboard while the user moves from field to field', async () => {
  followKeyboard();
  const isMarked = () => document.body.classList.contains('kiv-keyboard-open');
  dispatchEvent(new Event('keyboardWillShow'));
  dispatchEvent(new Event('keyboardDidHide'));
  dispatchEvent(new Event('keyboardWillShow'));
  // Gives a removal that was scheduled with no delay the time to run. The mark survives because
  // the second keyboardWillShow has cancelled it.
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(isMarked()).toBe(true);
  dispatchEvent(new Event('keyboardDidHide'));
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(isMarked()).toBe(false);
});
