/*
 * Lets a reimbursement be entered, corrected and moved along its ladder. The base class drives the
 * form through read, create and store, which this page ties to the reimbursement service. Before
 * use, prepare registers a rule that closes certain rows, depending on the stored state of the
 * record and two tenant settings.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { CreateOrUpdateReimbursementDto, EditReimbursementDto } from '@api/finance/reimbursement-edit';
import type { ReimbursementListDto } from '@api/finance/reimbursement-records';
import { ReimbursementServiceProxy } from '@api/finance/reimbursement-service';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { now } from '@platform/date';
import { ReimbursementEdit } from './reimbursement-edit.definition';
import { reimbursementLadder } from './reimbursement-ladder';

/** What some tenants close once the expense is checked or approved. */
const lockable = [
  'ReimbursementOperationTime',
  'Amount',
  'ReimbursementType',
  'AccountType',
  'RelatedPerson',
  'RelatedObject',
];

/** An expense that a colleague wants back, to enter, to correct, to check and to approve. */
@Component({
  selector: 'app-create-or-edit-reimbursement',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="Reimbursement" [page]="this" />`,
})
export class CreateOrEditReimbursementPage extends KivFormPageBase<EditReimbursementDto, ReimbursementListDto> {
  private readonly reimbursementServiceProxy = inject(ReimbursementServiceProxy);

  protected readonly definition = ReimbursementEdit;
  protected readonly rights = 'Pages.Tenant.Reimbursements';
  protected override readonly sentAs = CreateOrUpdateReimbursementDto;
  /**
   * The ladder gets a callback for reading the record again. The arrow function keeps this bound
   * to the page.
   */
  override readonly ladder = reimbursementLadder<EditReimbursementDto>(() => this.readAgain());

  protected readonly read = (id: Id) => this.reimbursementServiceProxy.getReimbursementForEdit(id);
  /**
   * Evaluated for each new record, so the time and the branch are those of that moment. Without a
   * current branch the id stays undefined.
   */
  protected readonly create = () =>
    new EditReimbursementDto({ branchId: this.kivBranch.current?.id, operationTime: now() });
  protected readonly store = (reimbursement: Partial<EditReimbursementDto>) =>
    this.reimbursementServiceProxy.createOrUpdateReimbursement(new CreateOrUpdateReimbursementDto(reimbursement));

  /**
   * The rule is passed as a function, so that it can be worked out from the record held at the
   * time it is called.
   */
  protected override prepare(): void {
    this.kivDynamicForm.mark(() => {
      // Taken from what is stored and not from what is being entered, so unsaved input cannot open
      // or close the rows.
      const { isChecked, isApproved1 } = this.kivDynamicForm.stored;
      // Each state counts only with its own setting: a checked expense stays open if just the
      // setting for approved ones is on. The double negation turns a missing flag into false.
      const readonly =
        (!!isChecked && this.tenantSettings.isOn('CheckedReimbursementIsReadOnly')) ||
        (!!isApproved1 && this.tenantSettings.isOn('ApprovedReimbursementIsReadOnly'));
      // Each listed title gets an entry, also when readonly is false, as in { Amount: { readonly:
      // false } }. Rows outside the list are not affected.
      return Object.fromEntries(lockable.map((title) => [title, { readonly }]));
    });
  }
}
