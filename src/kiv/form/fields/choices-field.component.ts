/*
 * Shows the display names of the chosen options in a pick row and opens a dialog of options on a
 * tap. The options are the definition's params; what the dialog hands back goes through enter()
 * into the form, and from there through value and chosen into the text again.
 */
import { Component, computed, inject } from '@angular/core';
import type { EnumItem } from '@api/common/results';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivFieldBase } from './field-base';
import { KivPickRowComponent } from './pick-row.component';

/** Any number of options; the field holds the chosen ones as a list. */
@Component({
  selector: 'kiv-choices-field',
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" [readonly]="readonly()" (pick)="choose()" />`,
})
export class KivChoicesFieldComponent extends KivFieldBase<readonly EnumItem[]> {
  private readonly alert = inject(KivAlertService);
  private readonly localization = inject(AppLocalizationService);
  /**
   * A field without a value counts as an empty list: the text is empty and no option comes marked.
   */
  private readonly chosen = computed(() => (this.value() ?? []) as EnumItem[]);
  protected readonly text = computed(() =>
    this.chosen()
      .map(({ displayName }) => displayName)
      .join('、'),
  );

  @preventRepeatedTaps()
  async choose(): Promise<void> {
    // Options are matched by their value, not by identity, so a chosen entry may be another object
    // than the option it stands for.
    const options = await this.alert.pickSeveral(
      this.localization.l(this.item().title),
      this.params(),
      ({ displayName }) => displayName,
      ({ value }) => this.chosen().some((one) => one.value === value),
    );
    // An empty list is truthy and is entered, which clears the field; without a list the field
    // stays as it was.
    if (options) this.enter(options);
  }
}
