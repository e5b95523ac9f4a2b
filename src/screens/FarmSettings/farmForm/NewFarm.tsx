import { useCreateLocation, useFarmCreated, useLocationsContext } from '@/core/currentFarm';
import { type RecordKey, withRecordKey } from '@/core/graphql/recordKeys';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { CountryPicker } from '@/ui/forms/pickers/CountryPicker';
import { textField } from '@/ui/forms/record/form';
import type { CreateLocationParams } from '../params';
import { makeNewFarm, toFarmValues } from './logic';

/** Name and country will do; everything else can be told later. */
export function NewFarm({ onCreated }: Pick<CreateLocationParams, 'onCreated'>) {
  const { t } = useIntl();
  const { values, change, save } = useNewRecord(() => toFarmValues({}));
  const farms = useLocationsContext()?.userLocations ?? [];
  const isTaken = farms.some(({ name }) => name.trim() === values.name.trim());
  const createLocation = useCreateLocation();
  const openNewFarm = useFarmCreated();

  const create = async (key: RecordKey) => {
    const { data } = await createLocation({ variables: { input: makeNewFarm(values) }, ...withRecordKey(key) });
    return data!.createLocation;
  };
  const submit = () => save(create, 'errors.createLocation.message', onCreated ?? openNewFarm);
  return (
    <FormScreen title={t('location.createLocation.title')} action={{ label: t('labels.create'), onPress: submit }}>
      <InputOutlined
        label={t('location.createLocation.fields.farmName')}
        required
        hint={isTaken ? t('location.createLocation.nameIsTaken') : undefined}
        {...textField({ values, change }, 'name')}
      />
      <CountryPicker warning={!values.country} value={values.country} onChange={(country) => change({ country })} />
    </FormScreen>
  );
}
