import type { PropsWithChildren } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { KeyboardAvoidingView, useKeyboardState } from 'react-native-keyboard-controller';

export { KeyboardProvider } from 'react-native-keyboard-controller';

export const useKeyboardShown = (): boolean => useKeyboardState((keyboard) => keyboard.isVisible);

export const dismissKeyboard = (): void => Keyboard.dismiss();

/** Fills its parent, and ends at the top of the keyboard while that is shown. */
export const KeyboardFreeArea = ({ children }: PropsWithChildren) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.area}>
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
