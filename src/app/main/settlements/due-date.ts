import type { Dayjs } from '@platform/date';
import { inZone } from '@platform/date';

/** The day until which an invoice is to be paid, on the user's calendar. Empty while time or days are missing. */
export function dueDate(invoiceTime: Dayjs | undefined, paymentDays: number | null | undefined): string {
  if (!invoiceTime || typeof paymentDays !== 'number') return '';
  return inZone(invoiceTime).add(paymentDays, 'day').format('YYYY-MM-DD');
}
