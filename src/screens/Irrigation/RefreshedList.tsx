import type { ReactNode } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { usePull } from '@/ui/feedback/usePull';
import { COLUMN } from '@/ui/layout';

type RefreshedListProps = { refetch: () => Promise<unknown>; children: ReactNode };

/** A short list that is read again when it is pulled down; what can't be read stays as it was. */
export function RefreshedList({ refetch, children }: RefreshedListProps) {
  const pull = usePull(refetch);
  return (
    <ScrollView
      contentContainerStyle={COLUMN}
      keyboardShouldPersistTaps="handled"
      refreshControl={<RefreshControl {...pull} />}
    >
      {children}
    </ScrollView>
  );
}
