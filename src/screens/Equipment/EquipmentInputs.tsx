import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { type EquipmentFormValues, getInputsForHelper, getIsInputRequired } from '@/farm/equipment/logic';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppSwitch } from '@/ui/controls/AppSwitch';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';
import { DayField } from '@/ui/forms/record/DayField';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { COLOR_BLACK_12 } from '@/ui/theme';

type Change = (values: Partial<EquipmentFormValues>) => void;
type EquipmentInputsProps = {
  values: EquipmentFormValues;
  onChange: Change;
  /** The units of tank size and rate, in words */
  hints: { size?: string; rate?: string };
  /** For a machine that has its type already: it can't become another one. */
  showsType?: boolean;
  /** The machine is known to the Spanish register: its number and owner stand there. */
  isSiexEquipment?: boolean;
  /** Asks only for what a job needs to know. */
  isLiteEquipment?: boolean;
};

/** Everything that the farm writes down about a machine of this type */
export function EquipmentInputs(props: EquipmentInputsProps) {
  const { values, onChange, hints, showsType = false, isSiexEquipment = false, isLiteEquipment = false } = props;
  const { t } = useIntl();
  const { isSIEXLocation } = useUserData();
  const { type } = values;
  const [chain] = useState(() => getInputsForHelper(type, isLiteEquipment));
  const [inputHelper] = useState(() => new InputHelper(chain));

  const input = (name: 'name' | 'registrationNumber' | 'size' | 'rate', more?: InputOutlinedProps) =>
    chain.includes(name) && (
      <InputOutlined
        {...inputHelper.getInputProps(name)}
        label={t(`profile.equipment.${name}`)}
        value={values[name]}
        onChangeText={(text) => onChange({ [name]: text })}
        required={getIsInputRequired(name, type, isSIEXLocation)}
        {...more}
      />
    );
  return (
    <>
      <SectionTitle title="labels.details" />
      {input('name')}
      {showsType && <InputOutlined disabled label={t('labels.type')} value={t(`profile.equipment.types.${type}`)} />}
      {/* Most have letters too: an iPhone's pad for numbers has none, and no way to them. */}
      {input('registrationNumber', { keyboardType: 'numbers-and-punctuation', disabled: isSiexEquipment })}
      {!isLiteEquipment && (
        <>
          <DayField
            label={t('profile.equipment.inspectionDate')}
            value={values.inspectionDate}
            warning={!values.inspectionDate && getIsInputRequired('inspectionDate', type, isSIEXLocation)}
            onChange={(date) => onChange({ inspectionDate: date.slice(0, 10) })} // a plain day
          />
          <View style={[styles.owner, isSiexEquipment && styles.locked]}>
            <AppText style={styles.ownerText}>{t('profile.equipment.isOwnEquipment')}</AppText>
            <AppSwitch
              accessibilityLabel={t('profile.equipment.isOwnEquipment')}
              value={values.isOwnEquipment}
              onValueChange={(isOwnEquipment) => onChange({ isOwnEquipment })}
              disabled={isSiexEquipment}
            />
          </View>
        </>
      )}
      {type !== EquipmentTypeEnum.Other && (
        <>
          <SectionTitle line title="profile.equipment.sprayTank" />
          {input('size', { number: 'decimal', hint: hints.size })}
          {input('rate', { number: 'decimal', hint: hints.rate })}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  owner: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    marginBottom: 24,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  locked: { opacity: 0.5 },
  ownerText: { flex: 1, fontSize: 16 },
});
