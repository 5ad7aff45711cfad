import { Directive, input, output } from '@angular/core';

/**
 * A part of a card with an action of its own: `<span (kivTap)="settle(bill)" [tappable]="maySettle">`. It keeps the tap
 * from the card; while it isn't tappable it is plain text, and the tap goes on to the card.
 */
@Directive({
  selector: '[kivTap]',
  host: {
    '[class.kiv-tappable]': 'tappable()',
    '[attr.role]': "tappable() ? 'button' : null",
    '[attr.tabindex]': 'tappable() ? 0 : null',
    '(click)': 'tap($event)',
    '(keydown.enter)': 'tap($event)',
  },
})
export class KivTapDirective {
  readonly tappable = input(true);
  readonly kivTap = output<void>();

  protected tap(event: Event): void {
    if (!this.tappable()) return;
    event.stopPropagation();
    event.preventDefault(); // a button's Enter would click as well
    this.kivTap.emit();
  }
}
