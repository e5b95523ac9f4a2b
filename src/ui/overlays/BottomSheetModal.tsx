import BottomSheet, {
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  type BottomSheetHandleProps,
  type BottomSheetProps,
  useBottomSheet,
} from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useIntl } from '@/i18n';
import { CloseIcon } from '../icons';
import { COLUMN_WIDTH } from '../layout';
import { decelerationCurve } from './motion';
import { COLOR_BLACK_38, COLOR_BLACK_60, COLOR_NEUTRAL_20, COLOR_WHITE } from '../theme';
import { Backdrop } from '../touch/Backdrop';
import { hitSlop } from '../touch/hitSlop';
import { Touchable } from '../touch/Touchable';
import { WindowLayer } from './WindowLayer';

/** What scrolls, or is typed into, inside a sheet: scrolling and dragging the sheet then don't get in each other's way. */
export {
  BottomSheetFlatList as SheetFlatList,
  BottomSheetScrollView as SheetScrollView,
  BottomSheetSectionList as SheetSectionList,
  BottomSheetTextInput as SheetTextInput,
  BottomSheetView as SheetView,
} from '@gorhom/bottom-sheet';

const BOTTOM_SHEET_SNAP_POINTS = ['90%'];

const MOTION = { duration: 250, easing: decelerationCurve };

type BottomSheetModalProps = Omit<BottomSheetProps, 'onClose' | 'snapPoints'> & {
  isOpen: boolean;
  /** Called each time the sheet has closed, and by the close button. */
  onClose: () => void;
  /** The heights at which the sheet rests, such as "60%". It opens at the first. */
  snapPoints?: (string | number)[];
  showCloseButton?: boolean;
};

/** A sheet that slides up over the dimmed screen. The caller keeps whether it is open. */
export function BottomSheetModal({
  isOpen,
  onClose,
  snapPoints = BOTTOM_SHEET_SNAP_POINTS,
  enableDynamicSizing = false,
  showCloseButton = false,
  handleComponent: Handle = CustomHandle,
  style,
  ...rest
}: BottomSheetModalProps) {
  const sheet = useRef<BottomSheet>(null);
  const { width, height } = useWindowDimensions();
  const [isShown, setShown] = useState(isOpen); // until the sheet has slid out of sight
  if (isOpen && !isShown) setShown(true);
  const leave = () => {
    setShown(false);
    onClose();
  };
  useEffect(() => {
    if (!isShown) return;
    if (isOpen) return sheet.current?.snapToIndex(0);
    sheet.current?.close();
    // Asked to close before it has been measured, a sheet does nothing and says nothing.
    const timer = setTimeout(leave, 2 * MOTION.duration);
    return () => clearTimeout(timer);
  }, [isOpen, isShown]);
  return (
    <WindowLayer visible={isShown} isLeaving={!isOpen} onRequestClose={onClose}>
      <BottomSheet
        ref={sheet}
        snapPoints={snapPoints}
        enableDynamicSizing={enableDynamicSizing}
        // Never quite a stop of 90%: two stops at one height would be one, and a sheet at the second would get lost.
        maxDynamicContentSize={enableDynamicSizing ? height * 0.9 - 1 : undefined}
        enablePanDownToClose
        enableContentPanningGesture={Platform.OS === 'ios'} // elsewhere it would take the scrolling from the content
        backdropComponent={CustomBackdrop}
        backgroundComponent={Background}
        handleComponent={showCloseButton ? (props) => <CustomHandle {...props} onClose={onClose} /> : Handle}
        animationConfigs={MOTION}
        // By itself the sheet tells screen readers that it is one big slider.
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        style={[{ marginHorizontal: Math.max(0, (width - COLUMN_WIDTH) / 2) }, style]}
        onClose={leave}
        {...rest}
      />
    </WindowLayer>
  );
}

/** The library's own calls itself a slider. */
const Background = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[styles.background, style]} />
);

/** Darkens as the sheet rises to its first stop. */
function CustomBackdrop({ animatedIndex, style }: BottomSheetBackdropProps) {
  const { close } = useBottomSheet();
  const shade = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, animatedIndex.get() + 1)) }));
  return (
    <Animated.View style={[style, styles.backdrop, shade]}>
      <Backdrop onPress={() => close()} />
    </Animated.View>
  );
}

/** The bar to drag a sheet by, with a close button if it has something to close. */
function CustomHandle({ onClose }: Partial<BottomSheetHandleProps> & { onClose?: () => void }) {
  const { t } = useIntl();
  return (
    <View style={styles.handle}>
      <View style={styles.bar} />
      {onClose && (
        <Touchable onPress={onClose} hitSlop={hitSlop(12)} accessibilityLabel={t('labels.close')} style={styles.close}>
          <CloseIcon width={13} height={13} color={COLOR_NEUTRAL_20} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  background: { borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: COLOR_WHITE },
  backdrop: { backgroundColor: COLOR_BLACK_60 },
  handle: { alignItems: 'center', paddingVertical: 14 },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: COLOR_BLACK_38 },
  close: { position: 'absolute', right: 20, top: 10, padding: 4 },
});
