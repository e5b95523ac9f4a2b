import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { tellMissing } from '@/ui/forms/missing';
import { Divider } from '@/ui/layout';
import { ModalButton, ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { MultiLocationJobTypeEnum } from '../../jobs/multiLocation';

type SelectMultiLocationTypeModalProps = {
  visible: boolean;
  onRequestConfirm: (name: string) => void;
  onRequestClose: () => void;
};

/** Asks what is to be marked across the farm: one of two well-known things, or something else. */
export function SelectMultiLocationTypeModal({
  visible,
  onRequestConfirm,
  onRequestClose,
}: SelectMultiLocationTypeModalProps) {
  const { t } = useIntl();
  const [name, setName] = useState('');
  const canConfirm = name.trim() !== '';
  const confirm = () => {
    if (!canConfirm) return;
    setName('');
    onRequestConfirm(name);
  };
  return (
    // Only its buttons close it: a press beside it would lose what was typed.
    <OverlayModal
      visible={visible}
      title={t('jobs.configureMultiLocation.selectTypeModal.newTitle')}
      keyboardAware
      bodyStyle={styles.body}
      footer={
        <ModalButtons>
          <ModalCloseButton onPress={onRequestClose} />
          <ModalButton
            greyBecause={tellMissing([!canConfirm && t('jobs.configureMultiLocation.selectTypeModal.enterType')])}
            onPress={confirm}
          >
            {t('labels.confirm')}
          </ModalButton>
        </ModalButtons>
      }
    >
      {Object.values(MultiLocationJobTypeEnum).map((type) => (
        <OutlinedPrimaryButton key={type} onPress={() => onRequestConfirm(type)} style={styles.type}>
          {t(`jobs.configureMultiLocation.selectTypeModal.${type}`)}
        </OutlinedPrimaryButton>
      ))}
      <View style={styles.or}>
        <Divider style={styles.line} />
        <AppText style={styles.orText}>{t('labels.or')}</AppText>
        <Divider style={styles.line} />
      </View>
      <InputOutlined
        containerStyle={null}
        value={name}
        onChangeText={setName}
        placeholder={t('jobs.configureMultiLocation.selectTypeModal.enterType')}
        accessibilityLabel={t('jobs.configureMultiLocation.selectTypeModal.enterType')}
        returnKeyType="go"
        onSubmitEditing={confirm}
      />
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, padding: 24 },
  type: { minHeight: 44 },
  or: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1 },
  orText: { color: COLOR_BLACK_60 },
});
