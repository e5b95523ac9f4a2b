import BottomSheet, { type BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Platform, StatusBar, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { interpolate, useAnimatedReaction, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { type FieldDetailsTab, useTimelineTabs, useUserData } from '@/core/currentFarm';
import type { Field } from '@/farm/fields/types';
import { Tabs } from '@/ui/controls/Tabs';
import { COLUMN_WIDTH } from '@/ui/layout';
import { COLOR_WHITE } from '@/ui/theme';
import { tabs } from '../tabs';
import { type SheetPosition, SheetStopContext, SNAP_POINTS, SheetStop, TITLE_HEIGHT } from './position';
import { DragBar, SheetHeader, SheetTitle } from './SheetHeader';

type FieldDetailsBottomSheetProps = {
  field: Field;
  position: SheetPosition;
  tab: FieldDetailsTab;
  onTabChange: (tab: FieldDetailsTab) => void;
};

const AT_ONCE = { duration: 0 };

/** Told not to, the sheet still glides up for a second when the page opens: it moves at once until it is in its place. */
function useOpenAtOnce() {
  const { height } = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  const animatedPosition = useSharedValue(Infinity); // from the top; below the window at first
  useAnimatedReaction(
    () => animatedPosition.get() < height,
    (isUp, wasUp) => {
      if (isUp && !wasUp) scheduleOnRN(setOpen, true);
    },
  );
  return { animatedPosition, animationConfigs: isOpen ? undefined : AT_ONCE };
}

/** Rests at three heights, and is dragged by its header; on phones by its lists as well. */
export function FieldDetailsBottomSheet({ field, position, tab, onTabChange }: FieldDetailsBottomSheetProps) {
  const { index, stop, setStop } = position;
  const opening = useOpenAtOnce();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { timelineTabKeys, timelineTabs } = useTimelineTabs(useUserData().isManager);
  const shown = timelineTabKeys.includes(tab) ? tab : timelineTabKeys[0];
  const Tab = tabs[shown];
  // Moved, and not laid out anew: the list would otherwise change its height in every frame.
  const belowTitle = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(index.get(), [1.6, SheetStop.Full], [0, top + TITLE_HEIGHT], 'clamp') }],
  }));
  return (
    <>
      <StatusBarAnimatedColor position={position} />
      <BottomSheet
        {...opening}
        index={SheetStop.Open}
        snapPoints={SNAP_POINTS}
        animatedIndex={index}
        animateOnMount={false}
        enableDynamicSizing={false}
        enableContentPanningGesture={Platform.OS !== 'web'} // there it would take the wheel from the lists
        handleComponent={null}
        backgroundComponent={Background}
        // By itself the sheet tells screen readers that it is one big slider.
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        onChange={(next) => setStop(next as SheetStop)}
        style={{ marginHorizontal: Math.max(0, (width - COLUMN_WIDTH) / 2) }}
      >
        <SheetTitle index={index}>{field.name}</SheetTitle>
        <Animated.View style={[styles.content, belowTitle]}>
          <DragBar index={index} />
          <SheetHeader field={field} position={position} />
          <Tabs
            items={timelineTabs}
            activeTab={timelineTabKeys.indexOf(shown)}
            fontSize={12}
            onTabPress={(pressed) => onTabChange(timelineTabKeys[pressed])}
          />
          <SheetStopContext value={stop}>
            <Tab field={field} />
          </SheetStopContext>
        </Animated.View>
      </BottomSheet>
    </>
  );
}

/** Its corners are round until it fills the window. */
function Background({ animatedIndex, style, pointerEvents }: BottomSheetBackgroundProps) {
  const corners = useAnimatedStyle(() => {
    const radius = interpolate(animatedIndex.get(), [1.85, SheetStop.Full], [8, 0], 'clamp');
    return { borderTopLeftRadius: radius, borderTopRightRadius: radius };
  });
  return <Animated.View pointerEvents={pointerEvents} style={[styles.background, style, corners]} />;
}

/** Light over the map, and dark once the sheet lies under it */
function StatusBarAnimatedColor({ position: { index } }: Pick<FieldDetailsBottomSheetProps, 'position'>) {
  const [isCovered, setCovered] = useState(false);
  useAnimatedReaction(
    () => index.get() >= 1.9,
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(setCovered, now);
    },
  );
  const hasBar = useSafeAreaInsets().top > 0;
  return useIsFocused() && hasBar && <StatusBar barStyle={isCovered ? 'dark-content' : 'light-content'} />;
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  background: { backgroundColor: COLOR_WHITE },
});
