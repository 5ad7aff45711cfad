import type { BranchListDto } from '@api/identity/branch-records';
import type { Id } from '@api/core/record';
import type { KivFormOption } from './definition';
import type { KivDynamicForm } from './dynamic-form';
import { lowerFirst } from './rows';

/** "None" among the stations. The server knows it as an empty id. */
export const noneStationId = -1;

export const isNoStation = (id: unknown): boolean => !id || Number(id) === noneStationId;

/** One end of a way by its titles: the choice of a station, and the place that the station names. */
export interface StationSide {
  station: string;
  place: string;
}
export const stationField = ({ station }: StationSide): string => lowerFirst(station) + 'Id';
const placeField = ({ place }: StationSide): string => lowerFirst(place);

/** The stations to choose from. A record keeps a station that no longer is one, by the name of its place. */
export function stationOptions(
  side: StationSide,
  branches: readonly BranchListDto[],
  none: string,
  record: object = {},
): KivFormOption[] {
  const options = [
    { value: noneStationId as Id, displayName: none },
    ...branches.map(({ id, name }) => ({ value: id, displayName: name })),
  ];
  const { [stationField(side)]: id, [placeField(side)]: place } = record as Record<string, Id | undefined>;
  if (isNoStation(id) || options.some(({ value }) => String(value) === String(id))) return options;
  return [...options, { value: id, displayName: String(place || id) }];
}

/** The first branch of its kind and its name, for a new record. */
export function firstStation(side: StationSide, [first]: readonly BranchListDto[]): Record<string, unknown> {
  return { [stationField(side)]: first?.id ?? noneStationId, [placeField(side)]: first?.name };
}

/** The way leads back to the station where it begins. */
export const isCircle = ({ startingStationId, endStationId }: { startingStationId?: Id; endStationId?: Id }): boolean =>
  !isNoStation(startingStationId) && String(startingStationId) === String(endStationId);

/** The record as the server knows it. */
export function withoutNone<T extends object>(record: T, sides: readonly StationSide[]): T {
  const isNone = (field: string): boolean => isNoStation((record as Record<string, unknown>)[field]);
  const fields = sides.map(stationField).filter(isNone);
  return { ...record, ...Object.fromEntries(fields.map((field) => [field, undefined])) };
}

/**
 * A chosen station writes its place and locks it, without one the place is written by hand. Neither needs its row: a
 * tenant's layout may hide both. `section` is the title of the section in which they stand.
 */
export function linkStation(
  form: KivDynamicForm,
  side: StationSide,
  options: () => readonly KivFormOption[],
  section = '',
): void {
  const field = stationField(side);
  const prefix = section && section + '-';
  // In a stored record no station is an empty id, also when it is read again.
  const nameNone = (): void => {
    const id = form.entries[field];
    if (isNoStation(id) && id !== noneStationId) form.form.accept({ [field]: noneStationId });
  };
  nameNone();
  form.form.onChange((isAccepted) => isAccepted && nameNone());
  form.mark(() => ({
    [prefix + side.station]: { options: options() },
    [prefix + side.place]: { readonly: !isNoStation(form.entries[field]) },
  }));
  form.valueChanges(
    field,
    (id: unknown) => {
      const station = isNoStation(id) ? undefined : options().find(({ value }) => String(value) === String(id));
      form.patchValue({ [placeField(side)]: station?.displayName ?? '' });
    },
    0,
  );
}
