import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { WarningCircleIcon } from '@/ui/icons';
import { COLOR_ORANGE_100, COLOR_ORANGE_8 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

type WarningAlertCardProps = {
  message: string;
  actionLabel?: string;
  onActionPress?: () => void;
  /** Of the card, outside of its action */
  onPress?: () => void;
};

/** What the label of a product warns of */
export const WarningAlertCard = ({ message, actionLabel, onActionPress, onPress }: WarningAlertCardProps) => (
  <WarningFrame>
    <View style={styles.texts}>
      <Touchable onPress={onPress} disabled={!onPress}>
        <AppText style={styles.message}>{message}</AppText>
      </Touchable>
      {!!actionLabel && onActionPress && (
        <LightButton onPress={onActionPress} style={styles.action} textStyle={styles.message}>
          {actionLabel}
        </LightButton>
      )}
    </View>
  </WarningFrame>
);

export const WarningFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    <WarningCircleIcon color={COLOR_ORANGE_100} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: COLOR_ORANGE_8,
  },
  texts: { flex: 1 },
  message: { fontSize: 14, lineHeight: 20 },
  action: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
