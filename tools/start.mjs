// Builds the client, keeps building it on every change, and serves it with the back-end of sample records.
import { spawn } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { bin, ensureInstalled, root } from './install.mjs';

ensureInstalled();
const port = process.env.PORT ?? '4200';
// A folder of its own: dist/ is for what is shipped, tested and measured.
const output = root + '.angular/start';
rmSync(output, { recursive: true, force: true });
const server = spawn(process.execPath, [bin.tsx, 'dev/server.ts'], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, PORT: port, DIST: output + '/browser' },
});
const build = spawn(
  process.execPath,
  [bin.ng, 'build', '--configuration', 'development', '--watch', '--output-path', output],
  { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] },
);
for (const child of [server, build]) {
  child.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => child.kill());
}
process.on('SIGINT', () => process.exit());
process.on('SIGTERM', () => process.exit());

// The build tells that it is complete before its files are written.
while (!existsSync(output + '/browser/index.html')) await setTimeout(200);
console.log(`
  The client:  http://localhost:${port}
  Sign in:     租户名 demo · 用户名 admin · 密码 123456

  It is made for phones: narrow the window, or use the browser's device view.
  Changes are built at once; reload the page to see them. Ctrl+C ends.
`);
