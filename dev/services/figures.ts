/*
 * Rounds and adds up numeric fields of rows for the samples and services.
 */
import type { Row } from './service';

/**
 * Goes through text and back, so 5 stays 5 and not 5.00.
 */
export const round = (value: number, digits = 2): number => Number(value.toFixed(digits));

/**
 * Missing values count as 0. Rounding to three digits turns 0.1 + 0.2 into 0.3.
 */
export const sum = (rows: Row[], field: string): number =>
  round(
    rows.reduce((total, row) => total + Number(row[field] ?? 0), 0),
    3,
  );

export const sums = (rows: Row[], fields: string[]): Row =>
  Object.fromEntries(fields.map((field) => [field, sum(rows, field)]));

/** `cost1`, `cost2` and so on. */
export const numberedFields = (name: string, count: number): string[] =>
  Array.from({ length: count }, (_, index) => name + (index + 1));

export const quantities = ['numberOfPackage', 'netWeight', 'grossWeight', 'volume', 'chargeAmount'];
