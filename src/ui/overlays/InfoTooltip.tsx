import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../AppText';
import { InfoIcon } from '../icons';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_WHITE, elevation } from '../theme';
import { Backdrop } from '../touch/Backdrop';
import { hitSlop } from '../touch/hitSlop';
import { Touchable } from '../touch/Touchable';
import { WindowLayer } from './WindowLayer';

type InfoTooltipProps = {
  text?: ReactNode;
  /** In place of the "i" */
  icon?: ReactNode;
  /** On which side of the icon the bubble opens. */
  placement?: 'top' | 'bottom';
  style?: StyleProp<ViewStyle>;
  size?: number;
};

/** In the window. */
type Anchor = { x: number; y: number; width: number; height: number };

/** An "i" that explains what stands beside it. */
export function InfoTooltip({ text, icon: sign, placement = 'bottom', style, size = 18 }: InfoTooltipProps) {
  const { t } = useIntl();
  const icon = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const open = () => icon.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  const close = () => setAnchor(undefined);
  return (
    <View style={[styles.box, style]}>
      <Touchable onPress={open} hitSlop={hitSlop(16)} accessibilityLabel={t('labels.moreInfo')}>
        <View ref={icon} collapsable={false}>
          {sign ?? <InfoIcon width={size} height={size} color={COLOR_BLACK_60} />}
        </View>
      </Touchable>
      <WindowLayer visible={!!anchor} onRequestClose={close} aria-label={t('labels.moreInfo')}>
        <View style={styles.tint}>
          <Backdrop onPress={close} />
          {anchor && <Bubble text={text} placement={placement} anchor={anchor} onTurn={close} />}
        </View>
      </WindowLayer>
    </View>
  );
}

const MARGIN = 16;
const GAP = 10;
const ARROW = 12;

type BubbleProps = { text?: ReactNode; placement: 'top' | 'bottom'; anchor: Anchor; onTurn: () => void };

/** Under or over the icon, on the side where it fits. A tap on it closes it too. */
function Bubble({ text, placement, anchor, onTurn }: BubbleProps) {
  const window = useWindowDimensions();
  useEffect(() => onTurn, [window.width]); // the icon is elsewhere then
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const middle = anchor.x + anchor.width / 2;
  const left = Math.max(MARGIN, Math.min(middle - width / 2, window.width - MARGIN - width));
  const roomAbove = anchor.y;
  const roomBelow = window.height - anchor.y - anchor.height;
  const fits = (placement === 'bottom' ? roomBelow : roomAbove) >= height + GAP + MARGIN;
  const isBelow = fits ? placement === 'bottom' : roomBelow > roomAbove;
  const place = isBelow ? { top: anchor.y + anchor.height + GAP } : { bottom: window.height - anchor.y + GAP };
  return (
    <View
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[
        styles.bubble,
        place,
        { left, maxWidth: Math.min(300, window.width - 2 * MARGIN) },
        !width && styles.unseen,
      ]}
    >
      <View style={[styles.arrow, isBelow ? styles.arrowUp : styles.arrowDown, { left: middle - left - ARROW / 2 }]} />
      {typeof text === 'string' ? <AppText style={styles.text}>{text}</AppText> : text}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  tint: { flex: 1, backgroundColor: COLOR_BLACK_12 },
  bubble: {
    position: 'absolute',
    padding: 12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
    pointerEvents: 'none',
    ...elevation(2),
  },
  unseen: { opacity: 0 }, // until its size is known
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    backgroundColor: COLOR_WHITE,
    transform: [{ rotate: '45deg' }],
  },
  arrowUp: { top: -ARROW / 2 },
  arrowDown: { bottom: -ARROW / 2 },
  text: { fontSize: 13, lineHeight: 18 },
});
