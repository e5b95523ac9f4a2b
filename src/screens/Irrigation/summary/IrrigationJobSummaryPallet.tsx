import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/AppText';
import { ArrowRight } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLUE_12 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

type PalletProps = {
  icon: ReactNode;
  title: string;
  /** Opens what changes it; without it, the card can only be read. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card on the page of an irrigation job */
export const IrrigationJobSummaryPallet = ({ icon, title, onPress, style, children }: PalletProps) => (
  <Touchable
    accessibilityRole={onPress ? 'button' : 'none'}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.card, style]}
  >
    <View style={styles.header}>
      <CenterView style={styles.icon}>{icon}</CenterView>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      {onPress && <ArrowRight color={COLOR_BLACK_60} />}
    </View>
    {children}
  </Touchable>
);

/** Two things that belong together, under a thin line unless they come first */
export const PalletRow = ({ isFirst, left, right }: { isFirst: boolean; left: ReactNode; right: string }) => (
  <View style={[styles.row, !isFirst && styles.divided]}>
    <AppText style={styles.left}>{left}</AppText>
    <AppText style={styles.right}>{right}</AppText>
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: 8, padding: 12, borderRadius: 12, backgroundColor: COLOR_BLUE_12 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 24, marginBottom: 4 },
  icon: { width: 20, marginRight: 8 },
  title: { flex: 1, fontSize: 12, lineHeight: 16, letterSpacing: 0.25, textTransform: 'uppercase' },
  row: { flexDirection: 'row', columnGap: 12, paddingVertical: 8 },
  divided: { borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  left: { flex: 1, fontSize: 16 },
  right: { fontSize: 16, textAlign: 'right' },
});
