import { useState, type ReactNode } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { noop } from '@/lib/values';
import { COLUMN } from '@/ui/layout';

type RefreshedListProps = { refetch: () => Promise<unknown>; children: ReactNode };

/** A short list that is read again when it is pulled down; what can't be read stays as it was. */
export function RefreshedList({ refetch, children }: RefreshedListProps) {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await refetch().catch(noop);
    setRefreshing(false);
  };
  return (
    <ScrollView
      contentContainerStyle={COLUMN}
      keyboardShouldPersistTaps="handled"
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      {children}
    </ScrollView>
  );
}
