/*
 * Checks the region helpers without any component: the tree built from the bundled lists, the
 * codes and text read from a form, the path at which the picker opens, and the values written
 * back. Most cases start from one complete region with a street and change a single level, so a
 * failure points to that level.
 */
import { KivFormGroup } from '@kiv/form/form-group';
import { buildTree, cityData, pathOf, type Region } from './region-data';
import { codesOf, getCityValueStr, regionValues } from './region-value';

const street = { streetCode: '330106001', streetName: '北山街道' };
const noStreet = { streetCode: null, streetName: null };
const westLake = {
  provinceCode: '33',
  provinceName: '浙江省',
  cityCode: '3301',
  cityName: '杭州市',
  countyCode: '330106',
  countyName: '西湖区',
  ...street,
};

function formOf(value: object): KivFormGroup {
  const form = new KivFormGroup();
  form.load(value);
  return form;
}

describe('regions', () => {
  it('are the whole list', async () => {
    const provinces = await cityData();
    const cities = provinces.flatMap(({ children }) => children);
    const counties = cities.flatMap(({ children }) => children);
    // These totals are those of the bundled JSON files and have to follow when the lists are
    // changed.
    expect([provinces.length, cities.length, counties.length]).toEqual([31, 343, 3004]);
    expect(provinces[0].$citiesObj['1101'].$areasObj['110105']).toEqual({ label: '朝阳区', value: '110105' });
  });

  // Reading stops at the first level without a code, and null and '' both count as missing. With
  // cityCode '' the county code 330106 is still in the form but is left out, and so are the names
  // from the city down.
  it.each([
    [{}, [], ''],
    [westLake, ['33', '3301', '330106'], '浙江省-杭州市-西湖区'],
    [{ ...westLake, countyCode: null }, ['33', '3301'], '浙江省-杭州市'],
    [{ ...westLake, cityCode: '' }, ['33'], '浙江省'],
    [{ ...westLake, provinceCode: null }, [], ''],
  ])('%j is shown as far as its codes go', (value, codes, text) => {
    const form = formOf(value);
    expect(codesOf(form)).toEqual(codes);
    expect(getCityValueStr(form)).toBe(text);
  });

  // Each missing or unknown code falls back to the first region of its level. In ['33', '1101']
  // the city exists, but under another province, so the first city of 33 is taken.
  it.each([
    [[], '北京市-市辖区-东城区'],
    [['33', '3301', '330106'], '浙江省-杭州市-西湖区'],
    [['33', '3301'], '浙江省-杭州市-上城区'],
    [['33', '1101'], '浙江省-杭州市-上城区'],
    [['99'], '北京市-市辖区-东城区'],
  ])('the picker opens for %j at %s', async (codes, names) => {
    expect(
      pathOf(await cityData(), codes)
        .map((region) => region?.label)
        .join('-'),
    ).toBe(names);
  });

  it('a city without counties has an empty last column', () => {
    const provinces = buildTree(
      [{ code: '44', name: '广东省' }],
      [{ code: '4419', name: '东莞市', provinceCode: '44' }],
      [],
    );
    expect(pathOf(provinces, [])).toEqual([provinces[0], provinces[0].children[0], undefined]);
  });

  // The street depends on the county code alone: 330106 again leaves the street fields out of the
  // values, while 330108 or no county sets them to null.
  it.each<[string, Region | undefined, object]>([
    ['the same county keeps the street', { value: '330106', label: '西湖区' }, street],
    ['another county clears it', { value: '330108', label: '滨江区' }, { countyName: '滨江区', ...noStreet }],
    ['no county clears it', undefined, { countyCode: null, countyName: null, ...noStreet }],
  ])('%s', (_, county, expected) => {
    const form = formOf(westLake);
    // `regionValues` compares with the county still in the form, so it has to run before the
    // patch.
    form.patch(regionValues(form, [{ value: '33', label: '浙江省' }, { value: '3301', label: '杭州市' }, county]));
    expect(form.current()).toMatchObject({ provinceCode: '33', cityName: '杭州市', ...expected });
  });
});
