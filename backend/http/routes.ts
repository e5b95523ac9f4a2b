import type { IncomingMessage, ServerResponse } from 'node:http';
import { useContentEncoding as compressAnswers } from '@whatwg-node/server';
import type { GraphQLSchema } from 'graphql';
import { createYoga, type Plugin } from 'graphql-yoga';
import type Provider from 'oidc-provider';
import type { Authenticate } from '../auth/authenticate';
import { signInPage } from '../auth/signInPage';
import { readExtensions, type Context } from '../context';
import { execute } from '../execute';
import { verifyEmail } from '../features/leaving';
import { ACCOUNTS } from '../features/people/accounts';
import { wordsIn } from '../features/people/mailTexts';
import { FILES } from '../features/files';
import { harvestPage } from '../features/harvests/labelPage';
import { receiveTrack } from '../features/jobs/tracks';
import { serveLand } from '../land/land';
import { outboxPage } from '../outbox';
import { parcelsOfTile } from '../parcels';
import { signInToRegion } from '../features/registries/regionalLogin';
import type { Store } from '../store/store';
import { limitQueries } from './limits';
import { languageOf } from './origin';
import { html, readForm, readJson, sendJson, sendPage } from './pages';

const wholeMutations: Plugin = { onExecute: ({ setExecuteFn }) => setExecuteFn(execute) };

/** `path` is what follows the name of the route. */
type Route = (request: IncomingMessage, response: ServerResponse, path: string[]) => unknown;

/** Everything but the app itself, by the first part of the address. */
export function makeRoutes(
  store: Store,
  schema: GraphQLSchema,
  provider: Provider,
  authenticate: Authenticate,
): Record<string, Route> {
  const yoga = createYoga<Context>({
    schema,
    context: ({ params }) => readExtensions(params.extensions),
    plugins: [limitQueries, wholeMutations, compressAnswers()],
    cors: false,
    graphiql: false,
    landingPage: false,
    logging: 'error',
  });
  const signIn = provider.callback();

  return {
    async graphql(request, response) {
      const caller = await authenticate(request.headers.authorization, request);
      if (typeof caller === 'number') return response.writeHead(401).end();
      return yoga(request, response, caller);
    },

    /** Tells whether the identity behind a token is linked to an account. */
    async user(request, response) {
      const caller = await authenticate(request.headers['access-token'] as string | undefined, request);
      return response.writeHead(typeof caller === 'number' ? caller : 200).end();
    },

    /** Takes the track of a running job: /locations/FARM/logrunraw/RUN?phoneTime=1777620000000 */
    async locations(request, response, [farmId, what, runId]) {
      if (request.method !== 'POST' || what !== 'logrunraw') return response.writeHead(404).end();
      const caller = await authenticate(request.headers.authorization, request);
      if (typeof caller === 'number') return response.writeHead(401).end();
      const phoneTime = Number(new URL(request.url!, 'http://app').searchParams.get('phoneTime')) || undefined;
      return response.writeHead(receiveTrack(caller, farmId, runId, await readJson(request), phoneTime)).end();
    },

    oidc(request, response) {
      // From the difference between the two the provider learns where it lives.
      Object.assign(request, { originalUrl: request.url, url: request.url!.slice('/oidc'.length) });
      return signIn(request, response);
    },

    'sign-in': (request, response) => signInPage(store, provider, request, response),

    /** Mail programs open links by themselves, and anybody can type an address: only whoever says that it was he has proved it. */
    'verify-email'(request, response, [key]) {
      const account = store.first(ACCOUNTS, { emailVerificationKey: key });
      const write = wordsIn(account?.locale ?? languageOf(request));
      if (account && request.method !== 'POST') {
        const { email, newEmail } = account;
        const what = newEmail ? write('newAddress', { email, newEmail }) : write('signedUp', { email });
        const question = html`<p>${what}</p>
          <form method="post"><button class="card">${write('yes')}</button></form>
          <p>${write('ifNot')}</p>`;
        return sendPage(response, write('question'), question);
      }
      return store.atomic(() => verifyEmail(store, key))
        ? sendPage(response, write('thanks'), html`<p>${write('isVerified')}</p>`)
        : sendPage(response, 'This link is out of date', html`<p>Ask for another mail in the app.</p>`, 404);
    },

    outbox: (_, response) => outboxPage(store, response),

    /** What the code on a printed label leads to: /harvests/CODE */
    harvests: (_, response, [code]) => harvestPage(store, response, code),

    files(_, response, [key]) {
      const file = store.first(FILES, { key });
      if (!file) return response.writeHead(404).end();
      const headers = {
        'content-type': file.mimetype,
        // What somebody uploads must not run as a page of the app.
        'content-security-policy': "default-src 'none'; sandbox",
        'x-content-type-options': 'nosniff',
        // Browsers show no document in a sandbox: reports are saved.
        ...(!file.mimetype.startsWith('image/') && {
          'content-disposition': `attachment; filename*=UTF-8''${encodeURIComponent(file.filename)}`,
        }),
      };
      return response.writeHead(200, headers).end(store.readContent(file.id));
    },

    land: (_, response, path) => serveLand(response, path),

    /** Stands in for the service that tells where a device is by its address: near the demo farm. */
    'ip-lookup': (_, response) =>
      sendJson(response, { latitude: 60.11, longitude: 11.26, country_name: 'Norway', country_code: 'NO' }),

    /** Stands in for the login service of a Spanish region, which hands out tokens for its farm register. */
    async 'regional-login'(request, response) {
      const token = signInToRegion(store, await readForm(request));
      return sendJson(response, token ? { token } : {});
    },

    vectorsdg(_, response, path) {
      const [, column, row] = /^vector\/recinto@3857\/15\.(\d+)\.(\d+)\.geojson$/.exec(path.join('/')) ?? [];
      return column ? sendJson(response, parcelsOfTile(Number(column), Number(row))) : response.writeHead(404).end();
    },
  };
}
