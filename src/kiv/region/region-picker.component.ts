/*
 * Lets the user pick a region on three dependent wheels inside a modal. One signal, the path,
 * holds the whole choice: the columns are computed from it, and a turned wheel replaces it through
 * `pathOf`, which fills the levels below. Closing the modal hands the path to whoever opened it,
 * or nothing when the user cancels.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { KitModals } from '@platform/kit';
import { pageControls } from '@kiv/controls/page';
import { pathOf, type Province } from './region-data';

/** Three wheels: the cities follow the province and the counties the city. */
@Component({
  selector: 'kiv-region-picker',
  imports: [IonPicker, IonPickerColumn, IonPickerColumnOption, pageControls],
  template: `
    <ion-toolbar>
      <ion-buttons slot="start"><ion-button (click)="leave()">取消</ion-button></ion-buttons>
      <ion-title>选择地区</ion-title>
      <ion-buttons slot="end"><ion-button [strong]="true" (click)="leave(true)">确定</ion-button></ion-buttons>
    </ion-toolbar>
    <ion-picker>
      @for (column of columns(); track level; let level = $index) {
        <div>
          @for (wheel of [column]; track wheel.parent) {
            <ion-picker-column
              [aria-label]="wheel.name"
              [value]="wheel.value"
              (ionChange)="choose(level, $event.detail.value)"
              (click)="jump($event.currentTarget)"
            >
              @for (region of wheel.regions; track region.value) {
                <ion-picker-column-option [value]="region.value">
                  <span [class.long]="region.label.length > 6" [style.--length]="region.label.length">{{
                    region.label
                  }}</span>
                </ion-picker-column-option>
              }
            </ion-picker-column>
          }
        </div>
      }
    </ion-picker>
  `,
  styles: `
    :host {
      padding-bottom: var(--ion-safe-area-bottom, 0);
      background: var(--kiv-surface);
    }
    ion-picker {
      mask-image: linear-gradient(transparent, #000 15%, #000 85%, transparent);
    }
    div {
      flex: 1;
      min-width: 0;
    }
    ion-picker-column {
      /* Above the kit's veil, under which the neighbours could hardly be read. */
      z-index: 2;
    }
    ion-picker-column-option {
      margin: 0 -8px;
      color: var(--kiv-muted);
    }
    .option-active {
      color: var(--ion-text-color);
      font-weight: 600;
    }
    span {
      display: flex;
      align-items: center;
      justify-content: safe center;
      height: 34px;
      /* A wheel is a third of the screen wide, and its rows don't grow with the text. */
      font-size: min(1rem, 28vw / max(4, var(--length)));
    }
    .long {
      font-size: min(0.75rem, 14px, 56vw / (var(--length) + 1));
      line-height: 1.17;
      text-wrap: balance;
      white-space: normal;
    }
  `,
})
export class RegionPickerComponent {
  readonly provinces = input.required<Province[]>();
  readonly codes = input<string[]>([]);
  private readonly modals = inject(KitModals);
  /**
   * Starts from the inputs and stays writable for `choose`; if an input changes, it is worked out
   * again and the user's choice is dropped. `pathOf` fills the gaps, so without any codes the
   * wheels stand at the first province, and confirming at once returns that region.
   */
  private readonly path = linkedSignal(() => pathOf(this.provinces(), this.codes()));

  /**
   * `parent` is the key by which the template tracks a wheel. Going from city 3301 to another city
   * of province 33 changes the parent of the county wheel alone, so only that one is rebuilt;
   * choosing a county rebuilds none. A city without counties gives an empty last wheel.
   */
  readonly columns = computed(() => {
    const [province, city, county] = this.path();
    // A wheel that gets other regions is made anew: the old one would keep its place. It stands in a frame that stays:
    // on an iPhone every wheel stops when the picker itself loses or gets one.
    return [
      { name: '省', parent: '', regions: this.provinces(), value: province?.value },
      { name: '市', parent: province?.value, regions: province?.children ?? [], value: city?.value },
      { name: '区县', parent: city?.value, regions: city?.children ?? [], value: county?.value },
    ];
  });

  choose(level: number, value: unknown): void {
    const codes = this.path().map((region) => region?.value);
    // Codes below the turned wheel are cut off, as they belong to the old parent. From 33, 3301,
    // 330106 a turn of the first wheel to 44 leaves ['44'], and `pathOf` adds the first city and
    // county of 44. A change event that repeats the present value is ignored; otherwise it would
    // put the lower wheels back to their first entries.
    if (codes[level] !== value) this.path.set(pathOf(this.provinces(), [...codes.slice(0, level), String(value)]));
  }

  /** Ends the glide to a tapped region: with slow frames the kit takes one that it only passes for the user's choice. */
  jump(wheel: EventTarget | null): void {
    // The cast relies on the template passing `currentTarget`, which is the column that holds the
    // listener; `target` could be the tapped option.
    void (wheel as HTMLIonPickerColumnElement).scrollActiveItemIntoView();
  }

  leave(confirm = false): void {
    // Callers take undefined as "nothing chosen". A confirmed path always has three places, but
    // the county's may be undefined.
    void this.modals.dismiss(confirm ? this.path() : undefined);
  }
}
