import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, BAR_TEXT } from '../AppText';
import { type Icon, PlusBigIcon } from '../icons';
import { CenterView } from '../layout';
import { COLOR_BLACK_87, COLOR_MAIN, COLOR_WHITE, elevation } from '../theme';
import { Touchable, type TouchableProps } from '../touch/Touchable';

/** Distance of a floating button from the edge of the screen, beyond notches and system bars. */
export const FAB_MARGIN = 16;
export const FAB_PRIMARY_BUTTON_SIZE = 56;
export const PRIMARY_TEXT_BUTTON_HEIGHT = 48;
const PRIMARY_LEFT_TEXT_BUTTON_HEIGHT = 44;

const useSafeRightStyle = () => ({ right: useSafeAreaInsets().right + FAB_MARGIN });
const useSafeLeftStyle = () => ({ left: useSafeAreaInsets().left + FAB_MARGIN });

type PrimaryButtonProps = Omit<TouchableProps, 'children'> & { Icon?: Icon; inverse?: boolean };

/** The round button at the lower right. Give it an `accessibilityLabel`: it has no words. */
export const PrimaryButton = ({ Icon = PlusBigIcon, inverse = false, style, ...rest }: PrimaryButtonProps) => (
  <Touchable {...rest} style={[styles.disc, inverse && styles.inverse, useSafeRightStyle(), style]}>
    <Icon color={inverse ? COLOR_BLACK_87 : COLOR_WHITE} />
  </Touchable>
);

type LabelledProps = Omit<TouchableProps, 'children'> & { Icon: Icon; children?: ReactNode };

/** A white pill at the right edge. The caller gives it its height above the bottom. */
export const PrimaryTextButton = ({ style, ...rest }: LabelledProps) => (
  <Labelled {...rest} style={[styles.pill, useSafeRightStyle(), style]} labelStyle={styles.pillLabel} />
);

/** A white button at the left edge. The caller gives it its height above the bottom. */
export const PrimaryLeftTextButton = ({ style, ...rest }: LabelledProps) => (
  <Labelled {...rest} style={[styles.left, useSafeLeftStyle(), style]} labelStyle={styles.leftLabel} />
);

const Labelled = ({ Icon, children, style, labelStyle, ...rest }: LabelledProps & { labelStyle: TextStyle }) => (
  <Touchable {...rest} style={[styles.labelled, style]}>
    <CenterView style={styles.icon}>
      <Icon color={COLOR_MAIN} />
    </CenterView>
    {children && (
      <AppText weight="bold" {...BAR_TEXT} style={labelStyle}>
        {children}
      </AppText>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    bottom: FAB_MARGIN,
    width: FAB_PRIMARY_BUTTON_SIZE,
    height: FAB_PRIMARY_BUTTON_SIZE,
    borderRadius: FAB_PRIMARY_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_MAIN,
    ...elevation(6),
  },
  inverse: { backgroundColor: COLOR_WHITE },
  labelled: {
    position: 'absolute',
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingLeft: 12,
    paddingRight: 18,
    backgroundColor: COLOR_WHITE,
    ...elevation(6),
  },
  pill: { minHeight: PRIMARY_TEXT_BUTTON_HEIGHT, borderRadius: 24 },
  left: { minHeight: PRIMARY_LEFT_TEXT_BUTTON_HEIGHT, borderRadius: 4 },
  icon: { width: 24, height: 24 },
  pillLabel: { flexShrink: 1, marginLeft: 12, fontSize: 14 },
  leftLabel: { flexShrink: 1, marginLeft: 12, fontSize: 16, color: COLOR_MAIN },
});
