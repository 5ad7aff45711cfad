import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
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

/** Installs the packages when they are missing or older than the lock file. */
export function ensureInstalled() {
  const installed = root + 'node_modules/.package-lock.json';
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(root + 'package-lock.json').mtimeMs) return;
  console.log('Installing packages …');
  const npm = process.env.npm_execpath;
  const args = ['ci', '--no-audit', '--no-fund'];
  const status = npm ? run(process.execPath, [npm, ...args]) : run('npm', args, { shell: true });
  if (status) process.exit(status);
}
