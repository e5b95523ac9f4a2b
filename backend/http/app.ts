import { createReadStream, readFileSync, statSync } from 'node:fs';
import { request as forward, type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, posix } from 'node:path';
import { pipeline, type Duplex } from 'node:stream';
import { gzipSync } from 'node:zlib';
import { html, sendPage } from './pages';

/** Serves the app itself. */
interface AppSource {
  serve(request: IncomingMessage, response: ServerResponse): void;
  /** Only a development server has sockets of its own. */
  connect?(request: IncomingMessage, socket: Duplex, head: Buffer): void;
}

/** `source` is the folder of the built app or the address of Metro. */
export function openApp(source: string | undefined): AppSource {
  if (!source) return { serve: (_, response) => sendPage(response, 'Tillora', NO_APP, 404) };
  return /^https?:/.test(source) ? proxyTo(new URL(source)) : serveFolder(source);
}

const isReading = ({ method }: IncomingMessage) => method === 'GET' || method === 'HEAD';

/** Whoever sends something here has a wrong address, and must not take a page for an answer. */
const refuse = (response: ServerResponse) => void response.writeHead(405, { allow: 'GET, HEAD' }).end();

const NO_APP = html`<p>
  The backend is running, without the app. Start it with <code>--app</code> to see the app here.
</p>`;

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mjs': 'text/javascript',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

/** Types that shrink to a third or less */
const SHRINKS = /^text|json|svg|wasm|ttf/;
const compressed = new Map<string, Buffer>();

/** The file made small, once for all who ask for it: a weak signal needs a minute for what is not. */
function readCompressed(file: string, version: string): Buffer {
  const name = file + version;
  if (!compressed.has(name)) compressed.set(name, gzipSync(readFileSync(file)));
  return compressed.get(name)!;
}

/** iPhones ask for films piece by piece, and play nothing else. */
function readRange({ headers }: IncomingMessage, size: number) {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  const [start, end] = [Number(from), Math.min(Number(to || size), size - 1)];
  return start <= end ? { start, end, headers: { 'content-range': `bytes ${start}-${end}/${size}` } } : undefined;
}

/** Nothing for an address that names no file in any way, such as "/%". */
function readPath({ url }: IncomingMessage): string | undefined {
  try {
    const path = posix.normalize(decodeURIComponent(new URL(url!, 'http://app').pathname));
    return /[\0\\]/.test(path) ? undefined : path; // on Windows, a backslash leads out of the app's folder
  } catch {
    return undefined;
  }
}

/** Every address without a file of its own is a page of the app, which finds its way itself. */
function serveFolder(folder: string): AppSource {
  const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false;
  return {
    serve(request, response) {
      if (!isReading(request)) return refuse(response);
      const path = readPath(request);
      if (!path) return void response.writeHead(400).end();
      const asked = join(folder, path);
      const file = isFile(asked) ? asked : join(folder, 'index.html');
      if (!isFile(file) || (file !== asked && extname(path))) return void response.writeHead(404).end();
      const { size, mtimeMs } = statSync(file);
      const tag = `"${size}-${mtimeMs}"`;
      const type = CONTENT_TYPES[extname(file)] ?? 'application/octet-stream';
      const headers = {
        'content-type': type,
        etag: tag,
        vary: 'accept-encoding',
        // The names of bundled files change with their content.
        'cache-control': /^\/(_expo|assets)\//.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      };
      if (request.headers['if-none-match'] === tag) return void response.writeHead(304, headers).end();
      const part = readRange(request, size);
      if (!part && SHRINKS.test(type) && request.headers['accept-encoding']?.includes('gzip'))
        return void response.writeHead(200, { ...headers, 'content-encoding': 'gzip' }).end(readCompressed(file, tag));
      response.writeHead(part ? 206 : 200, { ...headers, ...part?.headers, 'accept-ranges': 'bytes' });
      pipeline(createReadStream(file, part), response, () => {}); // closes the file also when nobody waits for it any more
    },
  };
}

function proxyTo(target: URL): AppSource {
  const ask = ({ method, url, headers }: IncomingMessage) =>
    forward(new URL(url!, target), { method, headers: { ...headers, host: target.host } });
  return {
    serve(request, response) {
      const asked = ask(request);
      asked.on('response', (answer) => {
        const isPage = answer.headers['content-type']?.startsWith('text/html');
        if (isPage && !isReading(request)) return refuse(response); // Metro shows the app at every address, too
        response.writeHead(answer.statusCode!, answer.headers);
        answer.pipe(response);
      });
      asked.on('error', () => sendPage(response, 'Tillora', html`<p>${target.href} does not answer yet.</p>`, 502));
      request.pipe(asked);
    },
    connect(request, socket, head) {
      const asked = ask(request);
      asked.on('upgrade', ({ headers }, far, farHead) => {
        const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}`);
        socket.write(['HTTP/1.1 101 Switching Protocols', ...lines, '', ''].join('\r\n'));
        socket.write(farHead);
        far.write(head);
        far.pipe(socket).pipe(far);
        far.on('error', () => socket.destroy());
        socket.on('error', () => far.destroy());
      });
      asked.on('error', () => socket.destroy());
      asked.end();
    },
  };
}
