import {
  DEFAULT_SEASON_CUT_OFF_DATE,
  useCreateLocation,
  useSwitchToNewFarm,
  useUpdateLocationMutation,
} from '@/core/currentFarm';
import { withRecordKey } from '@/core/graphql/recordKeys';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { OnboardingStep } from './OnboardingStep';
import { isAnswered, useOnboardingStore } from './store';

/** Creates the user's first farm. */
export function FarmNameInputScreen({ navigation }: ScreenProps<'FarmNameInput'>) {
  const { t } = useIntl();
  const { country, farmName, recordKey, resetStore } = useKeptSteps(useOnboardingStore, isAnswered);
  const createLocation = useCreateLocation();
  const updateLocation = useUpdateLocationMutation();
  const switchToNewFarm = useSwitchToNewFarm();
  const handleError = useApiErrorHandler();
  const { save } = useSave();

  /** Gives the farm's id. After a failed attempt the farm may exist already: then it takes over what was changed. */
  const saveFarm = async () => {
    const input = { name: farmName, country, seasonCutoffDate: DEFAULT_SEASON_CUT_OFF_DATE };
    const { createdFarmId } = useOnboardingStore.getState();
    if (createdFarmId) {
      await updateLocation({ variables: { id: createdFarmId, input } });
      return createdFarmId;
    }
    const { data } = await createLocation({ variables: { input }, ...withRecordKey(recordKey) });
    if (!data?.createLocation) throw new Error('The server created no farm');
    useOnboardingStore.setState({ createdFarmId: data.createLocation.id });
    return data.createLocation.id;
  };

  const openFarm = async (farmId: string) => {
    try {
      await switchToNewFarm(farmId);
    } catch (error) {
      return handleError(error, 'errors.api.message'); // the farm is there, only the list could not be read
    }
    resetStore();
    // Back leads to the new farm, and not to the question that would found another one.
    navigation.reset({ index: 1, routes: [{ name: 'Main' }, { name: 'AiCreateField' }] });
  };

  const submit = () => void save(saveFarm, 'errors.createLocation.message', openFarm);
  const goOn = farmName.trim() && country ? submit : undefined;

  return (
    <OnboardingStep title={t('onboarding.farmNameInput.title')} onNext={goOn}>
      <InputOutlined
        label={t('location.createLocation.fields.farmName')}
        value={farmName}
        required
        onChangeText={(text) => useOnboardingStore.setState({ farmName: text })}
        onSubmitEditing={goOn}
        testID="farmName"
      />
    </OnboardingStep>
  );
}
