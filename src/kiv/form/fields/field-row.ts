import { computed, Directive, input } from '@angular/core';
import type { DrawnElement } from '../drawn-element';
import type { KivFormGroup } from '../form-group';

/** A row with more to it than an input: the `component` of its definition. `P` are the definition's `params`. */
@Directive()
export abstract class KivFieldRow<P = unknown> {
  readonly form = input.required<KivFormGroup>();
  readonly item = input.required<DrawnElement>();
  readonly readonly = input(false);
  protected readonly params = computed(() => this.item().params as P);
  protected readonly value = computed(() => this.form().get(this.item().field!));

  protected enter(value: unknown): void {
    this.form().enter({ [this.item().field!]: value });
  }
}
