/*
 * Covers the path of a record without a station through shown, init and a renewed choice of none.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { Stations, noneStationId } from './stations';

// The null id becomes -1 on loading. Entering -1 again must neither empty 珠海 nor count as a
// change, since placeOf yields undefined for handwritten places.
test('a record without a station keeps its written place, also when none is chosen again', () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), KivDynamicForm] });
  const form = TestBed.inject(KivDynamicForm);
  const stations = TestBed.runInInjectionContext(() => new Stations(form, ['end']));
  form.form.load(stations.shown({ endStationId: null, endPlace: '珠海' }));
  stations.init();
  expect(form.values.endStationId).toBe(noneStationId);
  form.form.enter({ endStationId: noneStationId });
  expect([form.values.endPlace, form.form.hasChanges]).toEqual(['珠海', false]);
});
