/*
 * Gives the rows their common inputs and one path to the form: value reads the item's field,
 * enter() writes it.
 */
import { computed, Directive, input } from '@angular/core';
import type { KivFormElement } from '../definition';
import { placeholderOf } from '../elements';
import type { KivFormGroup } from '../form-group';

/** What draws a row: the `component` of its definition. `P` are the definition's `params`. */
@Directive({ host: { class: 'kiv-row-host' } })
export abstract class KivFieldBase<P = unknown> {
  readonly form = input.required<KivFormGroup>();
  readonly item = input.required<KivFormElement>();
  readonly readonly = input(false);
  protected readonly params = computed(() => this.item().params as P);
  /**
   * Computed on first reading, so a subclass that doesn't use value, params or placeholder needs
   * none of what they rest on.
   */
  protected readonly value = computed(() => this.form().get(this.item().field!));

  protected readonly placeholder = computed(() => placeholderOf(this.item(), '请输入'));

  protected enter(value: unknown): void {
    // The item must name a field here; the assertion checks nothing at run time.
    this.form().enter({ [this.item().field!]: value });
  }
}
