// Fails when what the phone must load before the first bill has grown too large.
import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { bin, root } from './install.mjs';
import { ensureBrowser, findBrowser } from './browser.mjs';

/** A quarter more than an empty client of the same framework with one list (143 kB). */
const LIMIT_KB = 179;
const port = process.env.PORT ?? '4211';
const address = 'http://localhost:' + port;

ensureBrowser();
const { chromium } = await import('@playwright/test');
const browser = await chromium.launch({ executablePath: findBrowser() });
const server = spawn(process.execPath, [bin.tsx, 'dev/server.ts'], {
  cwd: root,
  env: { ...process.env, PORT: port },
});
try {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  await context.addCookies([{ url: address, name: 'Abp.AuthToken', value: 'token-admin' }]);
  const page = await context.newPage();
  // The client loads more as soon as the first bill stands: that doesn't count.
  await page.addInitScript(() => {
    const watch = () => {
      if (!document.querySelector('app-bill-card')) return requestAnimationFrame(watch);
      window.firstBill = performance.now();
    };
    watch();
  });
  for (let tries = 0; tries < 50 && !(await page.goto(address).catch(() => null)); tries++)
    await page.waitForTimeout(200);
  await page.waitForFunction(() => window.firstBill);

  const files = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter((entry) => entry.startTime < window.firstBill)
      .map((entry) => new URL(entry.name).pathname),
  );
  const code = files.filter((file) => /\.(js|css)$/.test(file));
  const size = code.reduce((sum, file) => sum + gzipSync(readFileSync(root + 'dist' + file)).length, 0) / 1000;
  console.log(`Before the first bill: ${size.toFixed(0)} kB compressed in ${code.length} files (limit ${LIMIT_KB} kB)`);
  if (size > LIMIT_KB) process.exitCode = 1;
} finally {
  await browser.close();
  server.kill();
}
