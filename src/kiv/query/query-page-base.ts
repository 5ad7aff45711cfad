import { Directive, input, type OnInit } from '@angular/core';
import type { RecordMethods } from '@api/core/record';
import type { KivFormElement } from '@kiv/form/definition';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { text } from '@kiv/form/rows';
import { KivModalPageBase } from '@kiv/page/modal-page-base';

/**
 * The drawer of a list's conditions. The list's record gets them when the user confirms; whoever leaves in another way
 * changes nothing, so that the drawer always shows what the rows were found by. It shows itself in a `kiv-query-frame`.
 */
@Directive()
export abstract class KivQueryPageBase<Q extends RecordMethods> extends KivModalPageBase<true> implements OnInit {
  /** The list's record. */
  readonly query = input.required<Q>();
  /** The conditions with which the list begins. */
  readonly beginning = input<Partial<Q>>({});
  readonly kivDynamicForm = new KivDynamicForm<Q>();

  abstract readonly rows: KivFormElement[];

  ngOnInit(): void {
    this.kivDynamicForm.start(this.query(), this.rows);
  }

  /** What the conditions are after "重置"; the list itself adds what it computes for each query. */
  protected initial(): Partial<Q> {
    return this.beginning();
  }

  /** A row whose text is looked for in several fields. */
  protected filter(title: string, field: string, ...searched: string[]): KivFormElement {
    return text(title, { field, placeholder: searched.map((key) => this.l(key)).join('/') });
  }

  reset(): void {
    const { form } = this.kivDynamicForm;
    const emptied: Q = Object.assign(Object.create(Object.getPrototypeOf(this.query())), form.current());
    emptied.init({});
    form.patch(Object.assign(emptied, this.initial()));
  }

  override async close(confirmed?: true): Promise<void> {
    if (confirmed && !this.isClosed) Object.assign(this.query(), this.kivDynamicForm.values);
    await super.close(confirmed);
  }
}
