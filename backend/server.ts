import { rmSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { authenticateWith } from './auth/authenticate';
import { makeProvider } from './auth/provider';
import { forgetLeftPhotos } from './features/files';
import { keepWritingReports } from './features/reports/writer';
import { openApp } from './http/app';
import { isTooLarge, LimitedRequest } from './http/limits';
import { isMisled } from './http/origin';
import { html, sendJson, sendPage } from './http/pages';
import { makeRoutes } from './http/routes';
import { serveSubscriptions } from './http/subscriptions';
import { makeSchema } from './makeSchema';
import { seed, type DemoSize } from './seed';
import { holdFolder } from './store/folder';
import { Store } from './store/store';

export interface ServerOptions extends DemoSize {
  /** 0 or nothing: any free one. */
  port?: number;
  /** Where the data survives a restart. Without it they live in memory. */
  dataDir?: string;
  /** The data itself, in place of a demo farm that is made for this server. */
  store?: Store;
  /** Starts over with the demo farm. */
  reset?: boolean;
  /** Folder of the built app, or the address of Metro. */
  appDir?: string;
  /** How long an access token lasts. */
  tokenSeconds?: number;
}

export interface RunningServer {
  url: string;
  /** What the server has stored, for tests. */
  store: Store;
  close(): Promise<void>;
}

const HEADERS = {
  // The app's database needs both, and a sign-in window without them would lose the page that opened it.
  'cross-origin-opener-policy': 'same-origin',
  'cross-origin-embedder-policy': 'credentialless',
  // Phones and Metro come from other origins.
  'cross-origin-resource-policy': 'cross-origin',
  'access-control-allow-origin': '*',
  'access-control-allow-headers': '*, authorization',
  'access-control-allow-methods': '*',
};

/** One process and one port for the app, its data, the sign-in, and what the app finds elsewhere in production. */
export async function startServer(options: ServerOptions = {}): Promise<RunningServer> {
  const releaseFolder = options.dataDir ? holdFolder(options.dataDir) : undefined;
  const store = options.store ?? openStore(options);
  try {
    forgetLeftPhotos(store);
  } catch (error) {
    console.error(error); // on a full disk people go on reading
  }
  const schema = makeSchema();
  const server = createServer({ IncomingMessage: LimitedRequest });
  const url = await listen(server, options.port ?? 0);

  const provider = makeProvider(store, `${url}/oidc`, options.tokenSeconds ?? 3600);
  const authenticate = authenticateWith(store, provider);
  const routes = makeRoutes(store, schema, provider, authenticate);
  const app = openApp(options.appDir);
  const subscriptions = serveSubscriptions(schema, authenticate);

  server.on('request', async (request, response) => {
    for (const [name, value] of Object.entries(HEADERS)) response.setHeader(name, value);
    if (isMisled(request))
      return response.writeHead(421).end(`Open ${url}. A proxy has to pass "Host" on, and to listen on another port.`);
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    if (isTooLarge(request)) return sendJson(response, { errors: [{ message: 'This request is too large' }] }, 413);
    const [name, ...path] = request.url!.split('?')[0].slice(1).split('/');
    try {
      const serve = Object.hasOwn(routes, name) ? routes[name] : app.serve;
      await serve(request, response, path);
    } catch (error) {
      console.error(error);
      if (!response.headersSent) sendPage(response, 'Something went wrong', html`<p>${error}</p>`, 500);
    }
  });
  server.on('upgrade', (request, socket, head) => {
    if (request.url!.startsWith('/subscription')) {
      subscriptions.handleUpgrade(request, socket, head, (client) => subscriptions.emit('connection', client, request));
    } else if (app.connect) {
      app.connect(request, socket, head);
    } else {
      socket.destroy();
    }
  });

  const stop = new AbortController();
  void keepWritingReports(store, stop.signal);

  return {
    url,
    store,
    async close() {
      stop.abort();
      for (const client of subscriptions.clients) client.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
      store.close();
      releaseFolder?.();
    },
  };
}

function openStore({ dataDir, reset, ...size }: ServerOptions): Store {
  const file = dataDir && join(dataDir, 'tillora.db');
  if (file && reset) for (const part of ['', '-wal', '-shm']) rmSync(file + part, { force: true });
  const store = new Store(file);
  seed(store, size);
  return store;
}

/** Answers the address; only this machine can reach it. */
async function listen(server: Server, port: number): Promise<string> {
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}
