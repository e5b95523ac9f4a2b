import { useState } from 'react';
import { useLocationPermissions } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';

/** The name of a new zone, or of one that there is */
export function IrrigationNameScreen({ navigation, route }: ScreenProps<'IrrigationName'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { name: initialName = '', onDone, ...newZone } = route.params;
  const [name, setName] = useState(initialName);
  const submit = () => {
    if (!onDone) return navigation.navigate('ValvesList', { ...newZone, irrigationZoneName: name });
    onDone(name);
    navigation.goBack();
  };
  return (
    <FormScreen
      title={t('irrigation.zoneName')}
      action={{
        label: t(onDone ? 'labels.save' : 'labels.next'),
        onPress: canManageFarm && name.trim() ? submit : undefined,
      }}
    >
      <InputOutlined autoFocus label={t('labels.name')} required value={name} onChangeText={setName} />
    </FormScreen>
  );
}
