import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { bin, run } from './install.mjs';

/** The first one has no window to draw, and takes half the time. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const iphoneEngine = ['WebKitWebDriver', 'xvfb-run', 'xauth'];

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find((file) => existsSync(file));

/** A Chromium on this machine: the one in CHROMIUM or on the path. Without any the test runner takes its own one. */
export const findBrowser = () => process.env.CHROMIUM || names.map(onPath).find(Boolean);

/** The test runner tells only where its browser with a window would be. The other one lies beside that. */
const hasOwnBrowser = () =>
  existsSync(chromium.executablePath().replace(/chromium(-\d+).*/, 'chromium_headless_shell$1/INSTALLATION_COMPLETE'));

/** Whether this machine has the engine of iPhones, as Debian packs it. */
export const hasIphoneEngine = () => iphoneEngine.every(onPath);

/** Installs a browser where there is none: from the system's packages where that is possible, else the test runner's. */
export function ensureBrowser() {
  const isThere = () => (findBrowser() ? existsSync(findBrowser()) : hasOwnBrowser());
  if (!findBrowser() && !hasOwnBrowser()) {
    console.log('Installing a browser for the tests …');
    installPackages(names[0]);
    // What the browser needs of the system takes admin rights. Often it is there already, and the download takes none.
    if (!isThere() && download('--with-deps')) download();
  }
  if (!isThere()) {
    console.error('No browser found. Install Chromium or Chrome, or set the variable CHROMIUM to the path of one.');
    process.exit(1);
  }
  if (process.env.CI && !hasIphoneEngine())
    installPackages('--no-install-recommends', 'webkit2gtk-driver', 'xvfb', 'xauth');
}

const download = (...options) =>
  run(process.execPath, [bin.playwright, 'install', '--only-shell', ...options, 'chromium']);

function installPackages(...packages) {
  const root = process.getuid?.() === 0;
  const apt = (...args) => (root ? run('apt-get', args) : run('sudo', ['-n', 'apt-get', ...args]));
  if (existsSync('/usr/bin/apt-get') && apt('update', '-qq') === 0) apt('install', '-y', '-qq', ...packages);
}
