import { useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useCreateBox } from '@/farm/harvests/boxes/data';
import { findMissing, getBoxSizeUnits, makeBoxInput } from '@/farm/harvests/boxes/logic';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';

/** A new kind of box to count the harvest in */
export function CreateBoxScreen({ navigation, route }: ScreenProps<'CreateHarvestBox'>) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const createBox = useCreateBox();
  const [inputs] = useState(() => new InputHelper(['name', 'size']));
  const { values: draft, change, save } = useNewRecord({ name: '', size: '' });
  const missing = findMissing(draft);
  const input = makeBoxInput(draft, getBoxSizeUnits(isImperialUnitSystem));

  const submit = () =>
    input &&
    save(
      (key) => createBox({ boxInput: input }, key),
      'errors.createBox.message',
      (box) => {
        route.params?.onCreated?.(box);
        navigation.goBack();
      },
    );
  return (
    <FormScreen
      modal
      title={t('profile.boxSizes.createBox.title')}
      action={{ label: t('labels.save'), onPress: input ? submit : undefined }}
    >
      <InputOutlined
        {...inputs.getInputProps('name')}
        autoFocus
        label={t('profile.boxSizes.createBox.name')}
        value={draft.name}
        warning={missing.name}
        onChangeText={(name) => change({ name })}
      />
      <InputOutlined
        {...inputs.getInputProps('size')}
        label={t('profile.boxSizes.createBox.size')}
        hint={t(isImperialUnitSystem ? 'units.lbsFull' : 'units.kgFull')}
        number="decimal"
        value={draft.size}
        warning={missing.size}
        onChangeText={(size) => change({ size })}
      />
    </FormScreen>
  );
}
