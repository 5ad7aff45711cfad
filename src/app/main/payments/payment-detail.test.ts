/*
 * Checks the last detail row of an income before and after somebody has modified it.
 */
import { IncomeListDto } from '@api/finance/income-records';
import { readDate } from '@platform/date';
import { paymentDetails } from './payment-detail.pages';

it('tells who changed a payment only once somebody has', () => {
  const creationTime = readDate('2026-05-01T09:30:00');
  const rowsOf = (payment: Partial<IncomeListDto>) =>
    paymentDetails('Income', new IncomeListDto({ incomeType: '停车', creationTime, ...payment }), '12.5 元');
  // No creator is given, so nothing precedes the slash. The invisible word joiners after the
  // hyphens are part of the expected text.
  expect(rowsOf({}).at(-1)).toMatchObject({ label: 'Creation', value: ' / 2026-\u206005-\u206001 09:30:00' });
  expect(rowsOf({ lastModifier: '王芳' }).at(-1)).toMatchObject({ label: 'LastModification', value: '王芳 / ' });
});
