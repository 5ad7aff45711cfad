import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { KivRowAction } from './definition';

/** The button behind a value or in a section's title. */
@Component({
  selector: 'kiv-row-action',
  imports: [IonIcon],
  template: `
    <button type="button" [attr.aria-label]="action().label" (click)="run($event)">
      <ion-icon [name]="action().icon" [color]="action().color" aria-hidden="true" />
    </button>
  `,
  styles: `
    button {
      display: flex;
      flex: none;
      margin: -10px -8px -10px -4px;
      padding: 10px;
      color: var(--ion-color-primary);
      font-size: 1.375rem;
    }
  `,
})
export class KivRowActionComponent {
  readonly action = input.required<KivRowAction>();

  /** The row's own input isn't focused, and the section doesn't fold. */
  protected run(event: Event): void {
    event.preventDefault();
    void this.action().run();
  }
}
