import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { NoData } from './NoData';
import { ScreenLoader } from './ScreenLoader';
import { Spinner } from './Spinner';

/** Rows that come page by page. */
export type PagedRows<Row> = {
  rows: readonly Row[];
  /** All that there are, also those not read yet. */
  totalElements: number;
  loading: boolean;
  error: unknown;
  loadMore: () => Promise<unknown>;
  refresh: () => Promise<unknown>;
  refreshing: boolean;
};

type PagedListProps<Row> = Omit<FlashListProps<Row>, 'data' | 'renderItem' | 'onEndReached' | 'refreshControl'> & {
  list: PagedRows<Row>;
  /** What to say when there really is nothing: a text, or something of your own. */
  empty: ReactNode;
  loadingText?: string;
  renderRow: (row: Row, index: number) => ReactElement | null;
};

/** What every long list looks like while it loads, when it failed, when it is empty, and as it grows. */
export function PagedList<Row extends { id: string | number }>({
  list,
  empty,
  loadingText,
  renderRow,
  ...rest
}: PagedListProps<Row>) {
  const { t } = useIntl();
  // Only a pull of the user's shows the spinner above the rows, not every refresh that a change brings about.
  const [isPulled, setPulled] = useState(false);
  const refresh = async () => {
    setPulled(true);
    await list.refresh();
    setPulled(false);
  };
  if (list.rows.length === 0 && (list.error || list.loading))
    return <ScreenLoader title={loadingText ?? t('labels.loading')} error={list.error} onRetry={list.refresh} />;
  const isGrowing = list.loading && !list.refreshing && list.rows.length < list.totalElements;
  return (
    <FlashList
      keyExtractor={(row) => String(row.id)}
      ListEmptyComponent={typeof empty === 'string' ? <NoData style={styles.empty}>{empty}</NoData> : <>{empty}</>}
      ListFooterComponent={isGrowing ? <Spinner size="small" style={styles.growing} /> : null}
      {...rest}
      data={list.rows}
      renderItem={({ item, index }) => renderRow(item, index)}
      onEndReached={() => void list.loadMore()}
      refreshing={isPulled}
      onRefresh={refresh}
    />
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 }, growing: { margin: 16 } });
