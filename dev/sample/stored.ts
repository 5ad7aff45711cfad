/*
 * Gives the sample makers their times, cyclic picks and the fields that records share.
 */
import type { Row } from '../services/service';

/**
 * Milliseconds, to match Date.now and Date.parse.
 */
export const hour = 3600_000;
export const hoursAgo = (hours: number): string => new Date(Date.now() - hours * hour).toISOString();
/**
 * A time that cannot be parsed makes toISOString throw.
 */
export const after = (time: string, hours: number): string => new Date(Date.parse(time) + hours * hour).toISOString();

/**
 * Wraps around: index 4 in a list of three gives the second item.
 */
export const pick = <T>(list: T[], index: number): T => list[index % list.length];

/** Records as the server keeps them, the first one the newest. */
export function stored(rows: Row[], hoursApart = 24): Row[] {
  return rows.map((row, index) => {
    // With the default spacing, undated rows lie 2, 26, 50 hours back.
    const time = row['operationTime'] ?? hoursAgo(2 + index * hoursApart);
    // The row is spread last, so its own values win, even a null branchId.
    return { id: 1 + index, tenantId: 3, branchId: 1, row: '1', creator: '王小明', creationTime: time, ...row };
  });
}

export const checkedBy = (time: string, name = '李主管'): Row => ({ isChecked: true, checker: name, checkTime: time });
export const approvedBy = (level: number, time: string, name = '陈经理'): Row => ({
  ['isApproved' + level]: true,
  ['approver' + level]: name,
  ['approveTime' + level]: time,
});
