import { View } from 'react-native';
import { ProductUnitPicker } from '@/farm/products/ProductUnitPicker';
import { useIntl } from '@/i18n';
import { choiceField, textField } from '../form';
import { FormSection } from '../FormSection';
import { NumberInput } from '../NumberInput';
import { sideBySide } from '../sideBySide';
import type { TreatmentSectionProps } from './TreatmentForm';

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
        <NumberInput
          {...textField(form, 'waterMin')}
          label={t('treatments.createTreatment.waterMixRate.from')}
          containerStyle={sideBySide.short}
        />
        <NumberInput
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
