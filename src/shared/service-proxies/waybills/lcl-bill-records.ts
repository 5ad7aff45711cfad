/*
 * Pairs a bill with the list of its cargo lines, once as read for editing and once as sent for
 * saving.
 */
import { listOf, nested, record } from '@api/core/record';
import { CreateOrUpdateBillDto, EditBillDto } from './bill-edit-records';
import { CreateOrUpdateCargoDto, EditCargoDto } from './cargo-edit-records';

/** A bill together with its cargo lines. */
export class EditLCLBillDto extends record({
  cargoList: listOf(() => EditCargoDto),
  bill: nested(() => EditBillDto),
}) {}

/**
 * Has the same two keys as EditLCLBillDto, but its own record types inside.
 */
export class CreateOrUpdateLCLBillDto extends record({
  cargoList: listOf(() => CreateOrUpdateCargoDto),
  bill: nested(() => CreateOrUpdateBillDto),
}) {}
