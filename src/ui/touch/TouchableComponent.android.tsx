import { Pressable } from 'react-native';
import type { TouchableComponentProps } from './TouchableComponent';

export const TouchableComponent = ({ useForeground = false, ...rest }: TouchableComponentProps) => (
  <Pressable accessibilityRole="button" android_ripple={{ foreground: useForeground }} {...rest} />
);
