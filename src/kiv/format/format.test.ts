/*
 * Pins down how amounts, percentages and times are rounded, added up and written, at the borders
 * where binary fractions, empty values and time zones matter. Functions are called directly, and
 * pipes come from the injector after the tenant's settings were put in place. Settings and default
 * time zone are shared state and are reset after each test.
 */
import { TestBed } from '@angular/core/testing';
import { setDefaultTimeZone } from '@platform/date';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { DateFormatPipe, MomentFormatPipe } from './date.pipes';
import { KivMonetaryPrecisionPipe, KivMoneyPipe, KivPercentPipe, KivPercentPrecisionPipe } from './precision.pipes';
import { round, type Amount } from './round';
import { difference, sum } from './sum';
import { personAndTime } from './time';

describe('formats', () => {
  // Call it before a pipe is injected: several of them read their setting once, when they are
  // created, and would miss a later change.
  const settings = (values: Record<string, string>) => mergeUserConfiguration({ setting: { values } });
  afterEach(() => {
    resetUserConfiguration();
    setDefaultTimeZone(undefined);
  });

  // 2.675 times 100 is 267.5 and goes up to 268, but 1.005 times 100 is 100.49999999999999 and
  // goes down to 100. Halves go up also below zero, so -2.5 gives -2. Null counts as 0, while
  // undefined, an empty text and a lone minus are no amounts.
  it.each<[Amount, number, number | undefined]>([
    [12.345, 2, 12.35],
    [2.675, 2, 2.68],
    [1.005, 2, 1],
    [-2.5, 0, -2],
    [2.5, 0, 3],
    [1234, -1, 1230],
    ['3.14159', 2, 3.14],
    [null, 2, 0],
    [undefined, 2, undefined],
    ['', 2, undefined],
    ['-', 2, undefined],
    [1.23456, NaN, 1.23456],
  ])('rounds %o to %o decimals: %o', (value, decimals, expected) => {
    expect(round(value, decimals)).toBe(expected);
  });

  it.each([
    [sum([0.1, 0.2]), 0.3],
    [sum(Array(1000).fill(1234567.89)), 1234567890],
    [sum(['1.10', null, undefined, '', '-', 2]), 3.1],
    [sum([0.3, -0.1, -0.2]), 0],
    [difference(100.3, 100.1), 0.2],
    [difference(0.3, 0.1, '0.2', null), 0],
    [difference(undefined, 0.1), -0.1],
  ])('adds and takes off without a trace of binary numbers: %o is %o', (result, expected) => {
    // `toBe` tells -0 from 0. Taking 0.1 and 0.2 from 0.3 leaves about -2.8e-17, which
    // `toFixed(1)` turns into "-0.0", so `sum` has to make a plain 0 of it.
    expect(result).toBe(expected);
  });

  it('shows amounts with their unit, and fractions as percentages', () => {
    settings({ 'TenantSettingNames.MonetaryUnit': '元' });
    const money = TestBed.inject(KivMoneyPipe);
    // A 0 is an amount and gets its unit; null and an empty text give nothing, not even the unit.
    expect([12.5, '3', 0, null, ''].map((amount) => money.transform(amount))).toEqual([
      '12.5 元',
      '3 元',
      '0 元',
      '',
      '',
    ]);
    const percent = TestBed.inject(KivPercentPipe);
    const fractions = [0.12345, 0.5, 12.5, -0.1, 0, undefined];
    const texts = ['12.35%', '50%', '1,250%', '-10%', '0%', ''];
    expect(fractions.map((fraction) => percent.transform(fraction))).toEqual(texts);
  });

  it("rounds by the tenant's setting; without one amounts stay and percentages are short", () => {
    settings({ 'TenantSettingNames.MonetaryPrecision': '2' });
    const money = TestBed.inject(KivMonetaryPrecisionPipe);
    // 10.126 becomes 10.13 by the setting; decimals passed in the call win over it.
    expect([money.transform(10.126), money.transform(10.126, 0)]).toEqual([10.13, 10]);
    const percent = TestBed.inject(KivPercentPrecisionPipe);
    // No percent precision is set, so two decimals apply. Null counts as 0 here too, and only
    // undefined gives an empty text.
    expect([1 / 3, null, undefined].map((value) => percent.transform(value))).toEqual(['33.33%', '0%', '']);
    expect([percent.transform(0.1234567, 2), percent.transform(0.5, 0)]).toEqual(['12.35%', '50%']);
  });

  it("shows times in the tenant's zone and format", () => {
    setDefaultTimeZone('Asia/Shanghai');
    settings({ 'TenantSettingNames.MomentFormat': 'YYYY/MM/DD HH:mm' });
    const pipe = TestBed.inject(MomentFormatPipe);
    // 20:05 in UTC is 04:05 on the next day in Shanghai, and the day after 29 February is 1 March,
    // so a wrong zone shows in day and month as well.
    const time = '2024-02-29T20:05:00Z';
    expect([pipe.transform(time), pipe.transform(time, 'MM-DD')]).toEqual(['2024/03/01 04:05', '03-01']);
    // This pipe hands back an empty value as it came, where `DateFormatPipe` gives an empty text.
    expect([null, undefined, '', 0].map((value) => pipe.transform(value))).toEqual([null, undefined, '', 0]);
    const date = TestBed.inject(DateFormatPipe);
    expect([date.transform(time, 'YYYY-MM-DD'), date.transform(undefined, 'YYYY-MM-DD')]).toEqual(['2024-03-01', '']);
    const acts = [personAndTime('王小明', time), personAndTime(undefined, time), personAndTime('王小明', undefined)];
    // An invisible word joiner follows each hyphen of the date to keep it on one line. A missing
    // person or time takes the slash with it.
    expect(acts).toEqual(['王小明 / 2024-\u206003-\u206001 04:05:00', '2024-\u206003-\u206001 04:05:00', '王小明']);
  });
});
