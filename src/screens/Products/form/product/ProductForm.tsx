import { useLocationTypeCheck } from '@/core/currentFarm';
import type { Product } from '@/farm/products/data';
import type { ProductFormValues } from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { textField, type Form } from '@/ui/forms/record/form';
import { OptionalDetails } from '@/ui/forms/record/OptionalDetails';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { Divider } from '@/ui/layout';
import { IngredientsSection } from './IngredientsSection';
import { AdditionalRemarks, ApplicationRequirements, GeneralInfo } from './OptionalSections';
import { ProductTypeChips } from './ProductTypeChips';
import { RegistryDetails } from './RegistryDetails';
import { useCatalogueHints } from './useCatalogueHints';

type ProductFormProps = {
  form: Form<ProductFormValues>;
  /** Set for a product of the official catalogue: it is shown, and nobody changes it. */
  official?: Product['governmentProductSpec'];
  /** Without it, the ingredients follow on the next screen. */
  onEditIngredients?: () => void;
};

export function ProductForm({ form, official, onEditIngredients }: ProductFormProps) {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const disabled = !!official;
  const hasTypes = !isSIEXLocation && !official;
  const isOwnOfRegistryFarm = isSIEXLocation && !official;
  const section = { form, disabled, hints: useCatalogueHints(official) };
  return (
    <>
      {hasTypes && <ProductTypeChips form={form} />}
      <SectionTitle line={hasTypes} title="treatments.treatmentsPicker.newTitle" />
      <InputOutlined
        {...textField(form, 'name')}
        required
        disabled={disabled}
        label={t('treatments.treatmentsPicker.newTitle')}
      />
      {isOwnOfRegistryFarm && <RegistryDetails form={form} />}
      {onEditIngredients && (
        <IngredientsSection values={form.values} onEditPress={onEditIngredients} disabled={disabled} />
      )}
      <OptionalDetails>
        <GeneralInfo {...section} daysOnly={isOwnOfRegistryFarm} />
        <Divider />
        <ApplicationRequirements {...section} />
        <Divider />
        <AdditionalRemarks {...section} />
      </OptionalDetails>
    </>
  );
}
