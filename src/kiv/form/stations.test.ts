/*
 * Checks that linkStation shows a record's empty station id as noneStationId without counting that
 * as a change or blanking the written place.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { KivDynamicForm } from './dynamic-form';
import { linkStation, noneStationId, stationOptions } from './stations';

const side = { station: 'EndStation', place: 'EndPlace' };

test('a record without a station keeps its written place, also when it is read again and none is chosen again', () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), KivDynamicForm] });
  const form = TestBed.inject(KivDynamicForm);
  const record = { endStationId: null, endPlace: '珠海' };
  form.form.load(record);
  linkStation(form, side, () => stationOptions(side, [], '无', record));
  // Brings the null id back, as a second reading does; the listener from linkStation must turn it
  // into -1 again.
  form.form.accept(record);
  expect(form.entries.endStationId).toBe(noneStationId);
  form.form.enter({ endStationId: noneStationId });
  expect([form.entries.endPlace, form.form.hasChanges]).toEqual(['珠海', false]);
});
