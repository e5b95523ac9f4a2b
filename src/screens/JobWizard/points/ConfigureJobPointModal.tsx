import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { CloseIcon } from '@/ui/icons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { COLOR_DANGER } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

type ConfigureJobPointModalProps = Omit<ComponentProps<typeof OverlayModal>, 'children' | 'onRequestClose'> & {
  onRequestClose: () => void;
  onDelete?: () => void;
  onEdit?: () => void;
  isDeleting: boolean;
};

/** What can be done with a marked place */
export function ConfigureJobPointModal({
  onRequestClose,
  onDelete,
  onEdit,
  isDeleting,
  ...rest
}: ConfigureJobPointModalProps) {
  const { t } = useIntl();
  return (
    <OverlayModal {...rest} dialogMaxWidth={300} onRequestClose={onRequestClose} bodyStyle={styles.body}>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('jobs.configureMultiLocation.jobPointModal.title')}
        </AppText>
        <Touchable onPress={onRequestClose} hitSlop={hitSlop(16)} accessibilityLabel={t('labels.close')}>
          <CloseIcon />
        </Touchable>
      </View>
      {onEdit && (
        <OutlinedPrimaryButton disabled={isDeleting} onPress={onEdit} style={styles.button}>
          {t('jobs.configureMultiLocation.jobPointModal.edit')}
        </OutlinedPrimaryButton>
      )}
      {onDelete && (
        <OutlinedPrimaryButton
          busy={isDeleting}
          onPress={onDelete}
          style={[styles.button, styles.dangerFrame]}
          textStyle={styles.danger}
        >
          {t('jobs.configureMultiLocation.jobPointModal.remove')}
        </OutlinedPrimaryButton>
      )}
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, padding: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 18 },
  button: { minHeight: 44 },
  danger: { color: COLOR_DANGER },
  dangerFrame: { borderColor: COLOR_DANGER },
});
