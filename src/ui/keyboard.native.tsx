import type { PropsWithChildren } from 'react';
import { Keyboard, StyleSheet, TextInput } from 'react-native';
import { KeyboardAvoidingView, KeyboardController, useKeyboardState } from 'react-native-keyboard-controller';
import { device } from '@/platform/device';

export { KeyboardProvider } from 'react-native-keyboard-controller';

export const useKeyboardShown = (): boolean => useKeyboardState((keyboard) => keyboard.isVisible);

/**
 * Tells whether somebody was typing. On Android an input stays in focus when the back key has put the keyboard away. On iOS
 * it doesn't, and a keyboard that floats on an iPad goes unreported.
 */
export function dismissKeyboard(): boolean {
  const isOpen = device.system === 'ios' || KeyboardController.isVisible();
  const isTyping = isOpen && !!TextInput.State.currentlyFocusedInput();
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
