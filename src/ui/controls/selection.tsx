import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckmarkSmallIcon } from '../icons';
import { CenterView } from '../layout';
import { COLOR_BLACK_24, COLOR_BLACK_60, COLOR_MAIN, COLOR_WHITE } from '../theme';

export const CHECKBOX_SIZE = 18;
export const CHECKBOX_BORDER_SIZE = 2;

type SelectionProps = ComponentProps<typeof View> & { checked?: boolean };

/** Shows whether something is ticked. The row around it takes the press and says so to screen readers. */
export const Checkbox = ({ checked = false, disabled, style, ...rest }: SelectionProps & { disabled?: boolean }) => (
  <CenterView
    {...rest}
    style={[
      styles.box,
      checked && styles.ticked,
      disabled && (checked ? styles.disabledTicked : styles.disabled),
      style,
    ]}
  >
    {checked && <CheckmarkSmallIcon width={10} height={9} color={COLOR_WHITE} />}
  </CenterView>
);

/** Shows which one of several is chosen. */
export const Radio = ({ checked = false, style, ...rest }: SelectionProps) => (
  <CenterView {...rest} style={[styles.circle, checked && styles.chosen, style]}>
    {checked && <View style={styles.dot} />}
  </CenterView>
);

const styles = StyleSheet.create({
  box: {
    width: CHECKBOX_SIZE,
    height: CHECKBOX_SIZE,
    borderRadius: 4,
    borderWidth: CHECKBOX_BORDER_SIZE,
    borderColor: COLOR_BLACK_60,
    backgroundColor: COLOR_WHITE,
  },
  ticked: { borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN },
  disabled: { borderColor: COLOR_BLACK_24 },
  disabledTicked: { borderWidth: 0, backgroundColor: COLOR_BLACK_24 },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: COLOR_BLACK_60,
    backgroundColor: COLOR_WHITE,
  },
  chosen: { borderColor: COLOR_MAIN },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLOR_MAIN },
});
