import { Component, ElementRef, inject, input, signal, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import type { AppointmentOrderListDto } from '@api/trade/appointment-order-records';
import { AppointmentOrderServiceProxy } from '@api/trade/appointment-order-service';
import { AppointmentOrderTypeEnum } from '@api/trade/enums';
import { pageControls } from '@kiv/controls/page';
import { KivEnum } from '@kiv/enum/enum';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { fieldOf, showField } from '@kiv/form/show-field';
import { KivDynamicFormTableComponent } from '@kiv/form/table.component';
import { MomentFormatPipe } from '@kiv/format/date.pipes';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import type { KivSaved } from '@kiv/page/saved';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { AppointmentOrderEdit } from './appointment-order.definition';

/** What a customer has ordered in advance, and the answer to it. */
@Component({
  selector: 'app-appointment-order-detail',
  host: { class: 'ion-page' },
  imports: [pageControls, KivDynamicFormTableComponent, KivModalHeaderComponent],
  providers: [KivDynamicForm],
  template: `
    <kiv-modal-header heading="AppointmentOrder" />
    <ion-content>
      @if (isOpen()) {
        <kiv-dynamic-form-table [readonly]="!mayReply" />
      }
    </ion-content>
    @if (isOpen() && mayReply) {
      <ion-footer>
        <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
      </ion-footer>
    }
  `,
})
export class AppointmentOrderDetailPage extends KivModalPageBase<KivSaved<AppointmentOrderListDto>> implements OnInit {
  /** The order as its list shows it; without it, the order with the id is read. */
  readonly appointmentOrder = input<AppointmentOrderListDto>();
  readonly recordId = input<Id>();

  private readonly appointmentOrderServiceProxy = inject(AppointmentOrderServiceProxy);
  private readonly momentFormat = inject(MomentFormatPipe);
  private readonly kivDynamicForm = inject(KivDynamicForm);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly mayReply = this.isGranted('Pages.Tenant.AppointmentOrders.Reply');
  protected readonly isOpen = signal(false);
  /** The reply when the screen was opened. */
  private earlierReply?: string;

  async ngOnInit(): Promise<void> {
    await this.opening(async () => {
      const order = this.appointmentOrder() ?? (await this.read());
      this.earlierReply = order.reply;
      await this.kivDynamicForm.init(AppointmentOrderEdit, {
        ...order,
        acceptionTimeLString: this.momentFormat.transform(order.acceptionTime),
        receipt: order.hasReceipts
          ? [order.receiptAmount ?? 0, this.l('ReceiptAmount'), order.receiptCopy ?? 0, this.l('ReceiptCopy')].join('')
          : this.l('None'),
      });
      this.isOpen.set(true);
    });
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    const { id, reply } = this.kivDynamicForm.entries;
    // An emptied reply takes the earlier one back; without any there is nothing to send.
    if (typeof reply !== 'string') {
      await this.alert.warn(this.l('Reply') + '是必填项！');
      return showField(fieldOf(this.element, 'Reply'));
    }
    const saved = await this.loading.during('正在保存', async () => {
      const answer = await firstValueFrom(this.appointmentOrderServiceProxy.replyAppointmentOrder(id, reply));
      this.kivDynamicForm.form.accept({ reply });
      this.onClose(answer ? { refresh: true, saved: answer } : { refresh: true });
      void this.toast.success(this.l('SavedSuccessfully'));
      return answer;
    });
    if (saved && saved.reply !== this.earlierReply) await this.offerReminder(saved);
    await this.close();
  }

  protected override hasChanges(): boolean {
    return this.kivDynamicForm.form.hasChanges;
  }

  private async offerReminder(order: AppointmentOrderListDto): Promise<void> {
    if (!(await this.alert.confirm('回复内容已修改，要向下单人发送预约订单提醒吗？'))) return;
    // The screen closes after the answer: what was typed meanwhile would be lost.
    const text = await this.loading.during('正在发送', () =>
      firstValueFrom(this.appointmentOrderServiceProxy.sendAppointmentOrderTemplateMessage(order)),
    );
    void this.toast.success(text ?? '');
  }

  /** With the texts that the list's record has from the server. */
  private async read(): Promise<Partial<AppointmentOrderListDto>> {
    const { tenantId } = this.appSession;
    const order = await firstValueFrom(
      this.appointmentOrderServiceProxy.getAppointmentOrderForEdit(this.recordId(), tenantId),
    );
    if (!order?.id) throw new Error('The server sent no record.');
    return {
      ...order,
      appointmentOrderTypeName: KivEnum.getDisplayName(AppointmentOrderTypeEnum, order.appointmentOrderType),
      passThroughSDLString: order.passThroughSD ? '√' : '',
      passThroughEDLString: order.passThroughED ? '√' : '',
    };
  }
}
