import { ApolloClient, ApolloLink, gql } from '@apollo/client';
import { ApolloProvider, useQuery } from '@apollo/client/react';
import { act, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Observable } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cache } from '@/core/graphql/cache';
import { lastAnswers } from '@/core/graphql/lastAnswers';
import { ScreenQueries } from '@/core/graphql/ScreenQueries';
import { readAgainInFront, useKeepFresh } from '@/core/graphql/useKeepFresh';
import { setClockError } from '@/lib/steadyClock';
import { HeaderHintContext } from '@/ui/headers/banner';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { LastKnown } from './LastKnown';

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
const MINUTE = 60_000;
const MORNING = Date.parse('2026-06-05T08:15:00');

const server = { isReached: true, waitMs: 0, planned: 1 };
const wire = new ApolloLink(
  () =>
    new Observable((listener) => {
      const { isReached, waitMs, planned } = server;
      const answer = () => {
        if (!isReached) return listener.error(new TypeError('Failed to fetch'));
        listener.next({ data: { planned, prices: 9 } });
        listener.complete();
      };
      const timer = setTimeout(answer, waitMs);
      return () => clearTimeout(timer);
    }),
);
const GET_STATS = gql`
  query GetJobStats {
    planned
  }
`;
const GET_PRICES = gql`
  query GetPrices {
    prices
  }
`;

function Jobs() {
  useKeepFresh(useQuery(GET_STATS).refetch);
  return <BaseHeader>Jobs</BaseHeader>;
}
function Prices() {
  useQuery(GET_PRICES);
  return <BaseHeader>Prices</BaseHeader>;
}

/** What the headers say of when their figures are */
const told = () =>
  screen.queryAllByText(/No signal/).map((hint) => {
    const title = hint.parentElement!.textContent!.match(/^(Jobs|Prices)/)![0];
    return `${title}: ${hint.textContent!.replace('No signal. This is as of ', '').replace(/\sAM$/, '')}`;
  });

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const lookAgain = () => act(readAgainInFront);

beforeEach(async () => {
  vi.useFakeTimers({ now: MORNING });
  setClockError(0); // the test before has set it
  Object.assign(server, { isReached: true, waitMs: 0, planned: 1 });
  await cache.reset();
  const client = new ApolloClient({ cache, link: ApolloLink.from([lastAnswers, wire]) });
  render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <ApolloProvider client={client}>
        <HeaderHintContext value={<LastKnown />}>
          <ScreenQueries>
            <Jobs />
          </ScreenQueries>
          <ScreenQueries>
            <Prices />
          </ScreenQueries>
        </HeaderHintContext>
      </ApolloProvider>
    </SafeAreaProvider>,
  );
  await pass(100);
});
afterEach(() => vi.useRealTimers());

test('a screen tells of when its figures are as long as they can not be read again, and no other screen does', async () => {
  server.isReached = false;
  await pass(225 * MINUTE);
  expect(told()).toEqual([]);
  lookAgain();
  await pass(100);
  expect(told()).toEqual(['Jobs: 08:15']);
  vi.setSystemTime(MORNING + 24 * 60 * MINUTE);
  await pass(MINUTE);
  expect(told()).toEqual(['Jobs: 05/06/2026, 08:15']);

  Object.assign(server, { isReached: true, planned: 2 });
  await pass(6000);
  expect(told()).toEqual([]);
  expect(cache.readQuery({ query: GET_STATS })).toEqual({ planned: 2 });
});

test('nobody is told of a slow answer or of a signal that is gone for a moment, unless he looks at something old', async () => {
  await pass(MINUTE);
  server.waitMs = 8000;
  lookAgain();
  await pass(7900);
  expect(told()).toEqual([]);
  await pass(MINUTE);

  Object.assign(server, { isReached: false, waitMs: 0 });
  lookAgain();
  await pass(4000);
  expect(told()).toEqual([]);
  await pass(2000);
  expect(told()).toEqual(['Jobs: 08:16']);

  server.isReached = true;
  await pass(MINUTE);
  await pass(60 * MINUTE);
  server.waitMs = 8000;
  lookAgain();
  await pass(6000);
  expect(told()).toEqual(['Jobs: 08:17']);
  await pass(3000);
  expect(told()).toEqual([]);
});
