import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { useHiddenHeight } from './useHiddenHeight';

/** The page of a tab that is no list. It scrolls inside the sheet. */
export const TabPage = ({ children }: PropsWithChildren) => (
  <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom: useHiddenHeight() + 16 }]}>
    {children}
  </BottomSheetScrollView>
);

type WaitingProps = { title: string; error: unknown; onRetry: () => Promise<unknown> };

/** As long as nothing is held: else a failure would look like a field without any costs. */
export const WaitingPage = (loading: WaitingProps) => (
  <TabPage>
    <ScreenLoader {...loading} />
  </TabPage>
);

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingHorizontal: 16 } });
