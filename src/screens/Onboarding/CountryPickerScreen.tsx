import { StyleSheet } from 'react-native';
import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { AppText } from '@/ui/AppText';
import { CountryPicker } from '@/ui/forms/pickers/CountryPicker';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { OnboardingStep } from './OnboardingStep';
import { isAnswered, useOnboardingStore } from './store';

/** Where a farm can be taken over from its country's register */
const REGISTER_ROUTES: Record<string, 'CreateLocationSpain' | 'CreateLocationSwitzerland'> = {
  ES: 'CreateLocationSpain',
  CH: 'CreateLocationSwitzerland',
};

/** Where the farm lies */
export function CountryPickerScreen({ navigation }: ScreenProps<'CountryPicker'>) {
  const { t } = useIntl();
  const { firstName } = useProfile();
  const { country } = useKeptSteps(useOnboardingStore, isAnswered);
  const countryName = t(`countries.${country}`, { defaultValue: country });
  const registerRoute = REGISTER_ROUTES[country];
  const goOn = () =>
    registerRoute ? navigation.navigate(registerRoute, { backButton: true }) : navigation.navigate('FarmNameInput');

  return (
    <OnboardingStep
      // Many browsers don't tell a country.
      title={
        country ? (
          <>
            {t('onboarding.countryPicker.titleStart')}
            <AppText weight="bold">{firstName}</AppText>
            {t('onboarding.countryPicker.titleMiddle')}
            <AppText weight="bold">{countryName}</AppText>
            {t('onboarding.countryPicker.titleEnd')}
          </>
        ) : (
          t('location.createLocation.fields.country')
        )
      }
      onNext={goOn}
    >
      {country !== '' && <AppText style={styles.subtitle}>{t('onboarding.countryPicker.subtitle')}</AppText>}
      <CountryPicker
        value={country}
        warning={!country}
        onChange={(code) => useOnboardingStore.setState({ country: code })}
        testID="country"
      />
    </OnboardingStep>
  );
}

const styles = StyleSheet.create({
  subtitle: { marginBottom: 16, fontSize: 16, lineHeight: 24, color: COLOR_BLACK_60 },
});
