import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { ModalButton } from '@/ui/controls/buttons';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { Divider } from '@/ui/layout';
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
      keyboardAware
      bodyStyle={styles.body}
      footer={
        <>
          <Divider />
          <View style={styles.buttons}>
            <ModalButton onPress={onRequestClose} style={styles.button}>
              {t('labels.cancel')}
            </ModalButton>
            <ModalButton onPress={onRequestConfirm} style={styles.button}>
              {t('jobs.jobRunning.controls.finish')}
            </ModalButton>
          </View>
        </>
      }
    >
      <AppText weight="bold" accessibilityRole="header" style={styles.question}>
        {t('jobs.jobRunning.confirm.label')}
      </AppText>
      <View style={styles.comment}>
        <InputOutlined
          multiline
          placeholder={t('jobs.jobRunning.reportPlaceholder')}
          accessibilityLabel={t('jobs.comment')}
          value={comment}
          onChangeText={onChangeComment}
        />
      </View>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { padding: 0 },
  question: { padding: 24, paddingBottom: 16, fontSize: 18, lineHeight: 26, textAlign: 'center' },
  comment: { paddingHorizontal: 24, paddingBottom: 16 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
