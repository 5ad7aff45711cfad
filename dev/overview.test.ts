/*
 * Compares the count on each overview tile with the total of the list that the tile leads to, per
 * branch and for both choices of side. Two trips are saved first, then the tiles are asked one by
 * one and their lists created with the tile's query parameters. Both sides are collected by tile
 * name and compared at the end.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, Router } from '@angular/router';
import { firstValueFrom, of } from 'rxjs';
import { KivBranch } from '@core/branch';
import { TenantSettings } from '@core/tenant-settings';
import { periodOf } from '@kiv/format/period';
import type { KivListPageBase } from '@kiv/list/list-page-base';
import { overviewTiles } from '../src/app/main/business-overview/overview-tiles';
import { screens } from '../src/app/main/screens';
import { branches } from './sample/branches';
import { pause, setUp } from './two-people/client';
import { ask, nextClerk } from './two-people/server';

// Every screen of the menu loads here: on a busy machine that takes its time.
vi.setConfig({ testTimeout: 30_000 });

type List = KivListPageBase<object>;

/**
 * Two trips beside those of the samples: one starts at station 3, the other ends at station 1.
 */
const trips = [
  { branchId: 3, startingStationId: 3, transportationServiceType: 3 },
  { branchId: 2, endStationId: 1, transportationServiceType: 2 },
];

// Whoever taps a figure wants to see what is behind it. A stock counts its bills, and lists each cargo.
it.each(branches.flatMap(({ name }) => [false, true].map((esQuery) => ({ name, esQuery }))))(
  'at $name the tiles count what their lists hold, when the end station’s side is chosen: $esQuery',
  async ({ name, esQuery }) => {
    // The lists share this one route object. Its queryParams are replaced for each tile before the
    // list is created, because a list reads them from the injected route.
    const route = { queryParams: of({}), snapshot: { data: {} } };
    TestBed.configureTestingModule({ providers: [{ provide: ActivatedRoute, useValue: route }] });
    const pages: Record<string, Type<List>> = {};
    for (const { path, shows } of screens) {
      pages[path] = (shows.component ?? (await shows.loadComponent!())) as Type<List>;
      // With an empty template only the logic of the list runs, without its child components. The
      // override must come before the page is first created.
      TestBed.overrideComponent(pages[path], { set: { template: '', imports: [], styles: [] } });
    }
    nextClerk();
    await setUp(pages['bills']);
    const common = { transportationName: '沪A·D8826', operationTime: '2026-01-09T08:00:00Z' };
    for (const trip of trips) ask('Transportation/CreateOrUpdateTransportation', { ...common, ...trip });

    const kivBranch = TestBed.inject(KivBranch);
    kivBranch.current = kivBranch.all.find((branch) => branch.name === name);
    const days = periodOf({}, 'operationTime', TestBed.inject(TenantSettings).querySpan);
    const counted: Record<string, unknown> = {};
    const listed: Record<string, unknown> = {};
    for (const tile of TestBed.runInInjectionContext(overviewTiles)) {
      // These tiles go into neither record, so the comparison leaves them out.
      if (/Stock|Agent/.test(tile.name)) continue;
      const figures = await firstValueFrom(tile.ask({ branchId: kivBranch.current!.id, esQuery, ...days }));
      counted[tile.name] = (figures as { count: number }).count;
      // The router turns the parameters into strings and drops those that are null or undefined,
      // so the list gets them as it would from an address.
      const address = TestBed.inject(Router).createUrlTree([], { queryParams: tile.queryParams?.(esQuery) });
      route.queryParams = of(address.queryParams);
      const list = TestBed.createComponent(pages[tile.path]);
      list.detectChanges();
      await pause();
      await pause();
      listed[tile.name] = list.componentInstance.kivListManger.totalCount();
    }
    // Comparing whole records shows in one failure which tiles differ, with both counts.
    expect(counted).toEqual(listed);
  },
);
