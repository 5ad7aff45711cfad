import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/browser.mjs';

/** Another one lets two working copies run their stories side by side. */
const port = Number(process.env['PORT'] ?? 4210);

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: Math.min(8, availableParallelism()), // each has a browser, which takes memory as well
  retries: process.env['CI'] ? 1 : 0, // a held-up machine doesn't stop a landing; the summary tells
  timeout: 120_000,
  expect: { timeout: 20_000 }, // on a busy machine
  reporter: process.env['PLAYWRIGHT_JSON_OUTPUT_NAME'] ? [['list'], ['json']] : 'list',
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 375, height: 667 },
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findBrowser() },
  },
  webServer: {
    command: 'node node_modules/tsx/dist/cli.mjs dev/server.ts',
    url: `http://localhost:${port}/assets/appconfig.production.json`,
    env: { ...(process.env as Record<string, string>), PORT: String(port) },
    reuseExistingServer: false,
  },
});
