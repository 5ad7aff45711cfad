import {
  Component,
  ElementRef,
  inject,
  input,
  viewChild,
  type AfterViewInit,
  type OnDestroy,
  type Type,
} from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { OVER_PAGE } from '@kiv/page/over-page';
import { changeScreens } from '@platform/motion';
import type { KivModalService } from './modal.service';

/** The content of every toolkit modal: a navigation stack with the requested screen at its bottom. */
@Component({
  selector: 'kiv-modal-wrapper',
  host: { class: 'kiv-modal-wrapper' },
  imports: [IonNav],
  providers: [{ provide: OVER_PAGE, useValue: true }],
  template: `
    <ion-nav
      #rootNav
      [root]="root()"
      [rootParams]="rootParams()"
      [swipeGesture]="false"
      [animation]="changeScreens"
      (ionNavDidChange)="nameDialog()"
    />
  `,
})
export class KivModalWrapperComponent implements AfterViewInit, OnDestroy {
  readonly root = input.required<Type<unknown>>();
  readonly rootParams = input<Record<string, unknown>>();
  /** Is told which navigation stack is open. */
  readonly owner = input.required<KivModalService>();
  protected readonly changeScreens = changeScreens;
  private readonly rootNav = viewChild.required<IonNav>('rootNav');
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngAfterViewInit(): void {
    this.owner().$setRootNav(this.rootNav());
  }
  ngOnDestroy(): void {
    this.owner().$clearRootNav();
  }

  /** Screen readers call the dialog what its top screen is called. The kit takes a name only when it makes the modal. */
  protected nameDialog(): void {
    const title = [...this.element.querySelectorAll('ion-title')].at(-1)?.textContent ?? '';
    const dialog = this.element.closest('ion-modal')?.shadowRoot?.querySelector('[role=dialog]');
    dialog?.setAttribute('aria-label', title.trim());
  }
}
