import { ChangeDetectionStrategy, Component, effect, input, output, ViewEncapsulation } from '@angular/core';
import type { KivFormElement } from '@kiv/form/definition';
import { KivDynamicFormItemTableComponent } from '@kiv/form/item-table.component';
import type { CargoLine } from './cargo-line';

/** The fields of one cargo line, two in a row with their labels above. */
@Component({
  selector: 'lcl-bill-cargo',
  changeDetection: ChangeDetectionStrategy.OnPush, // a key in one line leaves the others alone
  encapsulation: ViewEncapsulation.None, // the rows inside are the toolkit's
  imports: [KivDynamicFormItemTableComponent],
  template: `
    @for (row of formItems(); track row[0].title) {
      <div class="lcl-bill-cargo-row">
        <kiv-dynamic-form-item-table [form]="cargo().form" [items]="row" [readonly]="readonly()" />
      </div>
    }
  `,
  styleUrl: './lcl-bill-cargo.component.css',
})
export class LclBillCargoComponent {
  readonly cargo = input.required<CargoLine>();
  readonly formItems = input.required<KivFormElement[][]>();
  readonly readonly = input(false);
  /** The user has stopped typing. */
  readonly onValueChange = output<void>(); // eslint-disable-line @angular-eslint/no-output-on-prefix

  constructor() {
    effect((onCleanup) => {
      this.cargo().form.current();
      const timer = setTimeout(() => this.onValueChange.emit(), 500);
      onCleanup(() => clearTimeout(timer));
    });
  }
}
