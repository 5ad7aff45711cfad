import { signal } from '@angular/core';
import type { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { conflictsOf, type KivConflict } from '@kiv/form/conflicts';
import type { KivFormElement } from '@kiv/form/definition';
import { sum } from '@kiv/format/sum';
import type { CargoCharges, CargoValues } from './cargo-charges';
import { CargoLine } from './cargo-line';
import { sumFields } from './cargo-columns';

/** The header of the line at this position. */
export const getTitle = (index: number): string => '货物' + (index ? index + 1 : '');

export type Sums = Readonly<Record<string, number>>;

const valuesOf = (cargo: CreateOrUpdateCargoDto): CargoValues => ({ ...cargo });

/** The cargo lines of a bill and their sums. */
export class CargoList {
  readonly lines = signal<readonly CargoLine[]>([]);
  readonly sums = signal<Sums>({}, { equal: (a, b) => sumFields.every((field) => a[field] === b[field]) });
  private leftOut: readonly CargoLine[] = [];
  /** Lines that were deleted here and that the server has. */
  private removed: readonly CargoLine[] = [];
  /** Stored lines that were missing in what was last sent. */
  private sentWithout: readonly CargoLine[] = [];
  /** What the server had of the lines here at the last reading. */
  private stored: ReadonlyMap<CargoLine, CreateOrUpdateCargoDto> = new Map();

  constructor(
    private readonly charges: CargoCharges,
    private readonly newCargo: () => CreateOrUpdateCargoDto,
    private readonly onSumChange: () => void,
  ) {}

  load(cargoes: CreateOrUpdateCargoDto[] = []): void {
    this.lines.set((cargoes.length ? cargoes : [this.newCargo()]).map((cargo) => new CargoLine(cargo, this.charges)));
    this.sums.set(this.sumUp());
  }

  /**
   * Takes over the lines as they are stored by now: those that were deleted here stay so, and so does what was entered.
   * Tells how much the bill looks like what was sent without an answer; the bill's own part of that is given.
   */
  renew(cargoes: CreateOrUpdateCargoDto[] = [], ofBill = 0): number {
    const own = this.lines();
    const added = new Set(cargoes);
    const stored = new Map<CargoLine, CreateOrUpdateCargoDto>();
    // The surest first: the name tells a line only while no other one is known to be it.
    for (const match of ['isOf', 'isLike'] as const)
      for (const cargo of added) {
        const line = [...this.removed, ...own].find((one) => !stored.has(one) && one[match](valuesOf(cargo)));
        if (line && added.delete(cargo)) stored.set(line, cargo);
      }
    const renewed = own.filter((line) => stored.has(line));
    const sentNew = own.filter((line) => !line.isStored && line.wasSent);
    const likeSent = sum([
      ofBill,
      ...renewed.map((line) => line.likeSent(valuesOf(stored.get(line)!))),
      ...sentNew.map((line) => (stored.has(line) ? 1 : -1)),
      ...this.sentWithout.map((line) => (stored.has(line) ? -1 : 1)),
    ]);
    for (const line of renewed) line.renew(stored.get(line)!, likeSent);
    // Also a new line that has arrived without a word may have been deleted since.
    const wasStored = (line: CargoLine): boolean => line.isStored || (line.wasSent && likeSent > 0);
    const gone = own.filter((line) => wasStored(line) && !stored.has(line));
    for (const line of gone) if (line.isChanged && !line.isLeftOut) line.orphan();
    this.lines.set([
      ...own.filter((line) => !gone.includes(line) || line.isOrphan),
      ...[...added].map((cargo) => new CargoLine(cargo, this.charges)),
    ]);
    this.stored = stored;
    if (!this.lines().length) this.add();
    this.sums.set(this.sumUp());
    return likeSent;
  }

  sumsOf(cargoes: CreateOrUpdateCargoDto[]): Sums {
    return this.charges.sumUp(cargoes.map(valuesOf), sumFields);
  }

  add(): void {
    this.lines.update((lines) => [...lines, new CargoLine(this.newCargo(), this.charges)]);
  }

  /** There is always a line to write in. */
  remove(line: CargoLine): void {
    if (line.isStored || line.wasSent) this.removed = [...this.removed, line];
    this.lines.update((lines) => lines.filter((other) => other !== line));
    if (!this.lines().length) this.add();
    this.sumChanged();
  }

  takeEntries(): void {
    for (const line of this.lines()) line.takeEntries();
    this.sumChanged();
  }

  /** Decides which lines the save leaves out. While somebody types, an emptied name may only be waiting for another one. */
  settle(): void {
    this.takeEntries();
    this.leftOut = this.lines().filter((line) => line.isLeftOut);
    this.sumChanged();
  }

  get hasChanges(): boolean {
    return this.removed.length > 0 || this.lines().some((line) => !line.isBlank || line.form.hasChanges);
  }

  /** What the user has to decide before a save. */
  conflicts(rows: readonly KivFormElement[]): KivConflict[] {
    const ofLines = this.lines().flatMap((line, index): KivConflict[] => {
      const title = getTitle(index);
      if (line.isOrphan)
        return [{ titles: [title], stored: '已删除', entered: String(line.current['cargoName'] ?? '') }];
      return conflictsOf(line.form, rows).map((one) => ({ ...one, titles: [title, ...one.titles] }));
    });
    const ofRemoved = this.outdated().map(({ cargo: { cargoName, feeAmount } }): KivConflict => {
      const stored = [cargoName, feeAmount].filter(Boolean).join(' ');
      return { titles: ['货物'], stored, entered: '已删除' };
    });
    return [...ofLines, ...ofRemoved];
  }

  /** Keeps what was entered, or takes what is stored. */
  decide(isMine: boolean): void {
    const outdated = this.outdated();
    const stored = outdated.map(({ cargo }) => new CargoLine(cargo, this.charges));
    const others = this.removed.filter((line) => !outdated.some((one) => one.line === line));
    this.removed = isMine ? [...others, ...stored] : others;
    if (!isMine) this.lines.update((lines) => [...lines, ...stored]);
    for (const line of this.lines())
      if (!line.isOrphan) line.decide(isMine);
      else if (isMine) line.isOrphan = false;
      else this.remove(line);
    this.sumChanged();
  }

  /** Lines that were deleted here, as somebody else has changed them meanwhile. */
  private outdated(): { line: CargoLine; cargo: CreateOrUpdateCargoDto }[] {
    return this.removed.flatMap((line) => {
      const cargo = this.stored.get(line);
      return cargo && line.isOutdated(valuesOf(cargo)) ? [{ line, cargo }] : [];
    });
  }

  markSent(isSent: boolean): void {
    this.sentWithout = isSent ? [...this.removed, ...this.leftOut].filter((line) => line.isStored) : [];
    for (const line of this.lines()) line.markSent(isSent && !line.isLeftOut);
  }

  toRecords(): CreateOrUpdateCargoDto[] {
    return this.lines()
      .filter((line) => !line.isLeftOut)
      .map((line) => line.toRecord());
  }

  private sumChanged(): void {
    const before = this.sums();
    this.sums.set(this.sumUp());
    if (this.sums() !== before) this.onSumChange();
  }

  private sumUp(): Record<string, number> {
    const counting = this.lines().filter((line) => !line.isLeftOut || !this.leftOut.includes(line));
    const values = counting.map((line) => line.current);
    return this.charges.sumUp(values, sumFields);
  }
}
