import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { RefusedLoginError, useTokenCastillaLeon } from '@/farm/registries/regionalLogin';
import { CASTILLA_Y_LEON } from '@/farm/registries/token';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { openInAppBrowser } from '@/platform/links';
import { AppText } from '@/ui/AppText';
import { CastleMark } from '@/ui/brand/illustrations';
import { AppButton } from '@/ui/controls/buttons';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { RESTING, useScreenRest } from '@/ui/savingScreen';
import { COLOR_BLUE_LIGHT, COLOR_DARK_RED, COLOR_WHITE } from '@/ui/theme';

/** The login of a region of its own, which alone opens its farm register. It looks like the region's pages. */
export function AuthCastillaLeonScreen({ navigation, route }: ScreenProps<'AuthCastillaLeon'>) {
  const { t } = useIntl();
  const { top } = useSafeAreaInsets();
  const { save } = useSave();
  const isSaving = useScreenRest();
  const logIn = useTokenCastillaLeon();
  const [nif, setNif] = useState(useProfile().personalId ?? '');
  const [password, setPassword] = useState('');
  const [otp, setOtp] = useState('');
  const [isRefused, setRefused] = useState(false);

  const tryToLogIn = async () => {
    setRefused(false);
    try {
      await logIn({ nif, password, otp });
      return true;
    } catch (error) {
      if (!(error instanceof RefusedLoginError)) throw error;
      setRefused(true);
      return false;
    }
  };
  const goOn = () => {
    if (route.params?.onDone) route.params.onDone();
    else navigation.navigate('ImportReaFarm', { region: CASTILLA_Y_LEON });
  };
  const submit = () => void save(tryToLogIn, 'errors.somethingWrong.message', (isIn) => isIn && goOn());
  return (
    <MarkedForm>
      {(missing) => (
        <SafeScreenContainer top={false} keyboardAware>
          <StatusBar translucent barStyle="dark-content" />
          <ScrollView bounces={false} keyboardShouldPersistTaps="handled">
            <View style={[styles.band, { paddingTop: top + 24 }]}>
              <CastleMark />
              <AppText weight="bold" accessibilityRole="header" style={styles.title}>
                {t('spain.authCastillaYLeon.title')}
              </AppText>
            </View>
            <View {...(isSaving && RESTING)} style={[COLUMN, styles.form]}>
              <InputOutlined
                label={t('spain.authCastillaYLeon.nif')}
                required
                value={nif}
                onChangeText={setNif}
                testID="nif"
              />
              <InputOutlined
                label={t('spain.authCastillaYLeon.personalIdentificationCode')}
                value={password}
                required
                onChangeText={setPassword}
                keyboardType="numeric"
                secureTextEntry
                testID="password"
              />
              <InputOutlined
                label={t('spain.authCastillaYLeon.otp')}
                value={otp}
                required
                onChangeText={setOtp}
                onSubmitEditing={missing ? undefined : submit}
                keyboardType="numeric"
                autoComplete="one-time-code"
                testID="otp"
              />
              <AppText
                accessibilityRole="link"
                onPress={() => void openInAppBrowser(t('spain.authCastillaYLeon.link')).catch(noop)}
                style={styles.link}
              >
                {t('spain.authCastillaYLeon.linkDescription')}
              </AppText>
              {isRefused && (
                <AppText accessibilityRole="alert" style={styles.error}>
                  {t('spain.authCastillaYLeon.error')}
                </AppText>
              )}
            </View>
          </ScrollView>
          <View style={[COLUMN, styles.buttons]}>
            <AppButton disabled={isSaving} onPress={() => navigation.goBack()} style={[styles.button, styles.cancel]}>
              {t('spain.authCastillaYLeon.btn.cancel')}
            </AppButton>
            <AppButton busy={isSaving} greyBecause={missing} onPress={submit} style={[styles.button, styles.enter]}>
              {t('spain.authCastillaYLeon.btn.enter')}
            </AppButton>
          </View>
        </SafeScreenContainer>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  band: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingBottom: 24, backgroundColor: COLOR_BLUE_LIGHT },
  title: { fontSize: 22, lineHeight: 30, textAlign: 'center', color: COLOR_WHITE },
  form: { padding: 16, paddingTop: 24 },
  link: { paddingVertical: 8, fontSize: 16, textDecorationLine: 'underline', color: COLOR_BLUE_LIGHT },
  error: { marginTop: 8, fontSize: 16, color: COLOR_DARK_RED },
  buttons: { flexDirection: 'row', gap: 16, padding: 16 },
  button: { flex: 1 },
  cancel: { backgroundColor: COLOR_DARK_RED },
  enter: { backgroundColor: COLOR_BLUE_LIGHT },
});
