/*
 * Shows the signed-in user's name and the tenant's name at the top of a list, followed by one row
 * for each entry of the navigation's appMenuItems. A tap on a row goes to the route of its entry
 * through kivLink. The name of an entry is both the localization key and the key by which the loop
 * tracks rows, so names have to differ within the menu.
 */
import { Component, inject } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivMenuButtonComponent } from '@kiv/controls/menu-button.component';
import { pageControls } from '@kiv/controls/page';
import { listControls } from '@kiv/controls/list';
import { KivLinkDirective } from '@kiv/page/link.directive';
import { KivPageBase } from '@kiv/page/page-base';
import { AppNavigation } from '../../shell/menu/app-navigation';
import { menuIcons } from '../../shell/menu/menu-icons';

/** Who is signed in, and the way to the screens. */
@Component({
  selector: 'app-dashboard',
  imports: [pageControls, listControls, AppLocalizePipe, KivLinkDirective, KivMenuButtonComponent],
  template: `
    <ion-header>
      <ion-toolbar>
        <kiv-menu-button slot="start" />
        <ion-title>{{ 'Dashboard' | localize }}</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <ion-list class="kiv-detail-list">
        <ion-item>
          <ion-label>
            <h2>{{ appSession.user?.userName }}</h2>
            <p>{{ appSession.tenantName }}</p>
          </ion-label>
        </ion-item>
        @for (item of navigation.appMenuItems; track item.name) {
          <ion-item [kivLink]="item.route" [detail]="true">
            <ion-icon slot="start" [name]="menuIcons[item.icon] ?? item.icon" aria-hidden="true" />
            <ion-label>{{ item.name | localize }}</ion-label>
          </ion-item>
        }
      </ion-list>
    </ion-content>
  `,
})
export class DashboardPage extends KivPageBase {
  readonly navigation = inject(AppNavigation);
  /**
   * The template looks an icon up here first and falls back to the name in the menu item, so an
   * icon without an entry still reaches ion-icon under its own name.
   */
  readonly menuIcons = menuIcons;

  constructor() {
    super();
    // Called in the constructor, so that it has run before the template first reads appMenuItems.
    this.navigation.initializeMenu();
  }
}
