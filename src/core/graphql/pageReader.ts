import type { ApolloClient, ApolloLink, ObservableQuery, OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';

export type Question = Pick<ApolloLink.Operation, 'query' | 'variables'>;

type Page<Row> = { content: readonly Row[]; totalElements?: number | null };
export type GetPage<Data, Row> = (data: Data) => Page<Row>;

/** Whoever has scrolled further than this finds the rows after them gone when the list was read again. */
const MOST_READ_AGAIN = 200;

/** The variables that ask for all that is held of a list, where that is more than its first page */
function askForAll(variables: OperationVariables, held: object | null | undefined): OperationVariables | undefined {
  const name = 'page' in variables ? 'page' : 'pageInput';
  const place = variables[name];
  // Whatever a list calls its rows
  const rows = Object.values(held ?? {}).flatMap((list) => Object.values(list ?? {}).filter(Array.isArray));
  const count = Math.max(0, ...rows.map(({ length }) => length));
  return place?.limit && count > place.limit
    ? { ...variables, [name]: { ...place, limit: Math.min(count, MOST_READ_AGAIN) } }
    : undefined;
}

/** Asks the server anew. Of a list it reads all that is held: nobody loses his place. */
export async function readAnew(client: ApolloClient, { query, variables }: Question): Promise<void> {
  const all = askForAll(variables, client.readQuery<object>({ query, variables }));
  if (!all) return void (await client.query({ query, variables, fetchPolicy: 'network-only' }));
  const context = { list: variables };
  const { data } = await client.query({ query, variables: all, fetchPolicy: 'no-cache', context });
  client.writeQuery({ query, variables, data });
}

/** Asks anew for a query on screen whose answer the cache has dropped: all pages of it, which stay in sight until then. */
export async function readHeldPages(query: ObservableQuery<any, any>, before: object | null = null): Promise<unknown> {
  const all = askForAll(query.variables, before);
  if (!all) return query.refetch();
  await Promise.resolve(); // the cache is still at work
  query.updateQuery(() => before); // else Apollo Client reads the first page by itself
  const context = { list: query.variables };
  const { data } = await query.fetchMore({ variables: all, context, updateQuery: (held) => held });
  // Twice: while its own request is on its way a query passes over what another has brought, and doesn't hear of the same
  // again. Only a busy machine shows it.
  query.updateQuery(() => before);
  query.updateQuery(() => data);
  return data;
}

/** Reads pages into the cache, where `pagedList` joins them. Each list keeps the size and the order of its pages. */
export function makePageReader<Data, Variables extends OperationVariables, Row extends { id: string | number }>(
  { client, observable, variables }: Pick<useQuery.Result<Data, Variables>, 'client' | 'observable' | 'variables'>,
  getPage: GetPage<Data, Row>,
) {
  const { query } = observable.options;
  const name = 'page' in variables ? 'page' : 'pageInput';
  const limit: number = variables[name]?.limit ?? 0; // 0: all in one
  const getPlace = (place: { offset: number; limit: number }) => ({
    query,
    variables: { ...variables, [name]: { ...variables[name], ...place } },
  });
  const ask = async (place: { offset: number; limit: number }) =>
    (await client.query({ ...getPlace(place), fetchPolicy: 'no-cache', context: { list: variables } })).data as Data;

  const getHeld = () => {
    const data = client.readQuery<Data, Variables>({ query, variables } as never);
    const { content, totalElements } = data ? getPage(data) : { content: [] };
    return { ids: content.map(({ id }) => id), totalElements };
  };
  type Held = ReturnType<typeof getHeld>;
  const isStill = ({ ids }: Held) => getHeld().ids.join() === ids.join();

  /** All that is held, and some more, in one request: nobody loses his place in the list. */
  async function readAgain(more = 0): Promise<void> {
    const held = getHeld();
    const count = Math.min(held.ids.length + more, MOST_READ_AGAIN);
    const data = await ask({ offset: 0, limit: limit && Math.max(limit, count) });
    if (!isStill(held)) return readAgain(more); // the next page has joined it, or a record has left it
    client.writeQuery({ query, variables, data });
  }

  /** Says whether there was anything new. */
  async function readNext(): Promise<boolean> {
    const held = getHeld();
    const place = { offset: held.ids.length, limit };
    const data = await ask(place);
    if (!isStill(held)) return true; // the list was read anew: this page need not follow it
    const { content, totalElements } = getPage(data);
    if (totalElements !== held.totalElements) {
      await readAgain(limit); // rows came or went, and others moved over the edge of a page
      return true;
    }
    client.writeQuery({ ...getPlace(place), data });
    return content.some(({ id }) => !held.ids.includes(id));
  }

  return { readAgain, readNext };
}
