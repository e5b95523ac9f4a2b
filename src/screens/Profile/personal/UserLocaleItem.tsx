import { StyleSheet } from 'react-native';
import { normalizeAppLocale, useIntl } from '@/i18n';
import { device } from '@/platform/device';
import { AppText } from '@/ui/AppText';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { OptionsModal } from '@/ui/forms/options/OptionsModal';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { listLocales, nameLocale, type SubmitChange } from './logic';

type UserLocaleItemProps = { value: string | null; disabled: boolean; onSubmit: SubmitChange };

/** The language of the app, which follows the user to his other devices */
export function UserLocaleItem({ value, disabled, onSubmit }: UserLocaleItemProps) {
  const { t, currentLocale } = useIntl();
  const { visible, open, close } = useModalControls();
  const label = t('profile.personalInformation.locale');
  return (
    <SettingsItem label={label} toggleEditing={open} disabled={disabled}>
      <AppText style={styles.value}>
        {t(`profile.personalInformation.locales.${normalizeAppLocale(value ?? currentLocale)}`)}
      </AppText>
      <OptionsModal
        aria-label={label}
        visible={visible}
        onRequestClose={close}
        header={<OptionsHeader title={label} />}
        data={listLocales(device.getLanguages()).map((id) => ({
          id,
          value: nameLocale(id, t(`profile.personalInformation.locales.${id}`)),
        }))}
        onChange={(locale) => {
          close();
          onSubmit({ locale });
        }}
      />
    </SettingsItem>
  );
}

const styles = StyleSheet.create({ value: { fontSize: 16 } });
