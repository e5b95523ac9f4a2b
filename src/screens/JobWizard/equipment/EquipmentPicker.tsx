import { useRef } from 'react';
import { type Equipment, normalizeEquipment } from '@/farm/equipment/logic';
import type { JobEquipment } from '@/farm/jobDraft/equipment';
import { useJobStore } from '@/farm/jobDraft/store';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { type Translate, useDecimalMark, useIntl } from '@/i18n';
import { writeInput } from '@/lib/numbers';
import { AddButton } from '@/ui/controls/buttons';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker, type PickerHandle } from '@/ui/forms/pickers/AppPicker';
import { useMachines } from './useMachines';

const UNSELECT_ID = 'UNSELECT_ID';

/** "Field sprayer (3000 l) REA", with the rate of a sprayer below */
function toOption(machine: Equipment, t: Translate, mark: '.' | ',') {
  const { id, name, size, sizeUnits, rate, rateUnits, externalSource, equipmentType } = normalizeEquipment(machine);
  const tank = size && sizeUnits && `(${writeInput(size, mark)} ${t(`equipmentUnitsShort.${sizeUnits}`)})`;
  const isRated = equipmentType === 'SPRAY_TANK' && rate && rateUnits;
  return {
    id,
    value: [name, tank, externalSource].filter(Boolean).join(' '),
    secondaryText: isRated ? `${writeInput(rate, mark)} ${t(`equipmentUnitsShort.${rateUnits}`)}` : undefined,
  };
}

type EquipmentPickerProps = { equipment: JobEquipment; onChange: (equipment: Equipment | undefined) => void };

/** Changes the chosen machine, or drops it. Where there is none to choose from, it leads to a new one. */
export function EquipmentPicker({ equipment, onChange }: EquipmentPickerProps) {
  const { t } = useIntl();
  const mark = useDecimalMark();
  const picker = useRef<PickerHandle>(null);
  const { machines, isLoading, create } = useMachines(onChange);
  const { needsEquipment } = JOB_TYPES[useJobStore((draft) => draft.jobType)];
  const addMachine = () => {
    picker.current?.hide();
    requestAnimationFrame(create); // a phone shows one dialog at a time
  };
  return (
    <AppPicker
      ref={picker}
      label={t('profile.equipment.name')}
      hint={t('profile.equipment.nameHint')}
      value={equipment.equipmentId ?? equipment.id}
      formatValue={() => equipment.name ?? ''}
      data={[
        ...(needsEquipment ? [] : [{ id: UNSELECT_ID, value: t('profile.equipment.noEquipment') }]),
        ...machines.map((machine) => toOption(machine, t, mark)),
      ]}
      onChange={(id) => onChange(machines.find((machine) => machine.id === id))}
      onPress={() => {
        const canChoose = isLoading || machines.length > 0;
        if (!canChoose) create();
        return canChoose;
      }}
      header={
        <OptionsHeader title={t('profile.equipment.title')}>
          <AddButton onPress={addMachine}>{t('profile.equipment.newEquipment')}</AddButton>
        </OptionsHeader>
      }
      containerStyle={null}
    />
  );
}
