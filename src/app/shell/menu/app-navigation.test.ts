import { TestBed } from '@angular/core/testing';
import { AppSessionService } from '@core/session';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { mainRoutes } from '../../main/main.routes';
import { AppNavigation } from './app-navigation';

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

  it('shows only entries that lead to a screen', () => {
    menu({ user, tenant: {} }, features('Bill', 'Offer'));
    const navigation = TestBed.inject(AppNavigation);
    navigation.initializeMenu();
    const routes = [...mainRoutes.map((route) => '/app/main/' + route.path), '/app/notifications'];
    expect(navigation.appMenuItems.length).toBeGreaterThan(2);
    for (const item of navigation.appMenuItems) expect(routes).toContain(item.route);
  });
});
