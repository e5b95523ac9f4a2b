import { StyleSheet, View } from 'react-native';
import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { openInAppBrowser } from '@/platform/links';
import { AppText } from '@/ui/AppText';
import { MountainFarmPicture } from '@/ui/brand/illustrations';
import { AppButton } from '@/ui/controls/buttons';
import { useBackHandler } from '@/ui/headers/buttons';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { NumberedLine } from '../farmImport/NumberedLine';
import { OrSeparator } from '../farmImport/OrSeparator';
import { RegistryPage } from '../farmImport/RegistryPage';
import { SupportButton } from '../farmImport/SupportButton';

/** The Swiss register has refused: what the grower can look at before he tries again */
export function ImportFromSwissErrorScreen() {
  const { t } = useIntl();
  const { email } = useProfile();
  const goBack = useBackHandler();
  const openPortal = () => void openInAppBrowser(t('switzerland.somethingWrong.possibleErrors.link.url')).catch(noop);
  return (
    <RegistryPage
      headerTitle={t('switzerland.location.headerTitle')}
      Picture={MountainFarmPicture}
      title={t('switzerland.somethingWrong.title')}
      description={t('switzerland.somethingWrong.description')}
    >
      <View style={styles.checks}>
        <NumberedLine number={1}>
          {t('switzerland.somethingWrong.possibleErrors.access').trim()}{' '}
          <AppText accessibilityRole="link" onPress={openPortal} style={styles.link}>
            {t('switzerland.somethingWrong.possibleErrors.link.title')}
          </AppText>
        </NumberedLine>
        <NumberedLine number={2}>
          <AppText weight="bold">{email}</AppText> {t('switzerland.somethingWrong.possibleErrors.email')}
        </NumberedLine>
        <AppText style={styles.note}>
          {t('switzerland.somethingWrong.helperTextStart')}
          <AppText weight="bold">{t('switzerland.somethingWrong.helperTextBold')}</AppText>
          {t('switzerland.somethingWrong.helperTextEnd')}
        </AppText>
      </View>
      <AppButton onPress={goBack}>{t('switzerland.somethingWrong.tryAgain')}</AppButton>
      <OrSeparator />
      <SupportButton>{t('switzerland.somethingWrong.contactSupport')}</SupportButton>
    </RegistryPage>
  );
}

const styles = StyleSheet.create({
  checks: { gap: 16, marginBottom: 24 },
  link: { color: COLOR_MAIN, textDecorationLine: 'underline' },
  note: { fontSize: 12, lineHeight: 18, color: COLOR_BLACK_60 },
});
