import { Component, forwardRef, inject, input, viewChild, type AfterViewInit, type OnDestroy, type Type } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { KivModalService } from './modal.service';

/** The content of every toolkit modal: a navigation stack with the requested screen at its bottom. */
@Component({
  selector: 'kiv-modal-wrapper',
  host: { class: 'kiv-modal-wrapper' },
  imports: [IonNav],
  template: `<ion-nav #rootNav [root]="root()" [rootParams]="rootParams()" [swipeGesture]="false" />`,
})
export class KivModalWrapperComponent implements AfterViewInit, OnDestroy {
  readonly root = input.required<Type<unknown>>();
  readonly rootParams = input<Record<string, unknown>>();
  private readonly rootNav = viewChild.required<IonNav>('rootNav');
  private readonly modal = inject<KivModalService>(forwardRef(() => KivModalService));

  ngAfterViewInit(): void {
    this.modal.$setRootNav(this.rootNav());
  }
  ngOnDestroy(): void {
    this.modal.$clearRootNav();
  }
}
