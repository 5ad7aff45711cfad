import { Component, inject } from '@angular/core';
import { RouterLink, RouterLinkActive } from '@angular/router';
import { AlertController } from '@ionic/angular/alert-controller';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonMenuToggle } from '@ionic/angular/ion-menu-toggle';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonSplitPane } from '@ionic/angular/ion-split-pane';
import type { BranchListDto } from '@api/identity/branch-records';
import { KivBranch } from '@core/branch';
import { AppLocalizePipe } from '@core/localization';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { AppNavigation } from './menu/app-navigation';
import { pageControls } from '@kiv/controls/page';
import { listControls } from '@kiv/controls/list';

/** Frames the screens of the daily work: the menu with the branch selector beside the page. */
@Component({
  selector: 'app-shell',
  imports: [pageControls, listControls, AppLocalizePipe, IonMenu, IonMenuToggle, IonRouterLink, IonRouterOutlet, IonSplitPane, RouterLink, RouterLinkActive],
  template: `
    <ion-split-pane contentId="main">
      <ion-menu contentId="main">
        <ion-header>
          <ion-toolbar>
            <ion-button class="branch-select" fill="clear" expand="full" aria-label="网点" (click)="selectBranch()">
              {{ kivBranch.current?.name ?? '网点' }}<ion-icon slot="end" name="caret-down-outline" aria-hidden="true" />
            </ion-button>
          </ion-toolbar>
        </ion-header>
        <ion-content>
          <ion-list class="kiv-detail-list" lines="full">
            @for (item of appNavigation.appMenuItems; track item.name) {
              <ion-menu-toggle [autoHide]="false">
                <ion-item [routerLink]="item.route" routerDirection="root" routerLinkActive="active" [detail]="false">
                  <ion-icon slot="start" [name]="item.icon" aria-hidden="true" />
                  <ion-label>{{ item.name | localize }}</ion-label>
                </ion-item>
              </ion-menu-toggle>
            }
          </ion-list>
        </ion-content>
      </ion-menu>
      <ion-router-outlet id="main" />
    </ion-split-pane>
  `,
})
export class AppShellComponent {
  readonly appNavigation = inject(AppNavigation);
  readonly kivBranch = inject(KivBranch);
  private readonly alerts = inject(AlertController);

  constructor() {
    this.appNavigation.initializeMenu();
  }

  @preventRepeatedTaps()
  async selectBranch(): Promise<void> {
    const { all, current } = this.kivBranch;
    const alert = await this.alerts.create({
      header: '网点',
      inputs: all.map((branch) => ({ type: 'radio', label: branch.name, value: branch, checked: branch.id === current?.id })),
      buttons: [{ text: '取消', role: 'cancel' }, { text: '确定', role: 'confirm' }],
    });
    await alert.present();
    const { role, data } = await alert.onDidDismiss<{ values?: BranchListDto }>();
    const chosen = data?.values;
    if (role === 'confirm' && chosen && chosen.id !== current?.id) this.kivBranch.current = chosen;
  }
}
