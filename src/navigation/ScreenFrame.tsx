import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Around each screen and tab: the keyboard reaches only what lies in front. Phones don't know `inert`, and need none.
 */
export const ScreenFrame = ({ children }: PropsWithChildren) => (
  <View {...(!useIsFocused() && { inert: true })} style={styles.frame}>
    {children}
  </View>
);

const styles = StyleSheet.create({ frame: { flex: 1 } });
