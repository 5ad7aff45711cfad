import { signal } from '@angular/core';
import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { KivFormGroup } from '@kiv/form/form-group';
import type { CargoCharges, CargoValues } from './cargo-charges';
import { sumFields } from './cargo-columns';

/** One cargo line with its inputs. */
export class CargoLine {
  readonly form = new KivFormGroup();
  private readonly opened: CargoValues;
  private values: CargoValues;
  /** The field that is being typed in, and the line as it was before. */
  private edited?: { field: string; before: CargoValues };

  constructor(
    cargo: CreateOrUpdateCargoDto,
    private readonly charges: CargoCharges,
  ) {
    this.form.load(cargo);
    this.opened = this.values = this.form.current();
  }

  get isStored(): boolean {
    return !!this.opened['id'];
  }
  get isBlank(): boolean {
    return Object.keys(this.values).every((field) => (this.values[field] || null) === (this.opened[field] || null));
  }
  /** Stored lines go when their name is emptied, new ones when nothing stands in them. */
  get isLeftOut(): boolean {
    return this.isStored ? hasName(this.opened) && !hasName(this.values) : this.isBlank;
  }
  get lacksName(): boolean {
    return !this.isStored && !this.isBlank && !hasName(this.values);
  }

  get current(): CargoValues {
    return this.values;
  }

  /** Takes over what the inputs hold and lets the other figures follow. False when nothing is new. */
  takeEntries(): boolean {
    const entries: CargoValues = this.form.current();
    const changed = Object.keys(entries).filter((field) => entries[field] !== this.values[field]);
    for (const field of changed) this.change(field, entries[field]);
    const emptied = Object.fromEntries(Object.keys(entries).map((field) => [field, undefined]));
    if (changed.length) this.form.patch({ ...emptied, ...this.values });
    return changed.length > 0;
  }

  /** The user has left the field: what is typed from now on is a new change. */
  leaveField(): void {
    this.edited = undefined;
  }

  toRecord(): CreateOrUpdateCargoDto {
    return new CreateOrUpdateCargoDto(this.values);
  }

  /** A pause within "12" must not turn a fee for one package into the price of twelve: all digits are one change. */
  private change(field: string, value: unknown): void {
    if (this.edited?.field !== field) this.edited = { field, before: this.values };
    this.values = this.charges.change(this.edited.before, field, value);
  }
}

const hasName = (cargo: CargoValues): boolean => !!String(cargo['cargoName'] ?? '').trim();

/** The cargo lines of a bill and their sums. */
export class CargoList {
  readonly lines = signal<readonly CargoLine[]>([]);
  readonly sums = signal<Readonly<Record<string, number>>>({});
  private leftOut: readonly CargoLine[] = [];
  /** How many lines there were at the beginning. */
  private opened = 0;

  constructor(
    private readonly charges: CargoCharges,
    private readonly newCargo: () => CreateOrUpdateCargoDto,
    /** Gets the sums from before the change. */
    private readonly onSumChange: (before: Readonly<Record<string, number>>) => void,
  ) {}

  load(cargoes: CreateOrUpdateCargoDto[] = []): void {
    this.lines.set((cargoes.length ? cargoes : [this.newCargo()]).map((cargo) => new CargoLine(cargo, this.charges)));
    this.opened = this.lines().length;
    this.sums.set(this.sumUp());
  }

  add(): void {
    this.lines.update((lines) => [...lines, new CargoLine(this.newCargo(), this.charges)]);
  }

  /** There is always a line to write in. */
  remove(line: CargoLine): void {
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
    return this.lines().length !== this.opened || this.lines().some((line) => !line.isBlank || line.form.hasChanges);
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
