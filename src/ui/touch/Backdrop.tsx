import { Pressable, StyleSheet } from 'react-native';

/** The area around something open: a tap there closes it. Other ways to close serve screen readers. */
export const Backdrop = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    style={[StyleSheet.absoluteFill, styles.quiet]}
    onPress={onPress}
    accessible={false}
    tabIndex={-1}
    testID="backdrop"
  />
);

// A browser's dialog focuses its first element, which is this one, and would draw a frame around it.
const styles = StyleSheet.create({ quiet: { outlineStyle: 'none' as never } });
