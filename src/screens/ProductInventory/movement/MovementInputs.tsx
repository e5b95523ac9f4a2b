import { StyleSheet, View } from 'react-native';
import { InventoryMovementTypeEnum, type StockUnit } from '@/core/schema/enums';
import type { EnteredMovement } from '@/farm/stock/movement';
import { useIntl, type TextKey } from '@/i18n';
import { dateFromApiFormat, dayFromApiFormat, DISPLAY_DATE_FORMAT_NEW, toDayKey } from '@/lib/dates';
import { inputToNumber } from '@/lib/numbers';
import { FooterButtons } from '@/ui/controls/footerButtons';
import { CalendarField } from '@/ui/forms/calendar/CalendarField';
import { CURRENCIES } from '@/ui/forms/pickers/currencies';
import { NumberField } from '@/ui/forms/record/NumberField';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { type Form, textField } from '@/ui/forms/record/form';
import { Picker, type PickerProps } from '@/ui/forms/screens/Picker';
import type { PickerOption } from '@/ui/forms/screens/pickerOptions';

type MovementInputsProps = {
  movementType: Exclude<InventoryMovementTypeEnum, 'CONSUMPTION'>;
  form: Form<EnteredMovement>;
  titles: { date: TextKey; amount: TextKey };
  units: readonly PickerOption[];
  /** The product has a stock: all that comes in and goes out is entered in its unit. */
  isUnitFixed: boolean;
  isCurrencyFixed: boolean;
};

/** What is asked of a purchase, a recount or a disposal */
export function MovementInputs(props: MovementInputsProps) {
  const { movementType, form, titles, units, isUnitFixed, isCurrencyFixed } = props;
  const { t } = useIntl();
  const { values, change } = form;
  const unit = (
    <ChoiceAtEnd
      options={units}
      value={values.packageUnit}
      onChange={(id) => change({ packageUnit: id as StockUnit })}
      disabled={isUnitFixed}
    />
  );
  return (
    <>
      <SectionTitle title={titles.date} />
      <CalendarField
        label={t(`inventoryMovement.inputs.date.${movementType}.title`)}
        pickerTitle={t(`inventoryMovement.inputs.date.${movementType}.chooseDate`)}
        pattern={DISPLAY_DATE_FORMAT_NEW}
        value={toDayKey(dateFromApiFormat(values.date))}
        onChange={(day) => change({ date: dayFromApiFormat(day).toISOString() })}
        disabled={movementType === InventoryMovementTypeEnum.Recount} // what is counted is counted now
        renderFooter={(submit, close) => (
          <FooterButtons
            inline
            secondary={{ label: t('labels.close'), onPress: close }}
            primary={{ label: t('labels.apply'), onPress: submit }}
          />
        )}
      />
      <SectionTitle line title={titles.amount} />
      {movementType === InventoryMovementTypeEnum.Purchase ? (
        <>
          <View style={sideBySide.row}>
            <NumberField
              label={t('inventoryMovement.inputs.packageSize.label')}
              {...textField(form, 'packageSize')}
              warning={!(inputToNumber(values.packageSize) > 0)}
              append={unit}
              containerStyle={styles.size}
            />
            <NumberField
              label={t('inventoryMovement.inputs.numberOfPackages.label')}
              {...textField(form, 'packagesNumber')}
              warning={!(inputToNumber(values.packagesNumber) > 0)}
              containerStyle={styles.number}
            />
          </View>
          <NumberField
            label={t('inventoryMovement.inputs.packagePrice.label')}
            {...textField(form, 'packagePrice')}
            append={
              <ChoiceAtEnd
                options={CURRENCIES as PickerOption[]}
                value={values.currency}
                onChange={(currency) => change({ currency })}
                disabled={isCurrencyFixed}
              />
            }
          />
        </>
      ) : (
        <NumberField
          label={t(`inventoryMovement.inputs.amount.${movementType}`)}
          {...textField(form, 'amount')}
          required
          warning={movementType === InventoryMovementTypeEnum.Dispose && !(inputToNumber(values.amount) > 0)}
          append={unit}
        />
      )}
    </>
  );
}

const ChoiceAtEnd = (props: PickerProps) => <Picker {...props} textStyle={styles.choice} />;

const styles = StyleSheet.create({
  size: { flexGrow: 1, flexBasis: 160 }, // with its unit
  number: { flexGrow: 1, flexBasis: 194, maxWidth: '100%' }, // its label has to be read on a phone
  choice: { fontSize: 16 },
});
