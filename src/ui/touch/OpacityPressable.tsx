import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { COLOR_PRIMARY_95 } from '../theme';
import { getChosenState } from './chosen';
import { HitArea } from './HitArea';

type OpacityPressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Dims the content while it is disabled. */
  applyDisabledStyle?: boolean;
  /** False leaves the pressed look to `handleOpacityStyle`. */
  handleOpacity?: boolean;
  handleOpacityStyle?: StyleProp<ViewStyle>;
};

export const OpacityPressable = ({
  style,
  children,
  applyDisabledStyle = false,
  handleOpacity = true,
  handleOpacityStyle,
  ...rest
}: OpacityPressableProps) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    {...getChosenState(rest)}
    style={({ pressed }) => [
      style,
      pressed && (handleOpacity ? styles.pressed : handleOpacityStyle),
      rest.disabled && applyDisabledStyle && styles.disabled,
    ]}
  >
    <HitArea slop={rest.hitSlop} />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  pressed: { opacity: 0.7, backgroundColor: COLOR_PRIMARY_95 },
  disabled: { opacity: 0.5 },
});
