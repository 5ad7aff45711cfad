/*
 * Loads the speech settings, lets the user edit them, then sends them to the server and hands them
 * to the speech service. Editing takes two ways: the switch and the sliders write into the object
 * that `ttsSettings` holds, while choosing a voice puts a new object in its place. The loaded
 * state is kept as text in `stored`, which tells whether anything has changed.
 */
import { Component, computed, inject, signal, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { TtsSettingsDto } from '@api/app-services/speech-records';
import { SpeechServiceProxy } from '@api/app-services/speech-service';
import { pageControls } from '@kiv/controls/page';
import { KivSpeechService } from '@kiv/device/sound/speech.service';
import { KivPickRowComponent } from '@kiv/form/fields/pick-row.component';
import { KivFieldRowComponent } from '@kiv/form/field-row.component';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { SwitchRowComponent } from './switch-row.component';

/** The voices; the speech host has no number 2. */
const persons = [
  { id: 0, name: '女声' },
  { id: 1, name: '男声' },
  { id: 3, name: '逍遥' },
  { id: 4, name: '丫丫' },
];

/** Whether notifications are spoken, and how. */
@Component({
  selector: 'app-tts-settings',
  imports: [pageControls, KivModalHeaderComponent, KivPickRowComponent, KivFieldRowComponent, SwitchRowComponent],
  template: `
    <kiv-modal-header heading="语音设置" />
    <ion-content>
      @let settings = ttsSettings();
      <div class="kiv-input-list">
        <app-switch-row heading="语音总开关" [(checked)]="settings.playSpeech" />
        <h3 class="kiv-divider">语音设置</h3>
        <kiv-pick-row
          [item]="{ title: '播音员', disabled: !settings.playSpeech }"
          [text]="person()"
          (pick)="choosePerson()"
        />
        @for (slider of sliders; track slider.field) {
          <label [kivFieldRow]="slider">
            <span class="kiv-medium">0</span>
            <input
              type="range"
              class="ugc-auto"
              min="0"
              [max]="slider.max"
              #level
              [value]="settings[slider.field] ?? 0"
              [disabled]="!settings.playSpeech"
              (change)="settings[slider.field] = level.valueAsNumber"
            />
            <span class="kiv-medium">{{ slider.max }}</span>
          </label>
        }
      </div>
    </ion-content>
    <ion-footer>
      <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
    </ion-footer>
  `,
})
export class TtsSettingsPage extends KivModalPageBase implements OnInit {
  private readonly speechServiceProxy = inject(SpeechServiceProxy);
  private readonly kivSpeechService = inject(KivSpeechService);
  readonly ttsSettings = signal(new TtsSettingsDto());
  /**
   * Text and not the object, because the switch and the sliders change the loaded object in place
   * and a reference would change with it.
   */
  private stored = '';
  /**
   * `as const` keeps the field names as literal types, so the template can use them as keys of the
   * settings. Each slider runs from 0 to its max, so `vol` reaches 15 and `spd` 9. A missing value
   * is drawn at 0 but is not written into the settings until the slider is moved.
   */
  protected readonly sliders = [
    { field: 'spd', title: '语速', max: 9 },
    { field: 'pit', title: '音调', max: 9 },
    { field: 'vol', title: '音量', max: 15 },
  ] as const;
  /**
   * Computed again when the signal gets another object, not when `per` is written in place. A
   * number that is not among the persons, such as 2, gives undefined and so no name.
   */
  protected readonly person = computed(() => persons.find(({ id }) => id === this.ttsSettings().per)?.name);

  async ngOnInit(): Promise<void> {
    const settings = await this.opening(() => this.kivSpeechService.readTtsSettings());
    if (!settings) return;
    this.stored = JSON.stringify(settings);
    // Comes after the text has been taken, since from here on the controls can write into this
    // object.
    this.ttsSettings.set(settings);
  }

  protected override hasChanges(): boolean {
    // Moving a slider from 5 to 7 and back to 5 gives the same text, so it does not count as a
    // change.
    return !!this.stored && JSON.stringify(this.ttsSettings()) !== this.stored;
  }

  @preventRepeatedTaps()
  async choosePerson(): Promise<void> {
    // Compares by id, so the current voice is marked in the list; if `per` is unknown, none is.
    const isChosen = ({ id }: { id: number }): boolean => id === this.ttsSettings().per;
    const person = await this.alert.pick('播音员', persons, ({ name }) => name, isChosen);
    // A new object is set so that `person` is computed again; the spread carries over what the
    // switch and the sliders have written so far. The test is on the picked entry and not on its
    // id, because the voice with id 0 would otherwise pass for no choice.
    if (person) this.ttsSettings.update((settings) => new TtsSettingsDto({ ...settings, per: person.id }));
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    // Read once, so the server and the speech service receive the same object even if the signal
    // is given another one meanwhile.
    const settings = this.ttsSettings();
    await this.loading.during('正在保存', () => firstValueFrom(this.speechServiceProxy.saveTtsSettings(settings)));
    // Follows the server's answer: a rejected request that gets past the line above skips this
    // step, the toast and the closing, so the speech service is not handed settings that the
    // server refused.
    this.kivSpeechService.keepTtsSettings(settings);
    void this.toast.success('保存成功');
    await this.close();
  }
}
