/*
 * Shows an appointment order and lets staff with the right to reply answer it. The order is read
 * for the current tenant and extended by display texts, and its reply is remembered before
 * editing. Saving sends only the reply; afterwards a reply that differs from the remembered one
 * leads to the offer of a reminder, and then the screen closes.
 */
import { Component, inject } from '@angular/core';
import { firstValueFrom, map } from 'rxjs';
import type { Id } from '@api/core/record';
import type { EditAppointmentOrderDto } from '@api/trade/appointment-order-edit';
import type { AppointmentOrderListDto } from '@api/trade/appointment-order-records';
import { AppointmentOrderServiceProxy } from '@api/trade/appointment-order-service';
import { AppointmentOrderTypeEnum } from '@api/trade/enums';
import { KivEnum } from '@kiv/enum/enum';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { MomentFormatPipe } from '@kiv/format/date.pipes';
import { AppointmentOrderEdit } from './appointment-order.definition';

/**
 * Partial, because the form's values may lack fields, such as a reply that was never written.
 */
type Order = Partial<EditAppointmentOrderDto>;

/** What a customer has ordered in advance, and the answer to it. */
@Component({
  selector: 'app-appointment-order-detail',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="AppointmentOrder" [page]="this" />`,
})
export class AppointmentOrderDetailPage extends KivFormPageBase<Order, AppointmentOrderListDto> {
  private readonly appointmentOrderServiceProxy = inject(AppointmentOrderServiceProxy);
  private readonly momentFormat = inject(MomentFormatPipe);
  protected readonly definition = AppointmentOrderEdit;
  protected readonly rights = 'Pages.Tenant.AppointmentOrders';
  protected override readonly isVersioned = false;
  /** The reply that the customer knows. */
  private earlierReply?: string;

  /** With the texts that the rows show. */
  protected read(id: Id) {
    const { tenantId } = this.appSession;
    // The texts come after the order's own fields and win where names coincide. Spreading the
    // second literal also lets it carry names that Order doesn't declare, as such members escape
    // the excess property check. Two receipts in three copies give "2", the label, "3" and the
    // label, without spaces; missing counts read 0.
    const textsOf = (order: EditAppointmentOrderDto): Order => ({
      ...order,
      ...{
        appointmentOrderTypeName: KivEnum.getDisplayName(AppointmentOrderTypeEnum, order.appointmentOrderType),
        passThroughSDLString: order.passThroughSD ? '√' : '',
        passThroughEDLString: order.passThroughED ? '√' : '',
        acceptionTimeLString: this.momentFormat.transform(order.acceptionTime),
        receipt: order.hasReceipts
          ? [order.receiptAmount ?? 0, this.l('ReceiptAmount'), order.receiptCopy ?? 0, this.l('ReceiptCopy')].join('')
          : this.l('None'),
      },
    });
    // An empty answer passes through as it is, so textsOf can rely on having an order.
    return this.appointmentOrderServiceProxy
      .getAppointmentOrderForEdit(id, tenantId)
      .pipe(map((order) => order && textsOf(order)));
  }

  /** Only customers order. */
  protected create(): never {
    throw new Error('An appointment order needs its id.');
  }

  protected override mayEdit(): boolean {
    return this.isGranted(this.rights + '.Reply');
  }

  /**
   * Must run before the reply is edited, since finish compares the saved reply with what is kept
   * here.
   */
  protected override prepare({ reply }: Order): void {
    this.earlierReply = reply;
  }

  /** An emptied reply takes the earlier one back; without any there is nothing to send. */
  protected override mayBeSent(): boolean {
    // The check is for a string, not for content: '' passes and can clear a reply, while undefined
    // or null is refused.
    return typeof this.kivDynamicForm.values.reply === 'string' || this.refuse('Reply', this.l('Reply') + '是必填项！');
  }

  protected store({ reply }: Order) {
    return this.appointmentOrderServiceProxy.replyAppointmentOrder(this.recordId(), reply);
  }

  protected override async finish(saved: AppointmentOrderListDto | null): Promise<void> {
    this.tellSaved(saved);
    // Without a saved record, or with an unchanged reply, no question is asked. The offer is
    // awaited so that the screen stays open until it is settled.
    if (saved && saved.reply !== this.earlierReply) await this.offerReminder(saved);
    await this.close();
  }

  private async offerReminder(order: AppointmentOrderListDto): Promise<void> {
    // Declining ends only the reminder; the reply is already stored, and finish goes on to close.
    if (!(await this.alert.confirm('回复内容已修改，要向下单人发送预约订单提醒吗？'))) return;
    // The screen closes after the answer: what was typed meanwhile would be lost.
    const text = await this.loading.during('正在发送', () =>
      firstValueFrom(this.appointmentOrderServiceProxy.sendAppointmentOrderTemplateMessage(order)),
    );
    void this.toast.success(text ?? '');
  }
}
