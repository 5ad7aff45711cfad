// Prints how long reading 1,000 bills takes as a multiple of JSON.parse of the same text.
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'esbuild';
import { root } from './install.mjs';

const source = `
  import { PagedResultDtoOfBillListDto, BillListDto } from '@api/waybills/bill-records';
  const values = (index) => Object.fromEntries(Object.entries(BillListDto.fields).map(([name, field], at) => [
    name,
    field.read ? (at % 2 ? '2026-03-0' + (1 + (index % 9)) + 'T08:15:20+08:00' : null) : [null, '上海市青浦区', index * 1.5, true][at % 4],
  ]));
  export const text = JSON.stringify({ totalCount: 1000, items: Array.from({ length: 1000 }, (_, index) => values(index)) });
  export const read = () => PagedResultDtoOfBillListDto.fromJS(JSON.parse(text));
`;
const file = join(mkdtempSync(join(tmpdir(), 'bench-')), 'bench.mjs');
const bundle = await build({
  stdin: { contents: source, resolveDir: root },
  tsconfig: root + 'tsconfig.json',
  bundle: true,
  format: 'esm',
  write: false,
});
writeFileSync(file, bundle.outputFiles[0].text);
const { text, read } = await import(file);

/** The median of many runs: single ones say little on a shared machine. */
const median = (work) => {
  const times = Array.from({ length: 25 }, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[12];
};
median(read);
const parse = median(() => JSON.parse(text));
const records = median(read);
console.log(
  `JSON.parse ${parse.toFixed(1)} ms, records ${records.toFixed(1)} ms: ${(records / parse).toFixed(2)} times`,
);
