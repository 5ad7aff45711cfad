/*
 * Plays random runs against the tests' server and gathers what breaks the rule about two people's
 * changes. Each `Run` stores a record, opens the page on it, and then lets the user type and save
 * while the colleague stores, locks or sends news. The page's requests come to `send` and its
 * dialogs to the answers set in `answerQuestions`; both report to the run's one `Rule`. A run ends
 * when the page closes or at the first break. Runs share `line` and `alert`, so they must be
 * played one after another.
 */
import { rowsOf } from '@kiv/form/elements';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import type { Id } from '@api/core/record';
import { KivRecordNews } from '@kiv/record/record-news';
import type { Row } from '../services/service';
import { alert, calm, line, pause } from './client';
import { Random } from './random';
import { differing, Rule, textOf, type Counted, type Fields } from './rule';
import type { Page, Screen, Told } from './screen';
import { ask, nextClerk, type Fate } from './server';

/** One record that a user has opened while a colleague works on it too. */
class Run<P extends Page> {
  readonly log: string[] = [];
  private readonly random: Random;
  private readonly rule = new Rule();
  private readonly id: Id;
  private readonly fixture: ComponentFixture<P>;
  private readonly page: P;
  private readonly news = TestBed.inject(KivRecordNews);
  /** Towards the end the colleague has gone home and the network is good: then a save has to succeed. */
  private isQuiet = false;
  /** Somebody else has stored the record since it was opened. */
  private isChanged = false;
  /** The screen hasn't read that yet. */
  private isNew = false;
  /** The last question that was answered, until the screen reads what somebody else has stored since. */
  private decided?: string;
  /** The user knows why nothing was stored. */
  private isTold = false;

  constructor(
    private readonly screen: Screen<P>,
    seed: number,
  ) {
    // All choices of a run are drawn from this one source, so the same seed takes the same way. A
    // draw added or moved anywhere changes those that follow it.
    this.random = new Random(seed);
    this.id = ask(screen.store, screen.create(this.random))['id'];
    this.fixture = TestBed.createComponent(screen.page);
    this.fixture.componentRef.setInput('recordId', this.id);
    this.page = this.fixture.componentInstance;
    // Both are set before `play` first draws the page, and take the place of what the former run
    // left.
    line.watch = (address) => this.send(address);
    this.answerQuestions();
  }

  /** Gives what was broken. */
  async play(): Promise<readonly string[]> {
    const { random, rule, screen } = this;
    this.fixture.detectChanges();
    await calm();
    if (!this.page.isOpen()) throw new Error('The screen has not opened.');
    const steps: [number, () => unknown][] = [
      [0.6, () => this.type()],
      [0.2, () => this.change()],
      [0.1, () => this.tell()],
      [0.1, () => this.save()],
    ];
    // A draw from 0 up to 1 makes this 4 to 15 steps, fewer if the run ends before.
    for (let left = 4 + Math.floor(random.next() * 12); left > 0 && this.isGoing; left--) {
      // The shares add up to 1. A draw of 0.75 less 0.6 leaves 0.15, and less 0.2 falls below 0:
      // that is `change`. The first step catches a rest left by rounding.
      let chance = random.next();
      const [, step] = steps.find(([share]) => (chance -= share) < 0) ?? steps[0];
      await step();
      if (random.chance(0.8)) await this.look();
    }
    this.isQuiet = true;
    // The colleague may have left the record locked, and the news lets the page learn that it is
    // open.
    if (screen.lock) {
      this.lock(false);
      this.tell();
    }
    // One tap may end in a message instead of a store. The screen's `mend`, if it has one, gives
    // entries to put in before the next.
    for (let taps = 0; taps < 6 && this.isGoing; taps++) {
      await this.save();
      if (this.isGoing) this.enter(screen.mend?.(this.page) ?? {});
    }
    if (this.isGoing) rule.breaks.push('Nothing was stored, however often the user tapped "save".');
    this.fixture.destroy();
    return rule.breaks;
  }

  private get isGoing(): boolean {
    return !this.page.isClosed && !this.rule.breaks.length;
  }

  private get shown(): Counted {
    return this.screen.count(this.screen.shown(this.page));
  }
  /**
   * Each use asks the server anew, so the state before a change has to be kept in a variable to
   * compare with.
   */
  private get stored(): Counted {
    return this.screen.count(this.record);
  }
  private get record(): Row {
    return ask(`${this.screen.read}?Id=${this.id}`);
  }

  private async look(): Promise<void> {
    await pause();
    this.rule.looking(this.shown);
  }

  private type(): void {
    const { page, random, screen } = this;
    if (page.readonly()) return;
    const form = page.kivDynamicForm;
    if (screen.act && random.chance(0.5)) return this.note(() => screen.act!(page, random));
    const open = rowsOf(form.elements()).filter(({ readonly, disabled }) => !readonly && !disabled);
    const fields = Object.keys(screen.entries).filter((field) => open.some((row) => row.field === field));
    const field = random.pick(fields);
    this.enter({ [field]: random.chance(0.3) ? form.form.stored[field] : random.pick(screen.entries[field]) });
  }

  private enter(values: Record<string, unknown>): void {
    const { form } = this.page.kivDynamicForm;
    for (const [field, value] of Object.entries(values))
      if (textOf(value) !== textOf(form.get(field)))
        this.note(() => {
          form.enter({ [field]: value });
          return { [field]: textOf(value), ...this.screen.follows?.(field, textOf(value)) };
        });
  }

  /** The user does something, which gives what was typed. */
  private note(act: () => Fields): void {
    // `shown` is counted once before the act and once right after it, with no pause between, so
    // `changed` has what the entry does at once.
    const before = this.shown.fields;
    const typed = act();
    if (!Object.keys(typed).length) return;
    const shown = this.shown.fields;
    const changed = differing(before, shown);
    this.log.push(`The user types ${list(typed, Object.keys(typed))}; changed: ${list(shown, changed)}`);
    this.rule.typing(typed, shown, changed);
  }

  private change(): void {
    const { random, rule, screen } = this;
    if (screen.lock && random.chance(0.2)) return this.lock(random.chance(0.5));
    const before = this.stored.fields;
    const record = this.record;
    for (let left = random.pick([1, 1, 2, 3]); left > 0; left--)
      if (screen.changeMore && random.chance(0.5)) screen.changeMore(record, random);
      else {
        const field = random.pick(Object.keys(screen.entries));
        screen.change(record, field, random.pick(screen.entries[field]), random);
      }
    ask(screen.store, record);
    this.isChanged = this.isNew = true;
    const after = this.stored.fields;
    this.log.push(`The colleague stores ${list(after, differing(before, after))}`);
    rule.changing(before, after);
    // In the other cases no news is sent, and the page has to find out by its own requests.
    if (random.chance(0.4)) this.tell();
  }

  private lock(isLocked: boolean): void {
    // The screen's `lock` has to end in an open parameter, as `approve=` does: `true` or `false`
    // is joined to it here.
    ask(`${this.screen.lock}${isLocked}&id=${this.id}`);
    this.log.push(`The colleague ${isLocked ? 'locks' : 'opens'} the record`);
  }

  private tell(): void {
    this.log.push('News of the record arrives');
    this.news.tell({ kind: this.screen.kind, id: this.id });
  }

  private async save(): Promise<void> {
    await this.look();
    const { rule } = this;
    if (this.page.readonly()) return; // there is no button
    this.log.push('The user taps "save"');
    rule.saving(this.shown);
    this.isTold = false;
    let isRunning = true;
    // The save isn't awaited: the clock is faked and only `pause` moves it, so waiting here could
    // last for ever. Twenty rounds of 600 ms give it 12 seconds.
    void this.page.save().finally(() => (isRunning = false));
    for (let rounds = 0; isRunning && rounds < 20; rounds++) await pause();
    this.log.push(this.page.isClosed ? 'It is stored' : 'It is not stored');
    if (isRunning) rule.breaks.push('The save does not end.');
    else if (!this.page.isClosed && !this.isTold) rule.breaks.push('Nothing was stored, and nobody said why.');
    else await this.look();
  }

  /** On the way of each request the colleague may be quicker, and the network may fail. */
  private send(address: string): { fate: Fate; worked: (isDone: boolean) => void } {
    const { random, rule, screen } = this;
    const isStore = address.includes(screen.store);
    if (!isStore && !address.includes(screen.read)) return { fate: 'answered', worked: () => undefined };
    const isCalm = this.isQuiet || !this.page.isOpen();
    // The colleague's store comes before `before` is read, so it isn't taken for a result of this
    // request.
    if (!isCalm && random.chance(0.1)) this.change();
    const fate = isCalm || random.chance(0.7) ? 'answered' : random.pick<Fate>(['lost', 'answer lost', 'refused']);
    this.log.push(`  ${isStore ? 'store' : 'read'}: ${fate}`);
    const before = this.stored;
    if (isStore && fate.endsWith('lost')) rule.losing(before.fields, this.shown.fields);
    const worked = (isDone: boolean): void => {
      if (!isDone) this.log.push('  refused');
      // A store counts by what the server did, whatever the fate of its answer; a read counts only
      // if it was answered.
      if (isDone && isStore) {
        const after = this.stored;
        this.log.push(`  stored now: ${list(after.fields, differing(before.fields, after.fields))}`);
        rule.storing(before, after);
      } else if (isDone && fate === 'answered') {
        rule.reading(before);
        // After fresh data the same question may rightly come again.
        if (this.isNew) this.decided = undefined;
        this.isNew = false;
      }
    };
    return { fate, worked };
  }

  private answerQuestions(): void {
    const { random, rule, log, screen } = this;
    const tell = async (text: string): Promise<void> => {
      log.push(`  told: ${text}`);
      this.isTold = true;
      if (text.startsWith('审批已锁定此记录')) rule.telling(Object.keys(this.shown.fields), this.stored.fields, false);
      // The message lists headings joined by `、`; each becomes a row without values, and
      // `fieldsOf` finds its fields. Without a match `locked` stays undefined.
      const [, locked] = /^已(?:被锁定|采用已存的)，修改没有保存：(.*)$/.exec(text) ?? [];
      if (locked)
        rule.telling(this.fieldsOf(locked.split('、').map((heading) => ({ heading }))), this.stored.fields, false);
    };
    for (const kind of ['info', 'success', 'warn', 'error']) alert[kind] = tell;
    alert['confirm'] = async (question: string) => {
      // At the end every question is confirmed, since a refusal could keep the save from
      // succeeding.
      const isConfirmed = this.isQuiet || random.chance(0.7);
      log.push(`  asked: ${question} ${isConfirmed}`);
      this.isTold ||= !isConfirmed;
      return isConfirmed;
    };
    alert['decide'] = async (_header: string, question: string) => {
      // `undefined` is a user who leaves the question undecided; at the end he has to choose.
      const decision = random.pick(['mine', 'theirs', ...(this.isQuiet ? [] : [undefined])]);
      log.push(`  asked: ${question.replaceAll('\n', ' ')} ${decision}`);
      if (!this.isChanged) rule.breaks.push('There was a question, and nobody else had changed the record.');
      if (question === this.decided) rule.breaks.push('The same question came again.');
      if (decision) this.decided = question;
      // One match is three lines: the heading in brackets, the stored text and the entered one.
      const texts = question.matchAll(/【(.+?)】\n已存的：(.*)\n我填写的：(.*)/g);
      const rows = [...texts].map(([, heading, stored, entered]) => ({ heading, stored, entered }));
      const named = this.fieldsOf(rows);
      const isMine = decision === 'mine';
      const following = isMine ? [] : named.flatMap((field) => Object.keys(screen.follows?.(field, '') ?? {}));
      // The named fields are reported with the values of the chosen side: as shown for `mine`, as
      // stored for `theirs`. With `theirs` go the fields that follow from them, such as the sum of
      // the charges.
      if (decision) rule.telling([...named, ...following], (isMine ? this.shown : this.stored).fields, isMine, named);
      this.isTold ||= !decision;
      return decision;
    };
  }

  /** The fields behind rows that the user was told of. */
  private fieldsOf(told: readonly Told[]): string[] {
    const { page, screen } = this;
    // Both sides are needed: a cargo line that one of them removed has keys only on the other.
    const all = new Set([this.shown, this.stored].flatMap(({ fields }) => Object.keys(fields)));
    const rows = rowsOf(page.kivDynamicForm.items());
    return told.flatMap((row) => {
      const own = rows.filter(({ title }) => page.l(title) === row.heading);
      const fields = own.flatMap(({ field, fields = [] }) => [field!, ...fields]);
      return [...fields, ...[...all].filter((field) => screen.isAbout?.(row, field, page))];
    });
  }
}

const list = (record: Fields, fields: readonly string[]): string =>
  fields.map((field) => `${field} "${record[field] ?? ''}"`).join(', ') || 'nothing';

/**
 * Plays `RUNS` runs. Of the broken ones the first are told with all their steps, as many as `SHOWN` says, and with their
 * seeds: `SEED` plays one of them again.
 */
export async function playAll<P extends Page>(screen: Screen<P>): Promise<void> {
  const { SEED, RUNS = '300' } = process.env;
  const seeds = SEED ? [Number(SEED)] : Array.from({ length: Number(RUNS) }, (_, index) => index + 1);
  const broken: string[] = [];
  for (const seed of seeds) {
    // This goes by the seed and not by a count, so a run played alone by its `SEED` does it too.
    if (seed % 50 === 0) nextClerk();
    const run = new Run(screen, seed);
    const breaks = await run.play();
    if (breaks.length) broken.push([`SEED=${seed}`, ...run.log, ...breaks.map((fault) => '=> ' + fault)].join('\n'));
  }
  const shown = broken.slice(0, Number(process.env['SHOWN'] ?? 3)).join('\n\n');
  // Thrown only after the last seed, so the number covers all runs.
  if (broken.length) throw new Error(`${broken.length} of ${seeds.length} runs broke the rule.\n\n${shown}`);
}
