/**
 * Fixes the numbers under which column alignment, aggregation, format and coordinate type travel
 * in JSON; memberOf carries them unchecked, so renumbering a member changes what exchanged records
 * mean.
 */
export enum AlignTypeEnum {
  None = 0,
  Left = 1,
  Center = 2,
  Right = 3,
}

export enum AggregateTypeEnum {
  None = 0,
  Sum = 1,
  Avg = 2,
  Min = 3,
  Max = 4,
}

export enum CoordinateTypeEnum {
  None = 0,
  GPS = 1,
  Baidu = 2,
  Gaode = 3,
  Tencent = 4,
}

export enum FormatTypeEnum {
  None = 0,
  Number = 1,
  Number1 = 2,
  Number2 = 3,
  Number3 = 4,
  Number4 = 5,
  Date = 6,
  Date1 = 7,
  Date2 = 8,
  Date3 = 9,
  Percent = 10,
  Percent1 = 11,
  Percent2 = 12,
  Percent3 = 13,
  Percent4 = 14,
  LongTextWarp = 15,
  LongTextWarp1 = 16,
  LongTextEllipsis = 17,
  LongTextEllipsis1 = 18,
}
