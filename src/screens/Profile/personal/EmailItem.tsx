import { StyleSheet } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useIsEmailVerified, useSendEmailVerification } from '@/core/profile';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { CheckCircleIcon, CloseCircleIcon } from '@/ui/icons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_LIGHT_GREEN, COLOR_LIGHT_RED } from '@/ui/theme';

/** The address that the user signs in with, and whether he has proved it to be his */
export function EmailItem({ email }: { email: string }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { data, refetch } = useIsEmailVerified();
  useKeepFresh(refetch); // the link is opened elsewhere
  const isVerified = data?.isEmailVerified === true;
  const [sendMail] = useSendEmailVerification();
  const { saving, save } = useSave();
  const verify = () =>
    save(
      () => sendMail(),
      'errors.somethingWrong.message',
      () => navigation.navigate('EmailVerification', { onDone: () => navigation.goBack() }),
    );
  const icon = { width: 16, height: 16 };
  return (
    <SettingsItem
      hideIcon
      toggleEditing={noop}
      label={t('profile.personalInformation.email')}
      labelIcon={
        isVerified ? (
          <CheckCircleIcon {...icon} color={COLOR_LIGHT_GREEN} />
        ) : (
          <CloseCircleIcon {...icon} color={COLOR_LIGHT_RED} />
        )
      }
    >
      <AppText style={styles.value}>{email}</AppText>
      {!isVerified && (
        <LightButton busy={saving} onPress={verify} style={styles.button}>
          {t('emailVerification.verifyNow')}
        </LightButton>
      )}
    </SettingsItem>
  );
}

const styles = StyleSheet.create({ value: { fontSize: 16 }, button: { alignSelf: 'flex-start', marginLeft: -16 } });
