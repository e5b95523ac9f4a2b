import { ApolloClient, ApolloLink, gql, type TypedDocumentNode } from '@apollo/client';
import { ApolloProvider, useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Observable } from 'rxjs';
import { expect, test } from 'vitest';
import { wait } from '@/lib/values';
import { cache } from './cache';
import { lateAnswers } from './lateAnswers';
import { readAgain } from './readAgain';
import { readAgainInFront } from './useKeepFresh';
import { usePagedList } from './usePagedList';

type Row = { __typename: string; id: string; status: string };
type Jobs = { getJobs: { totalElements: number; content: Row[] } };
type Variables = { pageInput: { offset: number; limit: number } };
const GET_JOBS: TypedDocumentNode<Jobs, Variables> = gql`
  query GetJobs($pageInput: PageInput!) {
    getJobs(pageInput: $pageInput) {
      totalElements
      content {
        id
        status
      }
    }
  }
`;
const FINISH = gql`
  mutation {
    finish
  }
`;
const FIRST_PAGE = { pageInput: { offset: 0, limit: 2 } };

/**
 * Jobs, one letter each, in capitals once they are done. The server answers at once, and once the list is open its answers
 * wait on their way: `arrive` lets them through.
 */
async function openList(pages: number) {
  let jobs = 'abcdefg';
  let isOpen = false;
  let writes = 0;
  const underWay: ((isLost: boolean) => void)[] = [];
  const wire = new ApolloLink(({ operationType, variables }) => {
    const isChange = operationType === 'mutation';
    if (isChange) {
      jobs = 'Abcdefg';
      writes += 1;
    }
    const { offset, limit } = variables.pageInput ?? {};
    const rows = Array.from(jobs.slice(offset, offset + limit));
    const content = rows.map((status) => ({ __typename: 'Job', id: status.toLowerCase(), status }));
    const data = isChange ? { finish: true } : { getJobs: { totalElements: 7, content } };
    const answer = { data, extensions: { lastWrite: writes } };
    return new Observable((listener) => {
      const arrive = (isLost = false) => {
        if (isLost) return listener.error(new TypeError('Failed to fetch'));
        listener.next(answer);
        listener.complete();
      };
      if (isOpen && !isChange) underWay.push(arrive);
      else setTimeout(arrive);
    });
  });
  await cache.reset();
  const client = new ApolloClient({ cache, link: ApolloLink.from([lateAnswers(), wire]) });
  const wrapper = ({ children }: PropsWithChildren) => <ApolloProvider client={client}>{children}</ApolloProvider>;
  const { result } = renderHook(
    () => usePagedList(useQuery(GET_JOBS, { variables: FIRST_PAGE }), (data) => data.getJobs, 'errors.getJobs.message'),
    { wrapper },
  );
  const rows = () => result.current.rows.map(({ status }) => status).join('');
  for (let held = 1; held <= pages; held += 1) {
    await waitFor(() => expect(rows()).toHaveLength(2 * held));
    if (held < pages) await act(() => result.current.loadMore());
  }
  isOpen = true;
  const arrive = async (order: string) => {
    for (let calm = 0; calm < 3; calm += 1) {
      await act(() => wait(5));
      const next = order === 'the new answer first' ? underWay.pop() : underWay.shift();
      if (next) calm = 0;
      act(() => next?.(order === 'the old answer is lost'));
      order = order.replace('is lost', 'was lost');
    }
  };
  return { client, result, rows, arrive };
}

const QUESTIONS: Record<string, (list: Awaited<ReturnType<typeof openList>>) => unknown> = {
  'a pull': ({ result }) => result.current.refresh(),
  'the look of each minute': () => readAgainInFront(),
  'the next page': ({ result }) => result.current.loadMore(),
  'the same list on another screen': ({ client }) =>
    client.query({ query: GET_JOBS, variables: FIRST_PAGE, fetchPolicy: 'network-only' }),
};
const ORDERS = ['the old answer first', 'the new answer first', 'the old answer is lost'];
const CASES = Object.keys(QUESTIONS).flatMap((question) =>
  ORDERS.flatMap((order) => [1, 2].map((pages) => ({ question, order, pages }))),
);

test.each(CASES)(
  'a list shows what was changed while $question was under way: $order, $pages page(s)',
  async ({ question, order, pages }) => {
    const list = await openList(pages);
    act(() => void QUESTIONS[question]!(list));
    await act(() => wait(5));
    await act(() => list.client.mutate({ mutation: FINISH, ...readAgain('getJobs') }));
    await list.arrive(order);
    expect(list.rows()).toMatch(/^Ab/);
  },
);
