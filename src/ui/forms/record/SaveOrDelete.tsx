import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { askToConfirm } from '../../askToConfirm';
import { FooterButton } from '../../controls/footerButtons';

type SaveOrDeleteProps = Pick<ComponentProps<typeof FooterButton>, 'disabled' | 'greyBecause'> & {
  onSave: () => void;
  /** The texts that ask before anything is deleted */
  question: Parameters<typeof askToConfirm>[0];
  onDelete: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Below a record that is edited in its row */
export function SaveOrDelete({ disabled, greyBecause, onSave, question, onDelete, style }: SaveOrDeleteProps) {
  const { t } = useIntl();
  return (
    <View style={[styles.buttons, style]}>
      <FooterButton small disabled={disabled} greyBecause={greyBecause} onPress={onSave}>
        {t('labels.save')}
      </FooterButton>
      <FooterButton small secondary disabled={disabled} onPress={() => askToConfirm(question, onDelete)}>
        {t('labels.delete')}
      </FooterButton>
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 16 } });
