/*
 * Checks which main menu entries are shown for different sessions, rights and features, and how
 * children decide about their parent. The cases go through one helper that provides the session,
 * grants the rights, merges the configuration and returns the visible names. The user
 * configuration outlives a single test, so it is reset after each one.
 */
import { TestBed } from '@angular/core/testing';
import { AppSessionService } from '@core/session';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { AppNavigation, NavMenuItem } from './app-navigation';

/** One entry for each kind of condition: a right, with one feature or with two, or nothing at all. */
const kinds = ['Warehouses', 'Bills', 'Offers', 'SettlementBills', 'SettlementTransportations', 'Settings'];

function menu(session: object, configuration: object): string[] {
  TestBed.configureTestingModule({ providers: [{ provide: AppSessionService, useValue: session }] });
  const navigation = TestBed.inject(AppNavigation);
  const { items } = navigation.getMenu();
  // Each right that the menu names is granted, so an entry missing from the result was stopped by
  // the session or a feature, not by a right.
  const permissions = Object.fromEntries(items.map((item) => [item.permissionName, 'true']));
  mergeUserConfiguration({ auth: { allPermissions: permissions, grantedPermissions: permissions } });
  mergeUserConfiguration(configuration);
  const shown = items.filter((item) => navigation.showMenuItem(item)).map(({ name }) => name);
  // Filtering the sample list gives its order, not the menu's, and ignores entries outside it.
  return kinds.filter((kind) => shown.includes(kind));
}
/**
 * features('Bill') yields the key 'App.BillFeature' with the value 'True'. The case with 'TRUE'
 * shows that the spelling must match exactly.
 */
const features = (...names: string[]): object => ({
  features: { allFeatures: Object.fromEntries(names.map((name) => [`App.${name}Feature`, { value: 'True' }])) },
});
const user = { userName: 'x' };

describe('the main menu', () => {
  afterEach(resetUserConfiguration);

  it.each([
    [
      'a tenant with two features',
      { user, tenant: {} },
      features('Settlement', 'Bill'),
      ['Warehouses', 'Bills', 'SettlementBills', 'Settings'],
    ],
    [
      'a feature that is only nearly on',
      { user, tenant: {} },
      { features: { allFeatures: { 'App.BillFeature': { value: 'TRUE' } } } },
      ['Warehouses', 'Settings'],
    ],
    ['a host user who skips features', { user }, { multiTenancy: { ignoreFeatureCheckForHostUsers: true } }, kinds],
    ['a visitor', {}, features('Bill'), ['Settings']],
  ])('is right for %s', (_name, session, configuration, expected) => {
    expect(menu(session, configuration)).toEqual(expected);
  });

  const entry = (right: string, ...items: NavMenuItem[]) => new NavMenuItem('', right, '', '', items);
  const [granted, open] = [entry('Pages.Tenant.Bills'), entry('')];

  it.each([
    ['a granted child', [open, granted], true],
    ['children without a right', [open], false],
    ['the first child that has children itself', [entry('', open), granted], false],
  ])('%s decides about an entry with children', (_name, children, expected) => {
    // Called for its side effects: it provides the session and grants the rights, on which the
    // granted child depends. In the third case the first child has a child without a right, so the
    // answer is false before the granted sibling is reached.
    menu({ user, tenant: {} }, {});
    expect(TestBed.inject(AppNavigation).showMenuItem(entry('', ...children))).toBe(expected);
  });
});
