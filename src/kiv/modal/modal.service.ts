import { inject, Injectable, type InputSignal, type InputSignalWithTransform, type Type } from '@angular/core';
import { KivLoadingService } from '@kiv/messages/loading';
import type { KivModalPageBase } from '@kiv/page/modal-page-base';
import { KitModals } from '@platform/kit';
import type { IonNav, ModalOptions } from '@ionic/angular';
import { ScreenHistory } from './screen-history';

export type OnClose<R = unknown> = (result?: R) => void;
type Load<S> = Type<S> | Promise<Type<S>>;
type AnyInput = InputSignalWithTransform<any, any>; // eslint-disable-line @typescript-eslint/no-explicit-any

/** What a screen takes from its opener, by the names and types of its inputs. */
export type InputsOf<S> = {
  [K in keyof S as S[K] extends AnyInput ? Exclude<K, 'onCloseFn'> : never]?: S[K] extends InputSignalWithTransform<
    any, // eslint-disable-line @typescript-eslint/no-explicit-any
    infer Given
  >
    ? Given
    : never;
};
/** What a screen hands back to its opener. */
type ResultOf<S> = S extends { onCloseFn: InputSignal<OnClose<infer Result> | undefined> } ? Result : never;

type StackScreen = Pick<KivModalPageBase, 'isClosed' | 'leave'>;

/** While one of these is shown nobody goes back: what they ask or wait for is settled first. */
const BLOCKING =
  ':is(ion-alert, ion-action-sheet, ion-popover, ion-loading):not(.overlay-hidden), .kiv-loading, dialog';

/**
 * Shows screens over the current one. There is at most one toolkit modal: what opens while it is there goes onto its
 * own stack. Openings and closings take turns, so none lands in a modal that is still coming or already leaving.
 */
@Injectable({ providedIn: 'root' })
export class KivModalService {
  private readonly modals = inject(KitModals);
  private readonly loading = inject(KivLoadingService);
  private readonly history = new ScreenHistory(() => void this.back(), dismissQuestions);
  private turn: Promise<unknown> = Promise.resolve();
  private modal?: HTMLIonModalElement;
  /** The last screen's way in. */
  private arrival?: Promise<unknown>;
  /** The lowest first. */
  private screens: StackScreen[] = [];

  /** The stack of the open toolkit modal. */
  $rootNav: IonNav | null = null;

  /** Loads what every screen over the page needs, so that the first one opens at once. */
  async prepare(): Promise<void> {
    await Promise.all([this.modals.load(), import('./modal-wrapper.component')]);
  }

  /** The screen may still be on its way. Until it is there no other one can be opened, and the page can't be left. */
  async open<S>(
    screen: Load<S>,
    inputs: NoInfer<InputsOf<S>> = {},
    onCloseFn?: OnClose<ResultOf<NoInfer<S>>>,
    options: Partial<ModalOptions> = {},
  ): Promise<void> {
    this.history.follow(this.screens.length + 1);
    try {
      const loaded = await this.loading.reading(() => Promise.all([screen, this.prepare()]));
      if (!loaded) return;
      const [component] = loaded.result;
      const given = { ...inputs, onCloseFn };
      this.arrival = this.inTurn<unknown>(() =>
        this.$rootNav ? this.$rootNav.push(component, given) : this.present(component, given, options),
      );
      await this.arrival;
    } finally {
      this.history.follow(this.screens.length);
    }
  }

  private async present(root: Type<unknown>, rootParams: object, options: Partial<ModalOptions>): Promise<void> {
    const { KivModalWrapperComponent } = await import('./modal-wrapper.component');
    const modal = await this.modals.create({
      component: KivModalWrapperComponent,
      cssClass: 'kiv-modal-fullscreen',
      keyboardClose: false,
      backdropDismiss: false,
      ...options,
      canDismiss: async (_, role) => {
        if (role === 'backdrop') void this.leave();
        return role !== 'backdrop';
      },
      componentProps: { root, rootParams, owner: this },
    });
    this.modal = modal;
    // However the modal goes, the next opening waits until it is gone.
    const gone = modal.onDidDismiss();
    void modal.onWillDismiss().then(() => this.inTurn(() => gone));
    await modal.present();
  }

  /** Takes a screen away wherever it lies, without a question; the top one when none is named. */
  close(screen = this.screens.at(-1)): Promise<void> {
    return this.inTurn(async () => {
      if (screen && !this.screens.includes(screen)) return; // it went another way
      if (this.screens.length > 1) await this.$rootNav!.removeIndex(this.screens.indexOf(screen!));
      else await this.dismissModal();
    });
  }

  /** The user's way back from the top screen, which may ask first. */
  async leave(): Promise<void> {
    const open = this.screens.filter((screen) => !screen.isClosed);
    await open.at(-1)?.leave();
  }

  /** What the phone's and the browser's button do to what lies over the page; false when nothing lies there. */
  async back(): Promise<boolean> {
    await this.arrival?.catch(() => undefined); // what the user wants to go back from may be on its way in
    if (document.querySelector(BLOCKING)) {
      this.loading.giveUp();
      return true;
    }
    const top = await this.modals.getTop();
    // A picker may lie over the screens: what the user sees goes first.
    if (top?.querySelector('kiv-modal-wrapper')) await this.leave();
    else await top?.dismiss();
    return !!top;
  }

  async dismissModal(): Promise<void> {
    await this.modal?.dismiss();
  }

  $setRootNav(nav: IonNav): void {
    this.$rootNav = nav;
  }
  $clearRootNav(): void {
    this.$rootNav = null;
  }

  /** Screens report themselves while they live. */
  $enter(screen: StackScreen): void {
    this.screens.push(screen);
    this.history.follow(this.screens.length);
  }
  $exit(screen: StackScreen): void {
    this.screens = this.screens.filter((other) => other !== screen);
    this.history.follow(this.screens.length);
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const result = this.turn.then(work);
    this.turn = result.catch(() => undefined);
    return result;
  }
}

/** What a page asks isn't answered on another one. */
function dismissQuestions(): void {
  for (const question of document.querySelectorAll<HTMLIonAlertElement>('ion-alert, ion-action-sheet'))
    void question.dismiss();
}
