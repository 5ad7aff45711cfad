import type { IncomeListDto } from '@api/finance/income-records';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { longRow, type DetailRow } from '@kiv/detail/detail-section.component';
import { formatTime } from '@kiv/format/time';
import type { Dayjs } from '@platform/date';
import type { PaymentKind } from './payment-rows';

/** Of one kind or the other: each lacks the other's type. */
export type ListedPayment = IncomeListDto & OutgoListDto;

const act = (person: string | undefined, time: Dayjs | undefined): string => `${person ?? ''} / ${formatTime(time)}`;

export function paymentDetails(kind: PaymentKind, payment: ListedPayment, amount: string): DetailRow[] {
  const { lastModifier, lastModificationTime } = payment;
  return [
    longRow(kind + 'OperationTime', formatTime(payment.operationTime)),
    longRow('PaymentType', payment.paymentTypeName),
    longRow('Amount', amount),
    longRow('SettlementType', payment.settlementTypeName),
    longRow(kind + 'Type', payment.incomeType ?? payment.outgoType),
    longRow('AccountType', payment.accountType),
    longRow('RelatedPerson', payment.relatedPerson),
    longRow('RelatedObject', payment.relatedObject),
    longRow('Remark', payment.remark),
    longRow('Creation', act(payment.creator, payment.creationTime)),
    ...(lastModifier ? [longRow('LastModification', act(lastModifier, lastModificationTime))] : []),
  ];
}
