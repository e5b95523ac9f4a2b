import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, type Ref, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { LightButton } from '../controls/buttons';
import { COLUMN } from '../layout';
import { useIsInFront } from '../useIsInFront';
import { NoData } from './NoData';
import { ScreenLoader } from './ScreenLoader';
import { Spinner } from './Spinner';
import { usePull } from './usePull';

/** Rows that come page by page. */
export type PagedRows<Row> = {
  rows: readonly Row[];
  /** All that there are, also those not read yet. */
  totalElements: number;
  /** The first page is on its way. */
  loading: boolean;
  error: unknown;
  refresh: () => Promise<unknown>;
  refreshing: boolean;
  hasMore: boolean;
  loadMore: () => Promise<unknown>;
  /** The next page is on its way. */
  growing: boolean;
  failedToGrow: boolean;
};

type PagedListProps<Row> = Omit<FlashListProps<Row>, 'data' | 'renderItem' | 'onEndReached' | 'refreshControl'> & {
  ref?: Ref<FlashListRef<Row>>;
  /** A screen may leave rows out: `{ ...list, rows: list.rows.filter(isShown) }`. Further pages follow by themselves. */
  list: PagedRows<Row>;
  /** What to say when there really is nothing: a text, or something of your own. */
  empty: ReactNode;
  loadingText?: string;
  /** False where a pull moves something else. */
  canBePulled?: boolean;
  renderRow: (row: Row, index: number) => ReactElement | null;
};

/**
 * What every long list looks like while it loads, when it failed, when it is empty, and as it grows. Its header (a search
 * field, filters, figures) stays through all of this.
 */
export function PagedList<Row extends { id: string | number }>({
  list,
  empty,
  loadingText,
  canBePulled = true,
  renderRow,
  contentContainerStyle,
  ...rest
}: PagedListProps<Row>) {
  const { t } = useIntl();
  // Only a pull of the user's shows the spinner above the rows, not every refresh that a change brings about.
  const pull = usePull(async () => list.refresh());

  // Pages of which the screen shows no row: the list itself asks for the next one only once it has some.
  const isBare = list.rows.length === 0;
  const findRows = useEffectEvent(() => void list.loadMore());
  const looksForRows = isBare && list.hasMore && !list.loading && !list.growing && !list.failedToGrow;
  useEffect(() => {
    if (looksForRows) findRows();
  }, [looksForRows]);

  // Rows of a screen that lies behind may have no size yet: each page would seem to be the end, up to the very first record.
  const isInFront = useIsInFront();
  const growAtEnd = () => {
    if (!list.failedToGrow) void list.loadMore(); // else it would fail again and again, with an alert each time
  };

  const hasFailed = list.error || list.failedToGrow;
  const standIn =
    hasFailed || list.loading || list.hasMore ? (
      <ScreenLoader
        testID="loadingState"
        title={loadingText ?? t('labels.loading')}
        error={hasFailed}
        onRetry={list.error ? list.refresh : list.loadMore}
      />
    ) : typeof empty === 'string' ? (
      <NoData testID="emptyState" style={styles.empty}>
        {empty}
      </NoData>
    ) : (
      <>{empty}</>
    );
  const footer = list.growing ? (
    <Spinner size="small" style={styles.growing} />
  ) : list.failedToGrow ? (
    <LightButton onPress={list.loadMore} style={styles.retry}>
      {t('labels.retry')}
    </LightButton>
  ) : null;
  return (
    <FlashList
      keyExtractor={(row) => String(row.id)}
      ListFooterComponent={isBare ? null : footer}
      keyboardShouldPersistTaps="handled"
      {...rest}
      contentContainerStyle={StyleSheet.flatten([COLUMN, contentContainerStyle, isBare && styles.bare])} // sheets take no list
      ListEmptyComponent={standIn}
      data={list.rows}
      renderItem={({ item, index }) => renderRow(item, index)}
      onEndReached={isInFront ? growAtEnd : undefined}
      {...(canBePulled && pull)}
    />
  );
}

const styles = StyleSheet.create({
  bare: { flexGrow: 1 }, // what stands in for the rows may take all the room
  empty: { marginTop: 24 },
  growing: { margin: 16 },
  retry: { margin: 8 },
});
