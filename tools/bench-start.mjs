// Prints how much later than in an empty app with the same framework, kit and one list the first bill stands. Both start
// in turn on a processor slowed down four times, without their files at hand, on a fast line and on a slow one.
import { spawn } from 'node:child_process';
import { chromium } from '@playwright/test';
import { ensureBrowser, findBrowser } from './browser.mjs';
import { bin, root, run } from './install.mjs';

const rounds = Number(process.argv[2] ?? 15);
const firstPort = Number(process.env.PORT ?? 4210) + 2;
const slowLine = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 200_000 };
const apps = [
  { folder: 'dist', row: 'app-bill-card', build: ['tools/build.mjs'] },
  { folder: '.angular/empty', row: 'ion-item', build: [bin.ng, 'build', '--configuration', 'production,empty'] },
];

ensureBrowser();
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' }; // as in tools/build.mjs
for (const { build } of apps) if (run(process.execPath, [...build, '--progress=false'], { env })) process.exit(1);
const servers = apps.map((app, index) => {
  app.address = `http://localhost:${firstPort + index}`;
  const env = { ...process.env, PORT: String(firstPort + index), DIST: root + app.folder };
  return spawn(process.execPath, [bin.tsx, 'dev/server.ts'], { cwd: root, env });
});
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  for (const app of apps) await prepare(app);
  for (const [name, line] of [
    ['fast line', undefined],
    ['slow line', slowLine],
  ]) {
    const pairs = [];
    for (let round = 0; round < rounds; round++) pairs.push([await start(apps[0], line), await start(apps[1], line)]);
    const of = (read) => median(pairs.map(read));
    const ratio = of(([client]) => client.row) / of(([, empty]) => empty.row);
    console.log(
      `${name}: ${ratio.toFixed(2)} times; first bill after ${of(([client]) => client.row).toFixed(0)} ms, ` +
        `something to see after ${of(([client]) => client.paint).toFixed(0)} ms`,
    );
  }
} finally {
  await browser.close();
  for (const server of servers) server.kill();
}

/** Signs a clerk in, who has used the client before. */
async function prepare(app) {
  const context = await browser.newContext();
  const cookies = { 'Abp.AuthToken': 'token-admin', 'Abp.TenantId': '3', 'Abp.Localization.CultureName': 'zh-Hans' };
  await context.addCookies(Object.entries(cookies).map(([name, value]) => ({ url: app.address, name, value })));
  const page = await context.newPage();
  for (let tries = 0; tries < 50 && !(await page.goto(app.address).catch(() => null)); tries++)
    await page.waitForTimeout(200);
  await page.waitForTimeout(3000);
  app.storageState = await context.storageState();
  await context.close();
}

/** Each start has a process of its own, as on a phone: one that has run the same code before needn't compile it again. */
async function start({ address, row, storageState }, line) {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, storageState });
  // The browser tells when it has drawn the largest text so far: the first time that this is a row's, the row stands.
  await context.addInitScript((row) => {
    new PerformanceObserver((list) => {
      const drawn = list.getEntries().find(({ element }) => element?.closest(row));
      window.firstRow ??= drawn?.startTime;
    }).observe({ type: 'largest-contentful-paint' });
  }, row);
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await page.goto(address + '/assets/appconfig.production.json');
  await session.send('Network.clearBrowserCache');
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  if (line) await session.send('Network.emulateNetworkConditions', line);
  // Nothing of the test tool runs in the page meanwhile: its own script is large, and read on the slowed processor.
  await session.send('Page.navigate', { url: address });
  await new Promise((done) => setTimeout(done, line ? 3500 : 2000));
  await page.waitForFunction(() => window.firstRow);
  const times = await page.evaluate(() => ({
    paint: performance.getEntriesByName('first-contentful-paint')[0].startTime,
    row: window.firstRow,
  }));
  await context.close();
  return times;
}

function median(values) {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
}
