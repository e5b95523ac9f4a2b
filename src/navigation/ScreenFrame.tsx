import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeptFocus } from './keptFocus';

/**
 * Around each screen and tab: the keyboard reaches only what lies in front. Phones don't know `inert`, and need none.
 */
export function ScreenFrame({ children }: PropsWithChildren) {
  const isInFront = useIsFocused();
  return (
    <View ref={useKeptFocus(isInFront)} {...(!isInFront && { inert: true })} style={styles.frame}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
