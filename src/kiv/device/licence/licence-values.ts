import { fromWallClock, inZone, type Dayjs } from '@platform/date';
import type { LicenceWords } from './ocr';

/** The fields of a record by the labels that are printed on its licence. */
type Fields = Readonly<Record<string, string>>;

/** What a licence says, to enter into the record's form. What can't be read on the picture changes nothing. */
export function licenceValues(words: LicenceWords, { texts, days }: { texts: Fields; days: Fields }) {
  const values: Record<string, string | Dayjs> = {};
  for (const [label, field] of Object.entries({ ...texts, ...days })) {
    const text = words[label]?.words ?? '';
    const value = label in days ? dayOf(text) : text.trim() && text;
    if (value) values[field] = value;
  }
  return values;
}

/** The start of a day that is written out in full, as "20190312" or "2019-03-12". */
function dayOf(text: string): Dayjs | undefined {
  const digits = /^\d{4}([-/]?)\d\d\1\d\d$/.test(text.trim()) ? text.replace(/\D/g, '') : '';
  if (!digits) return undefined;
  const day = fromWallClock(digits.replace(/(..)(..)$/, '-$1-$2'));
  return day.isValid() && inZone(day).format('YYYYMMDD') === digits ? day : undefined;
}
