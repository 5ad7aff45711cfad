import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { BranchListDto } from '@api/identity/branch-records';
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import { EditTransportationDto } from '@api/transport/transportation-edit';
import { KivBranch } from '@core/branch';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { optionsOf } from '@kiv/form/elements';
import { choice, section, text } from '@kiv/form/rows';
import { mergeUserConfiguration } from '@platform/framework/user-configuration';
import { TripStations } from './trip-stations';

const branch = (id: number, name: string) => new BranchListDto({ id, name });
const branches = {
  current: branch(9, '昆山'),
  starting: [branch(1, '上海')],
  end: [branch(2, '广州'), branch(3, '成都')],
};

describe('stations of a trip', () => {
  let form: KivDynamicForm<EditTransportationDto>;
  let stations: TripStations;
  beforeAll(() => mergeUserConfiguration({ localization: { values: { Nuv: { None: '无' } } } }));

  /** Stations, places, and whether these can be written. */
  const ends = () => {
    const { startingStationId, startingPlace, endStationId, endPlace } = form.values;
    const locked = form.elements()[0].content!.filter(({ title }) => title.endsWith('Place'));
    return [startingStationId, startingPlace || '', endStationId, endPlace || '', locked.map((row) => !row.readonly)];
  };
  const open = (trip: object) => {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), KivDynamicForm, { provide: KivBranch, useValue: branches }],
    });
    form = TestBed.inject<KivDynamicForm<EditTransportationDto>>(KivDynamicForm);
    form.form.load(new EditTransportationDto(trip));
    const rows = [choice('StartingStation', []), choice('EndStation', []), text('StartingPlace'), text('EndPlace')];
    form.items.set([section('BascicSection', rows)]);
    stations = TestBed.runInInjectionContext(() => new TripStations(form));
    stations.init();
  };
  const stored = {
    transportationServiceType: Service.MainLine,
    startingStationId: 1,
    startingPlace: '上海老站',
    endStationId: 3,
    endPlace: '成都',
  };
  const own = (row: number) => optionsOf(form.elements()[0].content![row]).map(({ displayName }) => displayName);

  it.each<[string, Service, unknown[]]>([
    ['the present service leaves everything', Service.MainLine, [1, '上海老站', 3, '成都', [false, false]]],
    ['no service runs between the first stations', Service.None, [1, '上海', 2, '广州', [false, false]]],
    ['accepted goods come here', Service.AcceptGoods, [-1, '', 9, '昆山', [true, false]]],
    ['delivered goods leave here', Service.DeliverGoods, [9, '昆山', -1, '', [false, true]]],
    ['a short trip has places of its own', Service.ShortDistanceConnection, [1, '', 3, '', [true, true]]],
  ])('%s', (_name, service, expected) => {
    open(stored);
    form.patchValue({ transportationServiceType: service });
    expect(ends()).toEqual(expected);
  });

  it('follow the service also where a layout leaves out their rows', () => {
    open(stored);
    form.items.set([section('BascicSection', [])]);
    form.patchValue({ transportationServiceType: Service.AcceptGoods });
    expect(form.values).toMatchObject({ startingStationId: -1, startingPlace: '', endStationId: 9, endPlace: '昆山' });
  });

  it('of a short trip write their places again once they are chosen', () => {
    open(stored);
    form.patchValue({ transportationServiceType: Service.ShortDistanceConnection });
    form.patchValue({ endStationId: 2 });
    expect(ends()).toEqual([1, '', 2, '广州', [true, false]]);
  });

  it('offer the current branch where the trip has it, and one that is no station any more', () => {
    open({ ...stored, startingStationId: 7 });
    expect([own(0), own(1)]).toEqual([
      ['无', '上海', '上海老站'],
      ['无', '广州', '成都'],
    ]);
    form.patchValue({ transportationServiceType: Service.AcceptGoods });
    form.patchValue({ transportationServiceType: Service.ShortDistanceConnection });
    expect(own(1)).toEqual(['无', '广州', '成都', '昆山']);
  });

  it('go to the server without "None", and the trip passes through them', () => {
    open(stored);
    const sent = stations.sent({ startingStationId: -1, endStationId: 2, passThroughSS: true });
    expect(sent).toEqual({ startingStationId: undefined, endStationId: 2, passThroughSS: true, passThroughES: true });
  });
});
