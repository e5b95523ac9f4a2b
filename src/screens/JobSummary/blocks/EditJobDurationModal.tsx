import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { ModalButton, ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { readDuration, splitDuration } from '../times';

type FormProps = {
  /** Seconds */
  duration: number;
  updateJobDuration: (seconds: number) => void;
  closeJobDurationModal: () => void;
};

/** Corrects how long the work took. */
export function EditJobDurationModal({ visible, ...form }: FormProps & { visible: boolean }) {
  const { t } = useIntl();
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={form.closeJobDurationModal}
      title={t('jobs.editJobDuration.title')}
      bodyStyle={null}
      keyboardAware
    >
      <DurationForm {...form} />
    </OverlayModal>
  );
}

const PARTS = ['hours', 'minutes', 'seconds'] as const;

/** Made anew at each opening: it starts with what the job says by then. */
function DurationForm({ duration, updateJobDuration, closeJobDurationModal }: FormProps) {
  const { t } = useIntl();
  const [typed, setTyped] = useState(() => splitDuration(duration));
  const submit = () => {
    closeJobDurationModal();
    updateJobDuration(readDuration(typed));
  };
  return (
    <MarkedForm>
      {(missing) => (
        <>
          <View style={styles.inputs}>
            {PARTS.map((part) => (
              <InputOutlined
                key={part}
                dense
                label={t(`jobs.editJobDuration.${part}`)}
                number="decimal"
                selectTextOnFocus
                value={typed[part]}
                onChangeText={(text) => setTyped({ ...typed, [part]: text })}
                containerStyle={styles.input}
              />
            ))}
          </View>
          <ModalButtons>
            <ModalCloseButton onPress={closeJobDurationModal} />
            <ModalButton greyBecause={missing} onPress={submit}>
              {t('labels.submit')}
            </ModalButton>
          </ModalButtons>
        </>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  inputs: { flexDirection: 'row', gap: 12, padding: 24 },
  input: { flex: 1 },
});
