import { ApolloClient, ApolloLink, gql, type TypedDocumentNode } from '@apollo/client';
import { ApolloProvider, useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { delay, mergeMap, of, throwError } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { cache } from './cache';
import { readAgain } from './readAgain';
import { readAgainInFront } from './useKeepFresh';
import { usePagedList } from './usePagedList';

type Sales = { getSales: { totalElements: number; content: { id: string }[] } };
type Variables = {
  locationId: string;
  filterBy?: string;
  pageInput: { offset: number; limit: number };
};
const GET_SALES: TypedDocumentNode<Sales, Variables> = gql`
  query ($locationId: ID!, $filterBy: String, $pageInput: PageInput!) {
    getSales(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
      totalElements
      content {
        id
      }
    }
  }
`;

/** A farm's sales, one letter each, read two at a time. */
async function openList(sales: string, { isHeld = false, delayMs = 5 } = {}) {
  const server = {
    sales,
    isCut: false,
    asked: 0,
    delayMs,
    serve: undefined as ((offset: number) => string) | undefined,
  };
  const link = new ApolloLink(({ variables }) => {
    server.asked += 1;
    const { offset, limit } = variables.pageInput;
    const content = [...(server.serve?.(offset) ?? server.sales.slice(offset, offset + limit))].map((id) => ({
      __typename: 'Sale',
      id,
    }));
    const answer = { data: { getSales: { totalElements: server.sales.length, content } } };
    const isCut = server.isCut;
    return of(answer).pipe(
      delay(server.delayMs),
      mergeMap((data) => (isCut ? throwError(() => new TypeError('Failed to fetch')) : of(data))),
    );
  });
  if (!isHeld) await cache.reset();
  document.body.replaceChildren();
  const client = new ApolloClient({ cache, link });
  const wrapper = ({ children }: PropsWithChildren) => <ApolloProvider client={client}>{children}</ApolloProvider>;
  const { result, rerender, unmount } = renderHook(
    ({ locationId, filterBy }) => {
      const variables = { locationId, filterBy, pageInput: { offset: 0, limit: 2 } };
      const query = useQuery(GET_SALES, { variables });
      return usePagedList(query, (data) => data.getSales, 'errors.getSales.message');
    },
    { wrapper, initialProps: { locationId: '1' } as Omit<Variables, 'pageInput'> },
  );
  const rows = () => result.current.rows.map(({ id }) => id).join('');
  const settle = () => waitFor(() => expect([result.current.loading, result.current.growing]).toEqual([false, false]));
  const loadMore = async () => {
    await act(() => result.current.loadMore());
    await settle();
  };
  await settle();
  return { client, server, result, rerender, unmount, rows, loadMore, settle };
}

test('reads to the end, one page at a time, and then asks no more', async () => {
  const { server, result, rows, loadMore } = await openList('abcde');
  void result.current.loadMore();
  await loadMore();
  expect(rows()).toBe('abcd');
  await loadMore();
  await loadMore();
  expect([rows(), server.asked]).toEqual(['abcde', 3]);
});

test('a page that brings nothing new ends the paging, until the next refresh', async () => {
  const { server, result, rows, loadMore } = await openList('abcd');
  server.serve = (offset) => (offset ? 'ab' : 'abcd'.slice(0, 2)); // the total is never reached
  await loadMore();
  await loadMore();
  expect([rows(), server.asked, result.current.hasMore]).toEqual(['ab', 2, false]);
  server.serve = undefined;
  await act(() => result.current.refresh());
  await loadMore();
  expect(rows()).toBe('abcd');
});

test('when others have added or deleted something, no row is left out and nobody loses his place', async () => {
  const { server, rows, loadMore } = await openList('abcdefg');
  await loadMore();
  server.sales = 'bcdefg'; // "e" has moved up, over the edge of the page
  await loadMore();
  expect(rows()).toBe('bcdefg');
});

test('whoever goes on looking at a list sees what others have added, and stays where he has scrolled to', async () => {
  const timers = vi.spyOn(globalThis, 'setInterval');
  const { server, rows, loadMore } = await openList('bcde');
  const [lookAgain] = timers.mock.calls.find(([, ms]) => ms === 60_000)!;
  await loadMore();
  server.sales = 'abcde';
  act(() => lookAgain());
  await waitFor(() => expect(rows()).toBe('abcd'));
  const { asked } = server;
  await act(async () => lookAgain()); // that of another list on the screen, which began a little later
  expect(server.asked).toBe(asked);
});

test('a page that was asked for before a refresh is dropped', async () => {
  const { server, result, rows, loadMore } = await openList('abcdefg');
  await loadMore();
  server.delayMs = 60;
  const late = result.current.loadMore();
  Object.assign(server, { sales: 'xabcdefg', delayMs: 5 });
  await act(() => result.current.refresh());
  await act(() => late);
  expect(rows()).toBe('xa');
});

test('a refresh shows what is there now, and the old rows until then', async () => {
  const { server, result, rows, loadMore } = await openList('abcd');
  await loadMore();
  Object.assign(server, { sales: 'xacd', delayMs: 100 });
  act(() => void result.current.refresh());
  await waitFor(() => expect(result.current.refreshing).toBe(true));
  expect(rows()).toBe('abcd');
  await waitFor(() => expect(rows()).toBe('xa'));
  await loadMore();
  expect(rows()).toBe('xacd');
});

test('a page that did not arrive is told, and can be asked for again', async () => {
  const { server, rows, loadMore } = await openList('abcd');
  server.isCut = true;
  await loadMore();
  expect(document.querySelector('dialog')?.textContent).toContain('Network Error');
  server.isCut = false;
  await loadMore();
  expect(rows()).toBe('abcd');
});

test('leaving the list while it is read again is no failure', async () => {
  const { server, result, unmount } = await openList('abcd');
  server.delayMs = 50;
  const loading = result.current.refresh();
  unmount();
  await loading;
  expect(document.querySelector('dialog')).toBeNull();
});

test('another farm never shows the rows of the one before', async () => {
  const { rerender, rows, server } = await openList('ab');
  server.sales = 'xy';
  rerender({ locationId: '2' });
  expect(rows()).toBe('');
  await waitFor(() => expect(rows()).toBe('xy'));
});

test('the rows of another filter stay while the new ones load, and go when those can not be read', async () => {
  const { server, result, rerender, rows } = await openList('ab');
  server.isCut = true;
  rerender({ locationId: '1', filterBy: 'paid' });
  expect(rows()).toBe('ab');
  await waitFor(() => expect(result.current.error).toBeDefined());
  expect(rows()).toBe('');
  rerender({ locationId: '1' });
  expect(rows()).toBe('ab'); // what was read before is still there
});

test('a list that was held opens with all its rows, reads them again, and can go on meanwhile', async () => {
  const { loadMore, unmount } = await openList('abcde');
  await loadMore();
  unmount();
  const { server, rows, result } = await openList('xbcde', { isHeld: true, delayMs: 150 });
  expect(rows()).toBe('abcd');
  await waitFor(() => expect(rows()).toBe('xbcd'));
  server.delayMs = 30;
  act(() => void result.current.refresh());
  await act(() => result.current.loadMore()); // the end of a short list is in sight: nobody scrolls there again
  await waitFor(() => expect(result.current.refreshing).toBe(false));
  expect(server.asked).toBe(3);
});

test('reads all that is held again when a notice arrives, without a word when there is no signal', async () => {
  const { server, rows, loadMore, settle } = await openList('abcde');
  await loadMore();
  server.sales = 'xabde';
  act(readAgainInFront);
  await waitFor(() => expect(rows()).toBe('xabd'));
  server.isCut = true;
  act(readAgainInFront);
  await settle();
  expect([rows(), document.querySelector('dialog')]).toEqual(['xabd', null]);
});

test('after a change of the reader’s own he finds his place again, and the list goes on from there', async () => {
  const { client, server, rows, loadMore } = await openList('abcdefg');
  await loadMore();
  server.sales = 'abdefg';
  const { update, onQueryUpdated } = readAgain('getSales');
  act(() => void client.refetchQueries({ updateCache: update, onQueryUpdated }));
  expect(rows()).toBe('abcd'); // until the answer is there
  await waitFor(() => expect(rows()).toBe('abde'));
  await loadMore();
  expect([rows(), server.asked]).toEqual(['abdefg', 4]);
});
