/*
 * Turns a listed income or outgo into labelled rows for a detail section. The kind selects the
 * labels, while the values come straight from the record.
 */
import type { IncomeListDto } from '@api/finance/income-records';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { row, type DetailRow } from '@kiv/detail/detail-section.component';
import { formatTime, timeInText } from '@kiv/format/time';
import type { Dayjs } from '@platform/date';
import type { PaymentKind } from './payment-rows';

/** Of one kind or the other: each lacks the other's type. */
export type ListedPayment = IncomeListDto & OutgoListDto;

/**
 * A missing person leaves the part before the slash empty, so a time alone still reads as the
 * second part.
 */
const act = (person: string | undefined, time: Dayjs | undefined): string => `${person ?? ''} / ${timeInText(time)}`;

/**
 * The amount comes in as finished text. The type is incomeType if that is set, otherwise
 * outgoType, so one row serves both kinds. Without a lastModifier the last row is Creation.
 */
export function paymentDetails(kind: PaymentKind, payment: ListedPayment, amount: string): DetailRow[] {
  const { lastModifier, lastModificationTime } = payment;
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
