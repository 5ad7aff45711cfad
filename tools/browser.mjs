import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { bin, run } from './install.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const iphoneEngine = ['WebKitWebDriver', 'xvfb-run', 'xauth'];

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find((file) => existsSync(file));

/** A Chromium on this machine: the one in CHROMIUM, on the path, or installed by the test runner. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const installed = chromium.executablePath();
  return names.map(onPath).find(Boolean) ?? (existsSync(installed) ? installed : undefined);
}

/** Whether this machine has the engine of iPhones, as Debian packs it. */
export const hasIphoneEngine = () => iphoneEngine.every(onPath);

/** Installs a browser where there is none: from the system's packages where that is possible, else the test runner's. */
export function ensureBrowser() {
  if (!findBrowser()) {
    console.log('Installing a browser for the tests …');
    installPackages('chromium');
    // What the browser needs of the system takes admin rights. Often it is there already, and the download takes none.
    if (!findBrowser() && download('--with-deps')) download();
  }
  const browser = findBrowser();
  if (!browser || !existsSync(browser)) {
    console.error('No browser found. Install Chromium or Chrome, or set the variable CHROMIUM to the path of one.');
    process.exit(1);
  }
  if (process.env.CI && !hasIphoneEngine())
    installPackages('--no-install-recommends', 'webkit2gtk-driver', 'xvfb', 'xauth');
}

const download = (...options) => run(process.execPath, [bin.playwright, 'install', ...options, 'chromium']);

function installPackages(...packages) {
  const root = process.getuid?.() === 0;
  const apt = (...args) => (root ? run('apt-get', args) : run('sudo', ['-n', 'apt-get', ...args]));
  if (existsSync('/usr/bin/apt-get') && apt('update', '-qq') === 0) apt('install', '-y', '-qq', ...packages);
}
