import type { RefObject } from 'react';
import type { TextInput, ViewProps } from 'react-native';

/**
 * Makes a whole frame part of its text input: the browser knows no `hitSlop`.
 * Buttons inside the frame keep their presses for themselves.
 */
export const focusOnPress = (input: RefObject<TextInput | null>): ViewProps => {
  const props = { onClick: () => input.current?.focus() };
  return props as ViewProps;
};
