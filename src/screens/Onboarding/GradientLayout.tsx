import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient, Rect, Stop } from 'react-native-svg';
import { Surface } from '@/ui/icons/icon';

/** Fills its parent with the colours of a field at dusk. */
export const GradientLayout = ({ children }: PropsWithChildren) => (
  <View style={styles.layout}>
    <Surface width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <LinearGradient id="dusk" x1="50%" y1="0%" x2="50%" y2="100%">
        <Stop offset={0.004} stopColor="#4CA07B" />
        <Stop offset={0.2457} stopColor="#066C4B" />
        <Stop offset={0.9988} stopColor="#1D2F56" />
      </LinearGradient>
      <Rect width="100%" height="100%" fill="url(#dusk)" />
    </Surface>
    {children}
  </View>
);

const styles = StyleSheet.create({ layout: { flex: 1 } });
