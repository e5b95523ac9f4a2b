import { useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { useProfile, useUpdateProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { SpainRegistryMark } from '@/ui/brand/illustrations';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';
import { RegistryHeading } from '../farmImport/RegistryPage';

/** The number under which the Spanish registers know the grower. It belongs to his profile. */
export function ImportFromReaScreen({ navigation }: ScreenProps<'ImportFromRea'>) {
  const { t } = useIntl();
  const { save } = useSave();
  const updateProfile = useUpdateProfile();
  const [personalId, setPersonalId] = useState(useProfile().personalId ?? '');
  const submit = personalId.trim()
    ? () =>
        void save(
          () => updateProfile({ personalId }),
          'errors.updateProfile.message',
          () => navigation.navigate('SelectReaRegion'),
        )
    : undefined;
  return (
    <FormScreen
      title={t('spain.location.headerTitle')}
      action={{ label: t('labels.continue'), onPress: submit }}
      actionAtFoot
    >
      <RegistryHeading
        Picture={SpainRegistryMark}
        title={t('spain.connectToRea.title')}
        description={t('spain.connectToRea.description')}
      />
      <InputOutlined
        label={t('spain.connectToRea.textInputPlaceholder')}
        value={personalId}
        required
        onChangeText={setPersonalId}
        onSubmitEditing={submit}
        autoCapitalize="characters"
        autoCorrect={false}
        testID="personalId"
      />
    </FormScreen>
  );
}
