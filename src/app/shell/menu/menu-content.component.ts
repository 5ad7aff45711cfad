/*
 * Shows the branch button and the main entries, and closes the menu when an entry is tapped. The
 * entries come from the list that AppNavigation has already filtered; nothing is filtered here.
 * The flag isDone links a tap to the opening of the menu: it is cleared when the menu starts to
 * open, set by the tap, and read once the menu is fully open. Choosing a branch loads the list if
 * it is empty and writes the choice back to KivBranch, from which the button takes its label.
 */
import { Component, computed, ElementRef, inject } from '@angular/core';
import { Router } from '@angular/router';
import { fromEvent } from 'rxjs';
import { defineCustomElement } from '@ionic/core/components/ion-menu.js';
import type { BranchListDto } from '@api/identity/branch-records';
import { KivBranch } from '@core/branch';
import { AppLocalizePipe } from '@core/localization';
import { listControls } from '@kiv/controls/list';
import { pageControls } from '@kiv/controls/page';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivLinkDirective } from '@kiv/page/link.directive';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { AppNavigation } from './app-navigation';
import { menuIcons } from './menu-icons';

// Registers the ion-menu tag when this module loads. The component sits on that element and calls
// its close method, which exists only once the tag is defined.
defineCustomElement();

/**
 * The side menu: the branch selector over the main entries. It is the kit's element itself, which has to stand right
 * beside the page that it moves.
 */
@Component({
  selector: 'ion-menu[appMenu]', // eslint-disable-line @angular-eslint/component-selector
  host: {
    class: 'split-pane-side',
    'content-id': 'main',
    'aria-label': '菜单',
    '(ionWillOpen)': 'isDone = false',
    '(ionDidOpen)': 'isDone && close()',
  },
  imports: [pageControls, listControls, AppLocalizePipe, KivLinkDirective],
  template: `
    <ion-header>
      <ion-toolbar>
        <button
          type="button"
          class="branch-select"
          [attr.aria-label]="'网点 ' + (kivBranch.current?.name ?? '')"
          (click)="selectBranch()"
        >
          <span class="kiv-text-ellipsis">{{ kivBranch.current?.name ?? '网点' }}</span>
        </button>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <ion-list class="kiv-detail-list" lines="full">
        @for (item of appNavigation.appMenuItems; track item.name) {
          <ion-item
            [kivLink]="item.route"
            [class.active]="item.route === page()"
            [detail]="false"
            (click)="isDone = true; close()"
          >
            <ion-icon slot="start" [name]="menuIcons[item.icon] ?? item.icon" aria-hidden="true" />
            <ion-label>{{ item.name | localize }}</ion-label>
          </ion-item>
        }
      </ion-list>
    </ion-content>
  `,
  styles: `
    ion-item.active,
    ion-item.active ion-icon {
      color: var(--ion-color-primary);
    }
    .branch-select {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      width: 100%;
      min-height: 44px;
      padding: 0 16px;
      border: 0;
      background: none;
      color: var(--ion-color-primary);
      font: inherit;
      font-weight: 600;
    }
    .branch-select::after {
      content: '';
      border: solid transparent;
      border-width: 6px 5px 0;
      border-top-color: currentcolor;
    }
  `,
})
export class MenuContentComponent {
  readonly appNavigation = inject(AppNavigation);
  readonly kivBranch = inject(KivBranch);
  /**
   * An icon without an entry in this table is used under its own name.
   */
  readonly menuIcons = menuIcons;
  private readonly alert = inject(KivAlertService);
  private readonly loading = inject(KivLoadingService);
  private readonly router = inject(Router);
  private readonly element = inject<ElementRef<HTMLIonMenuElement>>(ElementRef).nativeElement;
  /**
   * The router's url is no signal, so reading lastSuccessfulNavigation is what makes this value
   * follow each navigation. The query is cut off to allow comparison with an entry's route:
   * '/app/main/x?id=1' gives '/app/main/x'. Before the first successful navigation no entry is
   * marked.
   */
  protected readonly page = computed(() => this.router.lastSuccessfulNavigation() && this.router.url.split('?')[0]);

  /** An entry was tapped. The kit doesn't close the menu while it still slides in. */
  protected isDone = false;

  protected close(): void {
    // On a tap during the slide-in this call has no effect; ionDidOpen then calls it again because
    // isDone is still set.
    void this.element.close();
  }

  /**
   * Lets the user pick a branch and makes it the current one. Nothing changes if the loading
   * yields no success or the user picks nothing.
   */
  @preventRepeatedTaps()
  async selectBranch(): Promise<void> {
    // They are missing after a start on which their request failed.
    const load = (left: AbortSignal) => this.kivBranch.load(fromEvent(left, 'abort'));
    // The request is made only for an empty list. The abort signal is handed on as an observable,
    // so leaving the wait reaches the load.
    if (!this.kivBranch.all.length && !(await this.loading.reading(load))) return;
    // Read after the load, which may have filled both.
    const { all, current } = this.kivBranch;
    // Compares ids, not objects, so the current branch is also found in a list that was loaded
    // anew.
    const isCurrent = (branch: BranchListDto): boolean => branch.id === current?.id;
    const chosen = await this.alert.pick('网点', all, (branch) => branch.name, isCurrent);
    // Picking the current branch again assigns nothing.
    if (chosen && !isCurrent(chosen)) this.kivBranch.current = chosen;
  }
}
