import { signal } from '@angular/core';
import type { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { conflictsOf, type KivConflict } from '@kiv/form/conflicts';
import type { KivFormElement } from '@kiv/form/definition';
import type { Renewal } from '@kiv/form/form-group';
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
  /** What the server had of the lines here at the last reading. */
  private stored: ReadonlyMap<CargoLine, CreateOrUpdateCargoDto> = new Map();

  constructor(
    private readonly charges: CargoCharges,
    private readonly newCargo: () => CreateOrUpdateCargoDto,
    /** Gets the sums from before the change. */
    private readonly onSumChange: (before: Sums) => void,
  ) {}

  load(cargoes: CreateOrUpdateCargoDto[] = []): void {
    this.lines.set((cargoes.length ? cargoes : [this.newCargo()]).map((cargo) => new CargoLine(cargo, this.charges)));
    this.sums.set(this.sumUp());
  }

  /**
   * Takes over the lines as they are stored by now: those that were deleted here stay so, and so does what was entered.
   * Gives the stored sums.
   */
  renew(cargoes: CreateOrUpdateCargoDto[] = [], renewal?: Renewal): Sums {
    const own = this.lines();
    const added = new Set(cargoes);
    const stored = new Map<CargoLine, CreateOrUpdateCargoDto>();
    // The surest first: the name tells a line only while no other one is known to be it.
    for (const match of ['isOf', 'isLike'] as const)
      for (const cargo of added) {
        const line = [...this.removed, ...own].find((one) => !stored.has(one) && one[match](valuesOf(cargo)));
        if (line && added.delete(cargo)) stored.set(line, cargo);
      }
    for (const line of own) if (stored.has(line)) line.renew(stored.get(line)!, renewal);
    const gone = own.filter((line) => line.isStored && !stored.has(line));
    for (const line of gone) if (!line.isBlank && !line.isLeftOut) line.orphan();
    this.lines.set([
      ...own.filter((line) => !gone.includes(line) || line.isOrphan),
      ...[...added].map((cargo) => new CargoLine(cargo, this.charges)),
    ]);
    this.stored = stored;
    if (!this.lines().length) this.add();
    this.sums.set(this.sumUp());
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

  /** Decides which lines the save leaves out. Earlier, an emptied name may only be waiting for another one. */
  settle(): void {
    this.takeEntries();
    this.leftOut = this.lines().filter((line) => line.isLeftOut);
    this.sumChanged();
  }

  get hasChanges(): boolean {
    return this.removed.length > 0 || this.lines().some((line) => !line.isBlank || line.form.hasChanges);
  }

  /** What the user has to decide before a save. */
  conflicts(rows: readonly KivFormElement[], l: (title: string) => string): KivConflict[] {
    const nameOf = (line: CargoLine): string => String(line.current['cargoName'] ?? '');
    const ofLines = this.lines().flatMap((line, index): KivConflict[] => {
      const title = getTitle(index);
      if (line.isOrphan)
        return [{ title, stored: '已删除', entered: nameOf(line), decide: (isMine) => this.adopt(line, isMine) }];
      return conflictsOf(line.form, rows).map((one) => ({ ...one, title: `${title} ${l(one.title)}` }));
    });
    const ofRemoved = this.removed.flatMap((line): KivConflict[] => {
      const cargo = this.stored.get(line);
      if (!cargo || !line.isOutdated(valuesOf(cargo))) return [];
      const stored = [cargo.cargoName, cargo.feeAmount].filter(Boolean).join(' ');
      return [
        { title: '货物', stored, entered: '已删除', decide: (isMine) => this.confirmRemoval(line, cargo, isMine) },
      ];
    });
    return [...ofLines, ...ofRemoved];
  }

  /** A line that somebody else has deleted becomes a new one, or goes as well. */
  private adopt(line: CargoLine, isMine: boolean): void {
    if (isMine) line.isOrphan = false;
    else this.remove(line);
  }

  private confirmRemoval(line: CargoLine, cargo: CreateOrUpdateCargoDto, isMine: boolean): void {
    const others = this.removed.filter((other) => other !== line);
    this.removed = isMine ? [...others, new CargoLine(cargo, this.charges)] : others;
  }

  toRecords(): CreateOrUpdateCargoDto[] {
    const sent = this.lines().filter((line) => !line.isLeftOut);
    return sent.map((line) => line.toRecord());
  }

  private sumChanged(): void {
    const before = this.sums();
    this.sums.set(this.sumUp());
    if (this.sums() !== before) this.onSumChange(before);
  }

  private sumUp(): Record<string, number> {
    const counting = this.lines().filter((line) => !line.isLeftOut || !this.leftOut.includes(line));
    const values = counting.map((line) => line.current);
    return this.charges.sumUp(values, sumFields);
  }
}
