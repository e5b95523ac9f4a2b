import { gql } from '@apollo/client';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { startServer } from '../../../backend/server';
import { signIn } from '../../../backend/testing/signIn';

let server: Awaited<ReturnType<typeof startServer>>;
beforeAll(async () => {
  vi.stubGlobal('WebSocket', WebSocket); // Node 20 has none
  server = await startServer();
  vi.doMock('@/platform/settings', () => ({ API_URL: `${server.url}/graphql`, API_HOST: server.url }));
});
afterAll(() => server.close());

test('a picked photo goes up with the request, from wherever it lies on the device', async () => {
  const { accessToken } = await signIn(server.url, 'farmer@tillora.example');
  const { createApolloClient } = await import('./client');
  const client = createApolloClient({
    getAccessToken: () => accessToken,
    getSession: () => null,
    renewAccessToken: async () => {},
  });
  const UPLOAD = gql`
    mutation ($file: Upload!) {
      uploadProfileImage(file: $file) {
        profileImage {
          path
        }
      }
    }
  `;
  const file = {
    uri: 'data:image/png;base64,iVBORw0KGgpoZWxsbw==',
    name: 'me.png',
    type: 'image/png',
    width: 1,
    height: 1,
  };
  const { data } = await client.mutate<any>({ mutation: UPLOAD, variables: { file } });
  const stored = await fetch(data.uploadProfileImage.profileImage.path);
  expect(await stored.text()).toContain('hello');
  expect(stored.headers.get('content-type')).toBe('image/png');
});
