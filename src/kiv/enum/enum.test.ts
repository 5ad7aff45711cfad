/*
 * Checks how the static methods of KivEnum turn an enumeration into options, display names and
 * numbers. The texts have to be in the shared user configuration before the first lookup, because
 * the options of `Kind` are cached with their texts and serve the later tests too.
 */
import { userConfiguration, resetUserConfiguration } from '@platform/framework/user-configuration';
import { KivEnum } from './enum';
import './enum-names';

enum Kind {
  None = 0,
  Road = 1,
  Old = 2,
  Spare = 3,
  Wide = 4,
}

describe('KivEnum', () => {
  beforeAll(() => {
    // `Spare` ends in half-width brackets and is hidden, `Wide` has full-width ones and stays.
    const texts = { Road: '公路', Old: '[旧]', Spare: '备用(预留)', Wide: '宽（预留）' };
    userConfiguration.localization.values = { Nuv: texts };
  });
  afterAll(resetUserConfiguration);

  const names = (...args: Parameters<typeof KivEnum.getEnumItems>): unknown =>
    KivEnum.getEnumItems(...args).map((item) => item.displayName);

  it('offers what users may choose, in a list of its own each time', () => {
    KivEnum.getEnumItems(Kind).pop();
    KivEnum.getEnumItems(Kind)[0].displayName = 'changed';
    expect(names(Kind)).toEqual(['None', '公路', '宽（预留）']);
    expect(names(Kind, false)).toEqual(['公路', '宽（预留）']);
    expect(names(Kind, true, true)).toEqual(['None', '公路', '[旧]', '备用(预留)', '宽（预留）']);
    expect(KivEnum.getEnumItems('ChargeUnitEnum').map(({ name }) => name)).toContain('ChargeUnit1');
    expect(() => names('NoSuchEnum')).toThrow('NoSuchEnum');
  });

  // Number(null) is 0 and finds None, while Number(undefined) is NaN and finds nothing.
  it.each([
    [1, '公路'],
    ['1', '公路'],
    [null, 'None'],
    [undefined, undefined],
    [9, undefined],
  ])('names %s %s', (value, name) => {
    expect(KivEnum.getDisplayName(Kind, value)).toBe(name);
  });

  it('finds the number of a name', () => {
    expect(KivEnum.getValue(Kind, '公路')).toBe(1);
    expect(KivEnum.getDisplayNameOrValue(Kind, '公路')).toBe(1);
    expect(KivEnum.getDisplayNameOrValue(Kind, 2)).toBe('[旧]');
  });
});
