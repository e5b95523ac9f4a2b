import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { get, type IncomingMessage } from 'node:http';
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createClient } from 'graphql-ws';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { CLIENT_ID } from './auth/provider';
import { toMoment } from './days';
import { FARMS } from './features/farms';
import { type FileRecord, FILES } from './features/files';
import { HARVESTS } from './features/harvests/records';
import { FIELD_NOTES } from './features/notes/records';
import { findAccountByEmail } from './features/people/accounts';
import { CUSTOMERS } from './features/sales/records';
import { scalars } from './scalars';
import { openDemo } from './seed/demo';
import { startServer, type RunningServer, type ServerOptions } from './server';
import { PNG } from './testing/png';
import { signIn } from './testing/signIn';

let folder: string;
const running: RunningServer[] = [];

beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'tillora-'));
});
afterEach(() => {
  vi.useRealTimers();
});
afterAll(async () => {
  await Promise.all(running.map((server) => server.close()));
  rmSync(folder, { recursive: true });
});

async function start(options?: ServerOptions) {
  const server = await startServer(options);
  running.push(server);
  const ask = (accessToken: string, query: string) =>
    fetch(`${server.url}/graphql`, {
      method: 'POST',
      headers: { authorization: `Bearer ${accessToken}`, 'content-type': 'application/json' },
      body: JSON.stringify({ query }),
    });
  return { ...server, ask };
}

const claimsOf = (idToken: string) => JSON.parse(Buffer.from(idToken.split('.')[1], 'base64url').toString());

test('signing in gives the claims that the app reads', async () => {
  const { url } = await start();
  await signIn(url, 'farmer@tillora.example');
  const { idToken } = await signIn(url, 'farmer@tillora.example');
  expect(claimsOf(idToken)).toMatchObject({
    sub: expect.stringMatching(/^auth0\|\d+$/),
    'https://tillora.example/user_metadata': { accountId: expect.stringMatching(/^\d+$/), firstName: 'Ingrid' },
    'https://tillora.example/login_count': 2,
    'https://tillora.example/email': 'farmer@tillora.example',
  });
  const stranger = await signIn(url, 'stranger@tillora.example');
  expect(claimsOf(stranger.idToken)['https://tillora.example/user_metadata']).toEqual({});
});

test('an expired token is refused with 401 and can be renewed, also after a restart', async () => {
  const options = { dataDir: join(folder, 'data') };
  const first = await startServer(options);
  const { accessToken, refreshToken } = await signIn(first.url, 'manager@tillora.example');
  await first.close();

  const { url, ask, store } = await start(options);
  expect((await ask(accessToken, '{ profile { id } }')).status).toBe(200);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3_600_000 });
  expect((await ask(accessToken, '{ profile { id } }')).status).toBe(401);
  expect((await ask('', '{ profile { id } }')).status).toBe(401);

  const renewal = { grant_type: 'refresh_token', client_id: CLIENT_ID, refresh_token: refreshToken };
  const answer = await fetch(`${url}/oidc/token`, { method: 'POST', body: new URLSearchParams(renewal) });
  const { access_token } = await answer.json();
  const { data } = await (await ask(access_token, '{ profile { firstName } }')).json();
  expect(data).toEqual({ profile: { firstName: 'Jonas' } });
  expect(store.find({ name: 'granted' }, { model: 'AccessToken' })).toHaveLength(1); // the old one is gone
});

test('one server has the data: a second one would refuse its changes, or start over under its feet', async () => {
  const dataDir = join(folder, 'shared');
  const { store } = await start({ dataDir });
  const { id } = store.add(FIELD_NOTES, { farmId: '1', authorId: '1' } as never);
  for (const reset of [false, true]) await expect(startServer({ dataDir, reset })).rejects.toThrow('in use');
  await running.pop()!.close();
  expect((await start({ dataDir })).store.get(FIELD_NOTES, id)).toBeDefined();
  await running.pop()!.close();
  expect((await start({ dataDir, reset: true })).store.get(FIELD_NOTES, id)).toBeUndefined();
});

test('a photo that no record has named for a month is gone at the next start, and every other one is there', async () => {
  const store = openDemo();
  const add = (createdAt: string, upload?: FileRecord['upload']) =>
    store.add(FILES, { createdAt, key: 'k', filename: 'a.jpg', mimetype: 'image/jpeg', upload }).id;
  const [{ id: harvestId, farmId }] = store.find(HARVESTS);
  const [{ id: customerId }] = store.find(CUSTOMERS);
  const [lastYear, upload] = ['2024-06-01T08:00:00', { farmId, accountId: '1', for: 'harvest' as const }];
  const left = add(lastYear, upload);
  const [first, second, ofCustomer] = [add(lastYear, upload), add(lastYear, upload), add(lastYear, upload)];
  store.change(HARVESTS, harvestId, { imageIds: [first, second] });
  store.change(CUSTOMERS, customerId, { imageId: ofCustomer });
  add(lastYear); // a report, whose address was mailed
  add(toMoment(Date.now() - 29 * 86_400_000), upload);
  const known = store.find(FILES).map(({ id }) => id);
  await start({ store });
  expect(store.find(FILES).map(({ id }) => id)).toEqual(known.filter((id) => id !== left));
});

// Windows ends a process without a word to it.
const testSignals = test.skipIf(process.platform === 'win32');
testSignals('stopped, it leaves its database whole at once, though a page holds a socket to Metro', async () => {
  const metro = new WebSocketServer({ port: 0 });
  const data = join(folder, 'stopped');
  const app = `http://localhost:${(metro.address() as AddressInfo).port}`;
  const options = ['--port', '0', '--data', data, '--app', app];
  const server = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts', ...options]);
  const [greeting] = (await once(server.stdout, 'data')) as [Buffer];
  const [url] = /(?<=running at http)\S+/.exec(greeting.toString())!;
  const page = new WebSocket(`ws${url}/hot`);
  await once(page, 'open');
  server.kill('SIGINT');
  expect(await once(server, 'exit')).toEqual([0, null]);
  expect(readdirSync(data).filter((name) => name.startsWith('tillora'))).toEqual(['tillora.db']);
  metro.close();
});

test('the user check knows who is linked to an account', async () => {
  const { url } = await start();
  const check = async (accessToken: string) =>
    (await fetch(`${url}/user/verification`, { headers: { 'access-token': accessToken } })).status;
  expect(await check((await signIn(url, 'crew@tillora.example')).accessToken)).toBe(200);
  expect(await check((await signIn(url, 'stranger@tillora.example')).accessToken)).toBe(404);
  expect(await check('made up')).toBe(401);
});

test('whoever deletes his account can come again, as somebody new', async () => {
  const { url, ask } = await start();
  const first = await signIn(url, 'farmer@tillora.example');
  await ask(first.accessToken, 'mutation { deleteAccount }');
  expect((await ask(first.accessToken, '{ profile { id } }')).status).toBe(401);
  const { accessToken } = await signIn(url, 'farmer@tillora.example');
  const { data } = await (await ask(accessToken, '{ profile { firstName } locations { id } }')).json();
  expect(data).toEqual({ profile: { firstName: null }, locations: [] });
});

test('an uploaded picture can be opened without a token', async () => {
  const { url } = await start();
  const { accessToken } = await signIn(url, 'farmer@tillora.example');
  const form = new FormData();
  const query = 'mutation ($file: Upload!) { uploadProfileImage(file: $file) { profileImage { path } } }';
  form.set('operations', JSON.stringify({ query, variables: { file: null } }));
  form.set('map', JSON.stringify({ 0: ['variables.file'] }));
  form.set('0', new File([PNG, 'a face'], 'face.html', { type: 'text/html' }));
  const headers = { authorization: `Bearer ${accessToken}` };
  const { data } = await (await fetch(`${url}/graphql`, { method: 'POST', headers, body: form })).json();
  const picture = await fetch(data.uploadProfileImage.profileImage.path);
  expect(picture.headers.get('content-type')).toBe('image/png');
  expect(await picture.text()).toContain('a face');
  // Uploaded by somebody, it lies on the app's own address.
  expect(picture.headers.get('content-security-policy')).toContain('sandbox');
});

const askSignIn = (url: string, returnTo: string, headers?: Record<string, string>) => {
  const challenge = { code_challenge: 'x'.repeat(43), code_challenge_method: 'S256' };
  const client = { client_id: CLIENT_ID, response_type: 'code', redirect_uri: returnTo, scope: 'openid' };
  return fetch(`${url}/oidc/auth?${new URLSearchParams({ ...client, ...challenge })}`, { headers, redirect: 'manual' });
};

test('whoever comes through a proxy is sent on to the address that he knows, and a code to no other', async () => {
  const { url, store } = await start();
  const { accessToken } = await signIn(url, 'farmer@tillora.example');
  const [{ farmId }] = store.find(FIELD_NOTES);
  const query = `{ fieldNotes(locationId: "${farmId}", page: {}) { content { images { path } } } }`;
  const told = { 'x-forwarded-proto': 'https, http', 'x-forwarded-host': 'your.host' };
  const read = async (address: string) =>
    (await fetch(url + address, { headers: { authorization: accessToken, ...told } })).text();
  const answers = [
    await read('/oidc/.well-known/openid-configuration'),
    await read(`/graphql?query=${encodeURI(query)}`),
  ];
  for (const answer of answers) expect(answer).toContain('"https://your.host/');

  expect((await askSignIn(url, 'https://your.host/signed-in', told)).status).toBe(303);
  for (const address of [
    'https://elsewhere.example',
    'http://your.host',
    'https://your.host:8443',
    'https://a.your.host',
  ])
    expect((await askSignIn(url, address, told)).status).toBe(400);
  const madeUp = { ...told, 'x-forwarded-proto': 'javascript' };
  expect((await askSignIn(url, 'javascript://your.host/%0aalert(1)', madeUp)).status).toBe(400);
});

test('a website whose name leads to this machine is not taken for the app', async () => {
  const { url } = await start();
  const { port } = new URL(url);
  const ask = async (host: string) => {
    const [answer] = (await once(get(url, { headers: { host } }), 'response')) as [IncomingMessage];
    return answer.resume().statusCode;
  };
  expect(await ask(`elsewhere.example:${port}`)).toBe(421);
  for (const host of [`localhost:${port}`, `[::1]:${port}`, `10.0.2.2:${port}`, 'your.host', 'your.host:8443'])
    expect(await ask(host)).not.toBe(421);
});

test('the sign-in page can be opened as often as anybody likes: nothing of it is written', async () => {
  const { url, store } = await start();
  const count = () => store.find({ name: 'granted' }).length;
  const before = count();
  for (let times = 0; times < 3; times++) expect((await askSignIn(url, url)).status).toBe(303);
  expect(count()).toBe(before);
  const refused = await askSignIn(url, `${url}/${'long'.repeat(2000)}`);
  expect(refused.headers.get('location')).toContain('too+long');
});

test('what would keep everybody waiting is refused at once: endless queries, and more than anybody sends', async () => {
  const { url, ask } = await start();
  const { accessToken } = await signIn(url, 'farmer@tillora.example');
  const nest = (times: number) => `${'{ jobs '.repeat(times)}id${'}'.repeat(times)}`;
  const refuses = async (queries: string[], message: unknown) => {
    for (const query of queries)
      expect(await (await ask(accessToken, query)).json()).toMatchObject({ errors: [{ message }] });
  };
  const spread = Array.from({ length: 30 }, (_, at) => `fragment f${at} on Job { fields { ...f${at + 1} } }`).join(' ');
  const endless = [nest(30), `{ jobs { ...f0 } } ${spread} fragment f30 on Job { id }`];
  await refuses(endless, 'No query goes deeper than 20 fields');
  const long = [nest(100_000), `{ profile { ${'id '.repeat(100_000)} } }`];
  await refuses(long, expect.stringContaining('more that 1500 tokens'));

  const rename = (count: number, field: string) =>
    Array.from({ length: count }, (_, at) => `f${at}: ${field}`).join(' ');
  const wide = rename(100, 'profile { id }');
  const again = 'profile { id } '.repeat(100);
  const [some, more] = ['a', 'b'].map((name) => {
    const fields = Array.from({ length: 20 }, (_, at) => `${name}${at}: profile { id }`);
    return `fragment ${name} on Query { ${fields.join(' ')} }`;
  });
  const spreadWide = `{ ...a ...b } ${some} ${more}`;
  const [jobs, names] = [`{ getJobs { content { ${rename(100, 'jobConsumption { name }')} } } }`, rename(6, 'id')];
  const renamed = `{ getJobs { ${rename(6, 'content { ...names }')} } } fragment names on Job { ${names} }`;
  await refuses(
    [
      `{ ${wide} }`,
      `{ ${again} }`,
      `{ ... { ${wide} } }`,
      `{ ...f } fragment f on Query { ${wide} }`,
      spreadWide,
      jobs,
      renamed,
    ],
    'No request asks more than 30 questions',
  );
  const change = '...change '.repeat(4);
  await refuses(
    [`mutation { ${change} } fragment change on Mutation { sendVerificationEmail }`],
    'No request makes more than 3 changes',
  );

  const send = (body: BodyInit, type: string, address = 'graphql') =>
    fetch(`${url}/${address}`, {
      method: 'POST',
      headers: { authorization: `Bearer ${accessToken}`, 'content-type': type },
      body,
      duplex: 'half', // for the stream, which doesn't say how long it is
    } as RequestInit);
  const form = new FormData();
  form.set('operations', JSON.stringify({ query: 'mutation { sendVerificationEmail }', variables: { list: [] } }));
  form.set('map', JSON.stringify({ 0: ['variables.list.300000000'] }));
  form.set('0', new Blob(['']));
  const headers = { authorization: `Bearer ${accessToken}` };
  const answer = await fetch(`${url}/graphql`, { method: 'POST', headers, body: form });
  expect(await answer.text()).toContain('has gaps');
  expect(() => scalars.Email.parseValue(`${'@'.repeat(300_000)} x`)).toThrow('Expected an e-mail'); // took minutes

  const large = ' '.repeat(5_000_000);
  expect((await send(large, 'application/json')).status).toBe(413);
  expect((await send(large, 'multipart/form-data; boundary=x')).status).not.toBe(413);
  expect((await send(large, 'multipart/form-data; boundary=x', 'regional-login')).status).toBe(413);
  await expect(send(new Blob([large]).stream(), 'application/json')).rejects.toThrow('fetch failed');
  expect((await ask(accessToken, '{ profile { id } }')).status).toBe(200);
});

test('whoever changes much at once keeps nobody else waiting', async () => {
  const { url, ask, store } = await start();
  const [farmer, crew] = await Promise.all(
    ['farmer', 'crew'].map(async (person) => (await signIn(url, `${person}@tillora.example`)).accessToken),
  );
  const [{ id: farm }] = store.find(FARMS);
  const { id: teamLeadId } = findAccountByEmail(store, 'farmer@tillora.example')!;
  const teamMemberInput = Array.from({ length: 1500 }, () => ({ fullName: 'P' }));
  const body = JSON.stringify({
    query: 'mutation ($farm: ID!, $input: TeamInput!) { createTeam(locationId: $farm, input: $input) { id } }',
    variables: { farm, input: { teamLeadId, name: 'Pickers', teamMemberInput } },
  });
  const headers = { authorization: `Bearer ${farmer}`, 'content-type': 'application/json' };
  const answered: string[] = [];
  const much = Array.from({ length: 12 }, async () => {
    const { data } = await (await fetch(`${url}/graphql`, { method: 'POST', headers, body })).json();
    answered.push(data ? 'a part of much' : 'nothing');
  });
  const little = ask(crew, '{ profile { id } }').then(() => answered.push('little'));
  await Promise.all([...much, little]);
  expect(answered.filter((one) => one === 'a part of much')).toHaveLength(12);
  expect(answered.at(-1)).toBe('a part of much');
  expect(answered.indexOf('little')).toBeLessThan(8);
});

test('signing out revokes both tokens, and only those of this sign-in', async () => {
  const { url, ask } = await start();
  const [phone, tablet] = [await signIn(url, 'farmer@tillora.example'), await signIn(url, 'farmer@tillora.example')];
  const sendToken = (address: string, form: Record<string, string>) =>
    fetch(`${url}/oidc/${address}`, { method: 'POST', body: new URLSearchParams({ client_id: CLIENT_ID, ...form }) });
  expect((await sendToken('token/revocation', { token: phone.refreshToken })).status).toBe(200);
  const statuses = [phone, tablet].map(async ({ accessToken, refreshToken }) => [
    (await ask(accessToken, '{ profile { id } }')).status,
    (await sendToken('token', { grant_type: 'refresh_token', refresh_token: refreshToken })).status,
  ]);
  expect(await Promise.all(statuses)).toEqual([
    [401, 400],
    [200, 200],
  ]);
});

test('a socket takes subscriptions only, and ends with its token', async () => {
  const { url } = await start({ tokenSeconds: 2 });
  const { accessToken } = await signIn(url, 'farmer@tillora.example');
  const open = (Authorization: string) => {
    const client = createClient({
      url: `${url.replace('http', 'ws')}/subscription`,
      webSocketImpl: WebSocket,
      connectionParams: { Authorization },
      retryAttempts: 0,
      lazy: false,
      onNonLazyError: () => {},
    });
    const closed = new Promise((resolve) => client.on('closed', (event) => resolve((event as CloseEvent).code)));
    return { client, closed };
  };
  expect(await open('Bearer ').closed).toBe(4403);
  const { client, closed } = open(`Bearer ${accessToken}`);
  const { value } = await client.iterate({ query: 'mutation { deleteAccount }' }).next();
  expect(value.errors[0].message).toContain('Only subscriptions');
  const wide = `subscription { notificationX { ${'messages { content } '.repeat(100)} } }`;
  await expect(open(`Bearer ${accessToken}`).client.iterate({ query: wide }).next()).rejects.toThrow();
  expect(await closed).toBe(4401);
});

test('the address is verified by whoever opens the link in the mail and says that it was he', async () => {
  const { url, ask } = await start();
  const { accessToken } = await signIn(url, 'new@tillora.example');
  const isVerified = async () => (await (await ask(accessToken, '{ isEmailVerified }')).json()).data.isEmailVerified;
  await ask(accessToken, 'mutation { sendVerificationEmail }');
  expect((await fetch(`${url}/verify-email`)).status).toBe(404); // a link cut short is nobody's
  expect(await isVerified()).toBe(false);
  const outbox = await fetch(`${url}/outbox`);
  expect(outbox.headers.has('access-control-allow-origin')).toBe(false); // no website that is open as well reads the link
  const [, link] = /href="([^"]+)"/.exec(await outbox.text())!;
  const headers = { 'accept-language': 'de-DE,de;q=0.9' };
  const page = await fetch(new URL(link, url), { headers }); // mail programs do this, too
  expect(await page.text()).toContain('Jemand hat sich mit new@tillora.example registriert.');
  expect(await isVerified()).toBe(false);
  await fetch(new URL(link, url), { method: 'POST' });
  expect(await isVerified()).toBe(true);
});

test('the built app answers every address that is no file, and each page keeps the window that opened it', async () => {
  const appDir = join(folder, 'app');
  mkdirSync(appDir);
  writeFileSync(join(appDir, 'index.html'), 'the app');
  writeFileSync(join(appDir, 'engine.wasm'), '');
  writeFileSync(join(folder, 'secret.txt'), '');
  const { url } = await start({ appDir });
  const page = await fetch(`${url}/some/screen?of=it`);
  expect(await page.text()).toBe('the app');
  expect(await (await fetch(`${url}/constructor`)).text()).toBe('the app');
  expect((await fetch(`${url}/engine.wasm`)).headers.get('content-type')).toBe('application/wasm');
  const [encoding, etag] = ['content-encoding', 'etag'].map((name) => page.headers.get(name));
  expect(encoding).toBe('gzip');
  expect((await fetch(url, { headers: { 'if-none-match': etag! } })).status).toBe(304); // asks anew, loads nothing
  expect((await fetch(`${url}/missing.js`)).status).toBe(404);
  expect((await fetch(`${url}/%`)).status).toBe(400);
  expect((await fetch(`${url}/some/service`, { method: 'POST' })).status).toBe(405);
  expect((await fetch(`${url}/%2e%2e%2fsecret.txt`)).status).toBe(404);
  expect((await fetch(`${url}/%5c..%5csecret.txt`)).status).toBe(400);

  const redirect = await askSignIn(url, url);
  expect(redirect.status).toBe(303);
  for (const address of ['https://elsewhere.example', 'javascript://localhost/%0aalert(1)', 'nowhere'])
    expect((await askSignIn(url, address)).status).toBe(400);
  for (const { headers } of [page, redirect]) {
    expect(headers.get('cross-origin-opener-policy')).toBe('same-origin');
    expect(headers.get('cross-origin-embedder-policy')).toBe('credentialless');
  }
});
