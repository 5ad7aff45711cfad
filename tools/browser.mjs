import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { bin, run } from './install.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** A Chromium on this machine: the one in CHROMIUM, on the path, or installed by the test runner. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = folders.flatMap((folder) => names.map((name) => join(folder, name))).find((file) => existsSync(file));
  return found ?? (existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined);
}

/** Installs one where there is none: from the system's packages where that is possible, else the test runner's own. */
export function ensureBrowser() {
  if (findBrowser()) return;
  console.log('Installing a browser for the tests …');
  const root = process.getuid?.() === 0;
  const apt = (...args) => (root ? run('apt-get', args) : run('sudo', ['-n', 'apt-get', ...args]));
  if (existsSync('/usr/bin/apt-get') && apt('update', '-qq') === 0) apt('install', '-y', '-qq', 'chromium');
  if (!findBrowser()) run(process.execPath, [bin.playwright, 'install', '--with-deps', 'chromium']);
  if (!findBrowser()) {
    console.error('No browser found. Install Chromium or Chrome, or name one in the variable CHROMIUM.');
    process.exit(1);
  }
}
