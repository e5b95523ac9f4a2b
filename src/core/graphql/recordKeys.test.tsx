import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { of } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { wait } from '@/lib/values';

const MINUTE = 60_000;
const NOW = Date.parse('2026-12-24T07:00:00Z');

/** Starts the app anew, and gives the number of what is saved then. The server has told the time, or not yet. */
async function saveAfterStart(minute: number, errorMs: number, isKnown: boolean): Promise<number> {
  vi.resetModules();
  vi.setSystemTime(NOW + minute * MINUTE + errorMs);
  const { sendRecordKeys, withRecordKey } = await import('./recordKeys');
  const { setClockError } = await import('@/lib/steadyClock');
  if (isKnown) setClockError(errorMs);
  await wait(5); // it reads what the device holds
  const server = new ApolloLink(({ extensions }) => of({ data: { save: extensions.recordTry } }));
  const client = new ApolloClient({ cache: new InMemoryCache(), link: sendRecordKeys.concat(server) });
  const { data } = await client.mutate<any>({ mutation: gql('mutation { save }'), ...withRecordKey('a') });
  return data.save;
}

afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
});

test.each([
  ['behind', -10 * MINUTE, [true, false]],
  ['ahead', 10 * MINUTE, [false, true]],
])(
  'what is corrected after a restart is the later try, with a clock that is %s until the server answers',
  async (_, errorMs, [wasKnown, isKnown]) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const first = await saveAfterStart(0, errorMs, wasKnown!);
    expect(await saveAfterStart(1, errorMs, isKnown!)).toBeGreaterThan(first);
  },
);
