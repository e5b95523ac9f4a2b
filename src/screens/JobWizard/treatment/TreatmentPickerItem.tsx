import { StyleSheet, View } from 'react-native';
import { formatCategoryName } from '@/farm/fields/crops';
import { useJobStore } from '@/farm/jobDraft/store';
import { changeUnit, type TreatmentListItemType } from '@/farm/jobDraft/treatments';
import { useLabelAlerts } from '@/farm/jobDraft/useLabelAlerts';
import type { toPlanned } from '@/farm/jobDraft/uses';
import { ProductUnitPicker } from '@/farm/products/ProductUnitPicker';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { getMissingDataTexts } from '@/farm/jobBlocks/fieldData/missingDataTexts';
import { AppText } from '@/ui/AppText';
import { NewRemoveButton } from '@/ui/controls/buttons';
import type { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { COLOR_DANGER } from '@/ui/theme';
import { DoseBasis } from '@/farm/jobBlocks/fieldData/DoseBasis';
import { findMissing } from './logic';
import { useDoseUnits } from './useDoseUnits';

type TreatmentPickerItemProps = {
  treatment: TreatmentListItemType;
  onChange: (change: Partial<TreatmentListItemType>) => void;
  onRemove: () => void;
  /** What goes onto the fields with this rate, to hold it against the label */
  asked: ReturnType<typeof toPlanned>;
  /** Knows the amount by `inputName`, and leads on to the next one. */
  inputHelper: InputHelper;
  inputName: string;
};

/** A product of the job with its rate */
export function TreatmentPickerItem({
  treatment,
  onChange,
  onRemove,
  asked,
  inputHelper,
  inputName,
}: TreatmentPickerItemProps) {
  const { t } = useIntl();
  const { name, amount, unit, originalTreatment } = treatment;
  const jobType = useJobStore((draft) => draft.jobType);
  const isNewJob = useJobStore((draft) => draft.isNewJob); // the season of a saved one counts it already
  const { compliantRate, perSeason } = useLabelAlerts(asked.planned, asked.fields);
  const isTooMuch = Boolean(compliantRate) || (isNewJob && perSeason.length > 0);
  const missing = findMissing(treatment, asked.fields, useDoseUnits());
  return (
    <View style={styles.inputs} {...inputHelper.getWrapperProps(inputName)}>
      <View style={styles.row}>
        <InputOutlined
          label={t('treatments.treatmentsPicker.newTitle')}
          value={name}
          editable={false}
          multiline // a name that is cut may be another product's
          hint={formatCategoryName(originalTreatment.varietyCategory)}
          containerStyle={styles.name}
        />
        <NewRemoveButton accessibilityLabel={`${t('labels.delete')} ${name}`} onPress={onRemove} />
      </View>
      <View style={styles.rate}>
        <InputOutlined
          label={t('jobs.quantityPlaceholder')}
          value={amount}
          onChangeText={(text) => onChange({ amount: text, isTyped: true })}
          number="decimal"
          warning={missing.amount}
          invalid={isTooMuch}
          disabled={!name}
          containerStyle={styles.amount}
          {...inputHelper.getInputProps(inputName)}
        />
        <ProductUnitPicker
          jobType={jobType}
          value={unit}
          onChange={(chosen) => onChange(changeUnit(treatment, chosen))}
          disabled={!name}
          invalid={missing.unit}
          warning={missing.unit}
          containerStyle={styles.unit}
        />
      </View>
      {missing.unit && (
        <AppText style={styles.warning}>{t('products.warnings.jobTypeUnit', { productName: name })}</AppText>
      )}
      <MarkedArea name={t(getMissingDataTexts(unit).title)} isMissing={missing.measures} frame="loose">
        <DoseBasis amount={inputToNumber(amount)} unit={unit} fields={asked.fields} />
      </MarkedArea>
    </View>
  );
}

const styles = StyleSheet.create({
  inputs: { gap: 20 },
  row: { flexDirection: 'row', gap: 8 },
  rate: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 20 },
  name: { flex: 1 },
  amount: { flexGrow: 2, flexBasis: 96 },
  unit: { flexGrow: 3, flexBasis: 144 }, // "kg / m crown height and ha"
  warning: { fontSize: 12, color: COLOR_DANGER },
});
