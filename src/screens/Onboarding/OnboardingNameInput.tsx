import { useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { useProfile, useUpdateProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { NextButton, OnboardingStep } from './OnboardingStep';

/** The first question to somebody who has no farm yet */
export function OnboardingNameInput({ navigation }: ScreenProps<'OnboardingNameInput'>) {
  const { t } = useIntl();
  const { email, locale, ...profile } = useProfile();
  const updateProfile = useUpdateProfile();
  const { saving, save } = useSave();
  const [firstName, setFirstName] = useState(profile.firstName ?? '');
  const [lastName, setLastName] = useState(profile.lastName ?? '');
  const [inputHelper] = useState(() => new InputHelper(['firstName', 'lastName']));
  const isComplete = firstName !== '' && lastName !== '';

  const goOn = () =>
    save(async () => {
      await updateProfile({ variables: { input: { email, firstName, lastName, locale } } });
      navigation.navigate('CountryPicker');
    }, 'errors.updateProfile.message');

  return (
    <OnboardingStep
      isFirst
      title={t('onboarding.nameInput.title')}
      footer={<NextButton isComplete={isComplete} isBusy={saving} onPress={goOn} />}
    >
      <InputOutlined
        {...inputHelper.getInputProps('firstName')}
        label={t('profile.personalInformation.firstName')}
        value={firstName}
        onChangeText={setFirstName}
        autoComplete="given-name"
        testID="firstName"
      />
      <InputOutlined
        {...inputHelper.getInputProps('lastName')}
        label={t('profile.personalInformation.lastName')}
        value={lastName}
        onChangeText={setLastName}
        autoComplete="family-name"
        onSubmitEditing={isComplete ? goOn : undefined}
        testID="lastName"
      />
    </OnboardingStep>
  );
}
