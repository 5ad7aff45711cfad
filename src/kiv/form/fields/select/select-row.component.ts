/*
 * Draws a choice as a button with its own label and opens an alert of radio buttons on a tap. The
 * alert deals in positions within the options; a confirmed position is turned back into an option,
 * whose value is set on the field's control. The text and the button's disabled state are computed
 * from the form.
 */
import { Component, computed, inject } from '@angular/core';
import { AppLocalizationService, AppLocalizePipe } from '@core/localization';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivAlertService } from '@kiv/services/alert';
import { displayText, optionOf } from '../../drawn-element';
import { KivFieldRow } from '../field-row';

/** A choice. Its options come in a dialog on a tap, so that a form full of choices opens fast. */
@Component({
  selector: 'kiv-select-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe],
  template: `
    <button type="button" class="kiv-input-list-item" [disabled]="disabled()" (click)="choose()">
      <span class="kiv-input-list-item-label" [class.kiv-required]="item().required">{{
        item().title | localize
      }}</span>
      <span class="kiv-input-list-item-input kiv-input-list-item-select" [class.kiv-medium]="!text()">
        {{ text() || item().placeholder || '请选择' }}
      </span>
    </button>
  `,
})
export class KivSelectRowComponent extends KivFieldRow {
  private readonly alert = inject(KivAlertService);
  private readonly localization = inject(AppLocalizationService);
  protected readonly text = computed(() => displayText(this.item(), this.value()));
  protected readonly disabled = computed(() => {
    // Called for the dependency alone: a control's disabled flag is no signal, so reading it
    // wouldn't bring the computed to run again.
    this.form().current();
    return this.control().disabled;
  });

  @preventRepeatedTaps()
  async choose(): Promise<void> {
    const { title, options = [] } = this.item();
    const chosen = optionOf(this.item(), this.value());
    // Each radio carries its option's index instead of its value, so option values of whatever
    // type needn't pass through the alert.
    const dialog = await this.alert.presentAlert({
      header: this.localization.l(title),
      inputs: options.map((option, value) => ({
        type: 'radio',
        label: option.displayName,
        value,
        checked: option === chosen,
      })),
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '确定', role: 'confirm' },
      ],
    });
    const { role, data } = await dialog.onDidDismiss<{ values?: number }>();
    // Confirming the first of three options gives index 0, which ?? keeps. Confirming without a
    // selection gives -1, and options[-1] is undefined, as is the result of every role but
    // confirm.
    const option = role === 'confirm' ? options[data?.values ?? -1] : undefined;
    // The test is on the option, so one whose value is 0 or false is still set.
    if (option) this.control().setValue(option.value);
  }
}
