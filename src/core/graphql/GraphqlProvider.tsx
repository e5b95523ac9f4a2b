import { ApolloProvider } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { getAccessToken, getSession, renewAccessToken } from '../auth/session';
import { createApolloClient } from './client';

/** One for the life of the process. */
export const client = createApolloClient({ getAccessToken, getSession, renewAccessToken: () => renewAccessToken() });

export const GraphqlProvider = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);
