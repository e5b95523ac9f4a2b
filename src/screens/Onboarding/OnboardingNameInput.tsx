import { useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { useProfile, useUpdateProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { useKeptState } from '@/ui/forms/keptForms';
import { OnboardingStep } from './OnboardingStep';

/** The first question to somebody who has no farm yet */
export function OnboardingNameInput({ navigation }: ScreenProps<'OnboardingNameInput'>) {
  const { t } = useIntl();
  const profile = useProfile();
  const updateProfile = useUpdateProfile();
  const { save } = useSave();
  const [{ firstName, lastName }, setNames] = useKeptState('names', {
    firstName: profile.firstName ?? '',
    lastName: profile.lastName ?? '',
  });
  const [inputHelper] = useState(() => new InputHelper(['firstName', 'lastName']));

  const submit = () =>
    void save(
      () => updateProfile({ firstName, lastName }),
      'errors.updateProfile.message',
      () => navigation.navigate('CountryPicker'),
    );
  const goOn = firstName.trim() && lastName.trim() ? submit : undefined;

  return (
    <OnboardingStep isFirst title={t('onboarding.nameInput.title')} onNext={goOn}>
      <InputOutlined
        {...inputHelper.getInputProps('firstName')}
        label={t('profile.personalInformation.firstName')}
        value={firstName}
        required
        onChangeText={(text) => setNames({ firstName: text, lastName })}
        autoComplete="given-name"
        testID="firstName"
      />
      <InputOutlined
        {...inputHelper.getInputProps('lastName')}
        label={t('profile.personalInformation.lastName')}
        value={lastName}
        required
        onChangeText={(text) => setNames({ firstName, lastName: text })}
        autoComplete="family-name"
        onSubmitEditing={goOn}
        testID="lastName"
      />
    </OnboardingStep>
  );
}
