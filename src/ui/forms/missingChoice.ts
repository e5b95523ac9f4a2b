import { createContext, use } from 'react';
import { StyleSheet } from 'react-native';
import { COLOR_YELLOW_WARNING, COLOR_YELLOW_WARNING_8 } from '../theme';

/** In this part of a form something still has to be chosen: whatever it is chosen with shows it. */
export const ChoiceIsMissing = createContext(false);

/** How everything looks that waits for the user: inputs, buttons that add, chips to choose from */
export const { missingLook } = StyleSheet.create({
  missingLook: { borderColor: COLOR_YELLOW_WARNING, backgroundColor: COLOR_YELLOW_WARNING_8 },
});

/** For the frame of a control: a part of a form around it may wait for it. */
export const useMissingLook = () => use(ChoiceIsMissing) && missingLook;
