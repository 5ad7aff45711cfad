import { isDate } from '@platform/date';

/** A record as texts by its fields: "remark", or "茶叶.fee1" in the cargo line of that name. Empty ones are left out. */
export type Fields = Readonly<Record<string, string>>;

export function textOf(value: unknown): string {
  if (!value || value === '0') return '';
  // Screens show no seconds.
  if (isDate(value)) return value.toISOString().slice(0, 16);
  if (typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value)) return value.slice(0, 16);
  return typeof value === 'object' ? '' : String(value).trim();
}

/** The fields that two records don't have in common. */
export const differing = (one: Fields, other: Fields): string[] =>
  Object.keys({ ...one, ...other }).filter((field) => one[field] !== other[field]);

/** A record with what its totals have to be. */
export interface Counted {
  fields: Fields;
  totals: Fields;
  /** Fields that say nothing in this record, because others hold for them. */
  idle?: readonly string[];
  /** Totals that may also be entered by hand. */
  loose?: readonly string[];
}
const nothing: Counted = { fields: {}, totals: {} };

/** Totals of rounded amounts may differ by a cent. */
function isRight({ fields, totals }: Counted, total: string): boolean {
  if (!(total in totals)) return false;
  const [is, should] = [fields[total] ?? '', totals[total]];
  return is === should || Math.abs(Number(is) - Number(should)) < 0.02;
}

/**
 * What two people enter into one record is kept: each stored value is one that the user saw when saving, or that somebody
 * else has stored, or a total that is right. Nothing is overwritten or dropped without a word.
 */
export class Rule {
  readonly breaks: string[] = [];
  /** What the user has typed since it was last stored. */
  private typed: Fields = {};
  /** What somebody else has stored and the user hasn't seen, with the values from before that. */
  private news: Fields = {};
  /** What is stored, and what the screen has last read of it. */
  private stored: Fields = {};
  private read = nothing;
  /** What was stored before an own save whose answer the screen hasn't got. */
  private unheard: Fields = {};
  /** What was sent without an answer, until the screen reads again. */
  private lost: Fields = {};
  /** What stood on the screen when the user tapped "save", and in the questions to which he then said "mine". */
  private shown = nothing;
  private agreed: Fields = {};
  /** What the user has taken as it is stored; all that belongs to it goes with that. */
  private taken?: Fields;

  /** The user has changed something. What this changes in turn he sees. */
  typing(typed: Fields, shown: Fields, changed: readonly string[]): void {
    const { read, stored } = this;
    const isSeen = (field: string): boolean => shown[field] === stored[field] && read.fields[field] === stored[field];
    this.news = only(this.news, (field) => !changed.includes(field) || !isSeen(field));
    this.typed = only({ ...this.typed, ...typed }, (field, value) => (shown[field] ?? '') === value);
  }

  /** The screen has got the record as it is stored. What was typed and is stored by then is no change any more. */
  reading(stored: Counted): void {
    this.read = stored;
    this.unheard = {};
    this.lost = {};
    this.stored = stored.fields;
    this.typed = only(this.typed, (field, value) => (stored.fields[field] ?? '') !== value);
  }

  /** Somebody else has stored the record. */
  changing(before: Fields, after: Fields): void {
    this.stored = after;
    const changed = differing(before, after).map((field) => [field, before[field] ?? '']);
    // Nobody can tell a value that was put back from one that has never changed, nor one like his own that may have arrived.
    const isBack = (field: string): boolean =>
      [this.unheard, this.lost].some((known) => field in known && known[field] === (after[field] ?? ''));
    this.news = only({ ...Object.fromEntries(changed), ...this.news }, (field) => !isBack(field));
  }

  /** The user looks at the screen. A total of both people's figures tells of the other's. */
  looking(shown: Counted): void {
    const { read, stored } = this;
    const isSeen = (field: string): boolean =>
      read.fields[field] === stored[field] &&
      (shown.fields[field] === stored[field] || (isRight(shown, field) && isRight(read, field)));
    this.news = only(this.news, (field) => !isSeen(field));
  }

  /** The user taps "save". */
  saving(shown: Counted): void {
    this.shown = shown;
    this.agreed = {};
    this.taken = undefined;
  }

  /** What was sent gets no answer. Nobody can tell what was typed from what somebody else has stored alike. */
  losing(before: Fields, sent: Fields): void {
    this.news = only(this.news, (field) => !(field in this.typed) || before[field] !== sent[field]);
    this.lost = Object.fromEntries(differing(before, sent).map((field) => [field, sent[field] ?? '']));
  }

  /** The user was asked about these fields, or told that they aren't stored as he typed them. */
  telling(fields: readonly string[], kept: Fields, isOwn: boolean, named = fields): void {
    const isOther = (field: string): boolean => !fields.includes(field);
    this.news = only(this.news, (field) => isOther(field) || this.read.fields[field] !== this.stored[field]);
    for (const field of fields) this.agreed = { ...this.agreed, [field]: kept[field] ?? '' };
    if (isOwn) return;
    this.typed = only(this.typed, isOther);
    this.taken = { ...this.taken, ...Object.fromEntries(named.map((field) => [field, this.read.fields[field] ?? ''])) };
  }

  /** The server has stored what the screen sent. */
  storing(before: Counted, after: Counted): void {
    const { typed, shown } = this;
    const all = Object.keys({ ...before.fields, ...after.fields, ...shown.fields, ...typed });
    for (const field of all.filter((one) => !after.idle?.includes(one))) {
      const [was, saw, is] = [before, shown, after].map(({ fields }) => fields[field] ?? '');
      const fault = this.faultOf(field, before, after, [was, saw, is]);
      if (fault)
        this.breaks.push(`${field} ${fault}: stored before "${was}", on the screen "${saw}", stored now "${is}"`);
    }
    this.stored = after.fields;
    const changed = differing(before.fields, after.fields).map((field) => [field, before.fields[field] ?? '']);
    this.unheard = { ...Object.fromEntries(changed), ...this.unheard };
    this.typed = only(typed, (field, value) => (after.fields[field] ?? '') !== value);
    this.news = only(this.news, (field) => before.fields[field] === after.fields[field]);
  }

  private faultOf(field: string, before: Counted, after: Counted, [was, saw, is]: string[]): string | undefined {
    if (this.agreed[field] === is) return undefined;
    // A unit price follows from its amount, and an empty fee from its unit price.
    const isPriced = (field.endsWith('UnitPrice') || !was) && isRight(after, field);
    if (this.taken?.[field] === was && is !== was && !isPriced) return 'was taken as stored, and isn’t';
    const isNews = field in this.news;
    const wasRight = isRight(this.shown, field);
    const isDropped = field in this.typed && is !== this.typed[field];
    if (isDropped && after.loose?.includes(field)) return 'was typed and dropped';
    if (wasRight && isRight(before, field) && field in after.totals)
      if (isRight(after, field)) return undefined;
      else if (!after.loose?.includes(field)) return 'is a wrong total';
    if (isDropped) return 'was typed and dropped';
    if (this.taken && is === was) return undefined;
    // Somebody else may have put back what the user knows.
    const isOther = isNews && !before.idle?.includes(field) && was !== this.news[field] && is !== was;
    const isTotal = isRight(after, field) && (isRight(before, field) || (wasRight && !isNews));
    if (is === saw) return isOther && !isTotal ? 'of somebody else was overwritten' : undefined;
    return (isNews && is === was) || isTotal ? undefined : 'was seen by nobody';
  }
}

const only = (fields: Fields, isKept: (field: string, value: string) => boolean): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([field, value]) => isKept(field, value)));
