import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { GraphQLError } from 'graphql';
import { delay, of } from 'rxjs';
import { expect, test } from 'vitest';
import { changeLatest } from './changeLatest';
import { sendReadings } from './readings';

const EDIT = gql`
  mutation ($input: [Sheet!]!) {
    edit(input: $input)
  }
`;
const READ = gql`
  query {
    sheet {
      id
    }
  }
`;

/** A server with one record. `colleagues` save one after the other, each just before a change arrives. */
function open(colleagues = 0) {
  const server = { lastWrite: 7, delay: 0, colleagues, madeFrom: [] as unknown[] };
  const answer = new ApolloLink(({ operationType, extensions }) => {
    const { lastWrite } = server;
    if (operationType === 'query')
      return of({ data: { sheet: { id: '5' } }, extensions: { lastWrite } }).pipe(delay(server.delay));
    server.madeFrom.push(extensions.madeFrom);
    if (server.colleagues-- <= 0) return of({ data: { edit: true } });
    server.lastWrite += 1;
    return of({ data: null, errors: [new GraphQLError('', { extensions: { status: 'RECORD_HAS_CHANGED' } })] });
  });
  const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.from([sendReadings, answer]) });
  const read = async () => {
    const options = { fetchPolicy: 'no-cache', context: { queryDeduplication: false } } as const;
    return (await client.query<{ sheet: { id: string } }>({ query: READ, ...options })).data!.sheet;
  };
  const edit = (input: object) => client.mutate({ mutation: EDIT, variables: { input: [input] } });
  return { server, read, edit };
}

test('a change names the state that it was made from, and runs again until nobody was faster', async () => {
  const { server, read, edit } = open(2);
  await changeLatest(read, async (sheet) => edit({ ...sheet, hours: 8 }));
  await edit({ id: '5' }); // without having read
  expect(server.madeFrom).toEqual([{ 5: 7 }, { 5: 8 }, { 5: 9 }, undefined]);
});

test('a later answer to somebody else, which arrives first, does not count', async () => {
  const { server, read, edit } = open();
  server.delay = 20;
  const saved = changeLatest(read, edit);
  await new Promise((resolve) => setTimeout(resolve, 5));
  Object.assign(server, { lastWrite: 8, delay: 0 });
  await read();
  await saved;
  expect(server.madeFrom).toEqual([{ 5: 7 }]);
});
