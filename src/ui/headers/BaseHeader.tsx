import { type ComponentProps, type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLUMN, Divider } from '../layout';
import { useIsCramped } from '../windowSize';
import { HeaderHintContext, useBaseHeaderHeight, useHeaderBanner } from './banner';
import { BASE_HEADER_HEIGHT, BASE_HEADER_PADDING_RIGHT } from './constants';

export type BaseHeaderProps = ComponentProps<typeof View> & {
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  safeAreaTop?: boolean;
  safeAreaHorizontal?: boolean;
  /** Width of both sides. Without it they and the middle share the row 1 : 3 : 1. */
  sideSize?: number;
  /** As wide as the column of what is read and filled in below it */
  inColumn?: boolean;
  hasBottomBorder?: boolean;
  /** The middle takes what the buttons leave, and no longer stands in the middle of the screen. */
  isMiddleBetween?: boolean;
  /** Gives the middle a line of its own, under the buttons. */
  isMiddleBelow?: boolean;
};

/** The frame of every header: left, middle and right in one row, and under it what the whole app has to say. */
export function BaseHeader({
  headerLeft,
  headerRight,
  children,
  safeAreaTop = true,
  safeAreaHorizontal = false,
  sideSize,
  inColumn = false,
  hasBottomBorder = false,
  isMiddleBetween: isAskedBetween = false,
  isMiddleBelow = false,
  style,
  ...rest
}: BaseHeaderProps) {
  const insets = useSafeAreaInsets();
  const banner = useHeaderBanner();
  const minHeight = useBaseHeaderHeight();
  const edges = {
    minHeight,
    paddingTop: safeAreaTop ? insets.top : 0,
    paddingLeft: safeAreaHorizontal ? insets.left : 0,
    paddingRight: safeAreaHorizontal ? insets.right : 0,
  };
  // Where all is narrow the title stands between the buttons, not in the middle of the screen.
  const isCramped = useIsCramped();
  const isMiddleBetween = isCramped || isAskedBetween || isMiddleBelow;
  const side = isMiddleBetween ? null : sideSize ? { width: sideSize } : styles.share;
  return (
    <View {...rest} style={[edges, style]}>
      <View style={[styles.row, inColumn && COLUMN]}>
        <View style={side}>{headerLeft}</View>
        <View style={[styles.middle, isMiddleBetween && styles.rest]}>{!isMiddleBelow && children}</View>
        <View style={[styles.right, side]}>{headerRight}</View>
      </View>
      {isMiddleBelow && <View style={styles.below}>{children}</View>}
      {banner?.element}
      {use(HeaderHintContext)}
      {hasBottomBorder && <Divider />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: BASE_HEADER_HEIGHT },
  share: { flex: 1 },
  middle: { flex: 3, alignItems: 'center' },
  rest: { minWidth: 0, paddingVertical: 4 },
  below: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 8 },
  right: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingRight: BASE_HEADER_PADDING_RIGHT,
  },
});
