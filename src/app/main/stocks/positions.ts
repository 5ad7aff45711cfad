import type { ObjectPositionListDto } from '@api/transport/object-position-records';
import type { Dayjs } from '@platform/date';

/** What was reported at one moment. */
export interface PositionGroup {
  reportTime?: Dayjs;
  positions: ObjectPositionListDto[];
}

/** Only neighbours belong together: a time that comes back later starts a group of its own. */
export function groupByTime(positions: readonly ObjectPositionListDto[]): PositionGroup[] {
  const groups: PositionGroup[] = [];
  for (const position of positions) {
    const { reportTime } = position;
    const last = groups.at(-1);
    if (last && last.reportTime?.valueOf() === reportTime?.valueOf()) last.positions.push(position);
    else groups.push({ reportTime, positions: [position] });
  }
  return groups;
}
