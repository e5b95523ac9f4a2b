import type { ViewProps } from 'react-native';

/** Phones widen the input itself, by its `hitSlop`. */
export const focusOnPress: ViewProps = {};
