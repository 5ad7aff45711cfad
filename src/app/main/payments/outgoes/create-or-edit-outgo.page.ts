/*
 * Supplies the form for an outgo with its rows, its right and its calls to the server; the flow
 * itself lies in the payment base class that incomes use too. The KivDynamicForm instance belongs
 * to this page.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { CreateOrUpdateOutgoDto } from '@api/finance/outgo-edit';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { OutgoServiceProxy } from '@api/finance/outgo-service';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { PaymentFormPageBase } from '../payment-form-page-base';
import { paymentRows } from '../payment-rows';

@Component({
  selector: 'app-create-or-edit-outgo',
  imports: [KivFormFrameComponent],
  providers: [KivDynamicForm],
  template: `<kiv-form-frame heading="Outgo" [page]="this" />`,
})
export class CreateOrEditOutgoPage extends PaymentFormPageBase<CreateOrUpdateOutgoDto, OutgoListDto> {
  private readonly outgoServiceProxy = inject(OutgoServiceProxy);

  protected readonly rights = 'Pages.Tenant.Outgoes';
  protected readonly definition = {
    setting: CustomizedFormSettingEnum.OutgoEdit,
    update: '2018-12-14T15:12:40+08:00',
    settings: paymentRows('Outgo'),
  };

  /**
   * Goes through JSON to get from the type that is read to the one that store takes. Without an
   * outgo, fromJS receives undefined.
   */
  protected readonly read = (id: Id) =>
    this.outgoServiceProxy.getOutgoForEdit(id).pipe(map((outgo) => CreateOrUpdateOutgoDto.fromJS(outgo?.toJSON())));
  /**
   * Spreading the presets first lets the page's current type override an outgoType among them.
   */
  protected readonly create = () => new CreateOrUpdateOutgoDto({ ...this.presets(), outgoType: this.type() });
  protected readonly store = (outgo: Partial<CreateOrUpdateOutgoDto>) =>
    this.outgoServiceProxy.createOrUpdateOutgo(outgo);
}
