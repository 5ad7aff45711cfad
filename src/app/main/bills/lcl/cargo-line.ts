import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { KivFormGroup } from '@kiv/form/form-group';
import { isAlike, isSame, ofAll, without } from '@kiv/form/values';
import { FIGURES, pricedFees, PRICES, type CargoCharges, type CargoStep, type CargoValues } from './cargo-charges';

const trimmed = (value: unknown): unknown => (typeof value === 'string' ? value.trim() : value);
const hasName = (cargo: CargoValues): boolean => !!String(cargo['cargoName'] ?? '').trim();

const content = Object.keys(CreateOrUpdateCargoDto.fields).filter((field) => field !== 'row');

/** One cargo line with its inputs. */
export class CargoLine {
  readonly form = new KivFormGroup();
  /** How it stood after each entry since it was read, the latest first, and in the end as it was read. */
  private steps: readonly CargoStep[];
  /** The same when it was last sent: the server may have stored it without a word. */
  private sentSteps?: readonly CargoStep[];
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

  private get sent(): CargoValues | undefined {
    return this.sentSteps?.[0].line;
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

  /** Takes over the line as it is stored by now: what was entered is entered again in that. */
  renew(cargo: CreateOrUpdateCargoDto, likeSent: number): void {
    const { current, opened, sent, sentSteps, steps } = this;
    const newer: CargoValues = { ...cargo };
    const entered = this.form.entered();
    const isOther = (field: string): boolean => !isAlike(newer[field], opened[field]);
    const isLeftOut = (field: string, step: CargoStep): boolean => {
      const hasArrived = likeSent > 0 && !!sentSteps?.includes(step) && isAlike(sent![field], newer[field]);
      // What was taken as it was stored goes on with that.
      const wasTaken = !entered.includes(field) && isAlike(step.entry[field], opened[field]);
      return hasArrived || (wasTaken && isOther(field));
    };
    if (FIGURES.some(isOther)) {
      this.enterAgain(newer, isLeftOut);
      // A fee that was entered doesn't give way to somebody else's unit price unasked.
      for (const [fee] of pricedFees.filter(([, one]) => isOther(one) && !entered.includes(one))) {
        const step = steps.find(({ entry }) => fee in entry);
        if (step && entered.includes(fee) && !isLeftOut(fee, step)) this.enter({ [fee]: current[fee] });
      }
    } else {
      // The figures go on as if nothing had been read.
      const ownIn = (line: CargoValues): string[] =>
        Object.keys(line).filter((field) => entered.includes(field) || !isAlike(line[field], opened[field]));
      this.steps = steps.map(({ entry, line }) => ({ entry, line: { ...newer, ...ofAll(ownIn(line), line) } }));
    }
    // Nobody is asked about what only follows, unless somebody else has agreed on it.
    const following = without(Object.keys(this.current), entered);
    const prices = PRICES.filter((price) => this.steps.some(({ entry }) => price in entry));
    const disputed = [...this.charges.agreed(newer), ...prices].filter((figure) => following.includes(figure));
    this.form.renew(cargo, { likeSent, joined: ofAll(following, this.current), disputed });
    this.show();
  }

  /** Keeps what the user has changed otherwise than somebody else, or takes what is stored. */
  decide(isMine: boolean): void {
    const asked = this.form.conflicts();
    this.form.decide(isMine);
    if (isMine || !asked.length) return;
    // What was taken counts as entered: of a fee and its unit price the fee, or the price of what is still to be weighed.
    const following = pricedFees
      .filter(([fee]) => asked.includes(fee))
      .map(([fee, price]) => (this.opened[fee] || !this.opened[price] ? price : fee));
    const taken = ofAll(without(asked, following), this.opened);
    this.enterAgain(this.opened, (field) => asked.includes(field), taken);
    this.enter(taken);
    this.show();
    this.form.decide(true); // nobody is asked about what follows from the answer
  }

  /** The line isn't stored any more. What was entered stays as a new one. */
  orphan(): void {
    this.isOrphan = true;
    this.steps = [{ entry: {}, line: { ...this.current, id: undefined, row: undefined } }];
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
    this.sentSteps = isSent ? this.steps : undefined;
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

  /** A pause within "12" must not turn a fee for one package into the price of twelve: all digits are one entry. */
  private enter(entry: CargoValues, older: readonly CargoStep[] = []): void {
    const fieldsOf = (one: CargoValues): string => Object.keys(one).join();
    const isSameField = this.steps.length > 1 && fieldsOf(this.steps[0].entry) === fieldsOf(entry);
    const before = isSameField ? this.steps.slice(1) : this.steps;
    this.steps = [{ entry, line: this.charges.enter(before, entry, older) }, ...before];
  }

  /** Makes the entries anew in another line, but for some of their fields. `taken` was entered in that line. */
  private enterAgain(
    line: CargoValues,
    isLeftOut: (field: string, step: CargoStep) => boolean,
    taken: CargoValues = {},
  ): void {
    const { current, steps } = this;
    const entered = this.form.entered();
    this.steps = [{ entry: taken, line }];
    for (const step of [...steps].reverse())
      for (const field of Object.keys(step.entry).filter((one) => !isLeftOut(one, step))) {
        // What has given way to something else since then isn't entered again, but a fee lives on in its unit price.
        const isFollowing = !entered.includes(field);
        const [, price] = pricedFees.find(([fee]) => isFollowing && fee === field) ?? [];
        if (price && current[price] && (current[field] || step.entry[field]))
          this.enter({ [price]: current[price] }, steps);
        else if (!isFollowing || isAlike(step.entry[field], current[field]))
          this.enter({ [field]: step.entry[field] }, steps);
      }
  }
}
