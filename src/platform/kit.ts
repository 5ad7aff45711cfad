import { DOCUMENT } from '@angular/common';
import {
  inject,
  Injectable,
  Injector,
  makeEnvironmentProviders,
  provideAppInitializer,
  runInInjectionContext,
  type EnvironmentProviders,
} from '@angular/core';
import type { ModalController, ModalOptions } from '@ionic/angular';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';

const settings = { mode: 'ios', backButtonText: '返回', useSetInputAPI: true } as const;

/** Sets the control kit up without its modals and popovers, which are a tenth of the first download. */
export function provideKit(): EnvironmentProviders {
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: settings },
    provideAppInitializer(() => {
      inject(DOCUMENT).documentElement.classList.add('ion-ce');
      initialize(settings);
      // It takes more from the page's address, and from earlier ones: a link could make it run the scripts in texts.
      (window as { Ionic?: { config: { reset(to: object): void } } }).Ionic!.config.reset(settings);
    }),
    provideComponentInputBinding(),
    AngularDelegate,
  ]);
}

/** The kit's modals, loaded with the first one that opens. */
@Injectable({ providedIn: 'root' })
export class KitModals {
  private readonly injector = inject(Injector);
  private controller?: ModalController;

  async create(options: ModalOptions): Promise<HTMLIonModalElement> {
    const [{ slideIn, slideOut }, modals] = await Promise.all([import('./motion'), this.load()]);
    const below = 'translateY(100vh)';
    return modals.create({ enterAnimation: slideIn(below), leaveAnimation: slideOut(below), ...options });
  }
  async getTop(): Promise<HTMLIonModalElement | undefined> {
    return (await this.load()).getTop();
  }
  async dismiss(data?: unknown, role?: string): Promise<void> {
    await (await this.load()).dismiss(data, role);
  }

  async load(): Promise<ModalController> {
    const kit = await import('@ionic/angular/modal-controller');
    return (this.controller ??= runInInjectionContext(this.injector, () => new kit.ModalController()));
  }
}
