import { computed, Directive, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { DrawnElement } from '../drawn-element';
import type { KivFormGroup } from '../form-group';

/** An editable row with more to it than an input. */
@Directive()
export abstract class KivFieldRow {
  readonly form = input.required<KivFormGroup>();
  readonly item = input.required<DrawnElement>();
  protected readonly control = computed(() => this.form().controls[this.item().field!] as FormControl);
  protected readonly value = computed((): unknown => {
    this.form().current();
    return this.control().value;
  });
}
