import { View } from 'react-native';
import { ProductTreatmentTimeEnum } from '@/core/schema/enums';
import type { ProductFormValues } from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { DayField } from '@/ui/forms/record/DayField';
import { choiceField, textField, type Form } from '@/ui/forms/record/form';
import { FormSection } from '@/ui/forms/record/FormSection';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import type { CatalogueHints } from './useCatalogueHints';

type SectionProps = { form: Form<ProductFormValues>; disabled: boolean; hints: CatalogueHints };

const DAYS = ['licenseExpirationDate', 'usageExpirationDate'] as const;

/** `daysOnly` leaves out what the form asks for above. */
export function GeneralInfo({ form, disabled, hints, daysOnly }: SectionProps & { daysOnly: boolean }) {
  const { t } = useIntl();
  return (
    <FormSection
      title="treatments.productDetails.details.title"
      form={form}
      names={daysOnly ? DAYS : ['manufacturerName', 'registrationNumber', ...DAYS]}
      canAdd={!disabled}
      canRemove={!disabled}
    >
      {!daysOnly && (
        <>
          <InputOutlined
            {...textField(form, 'manufacturerName')}
            disabled={disabled}
            label={t('treatments.productDetails.details.manufacturerName')}
            hint={hints.manufacturer}
          />
          <InputOutlined
            {...textField(form, 'registrationNumber')}
            disabled={disabled}
            label={t('treatments.productDetails.details.registrationNumber')}
            hint={hints.registrationNumber}
          />
        </>
      )}
      <View style={sideBySide.row}>
        <DayField
          {...choiceField(form, 'licenseExpirationDate')}
          disabled={disabled}
          label={t('treatments.productDetails.details.licenseExpirationDate')}
          hint={hints.licenseExpirationDate}
          containerStyle={sideBySide.long}
        />
        <DayField
          {...choiceField(form, 'usageExpirationDate')}
          disabled={disabled}
          label={t('treatments.productDetails.details.usageExpirationDate')}
          hint={t('treatments.productDetails.details.usageExpirationDateHint')}
          containerStyle={sideBySide.long}
        />
      </View>
    </FormSection>
  );
}

export function ApplicationRequirements({ form, disabled }: SectionProps) {
  const { t } = useIntl();
  return (
    <FormSection
      title="treatments.productDetails.appRequirements.title"
      form={form}
      names={['reEntryInterval', 'treatmentTime']}
      canAdd={!disabled}
      canRemove={!disabled}
    >
      <NumberField
        {...textField(form, 'reEntryInterval')}
        whole
        disabled={disabled}
        label={t('treatments.productDetails.appRequirements.reEntryInterval')}
        hint={t('products.form.reEntryIntervalHint')}
      />
      <AppPicker
        {...choiceField(form, 'treatmentTime')}
        disabled={disabled}
        label={t('treatments.productDetails.appRequirements.treatmentTime')}
        header={<OptionsHeader title={t('labels.type')} />}
        data={Object.values(ProductTreatmentTimeEnum).map((id) => ({ id, value: t(`products.treatmentTime.${id}`) }))}
      />
    </FormSection>
  );
}

export function AdditionalRemarks({ form, disabled }: SectionProps) {
  const { t } = useIntl();
  return (
    <FormSection
      title="treatments.productDetails.additionalRemarks.title"
      form={form}
      names={['note']}
      canAdd={!disabled}
      canRemove={!disabled}
    >
      <InputOutlined {...textField(form, 'note')} multiline disabled={disabled} label={t('jobs.comments')} />
    </FormSection>
  );
}
