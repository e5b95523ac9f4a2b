import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { COLOR_MAIN, COLOR_MAIN_12 } from '@/ui/theme';

export const NumberedLine = ({ number, children }: { number: number; children: ReactNode }) => (
  <View style={styles.line}>
    <CenterView style={styles.marker}>
      <AppText weight="bold" allowFontScaling={false} style={styles.number}>
        {number}
      </AppText>
    </CenterView>
    <AppText style={styles.text}>{children}</AppText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  marker: { width: 24, height: 24, borderRadius: 12, backgroundColor: COLOR_MAIN_12 },
  number: { fontSize: 14, color: COLOR_MAIN },
  text: { flex: 1, fontSize: 16, lineHeight: 24 },
});
