/*
 * Lets a plain bill be entered or corrected, and shows what its offer would make of the figures.
 * `read` or `create` supplies the bill, `prepare` adapts the form to it and starts reading the
 * offer, and `store` sends the values back. The named templates draw the rows that `BillEdit`
 * leaves to the page; they read the offer's signals, so they fill in when it arrives.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { CreateOrUpdateBillDto, EditBillDto } from '@api/waybills/bill-edit-records';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { weightMarks } from '@freight/weight';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { MomentFormatPipe } from '@kiv/format/date.pipes';
import { now } from '@platform/date';
import { calculate } from '../bill-calculation';
import { billLadder, isLockedBill } from '../bill-ladder';
import { BillOffer } from '../bill-offer';
import { BillEdit } from './bill-edit.definition';

/** A plain bill, without cargo lines, to enter or to correct. */
@Component({
  selector: 'app-create-or-edit-bill',
  imports: [KivFormFrameComponent, KivNamedTemplateDirective, KivTextRowComponent, MomentFormatPipe],
  template: `
    <kiv-form-frame heading="Bill" [page]="this">
      <ng-template kivNamedTemplate name="offerOperationTime" let-item="item">
        <kiv-text-row [heading]="item.title" [text]="offer.record()?.operationTime | momentFormat" />
      </ng-template>
      <ng-template kivNamedTemplate name="offerNumber" let-item="item">
        <kiv-text-row [heading]="item.title" [text]="offer.gap() || offer.record()?.offerNumber" />
      </ng-template>
      <ng-template kivNamedTemplate name="calculation" let-item="item">
        <kiv-text-row [heading]="item.title" [text]="calculation($any(item.params))" />
      </ng-template>
    </kiv-form-frame>
  `,
})
export class CreateOrEditBillPage extends KivFormPageBase<EditBillDto, BillListDto> {
  private readonly billServiceProxy = inject(BillServiceProxy);

  protected readonly definition = BillEdit;
  protected readonly rights = 'Pages.Tenant.Bills';
  protected override readonly sentAs = CreateOrUpdateBillDto;
  protected override readonly numberField = 'billNumber';
  /**
   * Here a bill may be checked before it is completed, unlike on the list and the reading screen,
   * which keep the default.
   */
  override readonly ladder = billLadder<EditBillDto>({ onlyCompleted: false });
  protected readonly offer = new BillOffer();

  protected read(id: Id) {
    return this.billServiceProxy.getBillForEdit(id);
  }
  protected create(): EditBillDto {
    // A new bill belongs to the current branch and starts with the present time; without a current
    // branch, `branchId` stays undefined.
    return new EditBillDto({ branchId: this.kivBranch.current?.id, operationTime: now() });
  }
  /** Fields without a row go back as they came. */
  protected store(bill: Partial<EditBillDto>) {
    return this.billServiceProxy.createOrUpdateBill(new CreateOrUpdateBillDto(bill));
  }

  protected override isLocked(bill: Partial<EditBillDto>): boolean {
    // Uses the same rule as the reading screen's edit button, so the two can't disagree about an
    // approved bill.
    return isLockedBill(bill, this.tenantSettings);
  }

  protected override prepare(bill: EditBillDto): void {
    const isFixed = this.tenantSettings.isOn('BillNumberIsReadOnly');
    // The keys are titles from `BillEdit`, with section and row joined by a hyphen. A bill without
    // an offer hides the whole offer section, as its rows would have nothing to show.
    this.kivDynamicForm.mark(() => ({
      OfferSection: { invisible: !bill.offerId },
      'BascicSection-BillNumber': { readonly: isFixed },
      ...weightMarks(this.tenantSettings),
    }));
    // Isn't awaited, so the form can be used while the offer is on its way. For a bill without an
    // offer this sends no request.
    void this.offer.read(bill.offerId);
  }

  /** How the offer's unit prices make the fees or the costs of what is entered now. */
  protected calculation(kind: 'fee' | 'cost'): string {
    const offer = this.offer.record();
    // Takes the form's current values, not the stored bill, so the text follows a changed
    // `chargeAmount`: at a unit price of 12.5, going from 8 to 10 turns the end of the line from
    // 12.5×8=100 into 12.5×10=125.
    return offer ? calculate(kind, offer, this.kivDynamicForm.values, (key) => this.l(key)).text : '';
  }
}
