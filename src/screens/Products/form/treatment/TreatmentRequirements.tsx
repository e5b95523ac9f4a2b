import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUniqueFieldCategories } from '@/farm/fields/data';
import { ProductUnitPicker } from '@/farm/products/ProductUnitPicker';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { ChoiceChip } from '@/ui/forms/record/ChoiceChip';
import { choiceField, textField } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { findMissing, getCropOptions } from './logic';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import type { TreatmentSectionProps } from './section';

/** The crop, the rate and the waiting time */
export function TreatmentRequirements({ form, isOfficial }: TreatmentSectionProps) {
  const { t } = useIntl();
  const missing = findMissing(form.values);
  return (
    <>
      <SectionTitle title="treatments.newTreatments.cropCategory" />
      <CropChips form={form} isOfficial={isOfficial} />
      <SectionTitle line title="treatments.createTreatment.treatmentRequirements.title" />
      <View style={sideBySide.row}>
        <NumberField
          {...textField(form, 'amount')}
          warning={missing.amount}
          label={t('products.form.applicationRate')}
          containerStyle={sideBySide.long}
        />
        <ProductUnitPicker
          {...choiceField(form, 'unit')}
          warning={missing.unit}
          label={t('products.form.unit')}
          containerStyle={sideBySide.unit}
        />
      </View>
      <NumberField
        {...textField(form, 'withholdingPeriod')}
        whole
        disabled={isOfficial}
        label={t('treatments.createTreatment.treatmentRequirements.withholdingPeriod')}
        hint={t('treatments.createTreatment.treatmentRequirements.withholdingPeriodHint')}
      />
    </>
  );
}

/** A stored treatment that names no crop is for the first one of the farm. */
function CropChips({ form: { values, change }, isOfficial }: TreatmentSectionProps) {
  const { t } = useIntl();
  const { categories, loading } = useUniqueFieldCategories();
  const options = getCropOptions(categories, values);
  const firstId = options[0]?.key;
  const isOpen = !values.categoryId && !isOfficial && firstId !== undefined;
  useEffect(() => {
    if (isOpen) change({ categoryId: firstId });
  }, [isOpen, firstId]);
  if (options.length === 0 && !loading)
    return (
      <MarkedArea name={t('treatments.newTreatments.cropCategory')} isMissing frame="loose">
        <AppText style={styles.noCrops}>{t('treatments.newTreatments.noCategoriesWarning')}</AppText>
      </MarkedArea>
    );
  return (
    <View style={styles.crops}>
      {options.map(({ key, value }) => (
        <ChoiceChip
          key={key}
          label={value}
          isSelected={key === values.categoryId}
          disabled={isOfficial}
          onPress={() => change({ categoryId: key })}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  crops: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 24 },
  noCrops: { marginBottom: 24, fontSize: 14, color: COLOR_BLACK_60 },
});
