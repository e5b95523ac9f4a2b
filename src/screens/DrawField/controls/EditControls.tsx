import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CheckmarkLongIcon, UndoIcon, type Icon } from '@/ui/icons';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_BLACK_87, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useNextStep } from '../useNextStep';

type EditControlsProps = { canUndo: boolean; onUndo: () => void; canApprove: boolean; onApprove: () => void };

/** Under every drawing, where a thumb reaches */
export function EditControls({ canUndo, onUndo, canApprove, onApprove }: EditControlsProps) {
  const { t } = useIntl();
  const nextStep = useNextStep();
  return (
    <View style={styles.bar}>
      <EditButton
        Icon={UndoIcon}
        label={t('labels.undo')}
        greyBecause={canUndo ? undefined : nextStep}
        onPress={onUndo}
      />
      <View style={styles.line} />
      <EditButton
        Icon={CheckmarkLongIcon}
        label={t('labels.finish')}
        greyBecause={canApprove ? undefined : nextStep}
        onPress={onApprove}
      />
    </View>
  );
}

type EditButtonProps = { Icon: Icon; label: string; greyBecause: string | undefined; onPress: () => void };

const EditButton = ({ Icon, label, greyBecause, onPress }: EditButtonProps) => (
  <Touchable greyBecause={greyBecause} onPress={onPress} style={styles.button}>
    <Icon color={greyBecause ? COLOR_BLACK_38 : COLOR_MAIN} />
    <AppText
      weight="bold"
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[styles.label, greyBecause && styles.disabled]}
    >
      {label}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 56, backgroundColor: COLOR_WHITE },
  line: { width: 1, height: 32, backgroundColor: COLOR_BLACK_12 },
  button: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  label: { flexShrink: 1, fontSize: 16, color: COLOR_BLACK_87 },
  disabled: { color: COLOR_BLACK_38 },
});
