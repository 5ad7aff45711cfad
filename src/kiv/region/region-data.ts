/** A county, or what cities and provinces have in common with it. */
export interface Region {
  label: string;
  value: string;
}
export interface City extends Region {
  children: Region[];
  $areasObj: Record<string, Region>;
}
export interface Province extends Region {
  children: City[];
  $citiesObj: Record<string, City>;
}
/** A province, its city and its county. */
export type RegionPath = [province?: Region, city?: Region, county?: Region];

interface Area {
  code: string;
  name: string;
}

let tree: Province[] | undefined;

/** The provinces with their cities and counties. They come with the first use. */
export async function cityData(): Promise<Province[]> {
  const [provinces, cities, areas] = await Promise.all([
    import('../../assets/data/provinces.json'),
    import('../../assets/data/cities.json'),
    import('../../assets/data/areas.json'),
  ]);
  return (tree ??= buildTree(provinces.default, cities.default, areas.default));
}

export function buildTree(
  provinces: Area[],
  cities: (Area & { provinceCode: string })[],
  areas: (Area & { provinceCode: string; cityCode: string })[],
): Province[] {
  const index: Record<string, Province> = {};
  for (const { code, name } of provinces) index[code] = { label: name, value: code, children: [], $citiesObj: {} };
  for (const { code, name, provinceCode } of cities) {
    const city: City = { label: name, value: code, children: [], $areasObj: {} };
    index[provinceCode].children.push(city);
    index[provinceCode].$citiesObj[code] = city;
  }
  for (const { code, name, provinceCode, cityCode } of areas) {
    const county = { label: name, value: code };
    const city = index[provinceCode].$citiesObj[cityCode];
    city.children.push(county);
    city.$areasObj[code] = county;
  }
  return provinces.map(({ code }) => index[code]);
}

/** The regions with these codes; where a code is missing or unknown, the first one of its level. */
export function pathOf(provinces: Province[], codes: (string | undefined)[]): [Province?, City?, Region?] {
  const [provinceCode, cityCode = '', countyCode = ''] = codes;
  const province = provinces.find(({ value }) => value === provinceCode) ?? provinces[0];
  const city = province?.$citiesObj[cityCode] ?? province?.children[0];
  const county = city?.$areasObj[countyCode] ?? city?.children[0];
  return [province, city, county];
}
