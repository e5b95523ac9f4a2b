import type { ApolloClient, ObservableQuery } from '@apollo/client';
import { ApolloProvider, useApolloClient } from '@apollo/client/react';
import { createContext, type ReactNode, use, useState, useSyncExternalStore } from 'react';
import { findOldest, isCutOff, nameQuestion, onOutdated } from './outdated';

type Queries = WeakSet<ObservableQuery<any, any>>;
const QueriesContext = createContext<Queries>(new WeakSet());

/** The app's client, which also notes what is read through it */
function noteQueries(client: ApolloClient, queries: Queries): ApolloClient {
  const watchQuery: ApolloClient['watchQuery'] = (options) => {
    const query = client.watchQuery(options);
    queries.add(query);
    return query;
  };
  return Object.assign(Object.create(client) as ApolloClient, { watchQuery });
}

/** Around each screen: knows what it reads, and so of when its figures are. Another tab may show older ones. */
export function ScreenQueries({ children }: { children: ReactNode }) {
  const client = useApolloClient();
  const [queries] = useState<Queries>(() => new WeakSet());
  const [noting] = useState(() => noteQueries(client, queries));
  return (
    <QueriesContext value={queries}>
      <ApolloProvider client={noting}>{children}</ApolloProvider>
    </QueriesContext>
  );
}

/** Of when the screen's figures are, where they could not be read again; undefined while they are as new as ever. */
export function useLastKnown(): number | undefined {
  const client = useApolloClient();
  const queries = use(QueriesContext);
  return useSyncExternalStore(onOutdated, () => {
    if (!isCutOff()) return undefined; // each header asks with each drawing
    const shown = [...client.getObservableQueries('active')].filter((query) => queries.has(query));
    return findOldest(shown.map(({ queryName, variables }) => nameQuestion(queryName, variables)));
  });
}
