import { Component, inject } from '@angular/core';
import { KivLoadingService } from '@kiv/messages/loading';

/** Opens the side menu. Where the menu stands beside the page it hides. */
@Component({
  selector: 'kiv-menu-button',
  template: `
    <button type="button" class="kiv-header-button" aria-label="菜单" (click)="open()">
      <svg viewBox="0 0 24 24" aria-hidden="true"><path d="M3 6h18M3 12h18M3 18h18" /></svg>
    </button>
  `,
})
export class KivMenuButtonComponent {
  private readonly loading = inject(KivLoadingService);

  /** The menu loads after the first screen: a tap that comes earlier waits for it. */
  async open(): Promise<void> {
    if (this.menu || (await this.loading.reading((left) => this.arrival(left)))) await this.menu?.open();
  }

  private get menu(): HTMLIonMenuElement | null {
    return document.querySelector('ion-menu.menu-enabled');
  }

  private async arrival(left: AbortSignal): Promise<void> {
    while (!this.menu && !left.aborted) await new Promise((resolve) => setTimeout(resolve, 50));
  }
}
