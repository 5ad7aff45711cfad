/*
 * Shows the option that the field's value stands for and offers the item's options in a dialog on
 * a tap. The picked option's value goes through enter() into the form, from where the text is
 * computed anew.
 */
import { Component, computed, inject } from '@angular/core';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { displayText, optionOf } from '../drawn-element';
import { KivFieldRow } from './field-row';
import { KivPickRowComponent } from './pick-row.component';

/** A choice. Its options come in a dialog on a tap, so that a form full of choices opens fast. */
@Component({
  selector: 'kiv-select-row',
  host: { class: 'kiv-row-host' },
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" (pick)="choose()" />`,
})
export class KivSelectRowComponent extends KivFieldRow {
  private readonly alert = inject(KivAlertService);
  private readonly localization = inject(AppLocalizationService);
  protected readonly text = computed(() => displayText(this.item(), this.value()));

  @preventRepeatedTaps()
  async choose(): Promise<void> {
    // An item without options opens the dialog with an empty list.
    const { title, options = [] } = this.item();
    // Looked up in the same array that the dialog gets, since the mark below compares by identity.
    const chosen = optionOf(options, this.value());
    const option = await this.alert.pick(
      this.localization.l(title),
      options,
      ({ displayName }) => displayName,
      (candidate) => candidate === chosen,
    );
    // The option is tested, not its value, so 0, false or an empty text can be chosen. Picking the
    // present option enters it again.
    if (option) this.enter(option.value);
  }
}
