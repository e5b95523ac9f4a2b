import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { TAB_FOOT } from './constants';
import { NoData } from './feedback/NoData';
import { PagedList } from './feedback/PagedList';
import { LocationHeader } from './headers/LocationHeader';
import { COLUMN_WIDTH, SafeScreenContainer, useCardColumns } from './layout';

type Row = { id: string | number };
type ListTabProps<Item extends Row> = Omit<ComponentProps<typeof PagedList<Item>>, 'ListHeaderComponent' | 'empty'> & {
  /** What the list adds up to */
  figures: ReactNode;
  areFiguresToCome: boolean;
  /** Follows a pull, like the list. Those that are held stay when it fails. */
  readFigures: () => Promise<unknown>;
  filters: ReactNode;
  /** What the tab is good for, where the farm has no such records yet */
  intro: ReactNode;
  /** In the dictionary: what to say when the filters leave nothing */
  emptyTexts:
    `${'harvest' | 'inventory' | 'jobs' | 'notes' | 'sales' | 'timesheets'}.emptyFilteredList` | 'filters.emptyResult';
  /** In their place, while no filter of the user's is to blame */
  empty?: ReactNode;
};

/**
 * A tablet that is turned has other columns: the card that stood on top still does. Who has not scrolled sees what is new:
 * else each record that he saves would push itself out of his sight.
 */
function useKeptPlace<Item>(columns: number) {
  const ref = useRef<FlashListRef<Item>>(null);
  const top = useRef(0);
  useLayoutEffect(() => {
    if (top.current > 0) void ref.current?.scrollToIndex({ index: top.current, animated: false });
  }, [columns]);
  const [isAtTop, setIsAtTop] = useState(true);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    top.current = ref.current?.getFirstVisibleIndex() ?? 0;
    setIsAtTop(nativeEvent.contentOffset.y <= 0);
  };
  return { ref, onScroll, maintainVisibleContentPosition: { disabled: isAtTop } };
}

/** The frame of a tab that lists records page by page, as cards under their figures and filters */
export function ListTab<Item extends Row>({
  list,
  figures,
  areFiguresToCome,
  readFigures,
  filters,
  intro,
  emptyTexts,
  empty,
  renderRow,
  ...rest
}: ListTabProps<Item>) {
  const { t } = useIntl();
  const columns = useCardColumns();
  const keptPlace = useKeptPlace<Item>(columns);
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      <PagedList
        {...rest}
        {...keptPlace}
        list={{ ...list, refresh: () => Promise.all([list.refresh(), readFigures().catch(noop)]) }}
        ListHeaderComponent={
          intro ? null : (
            <View style={styles.head}>
              {figures || (areFiguresToCome && <View style={styles.figuresToCome} />)}
              {filters}
            </View>
          )
        }
        empty={
          intro ||
          empty || (
            <NoData isFiltered title={t(`${emptyTexts}.title`)} style={styles.empty}>
              {t(`${emptyTexts}.message`)}
            </NoData>
          )
        }
        numColumns={columns}
        renderRow={(row, index) => <View style={styles.place}>{renderRow(row, index)}</View>}
        contentContainerStyle={[styles.content, !intro && [styles.cards, { maxWidth: columns * COLUMN_WIDTH }]]}
      />
    </SafeScreenContainer>
  );
}

/** On each side of a card, and at the edges of the window */
const HALF_GAP = 8;

const styles = StyleSheet.create({
  head: { marginHorizontal: -HALF_GAP, paddingBottom: 4 },
  figuresToCome: { height: 105 }, // a row stays where it is when they are there
  content: { paddingBottom: TAB_FOOT },
  cards: { paddingHorizontal: HALF_GAP },
  place: { flexGrow: 1, paddingHorizontal: HALF_GAP, paddingBottom: 8 },
  empty: { marginTop: 24 },
});
