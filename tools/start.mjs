// Builds the client, keeps building it on every change, and serves it with the back-end of sample records.
import { spawn } from 'node:child_process';
import { bin, ensureInstalled, root } from './install.mjs';

ensureInstalled();
const port = process.env.PORT ?? '4200';
// A folder of its own: dist/ is for what is shipped, tested and measured.
const output = root + '.angular/start';
const server = spawn(process.execPath, [bin.tsx, 'dev/server.ts'], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, PORT: port, DIST: output + '/browser' },
});
const build = spawn(
  process.execPath,
  [bin.ng, 'build', '--configuration', 'development', '--watch', '--output-path', output],
  { cwd: root, stdio: ['ignore', 'pipe', 'inherit'] },
);
for (const child of [server, build]) {
  child.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => child.kill());
}
process.on('SIGINT', () => process.exit());
process.on('SIGTERM', () => process.exit());

let ready = false;
build.stdout.on('data', (text) => {
  process.stdout.write(text);
  if (ready || !String(text).includes('bundle generation complete')) return;
  ready = true;
  console.log(`
  The client:  http://localhost:${port}
  Sign in:     租户名 demo · 用户名 admin · 密码 123456

  It is made for phones: narrow the window, or use the browser's device view.
  Changes are built at once; reload the page to see them. Ctrl+C ends.
`);
});
