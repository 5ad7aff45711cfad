import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a command to its end, with its output shown; gives its exit code. */
export function run(command, args, options = {}) {
  return spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options }).status ?? 1;
}

/** The path of a package's command, which works on every system without a shell. */
export const bin = {
  ng: root + 'node_modules/@angular/cli/bin/ng.js',
  playwright: root + 'node_modules/@playwright/test/cli.js',
  tsx: root + 'node_modules/tsx/dist/cli.mjs',
};

/** Installs the packages when they are missing or others than the lock file names. */
export function ensureInstalled() {
  if (isInstalled()) return;
  console.log('Installing packages …');
  const npm = process.env.npm_execpath;
  const args = ['ci', '--include=dev', '--no-audit', '--no-fund']; // also where NODE_ENV is production
  const status = npm ? run(process.execPath, [npm, ...args]) : run('npm', args, { shell: true });
  if (status) process.exit(status);
}

function isInstalled() {
  const installed = root + 'node_modules/.package-lock.json';
  if (!existsSync(installed)) return false;
  const packages = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const there = packages(installed);
  return Object.entries(packages(root + 'package-lock.json')).every(
    ([path, wanted]) => path === '' || wanted.optional || wanted.peer || there[path]?.version === wanted.version,
  );
}
