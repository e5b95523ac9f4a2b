import type { Ref } from 'react';
import type { View } from 'react-native';

/** Phones read such a button out as any other one: pressed, it says what it wants. */
export const useGreyButton = (_isGrey: boolean, ref: Ref<View> | undefined) => ref;
