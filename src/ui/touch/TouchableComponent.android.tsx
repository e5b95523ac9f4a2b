import { Pressable } from 'react-native';
import type { TouchableComponentProps } from './TouchableComponent';

export const TouchableComponent = ({ useForeground = false, style, ...rest }: TouchableComponentProps) => (
  <Pressable
    accessibilityRole="button"
    android_ripple={{ foreground: useForeground }}
    {...rest}
    style={[style, { overflow: 'hidden' }]} // the ripple keeps the shape
  />
);
