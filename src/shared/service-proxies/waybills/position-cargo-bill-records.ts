import { nested, paged, record } from '@api/core/record';
import { ObjectPositionListDto } from '@api/transport/object-position-records';
import { BillListDto } from './bill-records';
import { CargoListDto } from './cargo-records';

/** A cargo line with its bill and a place where it lies or lay. */
export class PositionCargoBillListDto extends record({
  objectPosition: nested(() => ObjectPositionListDto),
  cargo: nested(() => CargoListDto),
  bill: nested(() => BillListDto),
}) {}
export class PagedResultDtoOfPositionCargoBillListDto extends paged(() => PositionCargoBillListDto) {}
