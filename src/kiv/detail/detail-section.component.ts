import { Component, input } from '@angular/core';
import type { actorNames, auditTrail } from '@api/common/field-groups';
import type { Values } from '@api/core/record';
import { AppLocalizePipe } from '@core/localization';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { personAndTime } from '@kiv/format/time';

/** One row of a detail; a long value runs onto further lines. */
export interface DetailRow {
  /** Localization key. */
  label: string;
  value?: unknown;
  /** Localization key. */
  unit?: string;
  /** Only a caption for the rows below it. */
  divides?: boolean;
}
export interface DetailSection {
  /** Localization key. */
  heading: string;
  rows: DetailRow[];
}

type Acts = Values<typeof auditTrail & typeof actorNames>;

export const row = (label: string, value: unknown, unit?: string): DetailRow => ({ label, value, unit });
/** Who made the record, and who has changed it since. */
export const acts = ({ creator, creationTime, lastModifier, lastModificationTime }: Acts): DetailRow[] => [
  row('Creation', personAndTime(creator, creationTime)),
  ...(lastModifier ? [row('LastModification', personAndTime(lastModifier, lastModificationTime))] : []),
];
export const divider = (label: string): DetailRow => ({ label, divides: true });

/** A section of a detail screen, open at first, that folds by a tap on its heading. Rows of its own kind go inside. */
@Component({
  selector: 'kiv-detail-section',
  imports: [AppLocalizePipe, KivTextRowComponent],
  template: `
    <details class="kiv-section" open>
      <summary [hidden]="!heading()">{{ heading() | localize }}</summary>
      <div class="kiv-detail-list">
        <ng-content />
        @for (row of rows(); track $index) {
          @if (row.divides) {
            <h3 class="kiv-divider">{{ row.label | localize }}</h3>
          } @else {
            <kiv-text-row [heading]="row.label" [text]="row.value" [unit]="row.unit" />
          }
        }
      </div>
    </details>
  `,
})
export class KivDetailSectionComponent {
  /** Localization key. Without one the section doesn't fold. */
  readonly heading = input('');
  readonly rows = input<DetailRow[]>([]);
}
