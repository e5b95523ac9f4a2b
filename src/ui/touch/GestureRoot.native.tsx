import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { isBlindPress } from './newFront.native';

/** What fingers do is felt only inside of one: the app stands in it, and so does each window above the app. */
export const GestureRoot = (props: ComponentProps<typeof GestureHandlerRootView>) => (
  <GestureHandlerRootView {...props} onStartShouldSetResponderCapture={(event) => isBlindPress(event.nativeEvent)} />
);
