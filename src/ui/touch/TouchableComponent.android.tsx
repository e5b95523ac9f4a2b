import { Pressable } from 'react-native';
import { showAlert } from '@/platform/alert';
import type { TouchableComponentProps } from './TouchableComponent';

export const TouchableComponent = ({
  useForeground = false,
  greyBecause,
  onPress,
  style,
  ...rest
}: TouchableComponentProps) => (
  <Pressable
    accessibilityRole="button"
    android_ripple={{ foreground: useForeground }}
    {...rest}
    onPress={greyBecause ? () => showAlert(greyBecause) : onPress}
    style={[style, { overflow: 'hidden' }]} // the ripple keeps the shape
  />
);
