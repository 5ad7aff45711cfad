import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { KivFormGroup } from '@kiv/form/form-group';
import { isAlike, isSame, ofAll, without } from '@kiv/form/values';
import { pricedFees, type CargoCharges, type CargoValues } from './cargo-charges';

const trimmed = (value: unknown): unknown => (typeof value === 'string' ? value.trim() : value);
const hasName = (cargo: CargoValues): boolean => !!String(cargo['cargoName'] ?? '').trim();

const content = Object.keys(CreateOrUpdateCargoDto.fields).filter((field) => field !== 'row');

/** One cargo line with its inputs. */
export class CargoLine {
  readonly form = new KivFormGroup();
  /** Its values, once the entries were taken. */
  current: CargoValues;
  /** As it was last sent: the server may have stored it without a word. */
  private sent?: CargoValues;
  /** Somebody else has deleted it while something was entered here. */
  isOrphan = false;
  /** The field that is being typed in, the line as it was before, and what had been entered in it by then. */
  private edited?: { field: string; before: CargoValues; entered: readonly string[] };
  /** How it stood before each change since it was read, the latest first. */
  private earlier: readonly CargoValues[] = [];

  constructor(
    cargo: CreateOrUpdateCargoDto,
    private readonly charges: CargoCharges,
  ) {
    this.form.load(cargo);
    this.current = this.opened;
    for (const total of charges.totals(() => this.form.entered())) this.form.totals.add(total);
    // What only followed from a measure is no decision.
    const isEntered = (field: string): boolean => this.form.entered().includes(field);
    this.form.addDecisions(() => pricedFees.filter((pair) => pair.some(isEntered)));
  }

  /** As it is stored, or as a new one began. */
  private get opened(): CargoValues {
    return this.form.stored;
  }

  get isStored(): boolean {
    return !!this.opened['id'];
  }
  get isBlank(): boolean {
    return Object.keys(this.current).every((field) => (this.current[field] || null) === (this.opened[field] || null));
  }
  /** Somebody has worked on it, if only to type back what was there. */
  get isChanged(): boolean {
    return !this.isBlank || this.form.entered().length > 0;
  }
  /** Stored lines go when their name is emptied, new ones when nothing stands in them. */
  get isLeftOut(): boolean {
    return this.isStored ? hasName(this.opened) && !hasName(this.current) : this.isBlank;
  }
  get lacksName(): boolean {
    return !this.isStored && !this.isBlank && !hasName(this.current);
  }

  /** The server may have it. */
  get wasSent(): boolean {
    return !!this.sent;
  }

  /** Takes over what the inputs hold and lets the other figures follow. */
  takeEntries(): void {
    const entries: CargoValues = this.form.current();
    const changed = Object.keys(entries).filter((field) => entries[field] !== this.current[field]);
    for (const field of changed) this.change(field, entries[field]);
    this.show();
  }

  /** Takes over the line as it is stored by now, beneath what the user has changed. */
  renew(cargo: CreateOrUpdateCargoDto, likeSent: number): void {
    if (this.edited) {
      // The digits that follow are still one change, of the line as it would be by now without them.
      const { before, entered } = this.edited;
      const other = new CargoLine(new CreateOrUpdateCargoDto(this.opened), this.charges);
      other.form.patch(before);
      other.form.enter(ofAll(entered, before));
      other.renew(cargo, likeSent);
      this.edited = { ...this.edited, before: other.current };
    }
    this.form.renew(cargo, { likeSent });
    this.current = this.form.current();
    this.earlier = [this.opened];
  }

  /** Keeps what the user has changed otherwise than somebody else, or takes what is stored. */
  decide(isMine: boolean): void {
    this.form.decide(isMine);
    this.current = this.form.current();
    this.leaveField();
  }

  /** The line isn't stored any more. What was entered stays as a new one. */
  orphan(): void {
    this.isOrphan = true;
    this.current = { ...this.current, id: undefined, row: undefined };
    this.form.load({});
    this.form.enter(this.current);
  }

  /** Whether a stored line is this one, also when it was sent without an answer. */
  isOf(cargo: CargoValues): boolean {
    if (this.isStored) return this.opened['id'] === cargo['id'];
    const sent = Object.entries(this.sent ?? {}).filter(([, value]) => value !== undefined && value !== null);
    return sent.length > 0 && sent.every(([field, value]) => isSame(trimmed(value), trimmed(cargo[field])));
  }

  /** Whether a stored line may be this one, sent without an answer and changed by somebody else since then. */
  isLike(cargo: CargoValues): boolean {
    return !this.isStored && this.wasSent && trimmed(this.sent!['cargoName']) === trimmed(cargo['cargoName']);
  }

  /** Somebody else has changed the line since the user saw it, or sent it without an answer. */
  isOutdated(cargo: CargoValues): boolean {
    if (!this.isStored) return !this.isOf(cargo);
    const isLikeIt = (seen: CargoValues): boolean =>
      content.every((field) => isAlike(trimmed(seen[field]), trimmed(cargo[field])));
    return ![this.opened, this.sent ?? {}].some(isLikeIt) || this.form.conflicts().length > 0;
  }

  /** The user has left the field: what is typed from now on is a new change. */
  leaveField(): void {
    this.edited = undefined;
  }

  markSent(isSent: boolean): void {
    this.sent = isSent ? this.current : undefined;
    this.form.markSent(isSent);
  }

  toRecord(): CreateOrUpdateCargoDto {
    return new CreateOrUpdateCargoDto(this.current);
  }

  /** What follows from the entries goes into the other inputs. */
  private show(): void {
    const shown = this.form.current();
    const fields = Object.keys({ ...shown, ...this.current }).filter((field) => shown[field] !== this.current[field]);
    if (fields.length) this.form.patch(Object.fromEntries(fields.map((field) => [field, this.current[field]])));
  }

  /** A pause within "12" must not turn a fee for one package into the price of twelve: all digits are one change. */
  private change(field: string, value: unknown): void {
    if (this.edited?.field !== field) {
      this.edited = { field, before: this.current, entered: without(this.form.entered(), [field]) };
      this.earlier = [this.current, ...this.earlier];
    }
    const { before, entered } = this.edited;
    this.current = this.charges.change(before, field, value, entered, this.earlier);
  }
}
