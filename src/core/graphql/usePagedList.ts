import { NetworkStatus, type OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';
import { useRef, useState } from 'react';
import type { TextKey } from '@/i18n';
import { emptyArr } from '@/lib/values';
import type { PagedRows } from '@/ui/feedback/PagedList';
import { useApiErrorHandler } from './useApiErrorHandler';

type Query<Data, Variables extends OperationVariables> = Pick<
  useQuery.Result<Data, Variables>,
  'data' | 'error' | 'loading' | 'networkStatus' | 'variables' | 'fetchMore' | 'refetch'
>;
type Page<Row> = { content: readonly Row[]; totalElements?: number | null };

/**
 * Pages through a query whose first page is asked for by its variable `pageInput` (or `page`).
 * The rows shown stay until others arrive, except when the farm changes.
 */
export function usePagedList<Data, Variables extends OperationVariables, Row>(
  query: Query<Data, Variables>,
  getPage: (data: Data) => Page<Row>,
  messageKey: TextKey,
): PagedRows<Row> {
  const handleError = useApiErrorHandler();
  const farmId = query.variables.locationId;
  const [shown, setShown] = useState({ farmId, data: query.data as Data | undefined });
  if (query.data && query.data !== shown.data) setShown({ farmId, data: query.data as Data });

  const data = (query.data as Data | undefined) ?? (shown.farmId === farmId ? shown.data : undefined);
  const page = data && getPage(data);
  const rows = page?.content ?? emptyArr;
  const totalElements = page?.totalElements ?? 0;

  const askedAfter = useRef<readonly Row[]>(null); // while the same rows are held, nobody asks for the next page again
  const loadMore = async () => {
    if (query.loading || rows.length >= totalElements || askedAfter.current === rows) return;
    askedAfter.current = rows;
    const name = 'page' in query.variables ? 'page' : 'pageInput';
    const variables = { [name]: { ...query.variables[name], offset: rows.length } } as Partial<Variables>;
    try {
      await query.fetchMore({ variables });
    } catch (error) {
      askedAfter.current = null;
      handleError(error, messageKey);
    }
  };

  const refresh = async () => {
    askedAfter.current = null;
    try {
      await query.refetch(); // replaces the held rows, where `fetchMore` adds to them
    } catch (error) {
      if (rows.length > 0) handleError(error, messageKey); // without rows the list itself shows that it failed
    }
  };

  const refreshing = query.networkStatus === NetworkStatus.refetch;
  return { rows, totalElements, loading: query.loading, refreshing, error: query.error, loadMore, refresh };
}
