import { format } from 'date-fns/format';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { type EquipmentFormValues, getInputsForHelper, getIsInputRequired } from '@/farm/equipment/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, dayToApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { AppText } from '@/ui/AppText';
import { AppSwitch } from '@/ui/controls/AppSwitch';
import { BottomDatePickerModal } from '@/ui/forms/dateWheel/BottomDatePickerModal';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { Divider } from '@/ui/layout';
import { useModalControls } from '@/ui/overlays/useModalControls';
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
      <SectionTitle>{t('labels.details')}</SectionTitle>
      {input('name')}
      {showsType && <InputOutlined disabled label={t('labels.type')} value={t(`profile.equipment.types.${type}`)} />}
      {/* Most have letters too: an iPhone's pad for numbers has none, and no way to them. */}
      {input('registrationNumber', { keyboardType: 'numbers-and-punctuation', disabled: isSiexEquipment })}
      {!isLiteEquipment && (
        <>
          <InspectionDate
            value={values.inspectionDate}
            onChange={onChange}
            isMissing={!values.inspectionDate && getIsInputRequired('inspectionDate', type, isSIEXLocation)}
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
          <Divider style={styles.divider} />
          <SectionTitle>{t('profile.equipment.sprayTank')}</SectionTitle>
          {input('size', { number: 'decimal', hint: hints.size })}
          {input('rate', { number: 'decimal', hint: hints.rate })}
        </>
      )}
    </>
  );
}

const SectionTitle = ({ children }: { children: string }) => (
  <AppText weight="bold" style={styles.title}>
    {children}
  </AppText>
);

type InspectionDateProps = { value: string | undefined; onChange: Change; isMissing: boolean };

function InspectionDate({ value, onChange, isMissing }: InspectionDateProps) {
  const { t } = useIntl();
  const picker = useModalControls();
  const date = value ? dayFromApiFormat(value) : undefined;
  return (
    <>
      <InputOutlinedButton
        label={t('profile.equipment.inspectionDate')}
        value={date && format(date, getDayFormat(DISPLAY_DATE_FORMAT))}
        warning={isMissing}
        onPress={picker.open}
      />
      <BottomDatePickerModal
        title={t('profile.equipment.inspectionDate')}
        visible={picker.visible}
        onRequestClose={picker.close}
        datePickerProps={{ date }}
        onSubmit={(picked) => {
          onChange({ inspectionDate: dayToApiFormat(picked) });
          picker.close();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 16, fontSize: 14 },
  owner: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  locked: { opacity: 0.5 },
  ownerText: { flex: 1, fontSize: 16 },
  divider: { marginVertical: 24 },
});
