/*
 * Describes the record kinds that several services share: table, required fields, enum names,
 * branch filter and derived fields for display. The general record functions take these
 * descriptions as data, so a change here reaches each service that uses the kind.
 */
import { branches } from '../sample/branches';
import { numberedFields, sum } from './figures';
import type { Kind } from './records';
import type { Row } from './service';

/**
 * Compares strictly, so the text '1' does not find branch 1; an unknown id gives no name.
 */
export const nameOfBranch = (id: unknown): string => branches.find((branch) => branch.id === id)?.name ?? '';

/** Records that others belong to, and that several services read. */
export const billKind: Kind = {
  table: 'bills',
  number: ['billNumber', 'SH'],
  named: {
    transportationMode: 'TransportationModeEnum',
    deliveryMode: 'DeliveryModeEnum',
    paymentMode: 'PaymentModeEnum',
  },
  // With esQuery set, a branch gets the bills that end there instead of its own.
  ofBranch: (bill, { branchId, esQuery }) => bill[esQuery ? 'endStationId' : 'branchId'] === branchId,
  // Derived from the stored ids and flags on display, so the names follow the station ids.
  shown: (bill) => ({
    startingStationName: nameOfBranch(bill['startingStationId']),
    endStationName: nameOfBranch(bill['endStationId']),
    hasReceiptsLString: bill['hasReceipts'] ? '√' : '',
  }),
};

export const transportationKind: Kind = {
  table: 'transportations',
  required: ['transportationName'],
  number: ['transportationNumber', 'YS'],
  named: {
    transportationType: 'TransportationTypeEnum',
    transportationServiceType: 'TransportationServiceTypeEnum',
    conveyanceType: 'ConveyanceTypeEnum',
  },
  // The same switch as for bills, from the trip's own branch to the one where it ends.
  ofBranch: (trip, { branchId, esQuery }) => trip[esQuery ? 'endStationId' : 'branchId'] === branchId,
};

/**
 * Covers the fields numbered 1 to 8; sum counts a missing one as 0.
 */
const total = (row: Row, name: string): number =>
  numberedFields(name, 8).reduce((amount, field) => amount + sum([row], field), 0);

export const outsourcingBillKind: Kind = {
  table: 'outsourcingBills',
  required: ['billId', 'outsourcingBillNumber'],
  named: {
    outsourcingType: 'OutsourcingTypeEnum',
    transportationMode: 'TransportationModeEnum',
    chargeUnit: 'ChargeUnitEnum',
    outsourcingPaymentMode: 'OutsourcingPaymentModeEnum',
  },
  // With fee1 at 105 and fee2 at 20, feeAmount is 125.
  shown: (row) => ({ feeAmount: total(row, 'fee'), costAmount: total(row, 'cost') }),
};
