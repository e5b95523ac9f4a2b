import { useIntl } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { DayField } from '@/ui/forms/record/DayField';
import { choiceField, textField } from '@/ui/forms/record/form';
import { FormSection } from '@/ui/forms/record/FormSection';
import type { TreatmentSectionProps } from './section';

/** How the use is registered, and what the register remarks */
export function TreatmentDetails({ form, isOfficial }: TreatmentSectionProps) {
  const { t } = useIntl();
  const { regulations } = form.values;
  return (
    <>
      <FormSection
        title="treatments.productDetails.additionalDetails.title"
        form={form}
        names={['registrationNumber', 'licenseExpirationDate']}
        canAdd={!isOfficial}
        canRemove={!isOfficial}
      >
        <InputOutlined
          {...textField(form, 'registrationNumber')}
          disabled={isOfficial}
          label={t('treatments.productDetails.additionalDetails.registrationNumber')}
        />
        <DayField
          {...choiceField(form, 'licenseExpirationDate')}
          disabled={isOfficial}
          label={t('treatments.productDetails.additionalDetails.licenseExpirationDate')}
        />
      </FormSection>
      {!!regulations?.length && (
        <InputOutlined
          multiline
          editable={false}
          label={t('treatments.productDetails.additionalRemarks.title')}
          value={regulations.join('\n')}
        />
      )}
    </>
  );
}
