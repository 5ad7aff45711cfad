import { Component, computed, inject } from '@angular/core';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { optionsOf } from '../elements';
import { isSame, read } from '../values';
import { KivFieldBase } from './field-base';
import { KivPickRowComponent } from './pick-row.component';

/** A choice. Its options come in a dialog on a tap, so that a form full of choices opens fast. */
@Component({
  selector: 'kiv-select-field',
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" [readonly]="readonly()" (pick)="choose()" />`,
})
export class KivSelectFieldComponent extends KivFieldBase {
  private readonly alert = inject(KivAlertService);
  private readonly localization = inject(AppLocalizationService);
  private readonly stored = computed(() => read(this.form().stored, this.item().field!));
  private readonly options = computed(() => optionsOf(this.item(), this.stored(), this.value()));
  private readonly chosen = computed(() => this.options().find(({ value }) => isSame(value, this.value())));
  protected readonly text = computed(() => this.chosen()?.displayName);

  @preventRepeatedTaps()
  async choose(): Promise<void> {
    const chosen = this.chosen();
    const option = await this.alert.pick(
      this.localization.l(this.item().title),
      this.options(),
      ({ displayName }) => displayName,
      (candidate) => candidate === chosen,
    );
    // Left as it was, it doesn't replace what has been read while the dialog was open.
    if (option && option !== chosen) this.enter(option.value);
  }
}
