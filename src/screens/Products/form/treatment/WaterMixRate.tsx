import { View } from 'react-native';
import { ProductUnitPicker } from '@/farm/products/ProductUnitPicker';
import { useIntl } from '@/i18n';
import { choiceField, textField } from '@/ui/forms/record/form';
import { FormSection } from '@/ui/forms/record/FormSection';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import type { TreatmentSectionProps } from './section';

/** How much water the product is mixed with */
export function WaterMixRate({ form }: Pick<TreatmentSectionProps, 'form'>) {
  const { t } = useIntl();
  return (
    <FormSection
      title="treatments.createTreatment.waterMixRate.title"
      form={form}
      names={['waterMin', 'waterMax', 'waterUnit']}
    >
      <View style={sideBySide.row}>
        <NumberField
          {...textField(form, 'waterMin')}
          label={t('treatments.createTreatment.waterMixRate.from')}
          containerStyle={sideBySide.short}
        />
        <NumberField
          {...textField(form, 'waterMax')}
          label={t('treatments.createTreatment.waterMixRate.to')}
          containerStyle={sideBySide.short}
        />
        <ProductUnitPicker
          {...choiceField(form, 'waterUnit')}
          label={t('products.form.unit')}
          containerStyle={sideBySide.unit}
        />
      </View>
    </FormSection>
  );
}
