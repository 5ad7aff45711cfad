/*
 * Draws a settlement card over a stub page that grants exactly one right, clicks every span in it
 * and compares the calls that reached the stub. This ties each button to its right and to its
 * side.
 */
import { TestBed } from '@angular/core/testing';
import { resetUserConfiguration, userConfiguration } from '@platform/framework/user-configuration';
import { SettlementCardComponent } from './settlement-card.component';
import { sides, type Side } from './settlement-sides';

/**
 * Both sides have something recorded and something open, so that the right alone decides which
 * buttons appear.
 */
const settlement = { receivableAmount: 100, received: 40, unreceived: 60, payableAmount: 100, paid: 40, unpaid: 60 };

it.each([
  ['Settlements', []],
  ['Incomes', ['list receivableAmount']],
  ['Incomes.Create', ['record receivableAmount']],
  ['Outgoes', ['list payableAmount']],
  ['Outgoes.Create', ['record payableAmount']],
])('with the right on %s a card of a settlement can %j', (right, expected) => {
  onTestFinished(resetUserConfiguration);
  userConfiguration.localization.values = { Nuv: {} };
  const done: string[] = [];
  const page = {
    // Compares the full name, so Incomes.Create does not bring Incomes with it.
    isGranted: (name: string) => name === 'Pages.Tenant.' + right,
    sidesOf: () => sides,
    about: () => [],
    showRecorded: (_row: unknown, { amount }: Side) => done.push('list ' + amount),
    settle: (_row: unknown, { amount }: Side) => done.push('record ' + amount),
    openRecord: () => undefined,
    ladder: { steps: () => [] },
  };
  const fixture = TestBed.createComponent(SettlementCardComponent);
  fixture.componentRef.setInput('row', { settlement });
  fixture.componentRef.setInput('page', page);
  fixture.detectChanges();
  // Spans without a button are clicked too; they must add nothing to the calls.
  for (const part of (fixture.nativeElement as HTMLElement).querySelectorAll('span')) part.click();
  expect(done).toEqual(expected);
});
