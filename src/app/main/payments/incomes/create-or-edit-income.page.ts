/*
 * Supplies the form for an income with its rows, its right and its calls to the server, while the
 * payment base class, shared with outgoes, runs it. The page provides a KivDynamicForm instance of
 * its own.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { CreateOrUpdateIncomeDto } from '@api/finance/income-edit';
import type { IncomeListDto } from '@api/finance/income-records';
import { IncomeServiceProxy } from '@api/finance/income-service';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { PaymentFormPageBase } from '../payment-form-page-base';
import { paymentRows } from '../payment-rows';

@Component({
  selector: 'app-create-or-edit-income',
  imports: [KivFormFrameComponent],
  providers: [KivDynamicForm],
  template: `<kiv-form-frame heading="Income" [page]="this" />`,
})
export class CreateOrEditIncomePage extends PaymentFormPageBase<CreateOrUpdateIncomeDto, IncomeListDto> {
  private readonly incomeServiceProxy = inject(IncomeServiceProxy);

  protected readonly rights = 'Pages.Tenant.Incomes';
  protected readonly definition = {
    setting: CustomizedFormSettingEnum.IncomeEdit,
    update: '2019-07-23T15:12:40+08:00',
    settings: paymentRows('Income'),
  };

  /**
   * The server's answer is turned into the type that store sends, by way of its JSON form. If no
   * income arrives, undefined is passed to fromJS.
   */
  protected readonly read = (id: Id) =>
    this.incomeServiceProxy
      .getIncomeForEdit(id)
      .pipe(map((income) => CreateOrUpdateIncomeDto.fromJS(income?.toJSON())));
  /**
   * The type stands after the presets, so it wins if they contain an incomeType too.
   */
  protected readonly create = () => new CreateOrUpdateIncomeDto({ ...this.presets(), incomeType: this.type() });
  protected readonly store = (income: Partial<CreateOrUpdateIncomeDto>) =>
    this.incomeServiceProxy.createOrUpdateIncome(income);
}
