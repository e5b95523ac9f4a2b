import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { openWhatsApp } from '@/platform/links';
import { SUPPORT_CHAT_NUMBER } from '@/platform/settings/contact';
import { AppText } from '@/ui/AppText';
import { SpainRegistryMark } from '@/ui/brand/illustrations';
import { LightButton } from '@/ui/controls/buttons';
import { NumberedLine } from '../farmImport/NumberedLine';
import { RegistryPage } from '../farmImport/RegistryPage';
import { SupportButton } from '../farmImport/SupportButton';

/** A region has no farm for the grower yet: it sends them within two days. */
export function ImportFromReaErrorScreen() {
  const { t } = useIntl();
  return (
    <RegistryPage
      headerTitle={t('spain.location.headerTitle')}
      Picture={SpainRegistryMark}
      title={t('spain.somethingWrong.title').trim()}
    >
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.centred}>
          {t('spain.somethingWrong.description')}
        </AppText>
        <NumberedLine number={1}>{t('spain.somethingWrong.offBounderies')}</NumberedLine>
        <NumberedLine number={2}>{t('spain.somethingWrong.crops')}</NumberedLine>
        <AppText style={styles.text}>{t('spain.somethingWrong.details')}</AppText>
        <AppText style={styles.text}>{t('spain.somethingWrong.contactUs')}</AppText>
      </View>
      <LightButton onPress={() => void openWhatsApp(SUPPORT_CHAT_NUMBER).catch(noop)} textStyle={styles.link}>
        {t('spain.somethingWrong.tel')}
      </LightButton>
    </RegistryPage>
  );
}

/** Castilla y León tells at once that it has none. */
export function ImportFromReaErrorCastillaLeonScreen() {
  const { t } = useIntl();
  return (
    <RegistryPage
      headerTitle={t('spain.location.headerTitle')}
      Picture={SpainRegistryMark}
      title={t('spain.somethingWrongCastillaYLeon.headerTitle')}
      description={t('spain.somethingWrongCastillaYLeon.bodyDescription')}
    >
      <SupportButton>{t('spain.somethingWrongCastillaYLeon.contactSupport')}</SupportButton>
    </RegistryPage>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 16, marginBottom: 8 },
  text: { fontSize: 16, lineHeight: 24 },
  centred: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});
