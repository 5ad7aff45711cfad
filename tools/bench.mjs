// Prints how long a list of 1,000 bills takes from the answer's bytes to its records, as a multiple of JSON.parse.
import { chromium } from '@playwright/test';
import { build } from 'esbuild';
import { ensureBrowser, findBrowser } from './browser.mjs';
import { root } from './install.mjs';

/** Runs in the page: the client's own way through its HTTP pipeline, with the answer in the place of the network. */
const source = `
  import '@angular/compiler';
  import * as http from '@angular/common/http';
  import { createApplication } from '@angular/platform-browser';
  import { firstValueFrom, of } from 'rxjs';
  import { BillListDto } from '@api/waybills/bill-records';
  import { BillServiceProxy } from '@api/waybills/bill-service';
  import { NetworkAwareHttpInterceptor } from './src/app/shell/http/network-aware-http-interceptor';
  import { rawBodyInterceptor } from './src/app/shell/http/raw-body.interceptor';

  const values = (index) => Object.fromEntries(Object.entries(BillListDto.fields).map(([name, field], at) => [
    name,
    field.read ? (at % 2 ? '2026-03-0' + (1 + (index % 9)) + 'T08:15:20+08:00' : null) : [null, '上海市青浦区', index * 1.5, true][at % 4],
  ]));
  const result = { totalCount: 1000, items: Array.from({ length: 1000 }, (_, index) => values(index)) };
  const text = JSON.stringify({ __abp: true, success: true, result });
  const headers = new http.HttpHeaders({ 'Content-Type': 'application/json; charset=utf-8' });
  const answer = new http.HttpResponse({ headers, body: new TextEncoder().encode(text).buffer });
  const { injector } = await createApplication({
    providers: [
      http.provideHttpClient(http.withInterceptorsFromDi(), http.withInterceptors([rawBodyInterceptor])),
      { provide: http.HTTP_INTERCEPTORS, useClass: NetworkAwareHttpInterceptor, multi: true },
      { provide: http.HttpBackend, useValue: { handle: () => of(answer) } },
    ],
  });
  const bills = injector.get(BillServiceProxy);
  window.work = { parse: () => JSON.parse(text), read: () => firstValueFrom(bills.getBills(null)) };
`;
const bundle = await build({
  stdin: { contents: source, resolveDir: root },
  tsconfig: root + 'tsconfig.json',
  bundle: true,
  format: 'esm',
  write: false,
});

ensureBrowser();
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const page = await browser.newPage();
  // A page without an address has no cookies to read.
  await page.route('http://bench/', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto('http://bench/');
  await page.addScriptTag({ type: 'module', content: bundle.outputFiles[0].text });
  await page.waitForFunction(() => window.work);
  const { parse, read } = await page.evaluate(async () => {
    // Medians of many runs in turn: single ones say little on a shared machine.
    const times = { parse: [], read: [] };
    for (let round = 0; round < 50; round++) {
      for (const [name, work] of Object.entries(window.work)) {
        const start = performance.now();
        await work();
        times[name].push(performance.now() - start);
      }
    }
    return Object.fromEntries(Object.entries(times).map(([name, all]) => [name, all.sort((a, b) => a - b)[25]]));
  });
  console.log(`JSON.parse ${parse.toFixed(1)} ms, records ${read.toFixed(1)} ms: ${(read / parse).toFixed(2)} times`);
} finally {
  await browser.close();
}
