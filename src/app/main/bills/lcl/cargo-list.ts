import { signal } from '@angular/core';
import type { Id } from '@api/core/record';
import type { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { textOf, type DrawnElement } from '@kiv/form/drawn-element';
import type { KivConflict } from '@kiv/form/dynamic-form';
import type { CargoCharges, CargoValues } from './cargo-charges';
import { CargoLine } from './cargo-line';
import { sumFields } from './cargo-columns';

/** The header of the line at this position. */
export const getTitle = (index: number): string => '货物' + (index ? index + 1 : '');

const valuesOf = (cargo: CreateOrUpdateCargoDto): CargoValues => ({ ...cargo });

/** The cargo lines of a bill and their sums. */
export class CargoList {
  readonly lines = signal<readonly CargoLine[]>([]);
  readonly sums = signal<Readonly<Record<string, number>>>({});
  private leftOut: readonly CargoLine[] = [];
  /** Stored lines that were deleted here. */
  private readonly removed = new Set<Id>();

  constructor(
    private readonly charges: CargoCharges,
    private readonly newCargo: () => CreateOrUpdateCargoDto,
    /** Gets the sums from before the change. */
    private readonly onSumChange: (before: Readonly<Record<string, number>>) => void,
  ) {}

  load(cargoes: CreateOrUpdateCargoDto[] = []): void {
    this.lines.set((cargoes.length ? cargoes : [this.newCargo()]).map((cargo) => new CargoLine(cargo, this.charges)));
    this.sums.set(this.sumUp());
  }

  /** Takes over the lines as they are stored by now: those that were deleted here stay so, new ones stay. Gives their sums. */
  renew(cargoes: CreateOrUpdateCargoDto[] = []): Readonly<Record<string, number>> {
    const own = this.lines();
    const lineOf = (cargo: CreateOrUpdateCargoDto): CargoLine | undefined =>
      own.find(({ id }) => id === cargo.id) ?? own.find((line) => !line.isStored && line.wasStoredAs(valuesOf(cargo)));
    const stored = new Map(cargoes.map((cargo) => [lineOf(cargo) ?? new CargoLine(cargo, this.charges), cargo]));
    for (const [line, cargo] of stored) if (own.includes(line)) line.renew(cargo);
    const gone = own.filter((line) => line.isStored && !stored.has(line));
    for (const line of gone) if (!line.isBlank && !line.isLeftOut) line.orphan();
    const added = [...stored.keys()].filter((line) => !own.includes(line) && !this.removed.has(line.id!));
    this.lines.set([...own.filter((line) => !gone.includes(line) || line.isOrphan), ...added]);
    if (!this.lines().length) this.add();
    this.sums.set(this.sumUp());
    return this.charges.sumUp(cargoes.map(valuesOf), sumFields);
  }

  add(): void {
    this.lines.update((lines) => [...lines, new CargoLine(this.newCargo(), this.charges)]);
  }

  /** There is always a line to write in. */
  remove(line: CargoLine): void {
    if (line.id) this.removed.add(line.id);
    this.lines.update((lines) => lines.filter((other) => other !== line));
    if (!this.lines().length) this.add();
    this.sumChanged();
  }

  takeEntries(): void {
    const changed = this.lines().filter((line) => line.takeEntries());
    if (changed.length) this.sumChanged();
  }

  /** Decides which lines the save leaves out. Earlier, an emptied name may only be waiting for another one. */
  settle(): void {
    this.takeEntries();
    this.leftOut = this.lines().filter((line) => line.isLeftOut);
    this.sumChanged();
  }

  get hasChanges(): boolean {
    return this.removed.size > 0 || this.lines().some((line) => !line.isBlank || line.form.hasChanges);
  }

  /** What the user has to decide before a save. */
  conflicts(rows: readonly DrawnElement[], l: (title: string) => string): KivConflict[] {
    return this.lines().flatMap((line, index) => {
      const name = getTitle(index);
      if (line.isOrphan) return [{ title: name, stored: '已删除', entered: String(line.current['cargoName'] ?? '') }];
      return rows
        .filter(({ field }) => line.form.conflicts().includes(field!))
        .map((row) => ({
          title: `${name} ${l(row.title)}`,
          stored: textOf(row, line.form.stored[row.field!]),
          entered: textOf(row, line.current[row.field!]),
        }));
    });
  }

  /** Takes what somebody else has stored in place of what was entered. */
  yield(): void {
    for (const line of this.lines()) {
      if (line.isOrphan) this.remove(line);
      else line.form.yield();
    }
    this.takeEntries();
  }

  toRecords(): CreateOrUpdateCargoDto[] {
    const sent = this.lines().filter((line) => !line.isLeftOut);
    return sent.map((line) => line.toRecord());
  }

  private sumChanged(): void {
    const before = this.sums();
    const sums = this.sumUp();
    if (sumFields.every((field) => sums[field] === before[field])) return;
    this.sums.set(sums);
    this.onSumChange(before);
  }

  private sumUp(): Record<string, number> {
    const counting = this.lines().filter((line) => !line.isLeftOut || !this.leftOut.includes(line));
    return this.charges.sumUp(
      counting.map((line) => line.current),
      sumFields,
    );
  }
}
