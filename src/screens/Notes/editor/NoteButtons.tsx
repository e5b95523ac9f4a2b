import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { PrimaryButton, PrimaryLeftTextButton } from '@/ui/controls/floatingButtons';
import { AIBlackIcon, PlusIcon } from '@/ui/icons';
import { COLUMN } from '@/ui/layout';
import { useIsCramped } from '@/ui/windowSize';

type NoteButtonsProps = {
  /** The form reaches down to them: they keep a strip of their own. */
  hasInputsBelow: boolean;
  /** Without it, no advice is offered. */
  onAskForAdvice?: () => void;
  onAdd: () => void;
};

/** What floats over the foot of a note: advice on its photos, and the menu of all that can be added */
export function NoteButtons({ hasInputsBelow, onAskForAdvice, onAdd }: NoteButtonsProps) {
  const { t } = useIntl();
  const isCramped = useIsCramped();
  return (
    <View style={[COLUMN, hasInputsBelow && styles.strip]}>
      {onAskForAdvice && (
        <PrimaryLeftTextButton
          Icon={AIBlackIcon}
          onPress={onAskForAdvice}
          style={[styles.button, !isCramped && styles.beside]}
        >
          {t('notes.create.ai.buttons.askAINew')}
        </PrimaryLeftTextButton>
      )}
      <PrimaryButton
        inverse
        Icon={PlusIcon}
        accessibilityLabel={t('labels.add')}
        onPress={onAdd}
        style={[styles.add, isCramped && onAskForAdvice && styles.above]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 60 },
  button: { bottom: 16 },
  beside: { maxWidth: '60%' },
  add: { width: 44, height: 44 },
  above: { bottom: 88 },
});
