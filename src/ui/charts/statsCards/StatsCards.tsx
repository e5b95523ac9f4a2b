import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../AppText';
import { COLOR_BLACK_12, COLOR_BLACK_24, COLOR_BLACK_4, COLOR_BLACK_60, COLOR_TEXT_LIGHT } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { OpacityPressable } from '../../touch/OpacityPressable';
import { Pager } from './Pager';
import { type CellStyle, type Stat, StatsCardItem } from './StatsCardItem';

export type StatsCardContent = { title: string; subTitle?: string; stats: Stat[] };

type CardLook = {
  renderTitle?: (title: string) => ReactNode;
  cellStyle?: CellStyle;
  /** Draws the cells as a chain of arrows. */
  isArrowType?: boolean;
};

type StatsCardsProps = ComponentProps<typeof View> &
  CardLook & {
    cards: StatsCardContent[];
    /** The title of the card to show. */
    filterBy?: string;
  };

/** The band of figures above a list: one card a page. */
export function StatsCards({
  cards,
  cellStyle,
  style,
  filterBy,
  isArrowType,
  renderTitle,
  ...viewProps
}: StatsCardsProps) {
  const [page, setPage] = useState(0);
  // Follows `filterBy`; in between the user turns the pages.
  const asked = filterBy ? cards.findIndex(({ title }) => title === filterBy) : -1;
  const [followed, setFollowed] = useState(-1);
  if (asked !== followed) {
    setFollowed(asked);
    if (asked >= 0) setPage(asked);
  }

  return (
    <View {...viewProps} style={[styles.band, style]}>
      <Pager page={page} onPageChange={setPage} style={styles.pager}>
        {cards.map((card, i) => (
          <StatsCard key={i} {...card} renderTitle={renderTitle} cellStyle={cellStyle} isArrowType={isArrowType} />
        ))}
      </Pager>
      {cards.length > 1 && (
        <View style={styles.dots}>
          {cards.map(({ title }, i) => (
            <StatsCardDot
              key={i}
              accessibilityLabel={title || String(i + 1)}
              active={i === page}
              onPress={() => setPage(i)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

type StatsCardProps = Omit<StatsCardContent, 'title'> & CardLook & { title?: string };

export const StatsCard = ({ title, renderTitle, subTitle, stats, cellStyle, isArrowType }: StatsCardProps) => (
  <View style={styles.card}>
    {!!title && (renderTitle ? renderTitle(title) : <AppText style={styles.title}>{title}</AppText>)}
    {!!subTitle && <AppText style={styles.subTitle}>{subTitle}</AppText>}
    <View style={styles.cells}>
      {stats.map((stat, index) => (
        <StatsCardItem
          key={stat.id ?? index}
          {...stat}
          index={index}
          statsLength={stats.length}
          cellStyle={cellStyle}
          isArrowType={isArrowType}
        />
      ))}
    </View>
  </View>
);

type StatsCardDotProps = ComponentProps<typeof OpacityPressable> & { active?: boolean };

export const StatsCardDot = ({ active = false, style, ...rest }: StatsCardDotProps) => (
  <OpacityPressable
    hitSlop={hitSlop(3)}
    aria-selected={active}
    {...rest}
    style={[styles.dot, active && styles.activeDot, style]}
  />
);

const styles = StyleSheet.create({
  band: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: COLOR_BLACK_12, backgroundColor: COLOR_BLACK_4 },
  pager: { height: 102 },
  dots: { flexDirection: 'row', justifyContent: 'center', marginBottom: 16 },
  dot: { width: 6, height: 6, marginHorizontal: 3, borderRadius: 3, backgroundColor: COLOR_BLACK_24 },
  activeDot: { backgroundColor: COLOR_BLACK_60 },
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 16 },
  title: { fontSize: 16 },
  subTitle: { fontSize: 14, color: COLOR_TEXT_LIGHT },
  cells: { flexDirection: 'row', alignSelf: 'stretch' },
});
