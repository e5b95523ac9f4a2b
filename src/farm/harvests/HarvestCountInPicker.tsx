import type { ComponentProps } from 'react';
import { HarvestCountingUnitEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';

type HarvestCountInPickerProps = Omit<ComponentProps<typeof AppPicker>, 'data' | 'value' | 'onChange'> & {
  value?: HarvestCountingUnitEnum | null;
  onChange: (unit: HarvestCountingUnitEnum) => void;
  /** Why a unit can't be chosen */
  getGreyReason?: (unit: HarvestCountingUnitEnum) => string | undefined;
};

/** Whether a harvest is weighed, or counted in boxes or pieces */
export function HarvestCountInPicker({ value, onChange, getGreyReason, ...picker }: HarvestCountInPickerProps) {
  const { t } = useIntl();
  return (
    <AppPicker
      header={<OptionsHeader title={t('labels.countIn')} />}
      {...picker}
      data={Object.values(HarvestCountingUnitEnum).map((unit) => ({
        id: unit,
        value: t(`harvest.countingUnit.${unit}`),
        greyBecause: getGreyReason?.(unit),
      }))}
      value={value}
      onChange={(unit) => onChange(unit as HarvestCountingUnitEnum)}
    />
  );
}
