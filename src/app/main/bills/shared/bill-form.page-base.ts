import { Directive, ElementRef, inject, input, signal } from '@angular/core';
import type { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import type { BillListDto } from '@api/waybills/bill-records';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/** What a form hands to its opener: the bill that was changed, or only that there is a new one. */
export interface SavedBill {
  refresh: true;
  billSavedResult?: BillListDto;
}

const reveal = (elements: KivFormElement[]): KivFormElement[] =>
  elements.map((element) => ({ ...element, hide: false, content: element.content && reveal(element.content) }));

/** What the forms of plain bills and of bills with cargo lines have in common. They provide their own `KivDynamicForm`. */
@Directive()
export abstract class BillFormPageBase<T extends { billNumber?: string }> extends KivModalPageBase<SavedBill> {
  /** Absent for a new bill. */
  readonly billId = input<Id>();
  readonly billFromList = input<BillListDto>();
  readonly readonly = signal(false);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly kivDynamicForm = inject<KivDynamicForm<T>>(KivDynamicForm);

  /** Checks what was entered and sends it; undefined when the user has to mend something first. */
  protected abstract send(): Promise<BillListDto | null | undefined>;

  /** What a customized layout shows is seen, also where it is hidden without one. */
  protected async initForm(definition: KivFormDefinition, setting: CustomizedFormSettingEnum, bill: T): Promise<void> {
    await this.kivDynamicForm.init(definition, setting, bill);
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
    const bill = await this.loading.during('正在保存', async () => {
      await this.kivDynamicForm.settle();
      return this.send();
    });
    if (bill === undefined) return;

    const sent = this.kivDynamicForm.value.billNumber ?? '';
    // Stored without a word about the bill: the list asks again.
    await this.close(this.billId() && bill ? { refresh: true, billSavedResult: bill } : { refresh: true });
    if (bill?.billNumber && bill.billNumber !== sent)
      await this.alert.info(this.l('BillNumberUpdated', sent, bill.billNumber));
    void this.toast.success(this.l('SavedSuccessfully'));
  }
}
