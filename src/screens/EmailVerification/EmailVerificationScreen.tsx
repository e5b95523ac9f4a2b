import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SignOutDropdown } from '@/core/auth';
import { offerFarms, useUserLocations } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useIsEmailVerified, useProfile, useSendEmailVerification } from '@/core/profile';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { padNumber } from '@/lib/numbers';
import { useCurrentDate } from '@/lib/useCurrentDate';
import type { ScreenProps } from '@/ui/navigation';
import { showAlert } from '@/platform/alert';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { FooterButton } from '@/ui/controls/footerButtons';
import { AppHeader } from '@/ui/headers/AppHeader';
import { BackButton } from '@/ui/headers/buttons';
import { CenterView, SafeScreenContainer } from '@/ui/layout';
import { COLOR_WHITE } from '@/ui/theme';
import { EmailIllustration } from './EmailIllustration';

const SECONDS_BETWEEN_MAILS = 59;

/** Counts the seconds down; 0 while nothing runs. */
function useCountdown() {
  const [endsAt, setEndsAt] = useState(0);
  const isRunning = endsAt > 0;
  const now = useCurrentDate(isRunning ? 1000 : 0).getTime();
  const secondsLeft = Math.min(SECONDS_BETWEEN_MAILS, Math.round((endsAt - now) / 1000));
  if (isRunning && secondsLeft <= 0) setEndsAt(0);
  return {
    secondsLeft: isRunning ? secondsLeft : 0,
    start: () => setEndsAt(getNow().getTime() + SECONDS_BETWEEN_MAILS * 1000),
  };
}

/** Waits until the user has opened the link in the mail; another mail can be had once a minute. */
export function EmailVerificationScreen({ navigation, route }: ScreenProps<'EmailVerification'>) {
  const { t } = useIntl();
  const { email } = useProfile();
  const farms = useUserLocations();
  const { refetch } = useIsEmailVerified();
  const [sendMail] = useSendEmailVerification();
  const { saving, save } = useSave();
  const { secondsLeft, start } = useCountdown();
  const onDone = route.params?.onDone;

  const goOn = async () => {
    if (onDone) return onDone();
    const { data } = await farms.refetch(); // farms that have invited this address open only now
    const hasFarm = offerFarms(data?.locations ?? []).length > 0;
    navigation.replace(hasFarm ? 'Main' : 'OnboardingNameInput'); // nobody comes back here by the system's back button
  };

  const check = () =>
    save(async () => {
      const { data } = await refetch();
      if (data?.isEmailVerified) await goOn();
      else showAlert(t('emailVerification.title'), t('emailVerification.description'));
    }, 'errors.somethingWrong.message');

  const resend = () =>
    save(async () => {
      const { data } = await sendMail();
      if (!data?.sendVerificationEmail) return;
      start();
      showAlert(t('emailVerification.title'), t('emailVerification.emailWasSent'));
    }, 'errors.somethingWrong.message');

  return (
    <SafeScreenContainer top={false} style={styles.screen}>
      <AppHeader
        headerLeft={onDone ? <BackButton testID="backButton" /> : <></>}
        headerRight={onDone ? undefined : <SignOutDropdown />}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <EmailIllustration />
        <AppText weight="bold" style={styles.title}>
          {t('emailVerification.title')}
        </AppText>
        <View>
          <AppText style={styles.text}>{t('emailVerification.subTitle')}</AppText>
          {email && (
            <AppText weight="bold" style={styles.text}>
              {email}
            </AppText>
          )}
        </View>
        <AppText style={styles.text}>{t('emailVerification.description')}</AppText>
        <FooterButton disabled={saving} onPress={check}>
          {t('labels.done')}
        </FooterButton>
        <CenterView style={styles.resend}>
          {secondsLeft > 0 ? (
            <AppText>{t('emailVerification.resendEmailTime', { time: padNumber(secondsLeft) })}</AppText>
          ) : (
            <LightButton onPress={resend}>{t('emailVerification.resendEmail')}</LightButton>
          )}
        </CenterView>
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  title: { fontSize: 24, textAlign: 'center' },
  text: { maxWidth: 360, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  resend: { minHeight: 48 },
});
