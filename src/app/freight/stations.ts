import { inject } from '@angular/core';
import type { BranchListDto } from '@api/identity/branch-records';
import type { Id } from '@api/core/record';
import { KivBranch } from '@core/branch';
import { AppLocalizationService } from '@core/localization';
import type { KivFormOption } from '@kiv/form/definition';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { isSame } from '@kiv/form/values';
import { upperFirst } from '@platform/first-letter';

/** "None" among the stations. The server knows it as an empty id. */
export const noneStationId = -1;

const isNoStation = (id: unknown): boolean => !id || Number(id) === noneStationId;

/**
 * One end of a way, as the names of its rows begin: "StartingStation" is the choice of a station, and "StartingPlace" the
 * place that the station names.
 */
export type StationSide = 'starting' | 'end' | 'routing';

export const stationField = <S extends StationSide>(side: S) => `${side}StationId` as const;
export const placeField = <S extends StationSide>(side: S) => `${side}Place` as const;

/**
 * The stations between which something travels. A chosen station writes its place and locks it; without one the place is
 * written by hand. Neither needs its row: a tenant's layout may hide both. Created by the screen of the form.
 */
export class Stations {
  protected readonly kivBranch = inject(KivBranch);
  private readonly none = inject(AppLocalizationService).l('None');

  constructor(
    private readonly form: KivDynamicForm,
    private readonly sides: readonly StationSide[],
    /** The title of the section in which they stand. */
    private readonly section = '',
  ) {}

  /** The first branch of each kind and its name, for a new record. */
  first(): Record<string, unknown> {
    const values = this.sides.map((side) => {
      const [first] = this.kivBranch[side];
      return { [stationField(side)]: first?.id ?? noneStationId, [placeField(side)]: first?.name };
    });
    return Object.assign({}, ...values);
  }

  /** A stored record as the form shows it. */
  shown<T extends object | null>(record: T): T {
    return record && Object.assign(record, this.ofSidesWithout(record, noneStationId));
  }

  /** What was entered, as the server knows it. */
  sent<T extends object>(record: T): T {
    return { ...record, ...this.ofSidesWithout(record, undefined) };
  }

  init(): void {
    const { form } = this;
    const prefix = this.section && this.section + '-';
    form.mark(() => {
      const marks = this.sides.map((side) => {
        const [title, readonly] = [prefix + upperFirst(side), !this.isWritable(side)];
        return { [title + 'Station']: { options: this.optionsOf(side) }, [title + 'Place']: { readonly } };
      });
      return Object.assign({}, ...marks);
    });
    form.form.addDecisions(() => this.sides.map((side) => [stationField(side), placeField(side)]));
    for (const side of this.sides) {
      const total = { parts: [stationField(side)], make: () => ({ [placeField(side)]: this.placeOf(side) }) };
      // A station and its place are one decision.
      form.follow(total, (made) => form.form.enter(made));
      // Another one may have been written while places were free, and a colleague may have left it out.
      const name = (): void => {
        const { [stationField(side)]: id } = form.values;
        if (this.isMisnamed(side)) form.patchValue({ [placeField(side)]: this.nameOf(side, id) });
      };
      form.valueChanges(stationField(side), name, 0);
      form.form.changes.subscribe((isAccepted) => isAccepted && !form.values[placeField(side)] && name());
    }
  }

  /** A locked place has another name than its station, and isn't stored like that. */
  private isMisnamed(side: StationSide): boolean {
    const { [stationField(side)]: id, [placeField(side)]: place } = this.form.values;
    const { [stationField(side)]: station, [placeField(side)]: stored } = this.form.stored;
    const isStored = !!place && isSame(id, station) && isSame(place, stored);
    return !this.areFree() && !isNoStation(id) && !isStored && !isSame(place, this.nameOf(side, id));
  }

  /** Whether places are written by hand, also beside their stations. */
  protected areFree(): boolean {
    return false;
  }
  private isWritable(side: StationSide): boolean {
    return this.areFree() || isNoStation(this.form.values[stationField(side)]);
  }

  /** The branches to choose from. */
  protected offered(side: StationSide): readonly BranchListDto[] {
    return this.kivBranch[side];
  }

  /** A stored station that is no longer offered stays, by the name of its place. */
  private optionsOf(side: StationSide): KivFormOption[] {
    const offered = this.offered(side).map(({ id, name }) => ({ value: id, displayName: name }));
    const options: KivFormOption[] = [{ value: noneStationId, displayName: this.none }, ...offered];
    const { [stationField(side)]: id, [placeField(side)]: place } = this.form.stored;
    if (isNoStation(id) || options.some(({ value }) => isSame(value, id))) return options;
    const name = place || this.kivBranch.all.find((branch) => isSame(branch.id, id))?.name;
    return [...options, { value: id, displayName: String(name || id) }];
  }

  /** The place that the station names. One that is written by hand is undefined, and stays. */
  protected placeOf(side: StationSide): string | undefined {
    const { [stationField(side)]: id, [placeField(side)]: place } = this.form.values;
    const name = this.nameOf(side, id);
    const isWritten = !!place && !this.isNamed(side);
    return isWritten && (!name || this.areFree()) ? undefined : name;
  }
  protected nameOf(side: StationSide, id: unknown): string {
    return (!isNoStation(id) && this.optionsOf(side).find(({ value }) => isSame(value, id))?.displayName) || '';
  }

  /** Whether a station has written the place. An order of the freight platform writes places, too. */
  protected isNamed(side: StationSide): boolean {
    const { [placeField(side)]: place } = this.form.values;
    const { [stationField(side)]: station, [placeField(side)]: stored } = this.form.stored;
    return (!isNoStation(station) && isSame(place, stored)) || this.kivBranch.all.some(({ name }) => name === place);
  }

  /** The way leads back to the station where it begins. */
  get isCircle(): boolean {
    const { startingStationId, endStationId } = this.form.values;
    return !isNoStation(startingStationId) && isSame(startingStationId, endStationId);
  }

  private ofSidesWithout(record: object, id: Id | undefined): object {
    const fields = this.sides
      .map(stationField)
      .filter((field) => isNoStation((record as Record<string, unknown>)[field]));
    return Object.fromEntries(fields.map((field) => [field, id]));
  }
}
