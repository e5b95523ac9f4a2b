import type { ViewProps } from 'react-native';

/** On phones a press takes the focus from nobody. */
export const keepFocus: ViewProps = {};
