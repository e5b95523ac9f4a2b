import { format } from 'date-fns/format';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { useReadEquipment, useUpdateEquipment } from '@/farm/equipment/data';
import {
  type EquipmentFormValues,
  makeEquipmentInput,
  normalizeEquipment,
  type NormalizedEquipment,
} from '@/farm/equipment/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { inputToNumber, separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { SaveOrDelete } from '@/ui/forms/record/SaveOrDelete';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { EquipmentInputs } from './EquipmentInputs';

type EquipmentFormProps = {
  machine: NormalizedEquipment;
  disabled: boolean;
  /** Is given the steps of the save. */
  onSave: (steps: () => Promise<unknown>) => void;
  onDelete: (id: string) => void;
};
type EquipmentItemProps = EquipmentFormProps &
  Pick<ComponentProps<typeof SettingsItem>, 'toggleEditing' | 'onLayout'> & { editing: boolean };

/** A machine that can be changed in its row */
export function EquipmentItem({ editing, toggleEditing, onLayout, ...form }: EquipmentItemProps) {
  const { name, externalSource } = form.machine;
  return (
    <SettingsItem
      isRecord
      label={externalSource ? `${name} (${externalSource})` : name}
      editing={editing}
      toggleEditing={toggleEditing}
      disabled={form.disabled}
      onLayout={onLayout}
    >
      {editing ? <EquipmentForm {...form} /> : <Details {...form.machine} />}
    </SettingsItem>
  );
}

function Details(machine: NormalizedEquipment) {
  const { t } = useIntl();
  const { equipmentType, size, sizeUnits, rate, rateUnits, registrationNumber, inspectionDate, isOwnEquipment } =
    machine;
  const inspected = inspectionDate && format(dayFromApiFormat(inspectionDate), getDayFormat(DISPLAY_DATE_FORMAT));
  const isSprayer = equipmentType === EquipmentTypeEnum.SprayTank;
  const lines = [
    t(`profile.equipment.types.${equipmentType}`),
    size && sizeUnits && `${separateNumber(inputToNumber(size))} ${t(`equipmentUnitsShort.${sizeUnits}`)}`,
    isSprayer && rate && rateUnits && `${separateNumber(inputToNumber(rate))} ${t(`equipmentUnitsShort.${rateUnits}`)}`,
    registrationNumber && `${t('profile.equipment.registrationNumber')}: ${registrationNumber}`,
    inspected && `${t('profile.equipment.inspectionDate')}: ${inspected}`,
    isOwnEquipment && t('profile.equipment.ownEquipment'),
  ];
  return lines.map(
    (line, index) =>
      line && (
        <AppText key={index} style={styles.line}>
          {line}
        </AppText>
      ),
  );
}

const toValues = ({
  equipmentType: type,
  size = '',
  rate = '',
  ...machine
}: NormalizedEquipment): EquipmentFormValues => ({
  ...machine,
  type,
  size,
  rate,
});

/** Lives as long as the row is open: it begins with what is stored. */
function EquipmentForm({ machine, disabled, onSave, onDelete }: EquipmentFormProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { id } = machine;
  const readMachine = useReadEquipment();
  const read = async () => {
    const latest = await readMachine(id);
    return latest && normalizeEquipment(latest);
  };
  const updateEquipment = useUpdateEquipment();
  const { item, values, change, saveLatest } = useEditedRecord(machine, read, toValues);
  const { sizeUnits, rateUnits } = item;
  const submit = () =>
    saveLatest((edited, latest) => updateEquipment(id, makeEquipmentInput(edited, latest, isImperialUnitSystem)));
  return (
    <MarkedForm>
      {(missing) => (
        <View style={styles.form}>
          <EquipmentInputs
            values={values}
            onChange={change}
            hints={{
              size: sizeUnits && t(`equipmentUnitsFullName.${sizeUnits}`),
              rate: rateUnits && t(`equipmentUnitsFullName.${rateUnits}`),
            }}
            showsType
            isSiexEquipment={machine.externalSource === 'REA'}
          />
          <SaveOrDelete
            disabled={disabled}
            greyBecause={missing}
            onSave={() => onSave(submit)}
            question="deleteEquipment"
            onDelete={() => onDelete(id)}
            style={styles.buttons}
          />
        </View>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  form: { paddingTop: 8 },
  buttons: { marginTop: 16 },
});
