import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, BAR_TEXT } from '../AppText';
import { NotificationBadge } from '../feedback/NotificationBadge';
import { COLOR_BLACK_60, COLOR_BLACK_8, COLOR_BORDER_LIGHT, COLOR_MAIN } from '../theme';
import { Touchable } from '../touch/Touchable';
import { getOffsetToShowTab } from './tabScrolling';
import { TAB_BAR_HEIGHT, TabStrip, useTabStrip } from './TabStrip';

type TabsProps = ComponentProps<typeof View> & {
  items: string[];
  /** Which item is drawn as active. The bar itself never changes it. */
  activeTab?: number;
  onTabPress: (index: number) => void;
  /** Every tab takes an equal share of the bar. */
  fullWidth?: boolean;
  tabsWithBadge?: number[];
  fontSize?: number;
  /** Why the other tabs can't be opened */
  greyBecause?: string;
};

/** Tabs in a row, which scrolls and shows arrows where more of them are hidden. */
export function Tabs({
  items,
  activeTab = 0,
  onTabPress,
  fullWidth,
  tabsWithBadge,
  fontSize,
  greyBecause,
  ...rest
}: TabsProps) {
  const strip = useTabStrip();
  const { barWidth, contentWidth } = strip.scrolling;
  const showActiveTab = useEffectEvent(() => {
    const x = getOffsetToShowTab(strip.getFrame(activeTab), strip.scrolling);
    if (x !== undefined) strip.scrollTo(x, false);
  });
  useEffect(() => {
    if (barWidth && contentWidth) showActiveTab(); // it may be the last one
  }, [barWidth, contentWidth]);
  const pressTab = (index: number) => {
    const x = getOffsetToShowTab(strip.getFrame(index), strip.scrolling);
    if (x !== undefined) strip.scrollTo(x);
    onTabPress(index);
  };
  return (
    <TabStrip {...rest} strip={strip} contentStyle={fullWidth ? styles.fullContent : styles.content}>
      <View style={styles.line} />
      {items.map((item, index) => (
        <Touchable
          key={index}
          accessibilityRole="tab"
          aria-selected={index === activeTab}
          testID={`tab${index}`}
          underlayColor={COLOR_BLACK_8}
          greyBecause={index === activeTab ? undefined : greyBecause}
          onPress={() => pressTab(index)}
          onLayout={({ nativeEvent }) => strip.setFrame(index, nativeEvent.layout)}
          style={[styles.tab, fullWidth && styles.equalTab]}
        >
          <AppText
            weight="bold"
            {...BAR_TEXT}
            numberOfLines={1}
            adjustsFontSizeToFit={fullWidth}
            style={[
              styles.label,
              !!fontSize && { fontSize },
              index === activeTab ? styles.activeLabel : greyBecause && styles.greyLabel,
            ]}
          >
            {item}
          </AppText>
          {tabsWithBadge?.includes(index) && <NotificationBadge style={styles.badge} />}
          {index === activeTab && <View style={styles.underline} />}
        </Touchable>
      ))}
    </TabStrip>
  );
}

const styles = StyleSheet.create({
  content: { minWidth: '100%' },
  fullContent: { width: '100%' },
  line: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 1, backgroundColor: COLOR_BORDER_LIGHT },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: TAB_BAR_HEIGHT,
    paddingHorizontal: 16,
  },
  equalTab: { flex: 1, paddingHorizontal: 0 },
  label: { textTransform: 'uppercase', color: COLOR_BLACK_60 },
  greyLabel: { opacity: 0.5 },
  activeLabel: { color: COLOR_MAIN },
  badge: { width: 6, height: 6, marginLeft: 4, marginBottom: 12 },
  underline: {
    position: 'absolute',
    right: 0,
    bottom: 1,
    left: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: COLOR_MAIN,
  },
});
