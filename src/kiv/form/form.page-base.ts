import { Directive, ElementRef, inject, signal } from '@angular/core';
import type { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { KivFormDefinition, KivFormElement } from './definition';
import { KivDynamicForm } from './dynamic-form';

const reveal = (elements: KivFormElement[]): KivFormElement[] =>
  elements.map((element) => ({ ...element, hide: false, content: element.content && reveal(element.content) }));

/**
 * A screen on which one record is entered and stored. It provides its own `KivDynamicForm`. `Answer` is what the server
 * says to a stored record, `Result` what the screen hands to its opener.
 */
@Directive()
export abstract class KivFormPageBase<T extends object, Answer, Result> extends KivModalPageBase<Result> {
  readonly readonly = signal(false);
  /** The record is there and can be worked on. */
  readonly isOpen = signal(false);
  readonly kivDynamicForm = inject<KivDynamicForm<T>>(KivDynamicForm);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Checks what was entered and sends it; undefined when the user has to mend something first. */
  protected abstract send(): Promise<Answer | undefined>;

  /** Closes the screen and tells the user that the record is stored. */
  protected abstract finish(answer: Answer): Promise<void>;

  /** What a customized layout shows is seen, also where it is hidden without one. */
  protected async initForm(
    definition: KivFormDefinition,
    setting: CustomizedFormSettingEnum,
    record: T,
  ): Promise<void> {
    await this.kivDynamicForm.init(definition, setting, record);
    this.kivDynamicForm.items.update(reveal);
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    // A number like "1-2" still stands in its input, but would be stored as none.
    const unreadable = this.element.querySelector<HTMLInputElement>('input:invalid');
    if (unreadable) {
      unreadable.focus();
      return void this.alert.warn('请输入正确的数字！');
    }
    const answer = await this.loading.during('正在保存', async () => {
      await this.kivDynamicForm.settle();
      return this.send();
    });
    if (answer !== undefined) await this.finish(answer);
  }
}
