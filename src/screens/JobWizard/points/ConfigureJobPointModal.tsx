import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { COLOR_DANGER } from '@/ui/theme';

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
    <OverlayModal
      {...rest}
      title={t('jobs.configureMultiLocation.jobPointModal.title')}
      onRequestClose={onRequestClose}
      bodyStyle={styles.body}
      footer={
        <ModalButtons>
          <ModalCloseButton onPress={onRequestClose} />
        </ModalButtons>
      }
    >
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
  body: { gap: 12, padding: 24 },
  button: { minHeight: 44 },
  danger: { color: COLOR_DANGER },
  dangerFrame: { borderColor: COLOR_DANGER },
});
