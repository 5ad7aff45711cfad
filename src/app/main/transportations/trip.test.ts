/*
 * Pins down how a trip is titled and which cargo list it shows, before and after it departs or
 * arrives.
 */
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import { TransportationListDto } from '@api/transport/transportation-records';
import { ObjectPositionDisplayMode as Mode } from '@freight/object-position-display-mode';
import { cargoOf, tripTitle } from './trip';

const trip = (values: Partial<TransportationListDto>) => new TransportationListDto(values);

describe('a trip in its list', () => {
  it('is called by its type, when it has one, and its name', () => {
    const named = { transportationTypeName: '铁路', transportationName: 'K1' };
    // Both 0 and undefined are falsy, so the type name is dropped although it is filled in. The
    // exact 'K1' also proves that no leading space remains.
    expect([2, 0, undefined].map((transportationType) => tripTitle(trip({ ...named, transportationType })))).toEqual([
      '铁路 K1',
      'K1',
      'K1',
    ]);
  });

  // After the service, the first mode is expected with only ssDeparted set, the second with only
  // esArrived set.
  it.each<[Service, Mode, Mode]>([
    [Service.MainLine, Mode.SSList, Mode.CurrentList],
    [Service.ShortDistanceConnection, Mode.SSList, Mode.CurrentList],
    [Service.AcceptGoods, Mode.CurrentList, Mode.SSList],
    [Service.DeliverGoods, Mode.CurrentList, Mode.CurrentList],
    [Service.None, Mode.CurrentList, Mode.CurrentList],
  ])('of service %s lists its cargo by %s after its departure, and by %s after its arrival', (service, ...expected) => {
    const at = (state: object) => cargoOf(trip({ transportationServiceType: service, ...state }));
    expect(at({})).toBe(Mode.CurrentList);
    // Each trip carries a single flag, so a service that reacts to the wrong one fails its row.
    expect([at({ ssDeparted: true }), at({ esArrived: true })]).toEqual(expected);
  });
});
