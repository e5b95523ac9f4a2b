import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { mkdirSync, rmSync } from 'node:fs';
import { useServer } from 'graphql-ws/use/ws';
import { createYoga } from 'graphql-yoga';
import { WebSocketServer } from 'ws';
import { findAccountOfSub } from './auth/identities';
import { makeProvider } from './auth/provider';
import { signInPage } from './auth/signInPage';
import type { Context } from './context';
import { verifyEmail } from './features/accounts';
import { FILES } from './features/files';
import { openApp } from './http/app';
import { html, sendJson, sendPage } from './http/pages';
import { makeSchema } from './makeSchema';
import { MAILS } from './outbox';
import { parcelsOfTile } from './parcels';
import { seed } from './seed';
import { Store } from './store/store';

export interface ServerOptions {
  /** 0 or nothing: any free one. */
  port?: number;
  /** Where the data survives a restart. Without it they live in memory. */
  dataDir?: string;
  /** Starts over with the demo farm. */
  reset?: boolean;
  /** Folder of the built app, or the address of Metro. */
  appDir?: string;
  /** Gives the first demo farm this many fields, for benchmarks. */
  fieldCount?: number;
  /** How long an access token lasts. */
  tokenSeconds?: number;
}

export interface RunningServer {
  url: string;
  /** What the server has stored, for tests. */
  store: Store;
  close(): Promise<void>;
}

type Handler = (request: IncomingMessage, response: ServerResponse, path: string[]) => unknown;

/** One process and one port for the app, its data, the sign-in and all that the app finds elsewhere in production. */
export async function startServer(options: ServerOptions = {}): Promise<RunningServer> {
  const store = openStore(options);
  const app = openApp(options.appDir);
  const schema = makeSchema();

  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(options.port ?? 0, '127.0.0.1', resolve);
  });
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const provider = makeProvider(store, `${url}/oidc`, options.tokenSeconds ?? 3600);
  const signIn = provider.callback();

  /** The status to refuse the bearer of this token with, or what the resolvers need to know about him. */
  async function authenticate(token: string | undefined, { headers }: IncomingMessage): Promise<401 | 404 | Context> {
    const accessToken = token && (await provider.AccessToken.find(token));
    if (!accessToken) return 401;
    const account = findAccountOfSub(store, accessToken.accountId);
    return account ? { store, callerId: account.id, origin: `http://${headers.host}` } : 404;
  }

  const yoga = createYoga<Context>({ schema, cors: false, graphiql: false, landingPage: false, logging: 'error' });

  /** By the first part of the address; everything else belongs to the app. */
  const handlers: Record<string, Handler> = {
    async graphql(request, response) {
      const caller = await authenticate(bearer(request.headers.authorization), request);
      if (typeof caller === 'number') return response.writeHead(401).end();
      return yoga(request, response, caller);
    },
    oidc(request, response) {
      // The provider learns from the difference that it lives under this path.
      Object.assign(request, { originalUrl: request.url, url: request.url!.slice('/oidc'.length) });
      return signIn(request, response);
    },
    'sign-in': (request, response) => signInPage(store, provider, request, response),
    async user(request, response) {
      const caller = await authenticate(String(request.headers['access-token']), request);
      return sendJson(response, {}, typeof caller === 'number' ? caller : 200);
    },
    'ip-lookup': (_, response) =>
      sendJson(response, { latitude: 60.75, longitude: 10.9, country_name: 'Norway', country_code: 'NO' }),
    vectorsdg(_, response, path) {
      const [, column, row] = /recinto@3857\/15\.(\d+)\.(\d+)\.geojson$/.exec(path.join('/')) ?? [];
      return sendJson(response, column ? parcelsOfTile(Number(column), Number(row)) : null);
    },
    files(_, response, [id]) {
      const file = store.get(FILES, id);
      if (!file) return response.writeHead(404).end();
      return response.writeHead(200, { 'content-type': file.mimetype }).end(store.readContent(id));
    },
    'verify-email': (_, response, [key]) =>
      verifyEmail(store, key)
        ? sendPage(response, 'Thank you', html`<p>Your address is verified. Go back to the app and press "Done".</p>`)
        : sendPage(response, 'This link is out of date', html`<p>Ask for another mail in the app.</p>`, 404),
    outbox(_, response) {
      const mails = store.find(MAILS).toReversed();
      const cards = mails.map(
        ({ to, subject, text, link }) =>
          html` <div class="card">
            <small>To ${to}</small><b>${subject}</b>${text} ${link && html`<br /><a href="${link}">Open the link</a>`}
          </div>`,
      );
      return sendPage(response, 'Outbox', mails.length ? html`${cards}` : html`<p>No mail has been sent yet.</p>`);
    },
  };

  server.on('request', async (request, response) => {
    for (const [name, value] of Object.entries(HEADERS)) response.setHeader(name, value);
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    const [first, ...path] = new URL(request.url!, url).pathname.slice(1).split('/');
    try {
      await (handlers[first] ?? app.serve)(request, response, path);
    } catch (error) {
      console.error(error);
      sendPage(response, 'Something went wrong', html`<p>${error}</p>`, 500);
    }
  });

  const sockets = new WebSocketServer({ noServer: true });
  useServer<{ Authorization?: string }, { request: IncomingMessage; caller?: Context }>(
    {
      schema,
      async onConnect({ connectionParams, extra }) {
        const caller = await authenticate(bearer(connectionParams?.Authorization), extra.request);
        if (typeof caller === 'number') return false;
        extra.caller = caller;
        return true;
      },
      context: ({ extra }) => extra.caller,
    },
    sockets,
  );
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith('/subscription')) {
      sockets.handleUpgrade(request, socket, head, (connection) => sockets.emit('connection', connection, request));
    } else if (app.connect) app.connect(request, socket, head);
    else socket.destroy();
  });

  return {
    url,
    store,
    async close() {
      for (const client of sockets.clients) client.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
      store.close();
    },
  };
}

const HEADERS = {
  // Both are needed by the app's database in the browser, and a page without them would lose the window that opened it.
  'cross-origin-opener-policy': 'same-origin',
  'cross-origin-embedder-policy': 'credentialless',
  // Phones and Metro come from other origins.
  'cross-origin-resource-policy': 'cross-origin',
  'access-control-allow-origin': '*',
  'access-control-allow-headers': '*, authorization',
  'access-control-allow-methods': '*',
};

const bearer = (header: string | undefined) => header?.replace(/^Bearer /, '');

function openStore({ dataDir, reset, fieldCount }: ServerOptions): Store {
  const file = dataDir && join(dataDir, 'tillora.db');
  if (file) mkdirSync(dataDir, { recursive: true });
  if (file && reset) for (const suffix of ['', '-wal', '-shm']) rmSync(file + suffix, { force: true });
  const store = new Store(file);
  seed(store, fieldCount);
  return store;
}
