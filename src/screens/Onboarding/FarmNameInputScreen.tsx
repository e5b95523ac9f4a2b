import {
  DEFAULT_SEASON_CUT_OFF_DATE,
  useCreateLocation,
  useSwitchToNewFarm,
  useUpdateLocationMutation,
} from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { NextButton, OnboardingStep } from './OnboardingStep';
import { useOnboardingStore } from './store';

/** Creates the user's first farm. */
export function FarmNameInputScreen({ navigation }: ScreenProps<'FarmNameInput'>) {
  const { t } = useIntl();
  const { country, farmName, resetStore } = useOnboardingStore();
  const createLocation = useCreateLocation();
  const updateLocation = useUpdateLocationMutation();
  const switchToNewFarm = useSwitchToNewFarm();
  const { saving, save } = useSave();
  const isComplete = farmName !== '' && country !== '';

  /** Gives the farm's id. After a failed attempt the farm may exist already: then it takes over what was changed. */
  const saveFarm = async () => {
    const input = { name: farmName, country, seasonCutoffDate: DEFAULT_SEASON_CUT_OFF_DATE };
    const { createdFarmId } = useOnboardingStore.getState();
    if (createdFarmId) {
      await updateLocation({ variables: { id: createdFarmId, input } });
      return createdFarmId;
    }
    const { data } = await createLocation({ variables: { input } });
    if (!data?.createLocation) throw new Error('The server created no farm');
    useOnboardingStore.setState({ createdFarmId: data.createLocation.id });
    return data.createLocation.id;
  };

  const goOn = () =>
    save(async () => {
      await switchToNewFarm(await saveFarm());
      resetStore();
      navigation.navigate('AiCreateField');
    }, 'errors.createLocation.message');

  return (
    <OnboardingStep
      title={t('onboarding.farmNameInput.title')}
      footer={<NextButton isComplete={isComplete} isBusy={saving} onPress={goOn} />}
    >
      <InputOutlined
        label={t('location.createLocation.fields.farmName')}
        value={farmName}
        onChangeText={(text) => useOnboardingStore.setState({ farmName: text })}
        onSubmitEditing={isComplete ? goOn : undefined}
        testID="farmName"
      />
    </OnboardingStep>
  );
}
