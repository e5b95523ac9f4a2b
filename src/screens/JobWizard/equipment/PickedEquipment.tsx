import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { getRateUnits, getSizeUnits } from '@/farm/equipment/logic';
import { useJobStore } from '@/farm/jobDraft/store';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { EquipmentPicker } from './EquipmentPicker';
import { TankMix } from './TankMix';
import type { EquipmentChoice } from './useEquipmentChoice';

/** The chosen machine. A sprayer is set to another rate for this job, and what goes into its tank follows. */
export function PickedEquipment({ choice }: { choice: EquipmentChoice }) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const isSpraying = JOB_TYPES[useJobStore((draft) => draft.jobType)].equipmentType === EquipmentTypeEnum.SprayTank;
  const equipment = choice.equipment!;
  const type = equipment.equipmentType ?? EquipmentTypeEnum.Other;
  const sizeUnit = equipment.tankSize?.unit ?? getSizeUnits(type, isImperialUnitSystem);
  const rateUnit = equipment.rate?.unit ?? getRateUnits(type, isImperialUnitSystem);
  return (
    <View style={styles.inputs}>
      <EquipmentPicker equipment={equipment} onChange={choice.setEquipment} />
      {type !== EquipmentTypeEnum.Other && (
        <InputOutlined
          label={t('profile.equipment.size')}
          value={equipment.tankSize?.value ?? ''}
          required
          editable={false}
          append={<AppText style={styles.grey}>{t(`equipmentUnitsFullName.${sizeUnit}`)}</AppText>}
          style={styles.grey}
          containerStyle={null}
        />
      )}
      {isSpraying && (
        <>
          <InputOutlined
            label={t('profile.equipment.rate')}
            value={equipment.rate?.value ?? ''}
            onChangeText={(value) => choice.setEquipment({ ...equipment, rate: { unit: rateUnit, value } })}
            number="decimal"
            warning={!(inputToNumber(equipment.rate?.value) > 0)}
            append={<AppText style={styles.grey}>{t(`equipmentUnitsFullName.${rateUnit}`)}</AppText>}
            containerStyle={null}
          />
          <TankMix choice={choice} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  inputs: { gap: 20, marginTop: 8 },
  grey: { color: COLOR_BLACK_60 },
});
