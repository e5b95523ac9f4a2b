import type { View } from 'react-native';

/** Phones have no focus that a screen could lose. */
export const useKeptFocus = (_isInFront: boolean): React.Ref<View> | undefined => undefined;
