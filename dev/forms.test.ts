/*
 * Opens the form pages and the condition drawers of the list screens as real components, and
 * checks that they come up with elements. The first test walks through the table of forms, the
 * second through the screens of the menu. Errors that a form raises only in development make these
 * tests fail.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { KivFormPageBase } from '@kiv/form/form-page-base';
import type { KivListPageBase } from '@kiv/list/list-page-base';
import type { KivQueryPageBase } from '@kiv/query/query-page-base';
import { userConfiguration } from '@platform/framework/user-configuration';
import { screens } from '../src/app/main/screens';
import { forms } from './form-pages';
import { calm, setUp } from './two-people/client';

// The stories run in a production build. What a form says only in development is heard here.
it.each(forms)('every row of %s writes what the server takes', async (name, load, inputs) => {
  userConfiguration.localization.values = { Nuv: {} }; // some definitions read texts at once
  // The module is a record of its exports, from which the name picks the page.
  const page = ((await load()) as Record<string, Type<KivFormPageBase<object>>>)[name];
  await setUp(page);
  const fixture = TestBed.createComponent(page);
  // Inputs of the table win over recordId 1: the bill page opens 1002. They must be set before the
  // first detectChanges, which initialises the page.
  for (const [input, value] of Object.entries({ recordId: 1, ...inputs })) fixture.componentRef.setInput(input, value);
  fixture.detectChanges();
  await calm();
  expect(fixture.componentInstance.isOpen()).toBe(true);
  expect(fixture.componentInstance.kivDynamicForm.elements()).not.toHaveLength(0);
});

// The overview sends its conditions one by one, the settings have none.
const lists = screens.filter(({ name }) => !['BusinessOverview', 'Settings'].includes(name));

it.each(lists)('every condition of $name is sent', async ({ shows }) => {
  // A screen has either its component at hand or a function that loads it.
  const page = (shows.component ?? (await shows.loadComponent!())) as Type<KivListPageBase<object>>;
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  await setUp(page);
  const list = TestBed.createComponent(page).componentInstance;
  const drawer = TestBed.createComponent((await list.drawer!()) as Type<KivQueryPageBase<any>>);
  drawer.componentRef.setInput('query', list.query);
  // No change detection runs on the drawer, so Angular would not call this by itself. The query
  // must be set before.
  drawer.componentInstance.ngOnInit();
  expect(drawer.componentInstance.kivDynamicForm.elements()).not.toHaveLength(0);
});
