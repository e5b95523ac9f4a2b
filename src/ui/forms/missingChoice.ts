import { createContext, use } from 'react';
import { StyleSheet } from 'react-native';
import { COLOR_YELLOW_WARNING } from '../theme';

/** In this part of a form something still has to be chosen: whatever it is chosen with shows it. */
export const ChoiceIsMissing = createContext(false);

/** How everything looks that waits for the user: inputs, buttons that add, chips to choose from */
export const { missingLook } = StyleSheet.create({
  // COLOR_YELLOW_WARNING_8 as it looks on white, but opaque: an input that is wrong, too, has a red ground.
  missingLook: { borderColor: COLOR_YELLOW_WARNING, backgroundColor: '#fefaeb' },
});

/** For the frame of a control: a part of a form around it may wait for it. */
export const useMissingLook = () => use(ChoiceIsMissing) && missingLook;
