import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { Checkbox } from '@/ui/controls/selection';
import { COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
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
      bodyStyle={styles.body}
      footer={
        <View style={styles.buttons}>
          <AppButton
            underlayColor={COLOR_WHITE}
            onPress={() => prompt.onClose(isFinal)}
            style={[styles.button, styles.cancel]}
            textStyle={styles.cancelLabel}
          >
            {prompt.cancelLabel}
          </AppButton>
          <AppButton onPress={() => prompt.onAccept(isFinal)} style={styles.button}>
            {prompt.acceptLabel}
          </AppButton>
        </View>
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
  body: { padding: 24, paddingBottom: 8 },
  message: { fontSize: 16, lineHeight: 24 },
  finalRow: { minHeight: 44, flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  finalLabel: { marginLeft: 12, fontSize: 14 },
  buttons: { flexDirection: 'row', gap: 12, padding: 24, paddingTop: 16 },
  button: { flex: 1, paddingHorizontal: 8, borderWidth: 1, borderColor: COLOR_MAIN },
  cancel: { backgroundColor: COLOR_WHITE },
  cancelLabel: { color: COLOR_MAIN },
});
