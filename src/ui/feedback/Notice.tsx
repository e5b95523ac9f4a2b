import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../AppText';
import { WarningTriangleIcon } from '../icons';

/** Something to know beside a figure or an input. It stops nobody. */
export const Notice = ({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[styles.notice, style]}>
    <WarningTriangleIcon width={20} height={20} color="#ba7a00" />
    <AppText style={styles.text}>{children}</AppText>
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 4,
    backgroundColor: '#fff2c9',
  },
  text: { flex: 1, fontSize: 14 },
});
