import { useFarmCreated } from '@/core/currentFarm';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';

type FarmNameFormProps = {
  buttonLabel: string;
  /** Takes the farm over. Sent again with the same key, it is the same farm. */
  importFarm: (locationName: string, key: RecordKey) => Promise<{ id: string }>;
};

/** Names a farm of a register, and takes it over. */
export function FarmNameForm({ buttonLabel, importFarm }: FarmNameFormProps) {
  const { t } = useIntl();
  const openFarm = useFarmCreated();
  const {
    values: { name },
    change,
    save,
  } = useNewRecord({ name: '' });
  const submit = name.trim()
    ? () => void save((key) => importFarm(name, key), 'errors.createLocation.message', openFarm)
    : undefined;
  return (
    <FormScreen title={t('location.farmSettings.myFarm')} action={{ label: buttonLabel, onPress: submit }} actionAtFoot>
      <InputOutlined
        label={t('location.createLocation.fields.farmName')}
        value={name}
        required
        onChangeText={(text) => change({ name: text })}
        onSubmitEditing={submit}
        testID="farmName"
      />
    </FormScreen>
  );
}
