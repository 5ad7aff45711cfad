import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import { PositionTypeEnum } from '@api/waybills/enums';
import { GetPositionCargoBillsInput } from '@api/waybills/position-cargo-bill-query';
import { ObjectPositionDisplayMode as Mode } from '@freight/object-position-display-mode';
import { periodOf, type Span } from '@kiv/format/period';
import { now } from '@platform/date';

/** The conditions of a stock list. Its place and mode are not sent: they decide what is. */
export class StockQuery extends GetPositionCargoBillsInput {
  positionType?: PositionTypeEnum;
  /** "重置" returns to it. */
  openingMode = Mode.CurrentList;
  displayMode = Mode.CurrentList;
}

export function modesOf(positionType?: PositionTypeEnum): Mode[] {
  return positionType === PositionTypeEnum.Transportation
    ? [Mode.CurrentList, Mode.SSList, Mode.GrossProfit]
    : [Mode.CurrentList, Mode.HistoryList, Mode.MoveInHistory, Mode.MoveOutHistory];
}

/** A mode begins without the times picked in another one. The history begins with the present. */
export function beginningOf(displayMode: Mode): Partial<StockQuery> {
  const reportTime = displayMode === Mode.HistoryList ? now() : undefined;
  return { displayMode, objectPosition: new GetObjectPositionsInput({ reportTime }) };
}

const times: Partial<Record<Mode, 'reportTime' | 'moveInTime' | 'moveOutTime'>> = {
  [Mode.CurrentList]: 'moveInTime',
  [Mode.HistoryList]: 'reportTime',
  [Mode.MoveInHistory]: 'moveInTime',
  [Mode.MoveOutHistory]: 'moveOutTime',
};

/** The time that the user may pick; a trip's cargo has none. */
export function timeToPick({ positionType, displayMode }: StockQuery) {
  return positionType === PositionTypeEnum.Transportation ? undefined : times[displayMode];
}

/** The times that a new list asks for: those picked, else the last days. The current stock is always that of now. */
export function timesOf(query: StockQuery, span: Span): Partial<GetObjectPositionsInput> {
  const picked = query.objectPosition ?? {};
  const time = timeToPick(query);
  return {
    reportTime: query.displayMode === Mode.CurrentList ? now() : query.objectPosition?.reportTime,
    ...(time && time !== 'reportTime' && periodOf(picked, time, span)),
  };
}
