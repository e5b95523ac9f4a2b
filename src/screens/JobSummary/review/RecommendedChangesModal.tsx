import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useRejectJobReview } from '@/farm/jobs/changes';
import { useIntl } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { ModalButton, ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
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
      keyboardAware
      footer={
        <ModalButtons>
          <ModalCloseButton onPress={close} />
          <ModalButton onPress={send} busy={saving}>
            {t('labels.send')}
          </ModalButton>
        </ModalButtons>
      }
    >
      <InputOutlined
        autoFocus
        multiline
        accessibilityLabel={t('jobs.requestReview.comment.title')}
        value={comment}
        onChangeText={setComment}
        editable={!saving}
        containerStyle={null}
        style={styles.text}
      />
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  text: { minHeight: 108, textAlignVertical: 'top' },
});
