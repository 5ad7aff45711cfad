import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import { TransportationListDto } from '@api/transport/transportation-records';
import { hasLeft, tripRoute, tripTitle } from './trip';

const trip = (values: Partial<TransportationListDto>) => new TransportationListDto(values);

describe('a trip in its list', () => {
  it('is called by its type, when it has one, and its name', () => {
    const named = { transportationTypeName: '铁路', transportationName: 'K1' };
    expect([2, 0, undefined].map((transportationType) => tripTitle(trip({ ...named, transportationType })))).toEqual([
      '铁路 K1',
      'K1',
      'K1',
    ]);
  });

  it('shows an arrow only between two places', () => {
    const places = [{ startingPlace: '上海', endPlace: '广州' }, { startingPlace: '上海', endPlace: '' }, {}];
    expect(places.map((place) => tripRoute(trip(place)))).toEqual(['上海 → 广州', '上海', '']);
  });

  it.each<[Service, boolean, boolean]>([
    [Service.MainLine, true, false],
    [Service.ShortDistanceConnection, true, false],
    [Service.AcceptGoods, false, true],
    [Service.DeliverGoods, false, false],
    [Service.None, false, false],
  ])('of service %s has left: with its departure %s, with its arrival %s', (service, departed, arrived) => {
    const at = (state: object) => hasLeft(trip({ transportationServiceType: service, ...state }));
    expect([at({}), at({ ssDeparted: true }), at({ esArrived: true })]).toEqual([false, departed, arrived]);
  });
});
