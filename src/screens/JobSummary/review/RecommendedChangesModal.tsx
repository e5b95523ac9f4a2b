import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useRejectJobReview } from '@/farm/jobs/changes';
import { useIntl } from '@/i18n';
import { TextField } from '@/ui/forms/fields/TextField';
import { ModalButton, ModalButtons } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';

type RecommendedChangesModalProps = { visible: boolean; jobId: string; closeRecommendedChangesModal: () => void };

/** Declines a spraying, and says what should be changed. What was typed stays for another try. */
export function RecommendedChangesModal({
  visible,
  jobId,
  closeRecommendedChangesModal: close,
}: RecommendedChangesModalProps) {
  const { t } = useIntl();
  const rejectReview = useRejectJobReview();
  const { save, saving } = useSave();
  const [comment, setComment] = useState('');
  const send = () => save(() => rejectReview({ jobId, comment: comment.trim() }), 'errors.rejectReview.message', close);
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={close}
      title={t('jobs.requestReview.comment.title')}
      bodyStyle={null}
      keyboardAware
      footer={
        <ModalButtons>
          <ModalButton secondary onPress={close}>
            {t('labels.close')}
          </ModalButton>
          <ModalButton onPress={send} busy={saving}>
            {t('labels.send')}
          </ModalButton>
        </ModalButtons>
      }
    >
      <TextField
        autoFocus
        multiline
        accessibilityLabel={t('jobs.requestReview.comment.title')}
        value={comment}
        onChangeText={setComment}
        editable={!saving}
        containerStyle={styles.field}
        style={styles.text}
      />
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  field: { alignItems: 'flex-start', minHeight: 132, margin: 24 },
  text: { textAlignVertical: 'top' },
});
