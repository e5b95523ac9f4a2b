import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/auth';
import { useIntl } from '@/i18n';
import { analytics } from '@/platform/analytics';
import { prepareSignIn } from '@/platform/identity';
import { AppText } from '@/ui/AppText';
import { TilloraLogoColored } from '@/ui/brand';
import { FooterButton } from '@/ui/footerButtons';
import { SafeScreenContainer } from '@/ui/layout';
import { COLOR_WHITE } from '@/ui/theme';

/** All that a signed-out user sees. */
export function OnboardingScreen() {
  const { t } = useIntl();
  const { onSignIn, processing } = useAuth();
  useEffect(() => {
    analytics.logScreen('Onboarding');
    prepareSignIn();
  }, []);
  return (
    <SafeScreenContainer style={styles.screen}>
      <View style={styles.claim}>
        <TilloraLogoColored width={237} height={120} />
        <AppText style={styles.text}>{t('onboarding.mainText')}</AppText>
      </View>
      <View style={styles.buttons}>
        <FooterButton secondary disabled={processing} onPress={() => onSignIn({ prompt: 'login' })}>
          {t('labels.logIn')}
        </FooterButton>
        <FooterButton disabled={processing} onPress={() => onSignIn({ prompt: 'login', screen_hint: 'signup' })}>
          {t('onboarding.buttons.register')}
        </FooterButton>
      </View>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE, padding: 24 },
  claim: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  text: { fontSize: 20, textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, paddingVertical: 24 },
});
