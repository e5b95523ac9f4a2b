import { useState } from 'react';
import { AppButton } from '@/ui/controls/buttons';
import { DemoFarm } from '../fields/testing/DemoFarm';
import { makeFields } from '../fields/testing/makeFields';
import type { Field } from '../fields/types';
import { FieldMap } from './FieldMap';

const fifteen = makeFields(15);
const many = makeFields(2000);

function Farm() {
  const [pressed, setPressed] = useState<Field>();
  return (
    <DemoFarm>
      <FieldMap
        fields={fifteen}
        secondaryFieldIds={fifteen.filter(({ id }) => id !== pressed?.id).map(({ id }) => id)}
        showFieldHazards
        onFieldPress={setPressed}
      />
      <AppButton>{pressed?.name ?? 'nothing'}</AppButton>
    </DemoFarm>
  );
}

const show = (fields: readonly Field[]) => () => (
  <DemoFarm>
    <FieldMap fields={fields} showFieldHazards />
  </DemoFarm>
);

export default { pressable: Farm, plain: show(fifteen), many: show(many) };
