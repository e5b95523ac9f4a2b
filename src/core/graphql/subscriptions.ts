import { ApolloLink } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { createClient } from 'graphql-ws/client';
import { retry, throwError, timer } from 'rxjs';
import { wait } from '@/lib/values';
import { API_HOST } from '@/platform/settings';
import type { TokenSource } from './tokenRefreshingFetch';

const KEEP_ALIVE_MS = 30_000;
const LONGEST_WAIT_MS = 30_000;
/** With these codes the server closes a connection whose token it refuses, or that has run out. */
const TOKEN_REFUSED = [4401, 4403];

const getRetryWait = (retries: number) => Math.min(1000 * 2 ** retries, LONGEST_WAIT_MS);

/** The socket's library takes some closes for final. None is, as long as somebody listens. */
const subscribeAnew = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    retry({
      resetOnSuccess: true,
      delay: (error, count) =>
        CombinedGraphQLErrors.is(error) ? throwError(() => error) : timer(getRetryWait(count - 1)),
    }),
  ),
);

/** Subscriptions go on until their screens end them, whatever becomes of connection and token. */
export function makeSubscriptionLink({ getAccessToken, renewAccessToken }: TokenSource): ApolloLink {
  let isTokenRefused = false;
  let silence: ReturnType<typeof setTimeout> | undefined;
  const client = createClient({
    url: `${API_HOST.replace('http', 'ws')}/subscription`,
    async connectionParams() {
      if (isTokenRefused) await renewAccessToken();
      isTokenRefused = false;
      return { Authorization: `Bearer ${getAccessToken() ?? ''}` };
    },
    on: {
      // A phone doesn't tell of a connection that was lost in a dead spot.
      ping: (isReceived) => isReceived || (silence = setTimeout(() => client.terminate(), LONGEST_WAIT_MS)),
      pong: (isReceived) => isReceived && clearTimeout(silence),
      closed(event) {
        clearTimeout(silence);
        isTokenRefused = TOKEN_REFUSED.includes((event as CloseEvent).code);
      },
    },
    keepAlive: KEEP_ALIVE_MS,
    connectionAckWaitTimeout: LONGEST_WAIT_MS,
    shouldRetry: () => true,
    retryAttempts: Infinity,
    retryWait: (retries) => wait(getRetryWait(retries)),
  });
  return ApolloLink.from([subscribeAnew, new GraphQLWsLink(client)]);
}
