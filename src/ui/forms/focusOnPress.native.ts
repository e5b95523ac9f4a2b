import type { RefObject } from 'react';
import type { TextInput, ViewProps } from 'react-native';

/** Phones widen the input itself, by its `hitSlop`. */
export const focusOnPress = (_input: RefObject<TextInput | null>): ViewProps => ({});
