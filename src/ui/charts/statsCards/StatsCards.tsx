import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '../../AppText';
import { Carousel } from '../../media/Carousel';
import { COLOR_BLACK_12, COLOR_BLACK_24, COLOR_BLACK_4, COLOR_BLACK_60, COLOR_TEXT_LIGHT } from '../../theme';
import { type CellStyle, type Stat, StatsCardItem } from './StatsCardItem';

export type StatsCardContent = { title: string; subTitle?: string; stats: Stat[] };

type CardLook = {
  renderTitle?: (title: string) => ReactNode;
  cellStyle?: CellStyle;
};

type StatsCardsProps = ComponentProps<typeof View> &
  CardLook & {
    cards: StatsCardContent[];
    /** The title of the card to show. */
    filterBy?: string;
    /** Draws the cells as a chain of arrows. */
    isArrowType?: boolean;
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
  const [width, setWidth] = useState(useWindowDimensions().width);
  const asked = cards.findIndex(({ title }) => title === filterBy);
  return (
    <View
      {...viewProps}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.band, style]}
    >
      <View style={styles.ground} />
      <Carousel
        items={cards}
        width={width}
        index={asked < 0 ? undefined : asked}
        renderItem={(card) => (
          <StatsCard
            {...card}
            renderTitle={renderTitle}
            cellStyle={cellStyle}
            arrowWidth={isArrowType ? (width - 2 * CARD_PADDING) / card.stats.length : undefined}
          />
        )}
        dotColors={[COLOR_BLACK_60, COLOR_BLACK_24]}
      />
    </View>
  );
}

type StatsCardProps = Omit<StatsCardContent, 'title'> & CardLook & { title?: string; arrowWidth?: number };

const CARD_PADDING = 16;

export const StatsCard = ({ title, renderTitle, subTitle, stats, cellStyle, arrowWidth }: StatsCardProps) => (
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
          arrowWidth={arrowWidth}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  band: {
    paddingVertical: 12,
  },
  // From one edge of the window to the other, however narrow the list is
  ground: {
    position: 'absolute',
    top: 0,
    right: -2000,
    bottom: 0,
    left: -2000,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_BLACK_4,
  },
  card: { alignItems: 'center', gap: 6, paddingHorizontal: CARD_PADDING },
  title: { fontSize: 16 },
  subTitle: { fontSize: 14, color: COLOR_TEXT_LIGHT },
  cells: { flexDirection: 'row', alignSelf: 'stretch' },
});
