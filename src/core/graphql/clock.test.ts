import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { of } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { getNow } from '@/lib/farmCalendar';
import { compareClocks } from './clock';

const MINUTE = 60_000;
let wrote = Date.parse('2026-12-24T07:00:00Z');

/** A question that leaves and comes back at these minutes of the device, while it is seven by the server's clock; days apart */
async function ask(sentAt: number, arrivedAt: number) {
  wrote += 14_400 * MINUTE;
  vi.setSystemTime(wrote + sentAt * MINUTE);
  const server = new ApolloLink(() => {
    vi.setSystemTime(wrote + arrivedAt * MINUTE);
    return of({ data: { now: 1 }, extensions: { now: wrote } });
  });
  const client = new ApolloClient({ cache: new InMemoryCache(), link: compareClocks.concat(server) });
  await client.query({ query: gql('{ now }') });
  return (Date.now() - getNow().getTime()) / MINUTE;
}

afterEach(() => void vi.useRealTimers());

test('a clock is wrong only as far as the answers prove it', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  expect(await ask(-1, 60)).toBe(0); // the phone slept for an hour before it read the answer
  expect(await ask(2, 2)).toBe(0);
  expect(await ask(180, 181)).toBe(180);
  expect(await ask(170, 190)).toBe(180);
  expect(await ask(-2880, -2879)).toBe(-2879);
  expect(await ask(0, 0)).toBe(0); // he has set it right
});
