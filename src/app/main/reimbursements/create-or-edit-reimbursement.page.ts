import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { CreateOrUpdateReimbursementDto, EditReimbursementDto } from '@api/finance/reimbursement-edit';
import type { ReimbursementListDto } from '@api/finance/reimbursement-records';
import { ReimbursementServiceProxy } from '@api/finance/reimbursement-service';
import { AppLocalizePipe } from '@core/localization';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { personAndTime } from '@kiv/format/time';
import type { LadderChange } from '@kiv/ladder/ladder';
import { now } from '@platform/date';
import { ReimbursementEdit } from './reimbursement-edit.definition';
import { reimbursementLadder } from './reimbursement-ladder';

/** What some tenants close once the expense is checked or approved, by the titles of the rows. */
const lockable = {
  ReimbursementOperationTime: 'operationTime',
  Amount: 'amount',
  ReimbursementType: 'reimbursementType',
  AccountType: 'accountType',
  RelatedPerson: 'relatedPerson',
  RelatedObject: 'relatedObject',
} as const;

/** An expense that a colleague wants back, to enter, to correct, to check and to approve. */
@Component({
  selector: 'app-create-or-edit-reimbursement',
  imports: [AppLocalizePipe, KivFormFrameComponent, KivNamedTemplateDirective, KivTextRowComponent],
  providers: [KivDynamicForm],
  template: `
    <kiv-form-frame heading="Reimbursement" [page]="this">
      <ng-template kivNamedTemplate name="signature" let-form let-item="item">
        @if (form.get(item.field!); as person) {
          <kiv-text-row
            [heading]="(item.title | localize) + '/时间'"
            [text]="personAndTime(person, form.get($any(item.params)))"
          />
        }
      </ng-template>
    </kiv-form-frame>
  `,
})
export class CreateOrEditReimbursementPage extends KivFormPageBase<EditReimbursementDto, ReimbursementListDto> {
  private readonly reimbursementServiceProxy = inject(ReimbursementServiceProxy);

  protected readonly definition = ReimbursementEdit;
  protected readonly rights = 'Pages.Tenant.Reimbursements';
  override readonly ladder = reimbursementLadder<Partial<EditReimbursementDto>>();
  protected readonly personAndTime = personAndTime;

  protected readonly read = (id: Id) => this.reimbursementServiceProxy.getReimbursementForEdit(id);
  protected readonly create = () =>
    new EditReimbursementDto({ branchId: this.kivBranch.current?.id, operationTime: now() });
  protected readonly store = (reimbursement: Partial<EditReimbursementDto>) =>
    this.reimbursementServiceProxy.createOrUpdateReimbursement(new CreateOrUpdateReimbursementDto(reimbursement));

  protected override prepare(): void {
    this.kivDynamicForm.mark(() => {
      const readonly = this.isSigned();
      return Object.fromEntries(Object.keys(lockable).map((title) => [title, { readonly }]));
    });
  }

  /** The answer is the whole record, with what others have changed in it. */
  override async stepTaken({ fields, answer }: LadderChange<ReimbursementListDto>): Promise<void> {
    const record = EditReimbursementDto.fromJS(answer?.toJSON());
    await super.stepTaken({ answer, fields: fields && { ...record, ...fields } });
    // What was typed into the rows that are locked now is in no book: it must not look as if it had been approved.
    const { stored } = this.kivDynamicForm;
    if (this.isSigned())
      this.kivDynamicForm.patchValue(Object.fromEntries(Object.values(lockable).map((name) => [name, stored[name]])));
  }

  private isSigned(): boolean {
    const { isChecked, isApproved1 } = this.kivDynamicForm.stored;
    return (
      (!!isChecked && this.tenantSettings.isOn('CheckedReimbursementIsReadOnly')) ||
      (!!isApproved1 && this.tenantSettings.isOn('ApprovedReimbursementIsReadOnly'))
    );
  }
}
