import { inject, Injectable } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { KivModalService } from '@kiv/modal/modal.service';
import { NativeService } from '@platform/phone/native.service';
import { isKeyboardOpen } from './keyboard';

/** Above every priority of the control kit: its own handlers would act on the same press as well. */
const FIRST = 1000;

@Injectable({ providedIn: 'root' })
export class KivAndroidBackButtonService {
  private readonly platform = inject(Platform);
  private readonly kivModal = inject(KivModalService);
  private readonly native = inject(NativeService);
  /** The press that closes the keyboard must not also leave the screen. */
  private keyboardDidHideFiredAhead = false;
  private isResting = false;
  private isPressedAgain = false;

  init(): void {
    if (!this.platform.is('android')) return;
    void this.platform.ready().then(() => {
      addEventListener('keyboardDidHide', () => {
        this.keyboardDidHideFiredAhead = true;
        setTimeout(() => (this.keyboardDidHideFiredAhead = false), 50);
      });
      this.platform.backButton.subscribeWithPriority(FIRST, () => this.press());
    });
  }

  async androidBackButtonHandler(): Promise<void> {
    try {
      await this.goBack();
    } catch {
      // What should go has gone by itself in the meantime.
    }
  }

  /** Further presses within a tenth of a second count as one, at its end. */
  private press(): void {
    this.isPressedAgain = this.isResting;
    if (this.isResting) return;
    this.isResting = true;
    setTimeout(() => {
      this.isResting = false;
      if (this.isPressedAgain) this.press();
    }, 100);
    void this.androidBackButtonHandler();
  }

  private async goBack(): Promise<void> {
    if (this.keyboardDidHideFiredAhead || isKeyboardOpen()) return;
    if (document.querySelector('ion-toast:not(.overlay-hidden, .kiv-told)') || (await this.kivModal.back())) return;
    const menu = document.querySelector('ion-menu');
    if (await menu?.isOpen()) await menu?.close();
    else await this.native.appMinimize();
  }
}
