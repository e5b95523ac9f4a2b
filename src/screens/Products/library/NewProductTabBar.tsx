import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { SourceImage } from '@/farm/products/ProductImages';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { TAB_BAR_HEIGHT, TabStrip, useTabStrip } from '@/ui/controls/TabStrip';
import { COLUMN } from '@/ui/layout';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_MAIN, COLOR_NEUTRAL_20, COLOR_NEUTRAL_50 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { getTabTitle, type SourceTab } from './sourceTabs';

type NewProductTabBarProps = {
  items: SourceTab[];
  activeTab: string;
  onTabPress: (tab: SourceTab) => void;
};

/** Where the products come from, to look at those of one source */
export function NewProductTabBar({ items, activeTab, onTabPress }: NewProductTabBarProps) {
  const strip = useTabStrip();
  const { barWidth, contentWidth } = strip.scrolling;
  const activeIndex = items.findIndex(({ id }) => id === activeTab);
  const centreActiveTab = useEffectEvent(() => {
    const frame = strip.getFrame(activeIndex);
    if (frame) strip.scrollTo(Math.max(0, Math.min(frame.x + frame.width / 2 - barWidth / 2, contentWidth - barWidth)));
  });
  // Once the tabs have their new widths: the active one is written out.
  useEffect(() => {
    const timer = setTimeout(centreActiveTab, 50);
    return () => clearTimeout(timer);
  }, [activeIndex, barWidth, contentWidth]);

  return (
    <TabStrip strip={strip} style={COLUMN} contentStyle={styles.content}>
      {items.map((item, index) => {
        const isActive = index === activeIndex;
        const title = getTabTitle(item, isActive);
        return (
          <Touchable
            key={item.id}
            accessibilityRole="tab"
            // What is said begins with what is seen.
            accessibilityLabel={`${title === item.title ? '' : `${title} `}${item.title} (${item.amount})`}
            aria-selected={isActive}
            underlayColor="#ebebeb"
            onPress={() => onTabPress(item)}
            onLayout={({ nativeEvent }) => strip.setFrame(index, nativeEvent.layout)}
            style={styles.tab}
          >
            <Mark mark={item.mark} />
            <AppText weight="bold" {...BAR_TEXT} style={[styles.label, isActive && styles.activeLabel]}>
              {title} ({item.amount})
            </AppText>
            {isActive && <View style={styles.underline} />}
          </Touchable>
        );
      })}
    </TabStrip>
  );
}

function Mark({ mark }: Pick<SourceTab, 'mark'>) {
  const { country } = useLocation();
  const profile = useProfile();
  if (!mark) return null;
  if (mark === 'country') return <SourceImage country={country} />;
  if (mark === 'user') return <UserPic user={profile} size={20} />;
  return <SourceImage image={mark.image?.path} company={mark} />;
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 16 },
  tab: { flexDirection: 'row', alignItems: 'center', gap: 8, height: TAB_BAR_HEIGHT, paddingHorizontal: 12 },
  label: { fontSize: 16, color: COLOR_NEUTRAL_50 },
  activeLabel: { color: COLOR_NEUTRAL_20 },
  underline: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: COLOR_MAIN,
  },
});
