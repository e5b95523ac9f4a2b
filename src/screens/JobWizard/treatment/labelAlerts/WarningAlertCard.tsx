import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { WarningCircleIcon } from '@/ui/icons';
import { COLOR_DANGER, COLOR_RED_6 } from '@/ui/theme';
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

/** What the label forbids. Screen readers say it as soon as it comes. */
export const WarningFrame = ({ children }: { children: ReactNode }) => (
  <View role="alert" style={styles.card}>
    <WarningCircleIcon color={COLOR_DANGER} />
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
    borderWidth: 1,
    borderColor: COLOR_DANGER,
    backgroundColor: COLOR_RED_6,
  },
  texts: { flex: 1 },
  message: { fontSize: 14, lineHeight: 20 },
  action: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
