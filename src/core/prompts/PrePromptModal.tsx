import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ModalButton, ModalButtons } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { Checkbox } from '@/ui/controls/selection';
import { OpacityPressable } from '@/ui/touch/OpacityPressable';

/** Each handler hears whether the user ticked "Don't ask again". */
export type PrePrompt = {
  title: string;
  message: string;
  cancelLabel: string;
  acceptLabel: string;
  onAccept: (isFinal: boolean) => void;
  /** Any way out but accepting. */
  onClose: (isFinal: boolean) => void;
  withDoNotAskAgain?: boolean;
};

/** Explains why the app needs a permission, before the system asks for it. */
export function PrePromptModal({ prompt }: { prompt: PrePrompt }) {
  const [isFinal, setFinal] = useState(false);
  const [shown, setShown] = useState(prompt);
  if (shown !== prompt) {
    setShown(prompt);
    setFinal(false);
  }
  const { t } = useIntl();
  return (
    <OverlayModal
      visible
      title={prompt.title}
      onRequestClose={() => prompt.onClose(isFinal)}
      footer={
        <ModalButtons>
          <ModalButton secondary onPress={() => prompt.onClose(isFinal)}>
            {prompt.cancelLabel}
          </ModalButton>
          <ModalButton onPress={() => prompt.onAccept(isFinal)}>{prompt.acceptLabel}</ModalButton>
        </ModalButtons>
      }
    >
      <AppText style={styles.message}>{prompt.message}</AppText>
      {prompt.withDoNotAskAgain && (
        <OpacityPressable
          accessibilityRole="checkbox"
          aria-checked={isFinal}
          onPress={() => setFinal(!isFinal)}
          style={styles.finalRow}
        >
          <Checkbox checked={isFinal} />
          <AppText style={styles.finalLabel}>{t('prePrompts.labels.dontAskAgain')}</AppText>
        </OpacityPressable>
      )}
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  message: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  finalRow: { minHeight: 44, flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  finalLabel: { marginLeft: 12, fontSize: 14 },
});
