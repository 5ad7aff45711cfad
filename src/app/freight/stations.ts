import { inject, signal } from '@angular/core';
import type { BranchListDto } from '@api/identity/branch-records';
import type { Id } from '@api/core/record';
import { KivBranch } from '@core/branch';
import { AppLocalizationService } from '@core/localization';
import type { KivFormOption } from '@kiv/form/definition';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { isSame } from '@kiv/form/form-group';
import { lowerFirst } from '@platform/first-letter';

/** "None" among the stations. The server knows it as an empty id. */
export const noneStationId = -1;

const isNoStation = (id: unknown): boolean => !id || Number(id) === noneStationId;

/** One end of a way by its titles: the choice of a station, and the place that the station names. */
export interface StationSide {
  station: string;
  place: string;
  branches: 'starting' | 'end' | 'routing';
}
export const start: StationSide = { station: 'StartingStation', place: 'StartingPlace', branches: 'starting' };
export const end: StationSide = { station: 'EndStation', place: 'EndPlace', branches: 'end' };
export const routing: StationSide = { station: 'RoutingStation', place: 'RoutingPlace', branches: 'routing' };

const stationField = ({ station }: StationSide): string => lowerFirst(station) + 'Id';
const placeField = ({ place }: StationSide): string => lowerFirst(place);

/**
 * The stations between which something travels. A chosen station writes its place and locks it; without one the place is
 * written by hand. Neither needs its row: a tenant's layout may hide both. Created by the screen of the form.
 */
export class Stations {
  protected readonly kivBranch = inject(KivBranch);
  private readonly none = inject(AppLocalizationService).l('None');
  /** Sides whose places are written by hand, also beside a station. */
  private readonly free = signal<readonly StationSide[]>([]);

  constructor(
    private readonly form: KivDynamicForm,
    private readonly sides: readonly StationSide[],
    /** The title of the section in which they stand. */
    private readonly section = '',
  ) {}

  /** The first branch of each kind and its name, for a new record. */
  first(branchesOf = (side: StationSide): readonly BranchListDto[] => this.kivBranch[side.branches]): object {
    const values = this.sides.flatMap((side) => {
      const [first] = branchesOf(side);
      return [
        [stationField(side), first?.id ?? noneStationId],
        [placeField(side), first?.name],
      ];
    });
    return Object.fromEntries(values);
  }

  /** A stored record as the form shows it. */
  shown<T extends object | null>(record: T): T {
    return record && { ...record, ...this.ofSidesWithout(record, noneStationId) };
  }

  /** What was entered, as the server knows it. */
  sent<T extends object>(record: T): T {
    return { ...record, ...this.ofSidesWithout(record, undefined) };
  }

  /** `offered` are the branches to choose from. A stored station that no longer is one stays, by the name of its place. */
  init(offered = (side: StationSide): readonly BranchListDto[] => this.kivBranch[side.branches]): void {
    const { form } = this;
    const prefix = this.section && this.section + '-';
    const optionsOf = (side: StationSide): KivFormOption[] => {
      const options = [
        { value: noneStationId as Id | undefined, displayName: this.none as string | undefined },
        ...offered(side).map(({ id, name }) => ({ value: id, displayName: name })),
      ];
      const { [stationField(side)]: id, [placeField(side)]: place } = form.stored as Record<string, Id | undefined>;
      if (isNoStation(id) || options.some(({ value }) => isSame(value, id))) return options;
      return [...options, { value: id, displayName: String(place || id) }];
    };
    form.mark(() =>
      Object.fromEntries(
        this.sides.flatMap((side) => [
          [prefix + side.station, { options: optionsOf(side) }],
          [prefix + side.place, { readonly: !isNoStation(form.entries[stationField(side)]) && !this.isFree(side) }],
        ]),
      ),
    );
    for (const side of this.sides)
      form.valueChanges(
        stationField(side),
        (id) => {
          this.free.update((all) => all.filter((one) => one !== side));
          const station = isNoStation(id) ? undefined : optionsOf(side).find(({ value }) => isSame(value, id));
          form.patchValue({ [placeField(side)]: station?.displayName ?? '' });
        },
        0,
      );
  }

  /** Chooses the first branches on both sides. */
  protected choose(branchesOf?: (side: StationSide) => readonly BranchListDto[]): void {
    this.form.patchValue(this.first(branchesOf));
    this.free.set([]);
  }

  /** Empties the places: they are written by hand now. */
  protected freePlaces(): void {
    this.form.patchValue(Object.fromEntries(this.sides.map((side) => [placeField(side), ''])));
    this.free.set(this.sides);
  }

  /** The way leads back to the station where it begins. */
  get isCircle(): boolean {
    const [from, to] = [start, end].map((side) => this.form.entries[stationField(side)]);
    return !isNoStation(from) && isSame(from, to);
  }

  private isFree(side: StationSide): boolean {
    return this.free().includes(side);
  }

  private ofSidesWithout(record: object, id: Id | undefined): object {
    const fields = this.sides
      .map(stationField)
      .filter((field) => isNoStation((record as Record<string, unknown>)[field]));
    return Object.fromEntries(fields.map((field) => [field, id]));
  }
}
