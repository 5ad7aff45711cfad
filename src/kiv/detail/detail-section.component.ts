import { Component, input } from '@angular/core';

/** One row of a detail; a long value wraps onto further lines when `wrap` is set. */
export interface DetailRow {
  label: string;
  value: unknown;
  wrap?: boolean;
}

/** A section of a detail screen, open at first, that folds by a tap on its header. Rows of its own kind go inside. */
@Component({
  selector: 'kiv-detail-section',
  template: `
    <details class="kiv-section" open>
      <summary>{{ heading() }}</summary>
      <div class="kiv-detail-list">
        <ng-content />
        @for (row of rows(); track row.label) {
          <div class="kiv-detail-list-item kiv-grid" [class.kiv-detail-list-item-wrap]="row.wrap">
            <span class="kiv-detail-list-item-label">{{ row.label }}</span>
            <span class="kiv-detail-list-item-note">{{ row.value }}</span>
          </div>
        }
      </div>
    </details>
  `,
})
export class KivDetailSectionComponent {
  readonly heading = input.required<string>();
  readonly rows = input<DetailRow[]>([]);
}
