import { nested, record } from '@api/core/record';
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import { GetBillsInput } from './bill-query';
import { GetCargoesInput } from './cargo-query';

/** Has no paging of its own: pages and exports are asked for in `objectPosition`. */
export class GetPositionCargoBillsInput extends record({
  objectPosition: nested(() => GetObjectPositionsInput),
  cargo: nested(() => GetCargoesInput),
  bill: nested(() => GetBillsInput),
}) {}
