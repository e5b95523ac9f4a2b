import { StyleSheet, type TextStyle } from 'react-native';
import { FONT_MAIN_REGULAR } from '../theme';

export const { plainInput, growingInput } = StyleSheet.create({
  /** A text input without a look of its own: the frame around it shows the focus. */
  plainInput: {
    // An input has a width of its own in the browser, and would push its neighbours out of a narrow row.
    minWidth: 0,
    padding: 0,
    outlineStyle: 'solid' as const,
    outlineWidth: 0,
    fontFamily: FONT_MAIN_REGULAR,
  },
  /**
   * A browser's text area grows with its text, as a phone's input does by itself. React Native does not know the name.
   * In a form it goes with `scrollEnabled={false}`: an iPhone would scroll the input clear of the keyboard, and not the form.
   */
  growingInput: { fieldSizing: 'content' } as TextStyle,
});
