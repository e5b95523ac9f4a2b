import { useEffect } from 'react';
import { ScrollView, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAuth } from '@/core/auth';
import { useIntl } from '@/i18n';
import { analytics } from '@/platform/analytics';
import { prepareSignIn } from '@/platform/identity';
import { AppText } from '@/ui/AppText';
import { TilloraLogo } from '@/ui/brand';
import { AppButton } from '@/ui/controls/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { lazyPiece } from '@/ui/lazyPiece';
import { COLOR_BLACK, COLOR_WHITE, COLOR_WHITE_16, COLOR_WHITE_38, COLOR_WHITE_68 } from '@/ui/theme';
import { GradientLayout } from './GradientLayout';

// Most who start the app are signed in.
const WelcomeSlider = lazyPiece(async () => (await import('./WelcomeSlider')).WelcomeSlider);

/** All that a signed-out user sees. */
export function OnboardingScreen() {
  const { width, height } = useWindowDimensions();
  useEffect(() => {
    analytics.logScreen('Onboarding');
    prepareSignIn();
  }, []);
  return (
    <GradientLayout>
      <StatusBar barStyle="light-content" />
      <SafeScreenContainer>
        {width > height ? (
          <ScrollView contentContainerStyle={[styles.content, styles.wideContent]}>
            <View style={styles.side}>
              <Brand />
              <OnboardingActions />
            </View>
            <View style={styles.slides}>
              <WelcomeSlider />
            </View>
          </ScrollView>
        ) : (
          <ScrollView contentContainerStyle={styles.content}>
            <Brand />
            <View style={styles.slides}>
              <WelcomeSlider />
            </View>
            <OnboardingActions />
          </ScrollView>
        )}
      </SafeScreenContainer>
    </GradientLayout>
  );
}

function Brand() {
  const { t } = useIntl();
  const width = Math.min(240, useWindowDimensions().width - 32);
  return (
    <View style={styles.brand}>
      <TilloraLogo width={width} height={(width * 44) / 240} color={COLOR_WHITE} />
      <AppText style={styles.claim}>{t('onboarding.mainText')}</AppText>
    </View>
  );
}

function OnboardingActions() {
  const { t } = useIntl();
  const { onSignIn } = useAuth(); // pressed again, it shows the window that may lie behind this one
  return (
    <View style={styles.buttons}>
      <AppButton
        onPress={() => onSignIn({ prompt: 'login' })}
        underlayColor={COLOR_WHITE_16}
        style={[styles.button, styles.logIn]}
      >
        {t('labels.logIn')}
      </AppButton>
      <AppButton
        onPress={() => onSignIn({ prompt: 'login', screen_hint: 'signup' })}
        underlayColor={COLOR_WHITE_68}
        style={[styles.button, styles.register]}
        textStyle={styles.registerLabel}
      >
        {t('onboarding.buttons.register')}
      </AppButton>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, paddingVertical: 24 },
  wideContent: { flexDirection: 'row', alignItems: 'stretch', width: '100%', maxWidth: 1120, alignSelf: 'center' },
  side: { minWidth: 388, justifyContent: 'space-evenly' },
  slides: { flex: 1, minHeight: 300 },
  brand: { alignItems: 'center', gap: 12, padding: 16 },
  claim: { fontSize: 20, textAlign: 'center', color: COLOR_WHITE },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, paddingHorizontal: 24 },
  button: { flex: 1, maxWidth: 380, minHeight: 52, borderRadius: 26 },
  logIn: { backgroundColor: COLOR_WHITE_38 },
  register: { backgroundColor: COLOR_WHITE },
  registerLabel: { color: COLOR_BLACK },
});
