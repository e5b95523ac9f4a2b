import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import { NEVER } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { getTimeLimit, limitWaiting } from './timeLimits';
import { extractErrorTranslation } from './useApiErrorHandler';

afterEach(() => void vi.useRealTimers());

test.each([
  ['CreateField', { input: { name: 'Elm' } }, 30],
  ['ImportSwissLocation', {}, 300],
  ['UploadFieldNoteImage', { file: new File([new Uint8Array(5_000_000)], 'leaf.jpg') }, 130],
  ['UploadHarvestImage', { file: { uri: 'file:///1.jpg', name: '1.jpg', type: 'image/jpeg', size: 1_000_000 } }, 50],
])('%s may take its time', (name, variables, seconds) => expect(getTimeLimit(name, variables)).toBe(seconds * 1000));

test('a server that never answers counts as out of reach', async () => {
  vi.useFakeTimers();
  const link = ApolloLink.from([limitWaiting, new ApolloLink(() => NEVER)]);
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  const failure = client
    .query({
      query: gql`
        {
          fields {
            id
          }
        }
      `,
    })
    .catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(extractErrorTranslation(await failure, 'errors.createField.message').title).toBe('errors.network.title');
});
