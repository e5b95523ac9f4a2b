import { useGetFertilizerMaterials } from '@/farm/products/data';
import type { ProductFormValues } from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { choiceField, textField, type Form } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';

/** What a farm of the Spanish registry has to tell of a fertilizer of its own */
export function RegistryDetails({ form }: { form: Form<ProductFormValues> }) {
  const { t } = useIntl();
  const { data, loading } = useGetFertilizerMaterials();
  const materials = data?.getFertilizerMaterials ?? [];
  const materialLabel = t('treatments.productDetails.details.fertilizerMaterial');
  return (
    <>
      <InputOutlined
        {...textField(form, 'manufacturerName')}
        required
        label={t('treatments.productDetails.details.manufacturerName')}
      />
      <InputOutlined
        {...textField(form, 'traderRegistrationNumber')}
        required
        label={t('treatments.productDetails.details.registrationNumber')}
      />
      <NumberField
        {...textField(form, 'organicCarbon')}
        required
        label={t('treatments.productDetails.details.organicCarbon')}
        hint={t('treatments.productDetails.details.organicCarbonHint')}
      />
      <AppPicker
        {...choiceField(form, 'fertilizerMaterialId')}
        required
        disabled={loading}
        label={materialLabel}
        header={<OptionsHeader title={materialLabel} />}
        data={materials.map(({ id, name }) => ({ id, value: name }))}
      />
    </>
  );
}
