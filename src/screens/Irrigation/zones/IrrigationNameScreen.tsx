import { useState } from 'react';
import { useLocationPermissions } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';

/** The name of a new zone, or of one that there is */
export function IrrigationNameScreen({ navigation, route }: ScreenProps<'IrrigationName'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { name: initialName = '', onDone, ...newZone } = route.params;
  const [name, setName] = useState(initialName);
  useFormGuard(name);
  const { save } = useSave();
  const submit = () => {
    if (!onDone) return navigation.navigate('ValvesList', { ...newZone, irrigationZoneName: name });
    return save(
      () => onDone(name),
      'errors.somethingWrong.message',
      (isSaved) => isSaved && navigation.goBack(),
    );
  };
  return (
    <FormScreen
      title={t('irrigation.zoneName')}
      action={canManageFarm ? { label: t(onDone ? 'labels.save' : 'labels.next'), onPress: submit } : undefined}
    >
      <InputOutlined autoFocus label={t('labels.name')} required value={name} onChangeText={setName} />
    </FormScreen>
  );
}
