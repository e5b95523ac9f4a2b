import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { noop } from '@/lib/values';
import { AppText } from '../../AppText';
import { Checkbox } from '../../controls/selection';
import { CenterView } from '../../layout';
import { NotificationBadge } from '../../feedback/NotificationBadge';
import { COLOR_BLACK_8, COLOR_BLACK_87, COLOR_MAIN, COLOR_RED, COLOR_WHITE, elevation } from '../../theme';
import { Touchable, type TouchableProps } from '../../touch/Touchable';
import {
  DROPDOWN_ITEM_BADGE_MARGIN,
  DROPDOWN_ITEM_BADGE_SIZE,
  DROPDOWN_ITEM_CHECKBOX_MARGIN,
  DROPDOWN_ITEM_HEIGHT,
  DROPDOWN_ITEM_ICON_MARGIN,
  DROPDOWN_ITEM_ICON_SIZE,
  DROPDOWN_ITEM_PADDING_HORIZONTAL,
  DROPDOWN_WIDTH,
} from './layout';
import type { DropdownRow } from './state';

/** The white card that a menu's rows stand on. */
export const Dropdown = ({ style, ...rest }: ComponentProps<typeof View>) => (
  <View accessibilityRole="menu" {...rest} style={[styles.card, style]} />
);

type DropdownItemProps = Omit<TouchableProps, 'style' | 'disabled'> &
  Pick<DropdownRow, 'withBadge' | 'selectable' | 'isSelected' | 'disabled'> & {
    children?: ReactNode;
    icon?: ReactElement;
    itemStyle?: DropdownRow['style'];
    style?: StyleProp<ViewStyle>;
  };

const colors = { default: COLOR_BLACK_87, danger: COLOR_RED, active: COLOR_MAIN };

export const DropdownItem = ({
  children,
  itemStyle = 'default',
  icon,
  withBadge,
  selectable,
  isSelected,
  disabled,
  onPress,
  style,
  ...rest
}: DropdownItemProps) => (
  <Touchable
    accessibilityRole={selectable ? 'checkbox' : 'menuitem'}
    aria-checked={selectable ? Boolean(isSelected) : undefined}
    underlayColor={COLOR_BLACK_8}
    {...rest}
    // A disabled row takes the press: let through, it would close the menu.
    onPress={disabled ? noop : onPress}
    style={[styles.row, style]}
  >
    {icon && <CenterView style={styles.icon}>{icon}</CenterView>}
    {selectable && <Checkbox checked={isSelected} disabled={disabled} style={styles.checkbox} />}
    <AppText numberOfLines={1} adjustsFontSizeToFit style={[styles.label, { color: colors[itemStyle] }]}>
      {children}
    </AppText>
    {withBadge && <NotificationBadge style={styles.badge} />}
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    ...elevation(3),
    width: DROPDOWN_WIDTH,
    marginTop: 4,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: COLOR_WHITE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: DROPDOWN_ITEM_HEIGHT,
    paddingHorizontal: DROPDOWN_ITEM_PADDING_HORIZONTAL,
  },
  icon: {
    width: DROPDOWN_ITEM_ICON_SIZE,
    height: DROPDOWN_ITEM_ICON_SIZE,
    marginRight: DROPDOWN_ITEM_ICON_MARGIN,
  },
  checkbox: { marginRight: DROPDOWN_ITEM_CHECKBOX_MARGIN },
  label: { flexShrink: 1, fontSize: 16, paddingVertical: 6 },
  badge: {
    width: DROPDOWN_ITEM_BADGE_SIZE,
    height: DROPDOWN_ITEM_BADGE_SIZE,
    marginLeft: DROPDOWN_ITEM_BADGE_MARGIN,
  },
});
