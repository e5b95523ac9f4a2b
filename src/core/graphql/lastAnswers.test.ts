import { ApolloClient, ApolloLink, gql, type TypedDocumentNode } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { LocalState } from '@apollo/client/local-state';
import { mergeMap, of, throwError, timer } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getCleanUps } from '../auth/atSignOut';
import { GET_LOCATIONS } from '../currentFarm/documents';
import { cache } from './cache';
import { compareClocks } from './clock';
import { lastAnswers } from './lastAnswers';
import { isCutOff } from './outdated';

const { disk, place, signedIn, appState, locks } = vi.hoisted(() => {
  const disk = new Map<string, string>();
  const place = {
    get: async (key: string) => disk.get(key) ?? null,
    set: async (key: string, text: string) => void disk.set(key, text),
    remove: async (...keys: string[]) => keys.forEach((key) => disk.delete(key)),
  };
  return {
    disk,
    place,
    signedIn: { as: 'Piotr' },
    appState: { hide: () => {}, mayBeEnded: false },
    locks: { last: Promise.resolve() },
  };
});
vi.mock('@/platform/storage', () => ({ storage: place, plainRecord: () => undefined }));
vi.mock('@/platform/files', () => ({ keptFiles: { read: place.get, write: place.set, remove: place.remove } }));
vi.mock('@/platform/appState', () => ({
  onAppStateChange: (receive: (state: string) => void) => (appState.hide = () => receive('background')),
  isAppInFront: () => true,
  mayBeEnded: () => appState.mayBeEnded,
}));
vi.mock('@/platform/tabs', () => ({
  runAlone: (_name: string, run: () => Promise<void>) => (locks.last = locks.last.then(run)),
}));
vi.mock('../auth/idToken', () => ({ readOwner: async () => signedIn.as }));

const GET_STATS: TypedDocumentNode<{ planned: number }> = gql`
  query GetJobStats {
    planned
  }
`;
const GET_WAGES = gql`
  query GetWages {
    wages
  }
`;

const noSignal: Error = new TypeError('Failed to fetch');
const server = { isReached: true, failure: noSignal, planned: 1, relation: 'DRIVER' };
/** How far the device's clock is ahead of the server's */
let aheadMs = 0;
const wire = new ApolloLink(({ operationName, getContext }) => {
  const { lateMs } = getContext();
  const fail = throwError(() => server.failure);
  if (!server.isReached) return lateMs ? timer(lateMs).pipe(mergeMap(() => fail)) : fail;
  const { planned, relation } = server;
  const owner = { __typename: 'Account', id: '1', email: null, firstName: null, lastName: null };
  const farm = { __typename: 'UserLocation', id: '9', name: 'Solberg', relation, owner, areaUnit: null, type: null };
  const data = { locations: [{ ...farm, country: null, timeZone: null }] };
  const extensions = { now: Date.now() - aheadMs };
  const answer = of({ data: operationName === 'GetLocations' ? data : { planned, wages: 9 }, extensions });
  return lateMs ? timer(lateMs).pipe(mergeMap(() => answer)) : answer;
});
const client = new ApolloClient({
  cache,
  link: ApolloLink.from([lastAnswers, compareClocks, wire]),
  localState: new LocalState(),
});
const askFor = async () => (await client.query({ query: GET_STATS })).data?.planned;
const read = () => client.query({ query: GET_STATS, fetchPolicy: 'network-only' }).then(({ data }) => data?.planned);

/** As the app is closed, and opened again where there is no signal */
async function reopenInDeadSpot() {
  appState.hide();
  await vi.advanceTimersByTimeAsync(100);
  await client.clearStore();
  server.isReached = false;
}

beforeEach(async () => {
  vi.useFakeTimers();
  Object.assign(server, { isReached: true, failure: noSignal, planned: 1, relation: 'DRIVER' });
  signedIn.as = 'Piotr';
  await client.clearStore();
  await client.query({ query: GET_LOCATIONS });
  await askFor();
});
afterEach(async () => {
  for (const cleanUp of getCleanUps()) await cleanUp();
  vi.useRealTimers();
});

test('after a start in a dead spot the last answers are there, until the server has better ones', async () => {
  await client.query({ query: GET_WAGES });
  cache.writeQuery({ query: GET_STATS, data: { planned: 2 } }); // what he has changed since
  await reopenInDeadSpot();
  expect(await askFor()).toBe(2);
  await expect(client.query({ query: GET_WAGES })).rejects.toThrow('Failed to fetch');
  await vi.advanceTimersByTimeAsync(20_000);
  expect(cache.readQuery({ query: GET_STATS })).toEqual({ planned: 2 });

  Object.assign(server, { isReached: true, planned: 3 });
  await vi.advanceTimersByTimeAsync(5000);
  expect(cache.readQuery({ query: GET_STATS })).toEqual({ planned: 3 });
});

test.each([
  ['on a line that swallows everything people wait once, not for each list anew', false, 1],
  ['where the line works again, they see the new list and not the old one before it', true, 2],
])('%s', async (_, isReached, planned) => {
  await reopenInDeadSpot();
  const shown: unknown[] = [];
  const ask = (query: typeof GET_STATS | typeof GET_LOCATIONS, lateMs: number) =>
    client.watchQuery<object>({ query, context: { lateMs } }).subscribe(({ data }) => data && shown.push(data));
  ask(GET_LOCATIONS, 60_000);
  await vi.advanceTimersByTimeAsync(5100);
  Object.assign(server, { isReached, planned: 2 });
  ask(GET_STATS, isReached ? 200 : 60_000);
  await vi.advanceTimersByTimeAsync(600);
  expect(shown.slice(1)).toEqual([{ planned }]);
});

test('where two ask at once in a dead spot, both have the last answer', async () => {
  await reopenInDeadSpot();
  const context = { queryDeduplication: false, lateMs: 50 };
  const late = client.query({ query: GET_STATS, context });
  expect(await askFor()).toBe(1);
  await vi.advanceTimersByTimeAsync(50);
  expect((await late).data).toEqual({ planned: 1 });
});

test('what a phone hears in a pocket is kept at once: it may end the app there', async () => {
  appState.hide();
  await vi.advanceTimersByTimeAsync(0);
  appState.mayBeEnded = true;
  server.planned = 2;
  await read();
  await vi.advanceTimersByTimeAsync(0);
  appState.mayBeEnded = false;
  await client.clearStore();
  server.isReached = false;
  expect(await askFor()).toBe(2);
});

test('what the app holds already is newer than what lies on the device', async () => {
  appState.hide();
  await vi.advanceTimersByTimeAsync(100);
  server.planned = 5;
  expect(await read()).toBe(5);
  server.isReached = false;
  await expect(read()).rejects.toThrow('Failed to fetch');
  expect(await askFor()).toBe(5);
});

test('what was answered while the clock was days ahead is not taken for newer than all that comes once it is right', async () => {
  const setAhead = (ms: number) => {
    vi.setSystemTime(Date.now() - aheadMs + ms);
    aheadMs = ms;
  };
  setAhead(3 * 86_400_000);
  expect(await read()).toBe(1);
  appState.hide();
  await vi.advanceTimersByTimeAsync(100);
  setAhead(0);
  server.planned = 5;
  expect(await read()).toBe(5);
  await reopenInDeadSpot();
  expect(await askFor()).toBe(5);
});

test.each([
  ['a page', 403, 'text/html; charset=utf-8'],
  ['a word', 429, 'text/plain'],
])('where a proxy refuses with %s, the last answers are there, and known to be old', async (_, status, type) => {
  const response = new Response('', { status, headers: { 'content-type': type } });
  Object.assign(server, { isReached: false, failure: new ServerError('Refused', { response, bodyText: '' }) });
  await expect(read()).rejects.toThrow('Refused');
  expect(isCutOff()).toBe(true);
  await reopenInDeadSpot();
  expect(await askFor()).toBe(1);
});

test('nobody finds what the server refuses him, what another person has seen, or what he saw in another role', async () => {
  await reopenInDeadSpot();
  server.failure = new ServerError('Forbidden', { response: new Response('', { status: 403 }), bodyText: '' });
  await expect(askFor()).rejects.toThrow('Forbidden');
  server.failure = noSignal;
  signedIn.as = 'Ingrid';
  await expect(askFor()).rejects.toThrow('Failed to fetch');

  signedIn.as = 'Piotr';
  Object.assign(server, { isReached: true, relation: 'ADVISOR' });
  await client.query({ query: GET_LOCATIONS });
  await reopenInDeadSpot();
  await expect(askFor()).rejects.toThrow('Failed to fetch');

  disk.set('lastAnswers', '{"files":{"GetJobStats {}":"earlier"}}'); // by an earlier version of the app
  disk.set('earlier', '{"planned":1}');
  for (const cleanUp of getCleanUps()) await cleanUp();
  expect([...disk.keys()]).toEqual([]);
});

test('a list lies on the device once, however far somebody has scrolled', async () => {
  const query = gql`
    query GetJobsTabData($pageInput: PageInput) {
      planned
    }
  `;
  for (const offset of [0, 10, 20])
    await client.query({ query, variables: { pageInput: { offset, limit: 10 } }, fetchPolicy: 'network-only' });
  appState.hide();
  await vi.advanceTimersByTimeAsync(100);
  expect([...disk.values()].filter((text) => text.startsWith('{"document":"query GetJobsTabData'))).toHaveLength(1);
});

test('two tabs lose nothing of what the other one has kept, and leave no file behind', async () => {
  const hideFirst = appState.hide;
  vi.resetModules();
  const other = await import('./cache');
  const { lastAnswers: link } = await import('./lastAnswers');
  const tab = new ApolloClient({
    cache: other.cache,
    link: ApolloLink.from([link, wire]),
    localState: new LocalState(),
  });
  const query = gql`
    query GetCustomJobTypes {
      planned
    }
  `;
  await tab.query({ query: GET_LOCATIONS });
  await tab.query({ query });
  hideFirst();
  appState.hide();
  await vi.advanceTimersByTimeAsync(100);
  const { files } = JSON.parse(disk.get('keptAnswers')!) as { files: Record<string, { key: string }> };
  expect(Object.keys(files).sort()).toEqual(['GetCustomJobTypes {}', 'GetJobStats {}', 'GetLocations {}']);
  expect([...disk.keys()].sort()).toEqual(['keptAnswers', ...Object.values(files).map(({ key }) => key)].sort());
});
