import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '../AppText';
import { ChevronRightIcon, DeleteForeverIcon } from '../icons';
import { CenterView } from '../layout';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_LIGHT_RED } from '../theme';
import { Touchable } from '../touch/Touchable';

type NavigationPlateProps = {
  icon?: ReactNode;
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** It deletes something, and leads nowhere. */
  danger?: boolean;
  addMarginBottom?: boolean;
  wrapperStyles?: StyleProp<ViewStyle>;
};

/** A framed row that opens something */
export const NavigationPlate = ({
  icon,
  title,
  onPress,
  disabled,
  danger = false,
  addMarginBottom = true,
  wrapperStyles,
}: NavigationPlateProps) => (
  <Touchable
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, addMarginBottom && styles.spaced, disabled && styles.disabled, wrapperStyles]}
  >
    <CenterView style={styles.icon}>{danger ? <DeleteForeverIcon color={COLOR_LIGHT_RED} /> : icon}</CenterView>
    <AppText style={[styles.title, danger && styles.danger]}>{title}</AppText>
    {!danger && <ChevronRightIcon color={COLOR_BLACK_60} />}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  spaced: { marginBottom: 8 },
  disabled: { opacity: 0.5 },
  icon: { width: 40, marginRight: 4 },
  title: { flex: 1, fontSize: 16, lineHeight: 24 },
  danger: { color: COLOR_LIGHT_RED },
});
