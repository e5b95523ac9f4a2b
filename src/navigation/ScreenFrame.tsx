import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenQueries } from '@/core/graphql/ScreenQueries';
import { useKeptFocus } from './keptFocus';

/**
 * Around each screen and tab: its header can tell how old its figures are, and the keyboard reaches only what lies in
 * front. Phones don't know `inert`, and need none.
 */
export function ScreenFrame({ children }: PropsWithChildren) {
  const isInFront = useIsFocused();
  return (
    <View ref={useKeptFocus(isInFront)} {...(!isInFront && { inert: true })} style={styles.frame}>
      <ScreenQueries>{children}</ScreenQueries>
    </View>
  );
}

/**
 * Whoever opens the app in the middle of a form of many steps sees the one in front as soon as that is drawn: those behind it
 * follow.
 */
export function FrontFirst({ children }: PropsWithChildren) {
  const isInFront = useIsFocused();
  const isDue = useDeferredValue(true, isInFront);
  return (isInFront || isDue) && children;
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
