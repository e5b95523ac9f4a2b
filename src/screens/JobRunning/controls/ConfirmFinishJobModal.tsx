import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { ModalButton, ModalButtons } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';

type ConfirmFinishJobModalProps = {
  visible: boolean;
  /** It stays with the screen: what was typed is there again when the dialog opens another time. */
  comment: string;
  onChangeComment: (comment: string) => void;
  onRequestClose: () => void;
  onRequestConfirm: () => void;
};

/** Only its buttons close it: a finger beside it must not lose the moment. */
export function ConfirmFinishJobModal({
  visible,
  comment,
  onChangeComment,
  onRequestClose,
  onRequestConfirm,
}: ConfirmFinishJobModalProps) {
  const { t } = useIntl();
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={noop}
      title={t('jobs.jobRunning.confirm.label')}
      keyboardAware
      footer={
        <ModalButtons>
          <ModalButton secondary onPress={onRequestClose}>
            {t('labels.cancel')}
          </ModalButton>
          <ModalButton onPress={onRequestConfirm}>{t('jobs.jobRunning.controls.finish')}</ModalButton>
        </ModalButtons>
      }
    >
      <InputOutlined
        multiline
        placeholder={t('jobs.jobRunning.reportPlaceholder')}
        accessibilityLabel={t('jobs.comment')}
        value={comment}
        onChangeText={onChangeComment}
        containerStyle={null}
      />
    </OverlayModal>
  );
}
