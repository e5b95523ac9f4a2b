import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TextKey, useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AddButton } from '@/ui/controls/buttons';
import { PagedList, type PagedRows } from '@/ui/feedback/PagedList';
import { useHiddenHeight } from '../sheet/useHiddenHeight';

type TabListProps<Row> = Omit<ComponentProps<typeof PagedList<Row & { id: string | number }>>, 'canBePulled'> & {
  /** The button above the rows. Without rows, what stands in for them has one. */
  add?: { label: TextKey; onPress: () => void };
};

/** The rows of a tab, which scroll inside the sheet */
export function TabList<Row extends { id: string | number }>({ add, ...rest }: TabListProps<Row>) {
  const { t } = useIntl();
  const renderScrollComponent = useBottomSheetScrollableCreator();
  const paddingBottom = useHiddenHeight() + 16;
  return (
    <PagedList
      canBePulled={false}
      renderScrollComponent={renderScrollComponent}
      ListHeaderComponent={
        add && rest.list.rows.length > 0 ? (
          <View style={styles.head}>
            <AddButton onPress={add.onPress}>{t(add.label)}</AddButton>
          </View>
        ) : null
      }
      {...rest}
      contentContainerStyle={{ ...styles.content, paddingBottom }}
    />
  );
}

type Query = { loading: boolean; error?: unknown; refetch: () => Promise<unknown> };

/** A list that comes whole. What is held stays, also when it could not be read again. */
export const wholeList = <Row,>(
  { loading, error, refetch }: Query,
  rows: readonly Row[] | undefined,
): PagedRows<Row> => ({
  rows: rows ?? [],
  totalElements: rows?.length ?? 0,
  loading: !rows && loading,
  error: rows ? undefined : error,
  refresh: () => refetch().catch(noop),
  refreshing: false,
  hasMore: false,
  loadMore: async () => undefined,
  growing: false,
  failedToGrow: false,
});

const styles = StyleSheet.create({
  content: { paddingTop: 8, paddingHorizontal: 16 },
  head: { justifyContent: 'center', minHeight: 48 },
});
