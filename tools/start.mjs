// Builds the client, keeps building it on every change, and serves it with the back-end of sample records.
import { spawn } from 'node:child_process';
import { bin, ensureInstalled, root } from './install.mjs';

ensureInstalled();
const port = process.env.PORT ?? '4200';
const build = spawn(process.execPath, [bin.ng, 'build', '--configuration', 'development', '--watch'], {
  cwd: root,
  stdio: ['ignore', 'pipe', 'inherit'],
});
const stop = () => build.kill();
process.on('exit', stop);
process.on('SIGINT', () => process.exit());
process.on('SIGTERM', () => process.exit());
build.on('exit', (code) => process.exit(code ?? 0));

let server;
build.stdout.on('data', (text) => {
  process.stdout.write(text);
  if (server || !String(text).includes('bundle generation complete')) return;
  server = spawn(process.execPath, [bin.tsx, 'dev/server.ts'], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, PORT: port },
  });
  server.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => server.kill());
  console.log(`
  The client:  http://localhost:${port}
  Sign in:     租户名 demo · 用户名 admin · 密码 123456

  It is made for phones: narrow the window, or use the browser's device view.
  Changes are built at once; reload the page to see them. Ctrl+C ends.
`);
});
