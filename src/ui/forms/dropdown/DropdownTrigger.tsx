import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { MenuIcon } from '../../icons';
import { COLOR_BLACK_6, COLOR_BLACK_60, COLOR_BLACK_87 } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable, type TouchableProps } from '../../touch/Touchable';
import type { DropdownOption, MenuOption } from './state';
import { useOwnMenu } from './useOwnMenu';

export type DropdownTriggerProps = Omit<TouchableProps, 'style' | 'ref'> & {
  options: MenuOption[];
  dropdownWidth?: number;
  /** Of the menu icon while closed, and while open. */
  iconColors?: [closed: string, open: string];
  /** For options that are new at every drawing: the open menu keeps the rows it was opened with. */
  skipOptionsUpdate?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A round button that opens a menu beside itself. Given an `onPress`, it does that instead. */
export function DropdownTrigger({
  options,
  dropdownWidth,
  iconColors = [COLOR_BLACK_60, COLOR_BLACK_87],
  skipOptionsUpdate = false,
  children,
  style,
  ...rest
}: DropdownTriggerProps) {
  const { t } = useIntl();
  const button = useRef<View>(null);
  const { isOpen, open, replaceItems, close } = useOwnMenu();
  const choice = useRef(0);
  const toItem = (option: MenuOption): DropdownOption => {
    if (!('onChoose' in option)) return option;
    const { onChoose, ...row } = option;
    const pressHandler = () => {
      close();
      cancelAnimationFrame(choice.current); // a busy phone hands on both presses of an impatient thumb before the menu is gone
      choice.current = requestAnimationFrame(onChoose);
    };
    return { ...row, pressHandler };
  };
  const replaceOptions = useEffectEvent(() => replaceItems(options.map(toItem)));
  useEffect(() => {
    if (isOpen && !skipOptionsUpdate) replaceOptions();
  }, [isOpen, options, skipOptionsUpdate]);

  const openMenu = () =>
    button.current?.measureInWindow((left, top, width, height) =>
      open(options.map(toItem), { left, top, width, height }, dropdownWidth),
    );
  return (
    <Touchable
      accessibilityLabel={t('labels.more')}
      aria-expanded={isOpen}
      hitSlop={hitSlop(2, 0)}
      onPress={openMenu}
      {...rest}
      ref={button}
      style={[styles.button, isOpen && styles.open, style]}
    >
      {children ?? <MenuIcon color={iconColors[isOpen ? 1 : 0]} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 40, height: 40, borderRadius: 40, alignItems: 'center', justifyContent: 'center' },
  open: { backgroundColor: COLOR_BLACK_6 },
});
