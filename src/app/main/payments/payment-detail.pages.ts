/*
 * Shows an income or an outgo for reading in a modal. Each page takes the record as its input and
 * passes it with a fixed kind to the shared detail component. That component formats the amount
 * and calls paymentDetails for the rows, with no request to the server on the way.
 */
import { Component, input } from '@angular/core';
import type { IncomeListDto } from '@api/finance/income-records';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { pageControls } from '@kiv/controls/page';
import { KivDetailSectionComponent, row, type DetailRow } from '@kiv/detail/detail-section.component';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { formatTime, timeInText, type Time } from '@kiv/format/time';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';

type PaymentKind = 'Income' | 'Outgo';
/** Of one kind or the other: each lacks the other's type. */
type ListedPayment = IncomeListDto & OutgoListDto;

/**
 * Either half may be missing: without a person the text begins with the slash, and the time is
 * left to timeInText.
 */
const act = (person?: string, time?: Time): string => `${person ?? ''} / ${timeInText(time)}`;

/**
 * The kind becomes part of two labels, as in 'OutgoOperationTime' and 'OutgoType'. The value of
 * the type is taken from incomeType first and from outgoType only if that is null or undefined.
 */
export function paymentDetails(kind: PaymentKind, payment: ListedPayment, amount: string): DetailRow[] {
  const { lastModifier, lastModificationTime } = payment;
  // The order here is the order of the rows. The spread at the end adds one row or none, so no
  // blank LastModification appears.
  return [
    row(kind + 'OperationTime', formatTime(payment.operationTime)),
    row('PaymentType', payment.paymentTypeName),
    row('Amount', amount),
    row('SettlementType', payment.settlementTypeName),
    row(kind + 'Type', payment.incomeType ?? payment.outgoType),
    row('AccountType', payment.accountType),
    row('RelatedPerson', payment.relatedPerson),
    row('RelatedObject', payment.relatedObject),
    row('Remark', payment.remark),
    row('Creation', act(payment.creator, payment.creationTime)),
    ...(lastModifier ? [row('LastModification', act(lastModifier, lastModificationTime))] : []),
  ];
}

/** A payment to read, as its list holds it. */
@Component({
  selector: 'app-payment-detail',
  host: { class: 'ion-page' },
  imports: [pageControls, KivDetailSectionComponent, KivModalHeaderComponent, KivMoneyPipe],
  template: `
    <kiv-modal-header heading="详情" />
    <ion-content>
      <kiv-detail-section [rows]="paymentDetails(kind(), payment(), payment().amount | kivMoney)" />
    </ion-content>
  `,
})
export class PaymentDetailComponent {
  readonly kind = input.required<PaymentKind>();
  readonly payment = input.required<ListedPayment>();
  /**
   * Held as a field because the template can call only what the class has.
   */
  protected readonly paymentDetails = paymentDetails;
}

@Component({
  selector: 'app-income-detail',
  imports: [PaymentDetailComponent],
  template: `<app-payment-detail kind="Income" [payment]="income()" />`,
})
export class IncomeDetailPage extends KivModalPageBase {
  /**
   * The list opens this page with { income }, so the name of the input has to stay the same as
   * that key.
   */
  readonly income = input.required<IncomeListDto>();
}

@Component({
  selector: 'app-outgo-detail',
  imports: [PaymentDetailComponent],
  template: `<app-payment-detail kind="Outgo" [payment]="outgo()" />`,
})
export class OutgoDetailPage extends KivModalPageBase {
  /**
   * Likewise filled from the key outgo when the list opens the page.
   */
  readonly outgo = input.required<OutgoListDto>();
}
