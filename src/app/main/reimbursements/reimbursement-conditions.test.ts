/*
 * Checks that offeredStatuses returns the numbers of the statuses switched on, and an empty list
 * for unusable settings.
 */
import { offeredStatuses } from './reimbursement-conditions';

it.each([
  ['{"reimbursementStatus1":true,"reimbursementStatus2":false,"reimbursementStatus12":true}', [1, 12]],
  ['', []],
  ['null', []],
  ['{"reimbursementStatus1":', []],
])('the setting %s offers the statuses %j', (setting, statuses) => {
  expect(offeredStatuses(setting)).toEqual(statuses);
});
