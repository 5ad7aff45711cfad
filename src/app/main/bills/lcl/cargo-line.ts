import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { KivFormGroup } from '@kiv/form/form-group';
import { areAlikeIn, isAlike, isSame, ofAll, without } from '@kiv/form/values';
import {
  FEES,
  FIGURES,
  measureOf,
  pricedFees,
  PRICES,
  type CargoCharges,
  type CargoStep,
  type CargoValues,
} from './cargo-charges';

const trimmed = (value: unknown): unknown => (typeof value === 'string' ? value.trim() : value);
const hasName = (cargo: CargoValues): boolean => !!String(cargo['cargoName'] ?? '').trim();

const content = Object.keys(CreateOrUpdateCargoDto.fields).filter((field) => field !== 'row');

/**
 * One cargo line with its inputs. What is proposed in a new one belongs to what it begins with (`newCargo` of the list). A
 * unit price that is written later counts as entered, and makes the fee.
 */
export class CargoLine {
  readonly form = new KivFormGroup();
  /** How it stood after each entry since it was read, the latest first, and in the end as it was read. */
  private steps: readonly CargoStep[];
  /** As it was last sent: the server may have stored it without a word. */
  private sent?: CargoValues;
  /** Somebody else has deleted it while something was entered here. */
  isOrphan = false;

  constructor(
    cargo: CreateOrUpdateCargoDto,
    private readonly charges: CargoCharges,
  ) {
    this.form.load(cargo);
    this.steps = [{ entry: {}, line: this.opened }];
    // What only followed from a measure is no decision.
    const isEntered = (field: string): boolean => this.form.entered().includes(field);
    this.form.addDecisions(() => pricedFees.filter((pair) => pair.some(isEntered)));
  }

  /** As it is stored, or as a new one began. */
  private get opened(): CargoValues {
    return this.form.stored;
  }
  /** Its values, once the entries were taken. */
  get current(): CargoValues {
    return this.steps[0].line;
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
    for (const field of changed) this.enter({ [field]: entries[field] });
    this.show();
  }

  /** How much more a stored line looks like what was sent. Where no entry tells it, what followed from them does. */
  likeSent(cargo: CargoValues): number {
    const { opened, sent = opened } = this;
    const isAsIn = (seen: CargoValues): number => Number(areAlikeIn(FIGURES, cargo, seen));
    return this.form.likeSent(cargo) || isAsIn(sent) - isAsIn(opened);
  }

  /** Takes over the line as it is stored by now: what was entered is entered again in that. */
  renew(cargo: CreateOrUpdateCargoDto, likeSent: number): void {
    const { current, form, opened, sent = opened } = this;
    const newer: CargoValues = { ...cargo };
    const entered = form.entered();
    const known = likeSent > 0 ? sent : opened;
    const lasting = [...this.lasting(entered, opened, newer), ...this.backIn(known)];
    if (![opened, sent].some((seen) => areAlikeIn(FIGURES, newer, seen))) {
      const fields = [...without(entered, form.arrived(newer, likeSent)), ...lasting];
      this.enterIn(newer, fields, current, known);
    } else {
      // Nobody else has changed the figures. They go on as if nothing had been read, also when a save got no answer.
      // A figure that is missing in a line was empty there, whatever is stored by now.
      const ownIn = (line: CargoValues): string[] => [
        ...FIGURES,
        ...Object.keys(line).filter((field) => entered.includes(field) || !isAlike(line[field], opened[field])),
      ];
      this.steps = this.steps.map(({ entry, line }) => ({ entry, line: { ...newer, ...ofAll(ownIn(line), line) } }));
    }
    // Nobody is asked about what only follows, unless somebody else has agreed on it.
    const following = without(Object.keys(this.current), entered);
    const disputed = [...this.charges.agreed(newer), ...lasting];
    form.renew(cargo, { likeSent, joined: ofAll(following, this.current), disputed });
    this.show();
  }

  /** Figures in which entries live on without having been entered themselves, in a line that was known like that. */
  private lasting(entered: readonly string[], known: CargoValues, newer = known): string[] {
    const isOther = (field: string): boolean => !isAlike(this.current[field], known[field]);
    // A unit that measures nothing has left the amount of the one before it.
    const left = measureOf(this.current) ? [] : ['chargeAmount'].filter(isOther);
    // A fee that has given way to another amount lives on in its unit price. The lump sum before it stays away.
    const priced = pricedFees.filter(([fee, price]) => !entered.includes(fee) && isOther(price));
    const isGone = (fee: string): boolean => !this.current[fee] && isAlike(newer[fee], known[fee]);
    return [...left, ...priced.flatMap(([fee, price]) => (isGone(fee) ? [fee, price] : [price]))];
  }

  /** Lump sums that were entered, and are back without the unit price that was typed after them. */
  private backIn(known: CargoValues): string[] {
    const { current, steps } = this;
    const isBack = ([fee, price]: string[]): boolean =>
      !current[price] &&
      !!current[fee] &&
      !isAlike(current[fee], known[fee]) &&
      steps.some(({ entry }) => fee in entry);
    return pricedFees.filter(isBack).map(([fee]) => fee);
  }

  /** Keeps what the user has changed otherwise than somebody else, or takes what is stored. */
  decide(isMine: boolean): void {
    const asked = this.form.conflicts();
    this.form.decide(isMine);
    if (isMine || !asked.length) return;
    const { current, opened } = this;
    const entered = without(this.form.entered(), asked);
    // Unit prices that were taken stand there, and give way to the fees that were.
    const lasting = [...this.lasting([...entered, ...asked], opened), ...this.backIn(opened)];
    const fields = [...entered, ...without(asked, PRICES), ...lasting];
    this.enterIn(opened, fields, { ...current, ...ofAll(asked, opened) });
    this.show();
    this.form.decide(true); // nobody is asked about what follows from the answer
  }

  /** The line isn't stored any more. What was entered stays as a new one. */
  orphan(): void {
    this.isOrphan = true;
    this.steps = this.steps.map(({ entry, line }) => ({ entry, line: { ...line, id: undefined, row: undefined } }));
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

  markSent(isSent: boolean): void {
    this.sent = isSent ? this.current : undefined;
    this.form.markSent(isSent);
  }

  toRecord(): CreateOrUpdateCargoDto {
    return new CreateOrUpdateCargoDto(this.current);
  }

  /** What follows from the entries goes into the other inputs. A deleted fee stays so where a price makes it a zero. */
  private show(): void {
    const { current, form } = this;
    const shown = form.current();
    const fields = Object.keys({ ...shown, ...current }).filter((field) => shown[field] !== current[field]);
    const entered = form.entered().filter((field) => fields.includes(field) && isAlike(shown[field], current[field]));
    form.enter(ofAll(fields, current), entered);
  }

  /**
   * A pause within "12" must not turn a fee for one package into the price of twelve: all digits are one entry. `made` comes
   * with it, and was not entered.
   */
  private enter(entry: CargoValues, made?: CargoValues): void {
    const fieldsOf = (one: CargoValues): string => Object.keys(one).join();
    const isSameField = !('chargeUnit' in entry) && fieldsOf(this.steps[0].entry) === fieldsOf(entry);
    const before = isSameField ? this.steps.slice(1) : this.steps;
    this.steps = [{ entry, line: this.charges.enter(before, { ...made, ...entry }) }, ...before];
  }

  /**
   * Enters in another line what stands in these fields of `own`: first what is charged for, then what it costs. `known` is
   * what the user knew of that line.
   */
  private enterIn(line: CargoValues, fields: readonly string[], own: CargoValues, known = line): void {
    this.steps = [{ entry: {}, line }];
    const enter = (field: string, made?: CargoValues): void => this.enter({ [field]: own[field] }, made);
    for (const field of without(fields, [...FEES, 'feeAmount'])) {
      const [fee] = pricedFees.find(([, price]) => price === field && !own[price]) ?? [];
      enter(field, fee ? { [fee]: this.feeWithout(field, fee, own, known) } : undefined);
    }
    for (const [fee, price] of pricedFees) {
      const stored = this.current[price];
      // A lump sum has no unit price, and leaves the one that stands when it is emptied.
      const isBare = !own[price] && (!own[fee] || !!this.current['chargeAmount']);
      if (fields.includes(fee)) this.enter({ [fee]: own[fee] || null, ...(isBare && { [price]: null }) });
      if (own[price] && fields.includes(price)) enter(price);
      else if (own[price] && !own[fee]) this.enter({ [price]: stored });
    }
    if (fields.includes('feeAmount')) enter('feeAmount');
  }

  /**
   * What the deleted unit price of `own` leaves in the present line: the fee that it makes here. What it has left there counts
   * where the price is still the one that the user knew, and was sent by mistake or has taken its fee along.
   */
  private feeWithout(price: string, fee: string, own: CargoValues, known: CargoValues): unknown {
    const made = this.current[fee];
    if (!known[price] || !isAlike(this.current[price], known[price])) return made;
    const wasSent = !isAlike(known[price], this.opened[price]);
    return !own[fee] || (made && wasSent) ? own[fee] || null : made;
  }
}
