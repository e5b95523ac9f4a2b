import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardFreeArea, useKeyboardShown } from './keyboard';
import { COLOR_BLACK_12 } from './theme';

/** On a tablet or a desk, what is read and filled in keeps a width that can be read. */
export const COLUMN_WIDTH = 640;

/**
 * For the content of everything that scrolls (`contentContainerStyle`): forms, settings and lists stand in one column,
 * and scroll wherever the mouse is. Maps have the whole window.
 */
export const COLUMN = { width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' } as const;

/** For what has to know its width, such as a chart */
export const useColumnWidth = () => Math.min(useWindowDimensions().width, COLUMN_WIDTH);

const LEAST_CARD_WIDTH = 400;

/** How many cards of a list stand side by side, on tablets held sideways and on desks */
export function useCardColumns(): number {
  const { width, fontScale } = useWindowDimensions();
  return Math.min(3, Math.max(1, Math.floor(width / fontScale / LEAST_CARD_WIDTH)));
}

type ViewProps = ComponentProps<typeof View>;

/** Centres its children on both axes. */
export const CenterView = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.center, style]} />;

export const Divider = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.divider, style]} />;

/** Takes all the room that its neighbours leave. */
export const Spacer = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.spacer, style]} />;

type SafeScreenContainerProps = ViewProps & { top?: boolean; bottom?: boolean; keyboardAware?: boolean };

/** The root of a screen: keeps clear of notches and system bars and, if asked to, of the keyboard. */
export function SafeScreenContainer({
  top = true,
  bottom = true,
  keyboardAware = false,
  style,
  ...rest
}: SafeScreenContainerProps) {
  const insets = useSafeAreaInsets();
  const isBottomCovered = useKeyboardShown() && keyboardAware;
  const edges = {
    paddingTop: top ? insets.top : 0,
    paddingRight: insets.right,
    paddingBottom: bottom && !isBottomCovered ? insets.bottom : 0,
    paddingLeft: insets.left,
  };
  const screen = <View {...rest} style={[styles.screen, edges, style]} />;
  return keyboardAware ? <KeyboardFreeArea>{screen}</KeyboardFreeArea> : screen;
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  divider: { height: 1, backgroundColor: COLOR_BLACK_12 },
  spacer: { flex: 1 },
  screen: { flex: 1 },
});
