import { Component, Directive, inject, input } from '@angular/core';
import { KivModalService } from './modal.service';
import { AppLocalizePipe } from '@core/localization';
import { pageControls } from '@kiv/controls/page';

/** Makes a header's button the way back from the current modal screen. */
@Directive({ selector: '[kivBackButton]', host: { '(click)': 'onClick($event)' } })
export class KivBackButtonDirective {
  private readonly modal = inject(KivModalService);

  onClick(event: Event): void {
    event.stopPropagation();
    void this.modal.leave();
  }
}

/** The header of the screens in a toolkit modal; buttons with `slot="end"` stand at its right. */
@Component({
  selector: 'kiv-modal-header',
  imports: [AppLocalizePipe, pageControls, KivBackButtonDirective],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          <ion-button kivBackButton>
            <ion-icon slot="start" name="chevron-back-outline" aria-hidden="true" /><span>返回</span>
          </ion-button>
        </ion-buttons>
        <ion-title>
          <div>{{ heading() | localize }}</div>
        </ion-title>
        <ion-buttons slot="end"><ng-content select="[slot=end]" /></ion-buttons>
      </ion-toolbar>
    </ion-header>
  `,
  // The title stands in the middle while there is room, and never under the buttons.
  styles: `
    :host {
      display: block;
      container-type: inline-size;
      font-size: min(1.0625rem, 20px);
    }
    /* In large text the arrow alone leads back, so that a number in the title stays whole. */
    @container (width < 14ic) {
      span {
        font-size: 0;
      }
    }
    ion-toolbar::part(content) {
      flex: 0 1 auto;
    }
    ion-title {
      position: static;
      padding: 0 6px;
    }
    /* A long one takes a second line, on which a number plate stays whole. */
    div {
      overflow-wrap: anywhere;
      white-space: normal;
      word-break: keep-all;
    }
    ion-buttons {
      flex: 1 0 0;
      min-width: max-content;
    }
    ion-buttons[slot='end'] {
      justify-content: flex-end;
    }
  `,
})
export class KivModalHeaderComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
}
