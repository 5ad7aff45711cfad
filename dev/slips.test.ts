/*
 * Tries on each page in `forms` whether an entry that is taken back leaves the form as it was.
 * `open` builds the page afresh and makes the given entries, `possible` reads from its rows what
 * could be entered now, and `enter` writes one entry and waits for what it sets off. They share
 * `fixture` and `form`, which `open` replaces, so it has to run before the other two. Differences
 * are gathered as text and compared with an empty list at the end, so one failure tells them all.
 */
import type { Type } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import type { KivFormElement } from '@kiv/form/definition';
import { optionsOf, rowsOf } from '@kiv/form/elements';
import type { KivFormGroup } from '@kiv/form/form-group';
import type { KivFormPageBase } from '@kiv/form/form-page-base';
import { isAlike, ofAll, type Values } from '@kiv/form/values';
import { isDate, readDate } from '@platform/date';
import { userConfiguration } from '@platform/framework/user-configuration';
import { forms } from './form-pages';
import { calm, setUp } from './two-people/client';

/** What can be entered in a row, as its control writes it. */
function entriesOf({ field, fields = [], options, params, parts = [], type, ...row }: KivFormElement): Values[] {
  const entries = (...values: unknown[]): Values[] => values.map((value) => ({ [field!]: value }));
  if (parts.length) return parts.flatMap(entriesOf);
  if (!field) return [];
  // Five choices at most: entries are tried in pairs, so the time grows with the square of their
  // number.
  if (options) return entries(...optionsOf({ ...row, options }).map(({ value }) => value)).slice(0, 5);
  if (type === 'number') return entries(7, 12345, null);
  if (type === 'checkbox' || /(Arrived|Departed)$/.test(field)) return entries(true, false);
  if (Array.isArray(params)) return params.flatMap(({ values }) => values ?? []);
  if (/Time|Date/.test(field)) return entries(readDate('2026-02-03T04:05:00Z'));
  return fields.length ? [] : entries('甲', '');
}

/** Where several pay, or a driver has no name, nothing is written: what a slip has made stays. */
const nothingFollows = ['paymentMode', 'outsourcingPaymentMode', 'driverName'];

const isOther = (a: unknown, b: unknown): boolean => !isAlike(a, b) && !(isDate(a) && isDate(b) && a.isSame(b, 'hour'));
const tell = (values: Values): string =>
  Object.entries(values)
    .map(([field, value]) => `${field} ${isDate(value) ? value.toISOString() : (value ?? 'empty')}`)
    .join(', ');

// After any one entry anything else is entered and taken back.
it.each(forms)('a slip in %s leaves no trace', { timeout: 60_000 }, async (name, load, inputs) => {
  userConfiguration.localization.values = { Nuv: {} };
  const page = ((await load()) as Record<string, Type<KivFormPageBase<object>>>)[name];
  await setUp(page);
  let fixture: ComponentFixture<KivFormPageBase<object>> | undefined;
  let form: KivFormGroup;
  /** What follows may take its time, as a driver's initials do. */
  const enter = async (entry: Values): Promise<void> => {
    form.enter(entry);
    await fixture!.componentInstance.kivDynamicForm.settle();
  };
  const open = async (...entries: Values[]): Promise<void> => {
    fixture?.destroy();
    fixture = TestBed.createComponent(page);
    for (const [input, value] of Object.entries({ recordId: 1, ...inputs }))
      fixture.componentRef.setInput(input, value);
    fixture.detectChanges();
    await calm();
    form = fixture.componentInstance.kivDynamicForm.form;
    for (const entry of entries) await enter(entry);
  };
  const possible = (): Values[] =>
    rowsOf(fixture!.componentInstance.kivDynamicForm.elements())
      .filter(({ readonly, disabled, invisible }) => !readonly && !disabled && !invisible)
      .flatMap(entriesOf)
      .filter((entry) => Object.keys(entry).some((field) => isOther(entry[field], form.get(field))));

  const traces: string[] = [];
  await open();
  // The empty entry tries the slips on the untouched form. The inner loop asks `possible` again,
  // because `first` may open or close rows.
  for (const first of [{}, ...possible()]) {
    await open(first);
    // After `{ paymentMode: 0 }`, say, slips in `paymentMode` are left out; after `{ paymentMode:
    // 1 }` they are tried.
    const silent = nothingFollows.filter((field) => field in first && !first[field]);
    for (const slip of possible().filter((entry) => !silent.some((field) => field in entry))) {
      const before = form!.current();
      // Only the slip's own fields are put back. What it set elsewhere has to go by itself.
      const back = ofAll(Object.keys(slip), before);
      await enter(slip);
      await enter(back);
      const after = form!.current();
      const changed = Object.keys({ ...before, ...after }).filter((field) => isOther(before[field], after[field]));
      if (!changed.length) continue;
      const steps = [first, slip, back].map(tell).join(' → ');
      traces.push(`${steps}: ${tell(ofAll(changed, after))} in place of ${tell(ofAll(changed, before))}`);
      // The trace would otherwise be the start of the next slip, and the steps told for that one
      // wouldn't lead there.
      await open(first);
    }
  }
  fixture!.destroy();
  expect(traces).toEqual([]);
});
