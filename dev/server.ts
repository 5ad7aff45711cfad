import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream';
import { fileURLToPath } from 'node:url';
import { createGzip, gzipSync } from 'node:zlib';
import { answer } from './api';
import { answerDevice } from './services/devices';

/** Serves the built client and, under the same address, a back-end that keeps sample records in memory. */
const port = Number(process.env['PORT'] ?? 4200);
const root = process.env['DIST'] ?? fileURLToPath(new URL('../dist', import.meta.url));
const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
};

const server = createServer((request, response) => {
  // One bad request must not end the server: the records would be lost.
  respond(request, response).catch((error: unknown) => {
    console.error(error);
    response.writeHead(500).end();
  });
});
server.on('error', (error: NodeJS.ErrnoException) => {
  const inUse = error.code === 'EADDRINUSE';
  console.error(inUse ? `Port ${port} is in use. Set the variable PORT to another one.` : error);
  process.exit(1);
});
server.listen(port, '127.0.0.1');

async function respond(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
  if (await answerDevice(request, response, url.pathname)) return;
  if (/^\/(api|AbpUserConfiguration)\//.test(url.pathname)) await answerApi(request, response, url);
  else if (url.pathname === '/assets/appconfig.production.json') sendConfiguration(response, url.origin);
  else sendFile(response, url.pathname);
}

async function answerApi(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  let text = '';
  for await (const part of request) text += part;
  const { status, body } = answer({
    path: url.pathname,
    query: url.searchParams,
    body: text ? JSON.parse(text) : undefined,
    token: request.headers.authorization?.replace(/^Bearer /, ''),
    origin: url.origin,
  });
  response.writeHead(status, {
    'Content-Type': 'application/json; charset=utf-8',
    'Content-Encoding': 'gzip',
    'Cache-Control': 'no-store',
  });
  response.end(gzipSync(JSON.stringify(body)));
}

/** The shipped file, with this server in the place of the real ones. */
function sendConfiguration(response: ServerResponse, origin: string): void {
  const file = JSON.parse(readFileSync(new URL('../src/assets/appconfig.production.json', import.meta.url), 'utf8'));
  const own = {
    remoteServiceBaseUrl: origin,
    appBaseUrl: origin,
    accountServers: { a: origin, b: origin },
    speech: { ttsUrl: origin },
  };
  response.writeHead(200, { 'Content-Type': 'application/json' });
  response.end(JSON.stringify({ ...file, ...own }));
}

/** Addresses of screens answer with the page itself. */
function sendFile(response: ServerResponse, path: string): void {
  const wanted = join(root, normalize(decodeURIComponent(path)));
  const isFile = wanted.startsWith(root) && existsSync(wanted) && statSync(wanted).isFile();
  const file = isFile ? wanted : join(root, 'index.html');
  if ((extname(path) && !isFile) || !existsSync(file)) {
    response.writeHead(404).end();
    return;
  }
  // Compressed, as a real server does it: else a slowed-down network says nothing about the client.
  response.writeHead(200, {
    'Content-Type': types[extname(file)] ?? 'application/octet-stream',
    'Content-Encoding': 'gzip',
  });
  // A new build may take the file away meanwhile.
  pipeline(createReadStream(file), createGzip(), response, () => undefined);
}
