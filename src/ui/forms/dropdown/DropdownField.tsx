import { useEffect, useRef } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { AppText } from '../../AppText';
import { ChevronDownIcon } from '../../icons';
import { CenterView } from '../../layout';
import { COLOR_BORDER, COLOR_FIELD_MARK } from '../../theme';
import { Touchable, type TouchableProps } from '../../touch/Touchable';
import { useOwnMenu } from './useOwnMenu';

type DropdownFieldProps = Omit<TouchableProps, 'style' | 'ref'> & {
  value?: string | null;
  data: { key: string; value: string }[];
  onChange: (key: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** Offered to forms: a select box whose menu lists the other choices. */
export function DropdownField({ value, data, onChange, style, ...rest }: DropdownFieldProps) {
  const field = useRef<View>(null);
  const { isOpen, open, moveTo, close } = useOwnMenu();

  const items = data
    .filter(({ key }) => key !== value)
    .map(({ key, value: label }) => ({
      label,
      pressHandler: () => {
        onChange(key);
        close();
      },
    }));
  const measure = (place: typeof open) =>
    field.current?.measureInWindow((left, top, width, height) => place(items, { left, top, width, height }, width));

  // The layout moves back once the keyboard is gone, and an open menu with it.
  useEffect(() => {
    if (!isOpen) return undefined;
    const listener = Keyboard.addListener('keyboardDidHide', () => measure(moveTo));
    return () => listener.remove();
  }, [isOpen]);

  return (
    <Touchable
      aria-expanded={isOpen}
      activeOpacity={0.8}
      onPress={() => measure(open)}
      {...rest}
      ref={field}
      style={[styles.field, style]}
    >
      <AppText numberOfLines={1} style={styles.text}>
        {data.find(({ key }) => key === value)?.value}
      </AppText>
      <CenterView style={styles.icon}>
        <ChevronDownIcon color={COLOR_FIELD_MARK} />
      </CenterView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_BORDER,
    borderRadius: 4,
  },
  text: { flex: 1, marginRight: 4, fontSize: 16 },
  icon: { width: 20, height: 20 },
});
