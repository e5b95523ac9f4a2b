import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { FieldTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { calendarDayFromApi, dayFromApiFormat, dayToApiFormat } from '@/lib/dates';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { AppText } from '@/ui/AppText';
import { BottomDatePickerModal } from '@/ui/forms/dateWheel/BottomDatePickerModal';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { NumberInput } from '@/ui/forms/inputs/NumberInput';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { CalendarIconNew } from '@/ui/icons';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { formatSowDate } from '../fields/sowDates';
import { getDistanceUnits } from '../fields/editing/units';
import { canVarietyBeRemoved, isVarietiesBalanced, type FormVariety } from '../fields/editing/varieties';
import { useFieldMetaStore } from './store';

type InputProps = {
  variety: FormVariety;
  onChange: (change: Partial<FormVariety>) => void;
  disabled?: boolean;
};
type VarietyInputsProps = Pick<InputProps, 'variety' | 'disabled'> & {
  /** Its place within its crop */
  index: number;
  /** What its share of the field comes to */
  area?: string;
};

/**
 * What is asked about a variety of a new field: for beds in a greenhouse their size, elsewhere share and plant date
 */
export function VarietyInputs({ index, area, ...rest }: VarietyInputsProps) {
  const isGreenHouse = useFieldMetaStore((form) => form.fieldType === FieldTypeEnum.GreenHouse);
  const { onVarietyChange } = useFieldMetaStore.getState();
  const props: InputProps = {
    ...rest,
    onChange: (change) => onVarietyChange(index, rest.variety.varietyCategory, change),
  };
  if (isGreenHouse) return <BedInputs {...props} />;
  return (
    <View style={styles.rows}>
      <View style={styles.row}>
        <NameInput {...props} />
      </View>
      <View style={styles.row}>
        <ShareInput {...props} hint={area} />
        <PlantDateInput {...props} />
      </View>
    </View>
  );
}

function NameInput({ variety, onChange, disabled }: InputProps) {
  const { t } = useIntl();
  return (
    <InputOutlined
      label={t('fields.meta.variety')}
      value={variety.name}
      required
      onChangeText={(name) => onChange({ name })}
      disabled={disabled}
      containerStyle={styles.input}
    />
  );
}

function BedInputs(props: InputProps) {
  const { t } = useIntl();
  const { variety, onChange, disabled } = props;
  const unit = t(`units.${getDistanceUnits(useLocation().isImperialUnitSystem)}`);
  return (
    <View style={styles.rows}>
      <View style={styles.row}>
        <InputOutlined
          label={t('fields.meta.id')}
          value={variety.identifier ?? ''}
          onChangeText={(identifier) => onChange({ identifier })}
          keyboardType="numbers-and-punctuation" // it may be called "A1"
          disabled={disabled}
          containerStyle={styles.short}
        />
        <NameInput {...props} />
      </View>
      <View style={styles.row}>
        {(['width', 'length'] as const).map((side) => (
          <NumberInput
            key={side}
            label={t(`fields.meta.${side}`, { unit })}
            initialValue={variety[side]}
            onChangeNumber={(size) => onChange({ [side]: size || undefined })}
            disabled={disabled}
            containerStyle={styles.input}
          />
        ))}
      </View>
    </View>
  );
}

function ShareInput({ variety, onChange, disabled, hint }: InputProps & { hint?: string }) {
  const { t } = useIntl();
  const isBalanced = useFieldMetaStore((form) => isVarietiesBalanced(form.varieties, form.fieldType));
  const isAlone = useFieldMetaStore((form) => !canVarietyBeRemoved(form.varieties)); // it fills the field
  return (
    <NumberInput
      whole
      label={t('labels.amount')}
      hint={hint}
      initialValue={variety.percentage}
      onChangeNumber={(share) => onChange({ percentage: share || undefined })}
      invalid={!disabled && !isBalanced}
      disabled={disabled || isAlone}
      selectTextOnFocus
      append={<AppText style={styles.unit}>%</AppText>}
      containerStyle={styles.input}
    />
  );
}

function PlantDateInput({ variety, onChange, disabled }: InputProps) {
  const { t } = useIntl();
  const sheet = useModalControls();
  const label = t('fields.meta.plantDate');
  const currentDay = useCurrentDay();
  const [openedOn] = useState(currentDay);
  const today = dayFromApiFormat(currentDay);
  return (
    <>
      <InputOutlinedButton
        label={label}
        value={formatSowDate(variety.sowDate)}
        invalid={!disabled && !variety.sowDate}
        // Today is where it begins, and an old orchard would look as if it had been planted this winter.
        hint={!disabled && variety.sowDate === openedOn ? t('fields.meta.plantedEarlier') : undefined}
        disabled={disabled}
        append={<CalendarIconNew />}
        onPress={sheet.open}
        containerStyle={styles.date}
      />
      <BottomDatePickerModal
        visible={sheet.visible}
        onRequestClose={sheet.close}
        title={label}
        datePickerProps={{ date: calendarDayFromApi(variety.sowDate) ?? today, maximumDate: today }}
        onSubmit={(day) => {
          onChange({ sowDate: dayToApiFormat(day) });
          sheet.close();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  input: { flex: 1, minWidth: 0 },
  date: { flex: 1.3, minWidth: 0 },
  short: { width: 88 },
  unit: { marginLeft: 8, fontSize: 16, color: COLOR_BLACK_60 },
});
