import { nested, paged, record } from '@api/core/record';
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import { ObjectPositionListDto } from '@api/transport/object-position-records';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import { TransportationListDto } from '@api/transport/transportation-records';
import { GetCargoesInput } from '@api/waybills/cargo-query';
import { CargoListDto } from '@api/waybills/cargo-records';

export class PositionCargoTransportationListDto extends record({
  objectPosition: nested(() => ObjectPositionListDto),
  cargo: nested(() => CargoListDto),
  transportation: nested(() => TransportationListDto),
}) {}
export class PagedResultDtoOfPositionCargoTransportationListDto extends paged(
  () => PositionCargoTransportationListDto,
) {}

export class GetPositionCargoTransportationsInput extends record({
  objectPosition: nested(() => GetObjectPositionsInput),
  cargo: nested(() => GetCargoesInput),
  transportation: nested(() => GetTransportationsInput),
}) {}

/** Asks for the trips that carry the cargo at these positions. */
export class GetTransportationAndObjectPositionsInput extends record({
  transportation: nested(() => GetTransportationsInput),
  objectPosition: nested(() => GetObjectPositionsInput),
}) {}
