/*
 * Runs each right of a ladder by itself: a user who holds just that one gets a single enabled
 * button, on a card as well as in a detail, and a click on it sends the matching request. The
 * ladder is real and shared by both components; the dialogs and the service are replaced, and the
 * service writes down its calls.
 */
import { TestBed } from '@angular/core/testing';
import { addIcons } from 'ionicons';
import { checkmarkOutline, closeOutline } from 'ionicons/icons';
import { of } from 'rxjs';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { resetUserConfiguration, userConfiguration } from '@platform/framework/user-configuration';
import { KivLadder, type Checkable } from './ladder';
import { KivLadderButtonsComponent } from './ladder-buttons.component';
import { KivLadderRowsComponent } from './ladder-rows.component';

/**
 * All flags are there as booleans, because `KivLadderRowsComponent` leaves out a step whose flag
 * is anything else.
 */
const untaken = { isChecked: false, isApproved1: false, isApproved2: false, isApproved3: false };
/**
 * Each state contains the one before, since the approvals build on one another.
 */
const first = { isApproved1: true };
const second = { ...first, isApproved2: true };
const third = { ...second, isApproved3: true };

// The right, the steps taken already, and the request expected: operation, record id, and for
// approvals the level and whether it is given or taken back.
it.each<[string, Checkable, unknown[]]>([
  ['Check', {}, ['check', 7]],
  ['Uncheck', { isChecked: true }, ['uncheck', 7]],
  ['Approve1', {}, ['approve', 7, 1, true]],
  ['Approve2', first, ['approve', 7, 2, true]],
  ['Approve3', second, ['approve', 7, 3, true]],
  ['Disapprove1', first, ['approve', 7, 1, false]],
  ['Disapprove2', second, ['approve', 7, 2, false]],
  ['Disapprove3', third, ['approve', 7, 3, false]],
])('whoever may only %s can do that and nothing else', async (right, steps, sent) => {
  // Registered before the configuration is changed, so it is reset even if the test fails halfway.
  onTestFinished(resetUserConfiguration);
  const rights = ['Check', 'Uncheck', ...[1, 2, 3].flatMap((level) => [`Approve${level}`, `Disapprove${level}`])];
  const named = (names: string[]) => Object.fromEntries(names.map((name) => ['Pages.Tenant.Bills.' + name, 'true']));
  // All eight rights exist, but one is granted; the others must count as refused.
  userConfiguration.auth = { allPermissions: named(rights), grantedPermissions: named([right]) };
  userConfiguration.localization.values = { Nuv: {} };
  TestBed.configureTestingModule({
    providers: [
      { provide: KivAlertService, useValue: { confirm: async () => true } },
      { provide: KivToastService, useValue: { success: async () => undefined } },
    ],
  });

  addIcons({ checkmarkOutline, closeOutline });
  const requests: unknown[][] = [];
  const send =
    (operation: string) =>
    (...args: unknown[]) => {
      // Noted at the call itself, whether or not anybody subscribes to the result.
      requests.push([operation, ...args]);
      return of(null);
    };
  const service = { check: send('check'), uncheck: send('uncheck'), approve: send('approve') };
  const kind = { entity: 'Bill', number: () => '', amounts: () => [], service };
  // The injection context lets the ladder call `inject` although it is made with `new`.
  const ladder = TestBed.runInInjectionContext(() => new KivLadder<Checkable>(kind));
  // On a card, and in a detail or a form.
  const [button] = [KivLadderButtonsComponent, KivLadderRowsComponent].map((component) => {
    const fixture = TestBed.createComponent<object>(component);
    fixture.componentRef.setInput('ladder', ladder);
    fixture.componentRef.setInput('record', { id: 7, ...untaken, ...steps });
    fixture.detectChanges();
    // The card shows a refused step as a disabled button, the rows show none for it. Counting
    // enabled buttons fits both.
    const open = (fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('button:enabled');
    expect(open).toHaveLength(1);
    return open[0];
  });
  // The click goes to the card's button; of the rows only the number of open buttons is checked.
  button.click();
  // The confirmation is answered asynchronously, so the request comes after the click has
  // returned. Comparing the whole list also rules out a second one by then.
  await vi.waitFor(() => expect(requests).toEqual([sent]));
});
