import { ApolloClient, ApolloLink, gql, type TypedDocumentNode } from '@apollo/client';
import { ApolloProvider, useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { delay, mergeMap, of, throwError } from 'rxjs';
import { expect, test } from 'vitest';
import { cache } from './cache';
import { usePagedList } from './usePagedList';

type Sales = { getSales: { totalElements: number; content: { id: string }[] } };
type Variables = { locationId: string; pageInput: { offset: number; limit: number } };
const GET_SALES: TypedDocumentNode<Sales, Variables> = gql`
  query ($locationId: ID!, $pageInput: PageInput!) {
    getSales(locationId: $locationId, pageInput: $pageInput) {
      totalElements
      content {
        id
      }
    }
  }
`;

/** A farm's sales, one letter each, read two at a time. */
async function openList(sales: string) {
  const server = { sales, isCut: false, asked: 0, delayMs: 5 };
  const link = new ApolloLink(({ variables }) => {
    server.asked += 1;
    const { offset, limit } = variables.pageInput;
    const content = [...server.sales].slice(offset, offset + limit).map((id) => ({ __typename: 'Sale', id }));
    const answer = { data: { getSales: { totalElements: server.sales.length, content } } };
    const isCut = server.isCut;
    return of(answer).pipe(
      delay(server.delayMs),
      mergeMap((data) => (isCut ? throwError(() => new TypeError('Failed to fetch')) : of(data))),
    );
  });
  await cache.reset();
  document.body.replaceChildren();
  const client = new ApolloClient({ cache, link });
  const wrapper = ({ children }: PropsWithChildren) => <ApolloProvider client={client}>{children}</ApolloProvider>;
  const { result, rerender, unmount } = renderHook(
    ({ locationId }) => {
      const query = useQuery(GET_SALES, { variables: { locationId, pageInput: { offset: 0, limit: 2 } } });
      return usePagedList(query, (data) => data.getSales, 'errors.getSales.message');
    },
    { wrapper, initialProps: { locationId: '1' } },
  );
  const rows = () => result.current.rows.map(({ id }) => id).join('');
  const settle = () => waitFor(() => expect(result.current.loading).toBe(false));
  const loadMore = async () => {
    await act(() => result.current.loadMore());
    await settle();
  };
  await settle();
  return { server, result, rerender, unmount, rows, loadMore };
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

test('a page that brings nothing new ends the paging', async () => {
  const { server, rows, loadMore } = await openList('abcd');
  server.sales = 'xyab'; // two new ones came in before, two were deleted
  await loadMore();
  await loadMore();
  expect([rows(), server.asked]).toEqual(['ab', 2]);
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
