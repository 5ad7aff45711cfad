import { TestBed } from '@angular/core/testing';
import { AppSessionService } from '@core/session';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { AppNavigation, NavMenuItem } from './app-navigation';

function menu(session: object, configuration: object): number[] {
  TestBed.configureTestingModule({ providers: [{ provide: AppSessionService, useValue: session }] });
  const navigation = TestBed.inject(AppNavigation);
  const { items } = navigation.getMenu();
  const permissions = Object.fromEntries(items.map((item) => [item.permissionName, 'true']));
  mergeUserConfiguration({ auth: { allPermissions: permissions, grantedPermissions: permissions } });
  mergeUserConfiguration(configuration);
  return items.flatMap((item, index) => (navigation.showMenuItem(item) ? [index + 1] : []));
}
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
      [1, 4, 11, 17, 18, 19, 20, 21],
    ],
    [
      'a feature that is only nearly on',
      { user, tenant: {} },
      { features: { allFeatures: { 'App.BillFeature': { value: 'TRUE' } } } },
      [1, 17, 18, 19, 20, 21],
    ],
    [
      'a host user who skips features',
      { user },
      { multiTenancy: { ignoreFeatureCheckForHostUsers: true } },
      Array.from({ length: 21 }, (_, index) => index + 1),
    ],
    ['a visitor', {}, features('Bill'), [20, 21]],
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
    menu({ user, tenant: {} }, {});
    expect(TestBed.inject(AppNavigation).showMenuItem(entry('', ...children))).toBe(expected);
  });
});
