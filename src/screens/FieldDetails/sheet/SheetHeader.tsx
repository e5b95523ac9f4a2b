import { useBottomSheetGestureHandlers } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAreaFormatter } from '@/core/currentFarm';
import { formatFieldDescription } from '@/farm/fields/crops';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_16, COLOR_BLACK_60, COLOR_BORDER_LIGHT, COLOR_MAIN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useIsCramped, useIsNarrow } from '@/ui/windowSize';
import { FieldHazardSign } from './FieldHazardSign';
import { type SheetPosition, SheetStop, TITLE_HEIGHT } from './position';

type FollowsSheet = { index: SharedValue<number> };

/** Stands between the screen's buttons once the sheet is up there. */
export function SheetTitle({ index, children }: FollowsSheet & { children: string }) {
  const { top } = useSafeAreaInsets();
  const fade = useAnimatedStyle(() => ({ opacity: interpolate(index.get(), [1.85, SheetStop.Full], [0, 1], 'clamp') }));
  return (
    <Animated.View aria-hidden style={[styles.titleArea, { top: top + 4 }, fade]}>
      <AppText weight="bold" {...BAR_TEXT} numberOfLines={1} style={styles.title}>
        {children}
      </AppText>
    </Animated.View>
  );
}

export function DragBar({ index }: FollowsSheet) {
  const fade = useAnimatedStyle(() => ({ opacity: interpolate(index.get(), [1.85, SheetStop.Full], [1, 0], 'clamp') }));
  return <Animated.View style={[styles.bar, fade]} />;
}

type SheetHeaderProps = { field: Field; position: SheetPosition };

/** Which field it is, what grows there, and whether people may go there */
export function SheetHeader({ field, position: { index, stop } }: SheetHeaderProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const formatArea = useAreaFormatter();
  const isCramped = useIsCramped();
  const isNarrow = useIsNarrow();
  const { handlePanGestureHandler: sheet } = useBottomSheetGestureHandlers();
  const drag = Gesture.Pan()
    .onStart(sheet.handleOnStart)
    .onChange(sheet.handleOnChange)
    .onEnd(sheet.handleOnEnd)
    .onFinalize(sheet.handleOnFinalize);
  const fade = useAnimatedStyle(() => ({ opacity: interpolate(index.get(), [0, 0.1], [0, 1], 'clamp') }));
  const registryId = field.spanishSpec?.reaDgcId;
  return (
    <GestureDetector gesture={drag}>
      <View testID="sheetHeader" style={styles.header}>
        <Animated.View pointerEvents={stop === SheetStop.Collapsed ? 'none' : 'auto'} style={[styles.texts, fade]}>
          <View style={[styles.row, isCramped && styles.lines]}>
            <AppText weight="bold" accessibilityRole="header" numberOfLines={1} style={styles.name}>
              {field.name}
            </AppText>
            <Touchable hitSlop={hitSlop(8)} onPress={() => navigation.navigate('FieldDetailsOverview', { field })}>
              <AppText weight="bold" style={styles.link}>
                {t('fields.buttons.details')}
              </AppText>
            </Touchable>
            <FieldHazardSign field={field} />
          </View>
          {registryId && <AppText style={styles.detail}>{t('spain.field.fieldReaGdc', { value: registryId })}</AppText>}
          <View style={!isNarrow && styles.row}>
            <AppText numberOfLines={1} style={[styles.detail, styles.crops]}>
              {formatFieldDescription(field)}
            </AppText>
            <AppText numberOfLines={1} style={[styles.detail, styles.area]}>
              {isNarrow ? formatArea(field.areaSize) : `\u00a0• ${formatArea(field.areaSize)}`}
            </AppText>
          </View>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  titleArea: { position: 'absolute', left: 56, right: 56, height: TITLE_HEIGHT, justifyContent: 'center' },
  title: { fontSize: 20, textAlign: 'center' },
  bar: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    width: 24,
    height: 4,
    borderRadius: 2,
    backgroundColor: COLOR_BLACK_16,
  },
  header: { paddingTop: 16, paddingBottom: 8, borderBottomWidth: 1, borderColor: COLOR_BORDER_LIGHT },
  texts: { paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  lines: { flexWrap: 'wrap' }, // the sign of a closed field would leave the window
  name: { flexShrink: 1, marginRight: 12, fontSize: 24, lineHeight: 40 },
  link: { fontSize: 14, color: COLOR_MAIN },
  detail: { fontSize: 14, lineHeight: 18, color: COLOR_BLACK_60 },
  crops: { flexShrink: 1 },
  area: { flexShrink: 0 },
});
