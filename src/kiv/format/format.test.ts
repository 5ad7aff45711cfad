import { TestBed } from '@angular/core/testing';
import { setDefaultTimeZone } from '@platform/date';
import { mergeUserConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { DateFormatPipe, MomentFormatPipe } from './date.pipes';
import { KivMonetaryPrecisionPipe, KivPercentPrecisionPipe } from './precision.pipes';
import { round, type Amount } from './round';

describe('formats', () => {
  const settings = (values: Record<string, string>) => mergeUserConfiguration({ setting: { values } });
  afterEach(() => {
    resetUserConfiguration();
    setDefaultTimeZone(undefined);
  });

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

  it("rounds by the tenant's setting, and not at all without one", () => {
    settings({ 'TenantSettingNames.MonetaryPrecision': '2' });
    const money = TestBed.inject(KivMonetaryPrecisionPipe);
    expect([money.transform(10.126), money.transform(10.126, 0)]).toEqual([10.13, 10]);
    const percent = TestBed.inject(KivPercentPrecisionPipe);
    expect([0.125, null, undefined].map((value) => percent.transform(value))).toEqual(['12.5%', '0%', '']);
    expect([percent.transform(0.1234567, 2), percent.transform(0.5, 0)]).toEqual(['12.35%', '50%']);
  });

  it("shows times in the tenant's zone and format", () => {
    setDefaultTimeZone('Asia/Shanghai');
    settings({ 'TenantSettingNames.MomentFormat': 'YYYY/MM/DD HH:mm' });
    const pipe = TestBed.inject(MomentFormatPipe);
    const time = '2024-02-29T20:05:00Z';
    expect([pipe.transform(time), pipe.transform(time, 'MM-DD')]).toEqual(['2024/03/01 04:05', '03-01']);
    expect([null, undefined, '', 0].map((value) => pipe.transform(value))).toEqual([null, undefined, '', 0]);
    const date = TestBed.inject(DateFormatPipe);
    expect([date.transform(time, 'YYYY-MM-DD'), date.transform(undefined, 'YYYY-MM-DD')]).toEqual(['2024-03-01', '']);
  });
});
