import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import type { AddressInfo } from 'node:net';
import { expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';

test('a subscription goes on after every close, told or not, with a new token when the old one was refused', async () => {
  vi.stubGlobal('WebSocket', WebSocket); // Node 20 has none
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  const SILENT = 0;
  const closes = [1011, 4500, 4401, 4403, 1006, SILENT];
  const tokens: string[] = [];
  const server = new WebSocketServer({ port: 0, handleProtocols: () => 'graphql-transport-ws' });
  server.on('connection', (socket) =>
    socket.on('message', (message) => {
      const { type, id, payload } = JSON.parse(String(message));
      if (type === 'connection_init') {
        tokens.push(payload.Authorization);
        socket.send('{"type":"connection_ack"}');
      } else if (type === 'subscribe') {
        socket.send(JSON.stringify({ type: 'next', id, payload: { data: { news: tokens.length } } }));
        const code = closes.shift();
        if (code === 1006) socket.terminate();
        else if (code) socket.close(code);
      }
    }),
  );
  const { port } = server.address() as AddressInfo;
  vi.doMock('@/platform/settings', () => ({ API_HOST: `http://localhost:${port}` }));
  const { makeSubscriptionLink } = await import('./subscriptions');

  let token = 1;
  const link = makeSubscriptionLink({
    getAccessToken: () => `${token}`,
    getSession: () => null,
    renewAccessToken: async () => void token++,
  });
  const news: unknown[] = [];
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  const subscription = client
    .subscribe<{ news: number }>({ query: gql('subscription { news }') })
    .subscribe(({ data }) => news.push(data?.news));
  const look = () => {
    vi.advanceTimersByTime(1000);
    expect(news).toEqual([1, 2, 3, 4, 5, 6, 7]);
  };
  await vi.waitFor(look, 60_000);
  expect(tokens).toEqual(['1', '1', '1', '2', '3', '3', '3'].map((each) => `Bearer ${each}`));
  subscription.unsubscribe();
  server.close();
});
