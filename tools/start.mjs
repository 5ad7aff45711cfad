// Builds the client and serves it with the back-end of sample records. Both follow every change.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { bin, ensureInstalled, root } from './install.mjs';

ensureInstalled();
const port = process.env.PORT ?? '4200';
// The back-end waits for a change after whatever ends it: a port that is taken must end everything.
const probe = createServer().listen(port, '127.0.0.1');
await once(probe, 'listening').catch(() => {
  console.error(`Port ${port} is in use. Set the variable PORT to another one.`);
  process.exit(1);
});
probe.close();
// A folder of its own: dist/ is for what is shipped, tested and measured.
const output = root + '.angular/start';
rmSync(output, { recursive: true, force: true });
const server = spawn(process.execPath, [bin.tsx, 'watch', '--clear-screen=false', 'dev/server.ts'], {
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
// At `localhost` another program may answer, which listens on the same port by IPv6.
console.log(`
  The client:  http://127.0.0.1:${port}
  Sign in:     租户名 demo · 用户名 admin · 密码 123456

  It is made for phones: narrow the window, or use the browser's device view.
  Changes are built at once; reload the page to see them. A change in dev/ brings fresh records. Ctrl+C ends.
`);
