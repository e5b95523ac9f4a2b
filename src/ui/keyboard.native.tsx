import type { PropsWithChildren } from 'react';
import { Keyboard, StyleSheet, TextInput } from 'react-native';
import { KeyboardAvoidingView, useKeyboardState } from 'react-native-keyboard-controller';

export { KeyboardProvider } from 'react-native-keyboard-controller';

export const useKeyboardShown = (): boolean => useKeyboardState((keyboard) => keyboard.isVisible);

/** Tells whether somebody was typing: the input in focus knows. An iPhone doesn't always tell that its keyboard has gone. */
export function dismissKeyboard(): boolean {
  const isTyping = !!TextInput.State.currentlyFocusedInput();
  Keyboard.dismiss();
  return isTyping;
}

/** Fills its parent, and ends at the top of the keyboard while that is shown. */
export const KeyboardFreeArea = ({ children }: PropsWithChildren) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.area}>
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
