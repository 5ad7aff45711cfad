/*
 * Runs TripStations on a real form and checks where a trip begins and ends after a series of
 * entries. A case opens a trip as seen from some branch, enters its steps in order and compares
 * what ends reads back. The tables go from new trips to stored ones, to services chosen by mistake
 * or corrected, and to a colleague's changes; the rest covers the options offered and what is
 * sent. Throughout, -1 is no station, accepted goods end at the current branch and delivered ones
 * leave from it.
 */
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
/**
 * Stations 4 and 7 in the cases below are not among these branches, so their names can come only
 * from the trip itself.
 */
const all = [branch(1, '上海'), branch(2, '广州'), branch(3, '成都'), branch(9, '昆山')];
/**
 * The current branch, 9, is in neither list. Where it turns up as a station, the service, the case
 * or the stored trip has put it there. 1 is the first starting station and 2 the first end
 * station.
 */
const branches = { all, current: all[3], starting: [all[0]], end: [all[1], all[2]] };

describe('stations of a trip', () => {
  let form: KivDynamicForm<EditTransportationDto>;
  let stations: TripStations;
  // The name of the option -1, with which the expected lists of stations begin.
  beforeAll(() => mergeUserConfiguration({ localization: { values: { Nuv: { None: '无' } } } }));

  /** Stations, places, and whether these can be written. */
  const ends = () => {
    const { startingStationId, startingPlace, endStationId, endPlace } = form.values;
    // The filter keeps the order of the rows, so the first flag belongs to the starting place and
    // the second to the end place. They are turned round on return: true means that the place can
    // be written.
    const locked = form.elements()[0].content!.filter(({ title }) => title.endsWith('Place'));
    // A place that is null or undefined reads as an empty text, so that the cases needn't tell
    // these apart.
    return [startingStationId, startingPlace || '', endStationId, endPlace || '', locked.map((row) => !row.readonly)];
  };
  // Opens a trip as the given branch sees it. The trip is loaded and the rows are set before init,
  // so the stations start from a complete form.
  const open = (trip: object, current = branches.current) => {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), KivDynamicForm, { provide: KivBranch, useValue: { ...branches, current } }],
    });
    form = TestBed.inject<KivDynamicForm<EditTransportationDto>>(KivDynamicForm);
    form.form.load(new EditTransportationDto(trip));
    // The order of the rows counts: offered takes 0 for the starting station and 1 for the end
    // station.
    const rows = [choice('StartingStation', []), choice('EndStation', []), text('StartingPlace'), text('EndPlace')];
    form.items.set([section('BascicSection', rows)]);
    // An injection context is needed because the class is made by hand, outside a component.
    stations = TestBed.runInInjectionContext(() => new TripStations(form));
    stations.init();
  };
  // "上海老站" is not what branch 1 is called, which shows whether a stored place was kept or named
  // anew.
  const stored = {
    transportationServiceType: Service.MainLine,
    startingStationId: 1,
    startingPlace: '上海老站',
    endStationId: 3,
    endPlace: '成都',
  };
  const offered = (row: number) => optionsOf(form.elements()[0].content![row]).map(({ displayName }) => displayName);

  // Each is a step that changes the service and nothing else.
  const [main, accepted, delivered, short] = [
    Service.MainLine,
    Service.AcceptGoods,
    Service.DeliverGoods,
    Service.ShortDistanceConnection,
  ].map((transportationServiceType) => ({ transportationServiceType }));
  // A new trip, as it has no id: from the first starting station to the first end station.
  const begun = { ...main, startingStationId: 1, startingPlace: '上海', endStationId: 2, endPlace: '广州' };
  const written = { startingPlace: '昆山工厂' };
  const none = { startingStationId: -1, startingPlace: '' };
  // The current branch chosen by hand as the end, where a pick-up would put it anyway.
  const own = { endStationId: 9 };

  // Reads as steps from begun, then the ends. Accepting turns 1 to 2 into -1 to 9: the start opens
  // for writing and the end is named and closed. A short trip keeps its stations but clears their
  // names, and both places can be written. In this table a place can be written if the trip is
  // short or the station is -1. A text typed by the user outlives changes of service: "昆山工厂" is
  // still there after short, main and short again.
  it.each<[string, object[], unknown[]]>([
    ['accepted goods come here', [accepted], [-1, '', 9, '昆山', [true, false]]],
    ['delivered goods leave here', [accepted, delivered], [9, '昆山', -1, '', [false, true]]],
    ['also where it began in a short trip', [short, accepted, short], [1, '', 2, '', [true, true]]],
    ['a station has its name again', [short, accepted, { endStationId: 2 }], [-1, '', 2, '广州', [true, false]]],
    ['others run between the first stations', [delivered, accepted, main], [1, '上海', 2, '广州', [false, false]]],
    ['a short trip has places of its own', [short], [1, '', 2, '', [true, true]]],
    ['they are named again after it', [short, main], [1, '上海', 2, '广州', [false, false]]],
    ['but for a written one', [short, written, main, short], [1, '昆山工厂', 2, '', [true, true]]],
    ['a chosen station stays', [{ endStationId: 3 }, accepted, main], [1, '上海', 3, '成都', [false, false]]],
    ['also in a short trip that was none', [short, { endStationId: 3 }, main], [1, '上海', 3, '成都', [false, false]]],
    ['a place that was written before', [none, written, accepted], [-1, '昆山工厂', 9, '昆山', [true, false]]],
    ['and one from an order', [written, accepted], [-1, '昆山工厂', 9, '昆山', [true, false]]],
    ['also for a short trip', [written, short], [1, '昆山工厂', 2, '', [true, true]]],
    ['and without the station before it', [short, written, accepted], [-1, '昆山工厂', 9, '昆山', [true, false]]],
    ['and for another service', [accepted, written, main], [-1, '昆山工厂', 2, '广州', [true, false]]],
  ])('of a new trip follow its service: %s', (_name, steps, expected) => {
    open(begun);
    // The steps go in one by one, since the outcome depends on the way: accepted and then main is
    // not the same as main alone.
    for (const step of steps) form.form.enter(step);
    expect(ends()).toEqual(expected);
  });

  // A stored trip gets its own stations back when a service is left again: after accepted,
  // delivered and main it still leads from 1 to 4. A pick-up replaces just the end by 9 and leaves
  // the start at 1, where a new trip would lose it. Choosing 9 by hand during a pick-up doesn't
  // replace the stored 4 either.
  it.each<[string, object, object[], unknown[]]>([
    ['whatever its service is', {}, [accepted, delivered, main], [1, '上海老站', 4, '武汉', [false, false]]],
    ['and so do their places', {}, [main, short], [1, '上海老站', 4, '武汉', [true, true]]],
    ['but for the side that a pick-up has here', main, [short, accepted], [1, '上海老站', 9, '昆山', [false, false]]],
    ['also none', none, [main], [-1, '', 4, '武汉', [true, false]]],
    ['also a written place', { ...none, ...written }, [main], [-1, '昆山工厂', 4, '武汉', [true, false]]],
    ['instead of one that only pick-ups have', {}, [accepted, own, main], [1, '上海老站', 4, '武汉', [false, false]]],
    ['until it is a pick-up', {}, [accepted, own, main, accepted], [1, '上海老站', 9, '昆山', [false, false]]],
  ])('of a stored trip stay: %s', (_name, trip, steps, expected) => {
    // The case comes last in the spread, so it can override the service, a station or a place of
    // this stored short trip.
    open({ ...stored, ...short, id: 5, endStationId: 4, endPlace: '武汉', ...trip });
    for (const step of steps) form.form.enter(step);
    expect(ends()).toEqual(expected);
  });

  // A delivery from the current branch to no station; to9 is its mirror image, a pick-up.
  const own9 = { startingStationId: 9, startingPlace: '昆山', endStationId: -1, endPlace: '' };
  const to9 = { startingStationId: -1, startingPlace: '', endStationId: 9, endPlace: '昆山' };
  // Stations without places, as a short trip leaves them. Its names have to come from the branches
  // when it becomes another service.
  const unnamed = { startingStationId: 1, startingPlace: '', endStationId: 2, endPlace: '' };
  // A stored short trip between two written places, with no station at either end.
  const places = { id: 5, ...short, startingStationId: -1, startingPlace: '丙', endStationId: -1, endPlace: '丁' };
  // The last, optional element is an index into all: 3, the default, is branch 9, and 0 is branch
  // 1, which is a starting station as well. Turning a delivery into a pick-up swaps its sides: 9
  // to -1 becomes -1 to 9. What was chosen during a mistaken pick-up is dropped: the end set to -1
  // and to 9 still gives 3 after main. A place written in a short trip goes on to a delivery
  // instead: "乙" beats station 3 and leaves the end at -1, until 3 is chosen again.
  it.each<[string, object, object[], unknown[], number?]>([
    ['a delivery is a pick-up', { id: 5, ...delivered, ...own9 }, [accepted], [-1, '', 9, '昆山', [true, false]]],
    ['a pick-up is a delivery', { id: 5, ...accepted, ...to9 }, [delivered], [9, '昆山', -1, '', [false, true]]],
    ['a pick-up is a main line', { id: 5, ...accepted, ...to9 }, [main], [-1, '', 9, '昆山', [true, false]]],
    ['a trip to nowhere is a pick-up', main, [{ endStationId: -1 }, accepted], [-1, '', 9, '昆山', [true, false]]],
    [
      'a pick-up was a slip, in which the station was chosen, too',
      { ...stored, id: 5 },
      [accepted, { endStationId: -1 }, { endStationId: 9 }, main],
      [1, '上海老站', 3, '成都', [false, false]],
    ],
    [
      'a pick-up that lost its station is one',
      { id: 5, ...accepted, ...to9 },
      [{ endStationId: -1 }, main, accepted],
      [-1, '', 9, '昆山', [true, false]],
    ],
    [
      'a short trip from a written place is none',
      begun,
      [short, written, main],
      [-1, '昆山工厂', 2, '广州', [true, false]],
    ],
    [
      'a pick-up was a slip, and so was the short trip from here',
      { id: 5, ...short, ...unnamed, startingStationId: 9 },
      [accepted, main],
      [9, '昆山', 2, '广州', [false, false]],
    ],
    ['a short trip is none', { id: 5, ...short, ...unnamed }, [main], [1, '上海', 2, '广州', [false, false]]],
    [
      'a tenant’s usual delivery is a pick-up, and that is none',
      { ...begun, ...delivered },
      [accepted, main],
      [1, '上海', 2, '广州', [false, false]],
    ],
    ['a main line is a delivery', begun, [{ endStationId: 3 }, delivered], [9, '昆山', 3, '成都', [false, false]]],
    ['a short trip is a delivery', places, [{ endStationId: 2 }, delivered], [9, '昆山', 2, '广州', [false, false]]],
    ['it goes to a written place', places, [{ endPlace: '乙' }, delivered], [9, '昆山', -1, '乙', [false, true]]],
    ['a short trip to such a place is none', places, [{ endPlace: '乙' }, main], [-1, '丙', -1, '乙', [true, true]]],
    [
      'a delivery was a slip',
      { id: 5, ...accepted, ...to9, startingPlace: '丙' },
      [short, delivered, short],
      [-1, '丙', 9, '', [true, true]],
    ],
    ['a pick-up was a slip', places, [accepted, { endStationId: -1 }, main], [-1, '丙', -1, '丁', [true, true]]],
    [
      'a short trip was a slip, in which a place was written, too',
      { id: 5, ...accepted, ...to9 },
      [short, { endPlace: '乙' }, accepted],
      [-1, '', 9, '昆山', [true, false]],
      0,
    ],
    [
      'it goes to a place beside its station',
      { ...stored, id: 5 },
      [short, { endPlace: '乙' }, delivered],
      [9, '昆山', -1, '乙', [false, true]],
    ],
    [
      'and to the station after all',
      { ...stored, id: 5 },
      [short, { endPlace: '乙' }, delivered, { endStationId: 3 }],
      [9, '昆山', 3, '成都', [false, false]],
    ],
    [
      'a short trip to a station with another place is none',
      places,
      [{ endStationId: 2 }, { endPlace: '乙' }, main],
      [-1, '丙', 2, '广州', [true, false]],
    ],
    // Seen from a branch that is a station, too.
    [
      'a short trip from here is none',
      places,
      [{ startingStationId: 1 }, main],
      [1, '上海', -1, '丁', [false, true]],
      0,
    ],
    [
      'another branch picks up after all',
      { id: 5, ...accepted, ...to9 },
      [main, { startingStationId: 1 }, accepted],
      [-1, '', 9, '昆山', [true, false]],
      0,
    ],
  ])('lead where the trip goes when it turns out that %s', (_name, trip, steps, expected, current = 3) => {
    open(trip, all[current]);
    for (const step of steps) form.form.enter(step);
    expect(ends()).toEqual(expected);
  });

  // The user's entries come first, then the form is renewed with a colleague's version, and both
  // must fit together. In the last case the colleague's delivery from 9 to nowhere meets the
  // user's end 3 and gives 9 to 3. In the first one the colleague's emptied start doesn't last,
  // because the user's delivery leaves from the current branch.
  it.each<[string, object, object, unknown[]]>([
    ['has emptied the start of a delivery', delivered, none, [1, '上海', 2, '广州', [false, false]]],
    [
      'has chosen one without its name',
      { endStationId: 3 },
      { startingStationId: 2, startingPlace: '' },
      [2, '广州', 3, '成都', [false, false]],
    ],
    ['has corrected its end', delivered, { endStationId: 3, endPlace: '成都' }, [1, '上海', 3, '成都', [false, false]]],
    ['has chosen another one', { endStationId: 3 }, { ...accepted, ...to9 }, [1, '上海', 3, '成都', [false, false]]],
    [
      'delivers from another branch',
      { endStationId: 3 },
      { ...delivered, ...own9 },
      [9, '昆山', 3, '成都', [false, false]],
    ],
  ])('lead where its service does when a colleague %s', (_name, mine, theirs, expected) => {
    const trip = { ...begun, id: 5 };
    // The current branch is 1 here, where begun starts, so a delivery keeps that start.
    open(trip, branches.starting[0]);
    form.form.enter(mine);
    // The colleague's version is a whole record: the trip as it was opened, with the changes laid
    // over it.
    form.renew(new EditTransportationDto({ ...trip, ...theirs }));
    expect(ends()).toEqual(expected);
  });

  // The current branch is both the start and the place where accepted goods go. The start gives
  // way and becomes -1, so the trip doesn't lead from 1 to 1.
  it('don’t become the same when goods are accepted where the trip began', () => {
    open({ ...main, endStationId: 2, endPlace: '广州' }, branches.starting[0]);
    for (const step of [{ startingStationId: 1 }, accepted]) form.form.enter(step);
    expect(ends()).toEqual([-1, '', 1, '上海', [true, false]]);
    // Leaving the pick-up brings both ends back, also the start that was chosen after opening.
    form.form.enter(main);
    expect(ends()).toEqual([1, '上海', 2, '广州', [false, false]]);
  });

  it('follow the service also where a layout leaves out their rows', () => {
    open(stored);
    // Without rows there is nothing to read flags from, so the values are compared directly. They
    // must follow the service even when the user can't see them.
    form.items.set([section('BascicSection', [])]);
    form.patchValue({ transportationServiceType: Service.AcceptGoods });
    expect(form.values).toMatchObject({ startingStationId: -1, startingPlace: '', endStationId: 9, endPlace: '昆山' });
  });

  // The short trip clears both names. Choosing end station 2 writes "广州" again, while the start,
  // which nobody touched, stays empty.
  it('of a short trip write their places again once they are chosen', () => {
    open(stored);
    form.patchValue({ transportationServiceType: Service.ShortDistanceConnection });
    form.patchValue({ endStationId: 2 });
    expect(ends()).toEqual([1, '', 2, '广州', [true, true]]);
  });

  it('offer the current branch where the trip has it, and one that is no station any more', () => {
    // Station 7 is no known branch, so it is offered under the place stored with the trip.
    open({ ...stored, startingStationId: 7 });
    expect([offered(0), offered(1)]).toEqual([
      ['无', '上海', '上海老站'],
      ['无', '广州', '成都'],
    ]);
    // Having gone through a pick-up adds "昆山" to the end stations, and it is still offered once
    // the trip is short.
    form.patchValue({ transportationServiceType: Service.AcceptGoods });
    form.patchValue({ transportationServiceType: Service.ShortDistanceConnection });
    expect(offered(1)).toEqual(['无', '广州', '成都', '昆山']);
  });

  // The current branch, 1, is already a starting station and must not appear there twice. For a
  // pick-up it is added to the end stations, followed by the trip's own 9; for a delivery 9 joins
  // the starting ones.
  it.each<[string, object, string[], string[]]>([
    ['picks up', { ...accepted, ...to9 }, ['无', '上海'], ['无', '广州', '成都', '上海', '昆山']],
    ['delivers', { ...delivered, ...own9 }, ['无', '上海', '昆山'], ['无', '广州', '成都']],
  ])('offer the current branch once where another one %s', (_name, trip, starts, ends) => {
    open({ id: 5, ...trip }, all[0]);
    expect([offered(0), offered(1)]).toEqual([starts, ends]);
  });

  it('go to the server without "None", and the trip passes through them', () => {
    open(stored);
    // The flag for the start is given and survives a start of -1; the one for the end is added
    // because station 2 is real.
    const sent = stations.sent({ startingStationId: -1, endStationId: 2, passThroughSS: true });
    expect(sent).toEqual({ startingStationId: undefined, endStationId: 2, passThroughSS: true, passThroughES: true });
    // toEqual takes a key that holds undefined as missing, so {} also fits a starting station sent
    // as undefined. An end station that isn't in the input adds no flag.
    expect(stations.sent({ startingStationId: -1 })).toEqual({});
    expect(stations.sent({ startingStationId: 1, endStationId: -1 })).toEqual({
      startingStationId: 1,
      passThroughSS: true,
    });
  });
});
