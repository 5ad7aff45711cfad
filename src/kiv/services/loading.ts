import { inject, Injectable } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';
import type { LoadingOptions } from '@ionic/angular';

/** One overlay for any number of overlapping waits; the latest text wins. Pair every `show` with one `hide`. */
@Injectable({ providedIn: 'root' })
export class KivLoadingService {
  private readonly overlays = inject(LoadingController);
  private count = 0;
  private overlay?: Promise<HTMLIonLoadingElement>;
  private message?: string;

  async show(message?: string): Promise<void> {
    this.count += 1;
    this.message = message;
    this.overlay ??= this.presentLoading(message);
    const overlay = await this.overlay;
    overlay.message = this.message ?? '';
  }

  hide(): void {
    this.count = Math.max(0, this.count - 1);
    if (this.count > 0) return;
    const overlay = this.overlay;
    this.overlay = undefined;
    // The overlay may still be on its way: it goes as soon as it is there.
    void overlay?.then((element) => element.dismiss());
  }

  /** Shows `message` while the work runs, however it ends. */
  async during<T>(message: string, work: () => Promise<T>): Promise<T> {
    await this.show(message);
    try {
      return await work();
    } finally {
      this.hide();
    }
  }

  async presentLoading(options?: string | LoadingOptions): Promise<HTMLIonLoadingElement> {
    const overlay = await this.overlays.create(typeof options === 'object' ? options : { message: options });
    await overlay.present();
    return overlay;
  }
}
