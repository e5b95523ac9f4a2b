import { ApolloClient, ApolloLink } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { LocalState } from '@apollo/client/local-state';
import UploadHttpLink from 'apollo-upload-client/UploadHttpLink.mjs';
import { API_URL } from '@/platform/settings';
import { cache } from './cache';
import { compareClocks } from './clock';
import { lastAnswers } from './lastAnswers';
import { lateAnswers } from './lateAnswers';
import { sendReadings } from './readings';
import { sendRecordKeys } from './recordKeys';
import { noteRefusals } from './refusals';
import { makeSubscriptionLink } from './subscriptions';
import { limitWaiting } from './timeLimits';
import { tokenRefreshingFetch, type TokenSource } from './tokenRefreshingFetch';
import { isExtractableFile, readFilesLink } from './uploads';

/** Failures go on to the caller, who tells the user. */
const logErrors = new ErrorLink(({ error }) => {
  if (!CombinedGraphQLErrors.is(error)) return console.warn(`[Network error]: ${error}`);
  for (const { message, locations, path } of error.errors)
    console.warn(`[GraphQL error]: Message: ${message}, Location: ${JSON.stringify(locations)}, Path: ${path}`);
});

export function createApolloClient(tokens: TokenSource): ApolloClient {
  const bearer = () => {
    const token = tokens.getAccessToken();
    return token ? `Bearer ${token}` : '';
  };
  const http = ApolloLink.from([
    lastAnswers,
    logErrors,
    noteRefusals,
    new SetContextLink(() => ({ headers: { authorization: bearer() } })),
    readFilesLink,
    limitWaiting,
    sendRecordKeys,
    sendReadings,
    lateAnswers(),
    compareClocks,
    new UploadHttpLink({
      uri: API_URL,
      fetch: tokenRefreshingFetch(tokens),
      isExtractableFile,
      includeExtensions: true,
    }),
  ]);
  return new ApolloClient({
    cache,
    link: ApolloLink.split(({ operationType }) => operationType === 'subscription', makeSubscriptionLink(tokens), http),
    localState: new LocalState(), // without it Apollo refuses fields marked with @client
  });
}
