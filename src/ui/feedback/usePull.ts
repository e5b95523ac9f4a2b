import { useState } from 'react';
import { noop } from '@/lib/values';

/**
 * For a list or page that is pulled down to be read again: `<RefreshControl {...usePull(refetch)} />`. Only the pull itself
 * shows the spinner, and what is held stays when it can't be read.
 */
export function usePull(read: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    await read().catch(noop);
    setRefreshing(false);
  };
  return { refreshing, onRefresh };
}
