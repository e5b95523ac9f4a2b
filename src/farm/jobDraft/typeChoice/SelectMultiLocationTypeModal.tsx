import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton, OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { TextField } from '@/ui/forms/fields/TextField';
import { tellMissing } from '@/ui/forms/missing';
import { CloseButton } from '@/ui/headers/buttons';
import { Divider } from '@/ui/layout';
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
  const title = t('jobs.configureMultiLocation.selectTypeModal.newTitle');
  return (
    // Only its cross closes it: a press beside it would lose what was typed.
    <OverlayModal visible={visible} keyboardAware dialogMaxWidth={300} bodyStyle={styles.body}>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <CloseButton onPress={onRequestClose} />
      </View>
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
      <TextField
        value={name}
        onChangeText={setName}
        placeholder={t('jobs.configureMultiLocation.selectTypeModal.enterType')}
        accessibilityLabel={t('jobs.configureMultiLocation.selectTypeModal.enterType')}
        returnKeyType="go"
        onSubmitEditing={confirm}
      />
      <AppButton
        greyBecause={tellMissing([!canConfirm && t('jobs.configureMultiLocation.selectTypeModal.enterType')])}
        onPress={confirm}
      >
        {t('labels.confirm')}
      </AppButton>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 8, paddingHorizontal: 24, paddingBottom: 24 },
  header: { flexDirection: 'row', alignItems: 'center', marginRight: -16 },
  title: { flex: 1, fontSize: 18 },
  type: { minHeight: 44 },
  or: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1 },
  orText: { color: COLOR_BLACK_60 },
});
