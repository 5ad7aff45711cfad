import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import type { KivBranch } from '@core/branch';
import type { KivFormElement, KivFormOption } from '@kiv/form/definition';
import { onChoice, type BillForm } from './choices';

/** "None" among the stations. The server knows it as an empty id. */
export const noneStationId = -1;

interface StationKind {
  title: string;
  field: 'startingStationId' | 'endStationId' | 'routingStationId';
  placeTitle: string;
  place: 'startingPlace' | 'endPlace' | 'routingPlace';
  branches: 'starting' | 'end' | 'routing';
}
export const stationKinds: readonly StationKind[] = [
  {
    title: 'StartingStation',
    field: 'startingStationId',
    placeTitle: 'StartingPlace',
    place: 'startingPlace',
    branches: 'starting',
  },
  { title: 'EndStation', field: 'endStationId', placeTitle: 'EndPlace', place: 'endPlace', branches: 'end' },
  {
    title: 'RoutingStation',
    field: 'routingStationId',
    placeTitle: 'RoutingPlace',
    place: 'routingPlace',
    branches: 'routing',
  },
];

export const isNoStation = (id: unknown): boolean => !id || Number(id) === noneStationId;

/** What a new bill starts with: the first branch of each kind. */
export function firstStations(branches: KivBranch): Partial<CreateOrUpdateBillDto> {
  const fields = stationKinds.flatMap((kind) => {
    const [first] = branches[kind.branches];
    return [
      [kind.field, first?.id ?? noneStationId],
      [kind.place, first?.name],
    ];
  });
  return Object.fromEntries(fields);
}

/** Puts a choice of stations before each place on the form. A chosen station writes its place and locks it. */
export function initStations(form: BillForm, branches: KivBranch, none: string): void {
  const bill = form.value;
  for (const kind of stationKinds) {
    if (!form.items().some(({ title }) => title === kind.placeTitle)) continue;
    const id = bill[kind.field];
    const options: KivFormOption[] = [
      { value: noneStationId, displayName: none },
      ...branches[kind.branches].map((branch) => ({ value: branch.id, displayName: branch.name })),
    ];
    // The bill keeps a station that no longer is one.
    if (id && !options.some(({ value }) => String(value) === String(id)))
      options.push({ value: id, displayName: bill[kind.place] || String(id) });

    const select: KivFormElement = { title: kind.title, field: kind.field, type: 'select', options };
    form.items.update((items) => items.flatMap((item) => (item.title === kind.placeTitle ? [select, item] : [item])));
    form.setReadonly(kind.placeTitle, !isNoStation(id));
    onChoice(form, kind.field, (chosen) => {
      const station = isNoStation(chosen) ? undefined : options.find(({ value }) => String(value) === String(chosen));
      form.patchValue(station?.displayName ?? '', kind.place);
      form.setReadonly(kind.placeTitle, !!station);
    });
  }
}
