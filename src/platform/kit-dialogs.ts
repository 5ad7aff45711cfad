import type { Injector } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { loadLater } from './load-later';

export const loadAlerts = () => import('@ionic/angular/alert-controller');
export const loadSheets = () => import('@ionic/angular/action-sheet-controller');
const loadToasts = () => import('@ionic/angular/toast-controller');

/** Dialogs stay out of the first download, but must be there when the network fails. */
export function loadDialogs(): void {
  for (const load of [loadAlerts, loadToasts, loadSheets]) void loadLater<unknown>(load);
  for (const kind of ['Alert', 'ActionSheet', 'Modal'])
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(givePageBack));
}

/** Of two that leave at the same time, the kit takes neither for the last: the page stays hidden from screen readers. */
function givePageBack(): void {
  if (document.querySelector(':is(ion-alert, ion-action-sheet, ion-modal):not(.overlay-hidden)')) return;
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}

/** Resolves once the notice has been created, not when it disappears. */
export async function showToast(injector: Injector, options: ToastOptions): Promise<void> {
  const { ToastController } = await loadToasts();
  const toast = await injector.get(ToastController).create(options);
  void toast.present();
  // Whoever wants to go back doesn't wait until a long notice has gone.
  setTimeout(() => toast.classList.add('kiv-told'), 2000);
}
