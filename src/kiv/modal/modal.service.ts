import { inject, Injectable, type Type } from '@angular/core';
import { KitModals } from '@platform/kit';
import type { IonNav, ModalOptions } from '@ionic/angular';
import type { StackOwner } from './modal-wrapper.component';

export type OnClose<R = any> = (result?: R) => void; // eslint-disable-line @typescript-eslint/no-explicit-any
type Inputs = Record<string, unknown>;
/** Either the screen's inputs, or `componentProps` with them beside options of the modal. */
export type ModalParams = Inputs | (Partial<ModalOptions> & { componentProps: Inputs });

/**
 * Shows screens over the current one. There is at most one toolkit modal: what opens while it is there goes onto its
 * own stack. Openings and closings take turns, so none lands in a modal that is still coming or already leaving.
 */
@Injectable({ providedIn: 'root' })
export class KivModalService implements StackOwner {
  private readonly modals = inject(KitModals);
  private turn: Promise<unknown> = Promise.resolve();

  /** The stack of the open toolkit modal. */
  $rootNav: IonNav | null = null;

  open(component: Type<unknown>, params?: ModalParams, onCloseFn?: OnClose): Promise<void> {
    return this.inTurn(() =>
      this.$rootNav ? this.push(component, params, onCloseFn) : this.presentModal(component, params, onCloseFn),
    );
  }

  async presentModal(component: Type<unknown>, params?: ModalParams, onCloseFn?: OnClose): Promise<void> {
    const { inputs, options } = split(params);
    const { KivModalWrapperComponent } = await import('./modal-wrapper.component');
    const modal = await this.modals.create({
      component: KivModalWrapperComponent,
      cssClass: 'kiv-modal-fullscreen',
      keyboardClose: false,
      backdropDismiss: false,
      ...options,
      componentProps: { root: component, rootParams: { ...inputs, onCloseFn }, owner: this },
    });
    // However the modal goes, the next opening waits until it is gone.
    const gone = modal.onDidDismiss();
    void modal.onWillDismiss().then(() => this.inTurn(() => gone));
    await modal.present();
  }

  async push(component: Type<unknown>, params?: ModalParams, onCloseFn?: OnClose): Promise<void> {
    await this.nav.push(component, { ...split(params).inputs, onCloseFn });
  }

  async pop(): Promise<void> {
    await this.nav.pop();
  }

  /** One screen back inside the modal; from its first screen the modal goes. */
  close(): Promise<void> {
    return this.inTurn(async () => {
      if (await this.nav.canGoBack()) await this.pop();
      else await this.dismissModal();
    });
  }

  async dismissModal(): Promise<void> {
    await (await this.modals.getTop())?.dismiss();
  }

  $setRootNav(nav: IonNav): void {
    this.$rootNav = nav;
  }
  $clearRootNav(): void {
    this.$rootNav = null;
  }

  private get nav(): IonNav {
    if (!this.$rootNav) throw new Error('No toolkit modal is open.');
    return this.$rootNav;
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const result = this.turn.then(work);
    this.turn = result.catch(() => undefined);
    return result;
  }
}

function split(params: ModalParams = {}): { inputs: Inputs; options: Partial<ModalOptions> } {
  const { componentProps, ...options } = params;
  return componentProps ? { inputs: componentProps as Inputs, options } : { inputs: params as Inputs, options: {} };
}
