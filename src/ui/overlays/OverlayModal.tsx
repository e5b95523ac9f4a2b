import type { ComponentProps, ReactNode } from 'react';
import {
  Dimensions,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { AppText, BAR_TEXT } from '../AppText';
import { dismissKeyboard } from '../keyboard';
import { CenterView, SafeScreenContainer } from '../layout';
import { enterTiming } from './motion';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_WHITE, elevation } from '../theme';
import { Backdrop } from '../touch/Backdrop';
import { WindowLayer } from './WindowLayer';

type OverlayModalProps = ComponentProps<typeof WindowLayer> & {
  title?: string;
  /** Replaces the line under the title. */
  headerStyle?: StyleProp<ViewStyle>;
  headerTextStyle?: StyleProp<TextStyle>;
  /** Replaces the body's padding. */
  bodyStyle?: StyleProp<ViewStyle>;
  /** Keeps the dialog above the keyboard. */
  keyboardAware?: boolean;
  dialogMaxWidth?: number;
  /** The buttons: they stay in view under the body, which scrolls. */
  footer?: ReactNode;
  /** For a body with a list, or with a form that has its own footer: it keeps its buttons in view by itself. */
  hasOwnScroll?: boolean;
  children?: ReactNode;
};

/** No wider on a phone that is held sideways. By the screen: a browser's window gets low when the keyboard opens. */
function getUsualWidth() {
  const { width, height } = Dimensions.get('screen');
  // No phone has less. A computer may, on which all is drawn several times as large.
  const phoneWidth = Math.max(320, Math.min(width, height));
  return Math.min(380, phoneWidth - 16);
}

/** A dialog in the middle of the dimmed screen. What is too high for it scrolls. The caller keeps whether it shows. */
export function OverlayModal({
  title,
  headerStyle = styles.headerLine,
  headerTextStyle,
  bodyStyle = styles.body,
  keyboardAware = false,
  dialogMaxWidth = getUsualWidth(),
  footer,
  hasOwnScroll = false,
  children,
  ...rest
}: OverlayModalProps) {
  const maxWidth = Math.min(dialogMaxWidth, useWindowDimensions().width - 16);
  const header = !!title && (
    <View style={[styles.header, headerStyle]}>
      <AppText weight="bold" accessibilityRole="header" {...BAR_TEXT} style={[styles.title, headerTextStyle]}>
        {title}
      </AppText>
    </View>
  );
  /** While a phone's keyboard is open, a tap beside the card is meant for it: what was typed would be lost. */
  const leave = () => dismissKeyboard() || rest.onRequestClose?.(undefined as never);
  return (
    <WindowLayer {...rest}>
      <Animated.View style={[styles.dimmed, fadeIn]}>
        <SafeScreenContainer keyboardAware={keyboardAware}>
          <CenterView style={styles.room}>
            <Backdrop onPress={leave} />
            <Animated.View style={[styles.card, growIn, { maxWidth }]}>
              <View style={styles.clip}>
                {hasOwnScroll ? (
                  <>
                    {header}
                    <View style={[styles.shrink, bodyStyle]}>{children}</View>
                  </>
                ) : (
                  <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.scroll}>
                    {header}
                    <View style={bodyStyle}>{children}</View>
                  </ScrollView>
                )}
                {footer}
              </View>
            </Animated.View>
          </CenterView>
        </SafeScreenContainer>
      </Animated.View>
    </WindowLayer>
  );
}

const fadeIn = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 150,
  animationTimingFunction: 'linear',
} as const;
const growIn = {
  animationName: [{ from: { opacity: 0 } }, { from: { transform: [{ scale: 0.8 }] } }],
  animationDuration: [75, 150],
  animationTimingFunction: ['linear', enterTiming],
} satisfies CSSAnimationProperties;

const styles = StyleSheet.create({
  dimmed: { flex: 1, backgroundColor: COLOR_BLACK_38 },
  room: { flex: 1 },
  card: {
    width: '100%',
    maxHeight: '80%',
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
    ...elevation(6),
  },
  // Lists and footers of a dialog reach into its round corners.
  clip: { flexShrink: 1, borderRadius: 8, overflow: 'hidden' },
  header: { paddingVertical: 18, paddingHorizontal: 24 },
  headerLine: { borderBottomWidth: 1, borderBottomColor: COLOR_BLACK_12 },
  title: { fontSize: 22, textAlign: 'center' },
  body: { padding: 24 },
  shrink: { flexShrink: 1 },
  scroll: { flexGrow: 0 },
});
