import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { CenterView, SafeScreenContainer } from '@/ui/layout';
import { COLOR_WHITE } from '@/ui/theme';
import { TilloraLogoColored } from '@/ui/brand';

type AuthenticationErrorScreenProps = { email?: string; provider?: string; onSignOut?: () => void };

/** For somebody who signed in another way than he signed up: the server knows no account of his. */
export function AuthenticationErrorScreen({ email = '', provider = '', onSignOut }: AuthenticationErrorScreenProps) {
  const { t } = useIntl();
  return (
    <SafeScreenContainer style={styles.screen}>
      <CenterView style={styles.logo}>
        <TilloraLogoColored width={140} height={40} />
      </CenterView>
      <CenterView style={styles.content}>
        <AppText weight="bold" style={styles.title}>
          {t('errors.authenticationError.title')}
        </AppText>
        <AppText style={styles.message}>
          {t('errors.authenticationError.message', { email, provider: provider.toLowerCase() })}
        </AppText>
        {onSignOut && <AppButton onPress={onSignOut}>{t('labels.signOut')}</AppButton>}
      </CenterView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  logo: { marginTop: 24 },
  content: { flex: 1, padding: 24, gap: 24 },
  title: { fontSize: 24, textAlign: 'center' },
  message: { maxWidth: 420, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
