import type { ApolloClient } from '@apollo/client';
import { waitFor } from '@testing-library/react';
import { print } from 'graphql';
import { expect } from 'vitest';

/** Whatever is on screen is what the server would answer now: after a change nobody looks at anything old. */
export const expectFresh = (client: ApolloClient, ...gone: (string | undefined)[]) =>
  waitFor(async () => {
    for (const shown of client.getObservableQueries('active')) {
      const { query } = shown.options;
      if (gone.includes(shown.queryName) || print(query).includes('@client')) continue;
      const context = { queryDeduplication: false }; // else an older answer that is on its way would do for both
      const { data } = await client.query({ query, variables: shown.variables, fetchPolicy: 'no-cache', context });
      // A list may know more of a record than it has asked for: what another screen has read of it.
      expect([shown.queryName, shown.getCurrentResult().data]).toMatchObject([shown.queryName, data]);
    }
  });
