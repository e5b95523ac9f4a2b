import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ModalButton, ModalButtons } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';

type ActiveJobsConfirmationModalProps = {
  visible: boolean;
  close: () => void;
  fieldName?: string;
  activeJobsCount: number;
  /** Offers to leave the job for later. */
  onJustPlan?: () => void;
  onViewActiveJobs: () => void;
  isProcessing: boolean;
};

/** A field is sown or planted only when no other work on it is left. */
export function ActiveJobsConfirmationModal({
  visible,
  close,
  fieldName = '',
  activeJobsCount: count,
  onJustPlan,
  onViewActiveJobs,
  isProcessing,
}: ActiveJobsConfirmationModalProps) {
  const { t } = useIntl();
  const closeAnd = (action: () => void) => () => {
    close();
    action();
  };
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={close}
      title={t('jobs.sowPlant.activeJobsModal.title', { count })}
      footer={
        <ModalButtons>
          {onJustPlan && (
            <ModalButton secondary disabled={isProcessing} onPress={closeAnd(onJustPlan)}>
              {t('jobs.sowPlant.activeJobsModal.justPlan')}
            </ModalButton>
          )}
          <ModalButton disabled={isProcessing} onPress={closeAnd(onViewActiveJobs)}>
            {t('jobs.sowPlant.activeJobsModal.viewActiveJobs')}
          </ModalButton>
        </ModalButtons>
      }
    >
      <AppText style={styles.text}>{t('jobs.sowPlant.activeJobsModal.message', { fieldName, count })}</AppText>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
