/*
 * Offers the services for trucks, drivers and trips, adding settlements to a single trip and a
 * summary over all the trips found.
 */
import { quantities, sums } from './figures';
import { transportationKind } from './kinds';
import { found, records, showing } from './records';
import { find, type Services } from './service';
import { settlementsOf } from './settlements';

/**
 * Order matters: GetTransportationForEdit must follow the spread of records to replace the plain
 * version from there.
 */
export const transportServices: Services = {
  ...records('Truck', {
    table: 'trucks',
    required: ['plateNumber'],
    named: { truckType: 'TruckTypeEnum', truckSource: 'TruckSourceEnum' },
  }),
  ...records('Driver', { table: 'drivers', required: ['driverName'], named: { driverType: 'DriverTypeEnum' } }),
  ...records('Transportation', transportationKind),
  'Transportation/GetTransportationForEdit': (call) => {
    const trip = find(call, 'transportations', call.query.get('Id'));
    // settlementsOf compares ids strictly, so it gets the trip's own id and not the text from the
    // query.
    return {
      ...showing(transportationKind)(trip, call),
      settlements: settlementsOf(call, 'transportationId', trip['id']),
    };
  },
  'TransportationStatistic/GetTransportationSummary': (call) => {
    const trips = found(call, transportationKind, call.body);
    return { count: trips.length, ...sums(trips, [...quantities, 'lineNumber', 'costAmount']) };
  },
};
