import { NetworkStatus, type OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';
import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextKey } from '@/i18n';
import { emptyArr, noop } from '@/lib/values';
import { isAppInFront } from '@/platform/appState';
import type { PagedRows } from '@/ui/feedback/PagedList';
import { isCutOff } from './outdated';
import { makePageReader, type GetPage } from './pageReader';
import { useApiErrorHandler } from './useApiErrorHandler';
import { readAgainInFront, useKeepFresh } from './useKeepFresh';

/** Others go on working while somebody looks at a list. The figures above it are read with it. */
const LIST_LASTS_MS = 60_000;

let lookedAt = -Infinity;

/** The choices of filters are lists, too. Each reads all that is on the screen, and one of them a minute is enough. */
function lookAgain(): void {
  if (performance.now() - lookedAt < LIST_LASTS_MS / 2) return;
  lookedAt = performance.now();
  readAgainInFront();
}

/** Whose list it is: rows of another farm, or of another person, are never shown in its place. */
const getOwner = ({ locationId, accountId }: OperationVariables) => locationId ?? accountId;

/**
 * Pages through a query whose first page is asked for by its variable `pageInput` (or `page`), and keeps it fresh: what is
 * held shows at once, and is read again whenever the list opens, its filter changes, or it comes back to the front, and
 * each minute that it stays there.
 */
export function usePagedList<Data, Variables extends OperationVariables, Row extends { id: string | number }>(
  query: useQuery.Result<Data, Variables>,
  getPage: GetPage<Data, Row>,
  messageKey: TextKey,
  nextPageMessageKey = messageKey,
): PagedRows<Row> {
  const handleError = useApiErrorHandler();
  const navigation = use(NavigationContext); // none around what is no screen
  const isInFront = () => navigation?.isFocused() ?? true;
  const list = JSON.stringify(query.variables);
  const owner = getOwner(query.variables);

  // Rows that were shown stay while they are read anew, and while those of another filter load.
  const [shown, setShown] = useState({ list, owner, data: query.data as Data | undefined });
  if (query.data && (query.data !== shown.data || list !== shown.list))
    setShown({ list, owner, data: query.data as Data });
  const mayStay = shown.list === list || (query.loading && shown.owner === owner);
  const data = (query.data as Data | undefined) ?? (mayStay ? shown.data : undefined);

  const page = data && getPage(data);
  const rows = page?.content ?? emptyArr;
  const totalElements = page?.totalElements ?? 0;
  const pages = makePageReader(query, getPage);

  const [end, setEnd] = useState<readonly Row[]>(); // the rows after which the server had nothing new
  const hasMore = rows.length < totalElements && end !== rows;
  const [growing, setGrowing] = useState(false);
  const [failedToGrow, setFailedToGrow] = useState(false);
  const askedAfter = useRef<readonly Row[]>(null); // one request for the page after these rows
  const loadMore = async () => {
    if (!query.data || !hasMore || askedAfter.current === rows) return;
    askedAfter.current = rows;
    setGrowing(true);
    setFailedToGrow(false);
    try {
      if (!(await pages.readNext())) setEnd(rows);
    } catch (error) {
      askedAfter.current = null;
      setFailedToGrow(true);
      // Whoever has left the list meanwhile, or covered it, finds a button there to try again, and so does who has no signal.
      if (query.observable.hasObservers() && isInFront() && !isCutOff()) handleError(error, nextPageMessageKey);
    }
    setGrowing(false);
  };

  const refresh = async () => {
    setEnd(undefined);
    setFailedToGrow(false);
    askedAfter.current = null;
    try {
      await query.refetch(); // the fresh first page takes the place of all rows
    } catch (error) {
      if (rows.length > 0) handleError(error, messageKey); // without rows the list itself shows that it failed
    }
  };

  const readAgain = async () => {
    const isInUse = query.data || query.error; // else the query is skipped
    if (isInUse && !query.loading) await (rows.length > 0 ? pages.readAgain() : query.refetch());
  };
  useKeepFresh(readAgain);
  const lookInFront = useEffectEvent(() => isInFront() && isAppInFront() && lookAgain());
  useEffect(() => {
    const timer = setInterval(() => lookInFront(), LIST_LASTS_MS);
    return () => clearInterval(timer);
  }, []);
  const readOpened = useEffectEvent(() => void readAgain().catch(noop));
  useEffect(readOpened, [list]);

  const refreshing = query.networkStatus === NetworkStatus.refetch;
  const { loading, error } = query;
  return { rows, totalElements, hasMore, loading, refreshing, growing, failedToGrow, error, loadMore, refresh };
}
