import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import type { JobTypeEnum, ProductUnitEnum } from '@/core/schema/enums';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker, type AppPickerProps } from '@/ui/forms/pickers/AppPicker';
import { useProductUnitList } from './useProductUnitList';

type ProductUnitPickerProps = Omit<AppPickerProps, 'data' | 'value' | 'onChange'> & {
  value: ProductUnitEnum | null | undefined;
  onChange: (unit: ProductUnitEnum) => void;
  /** Leaves out the units that make no sense for it */
  jobType?: JobTypeEnum;
};

/** The unit of a rate. One that is no longer on offer still shows its name. */
export function ProductUnitPicker({ onChange, jobType, ...rest }: ProductUnitPickerProps) {
  const { t } = useIntl();
  const getName = (unit: string) => t(`apiConstants.productUnits.${unit as ProductUnitEnum}`);
  return (
    <AppPicker
      numberOfLines={0} // all of them: half a unit is another dose
      textStyle={styles.lines}
      label={t('products.productUnitPicker.label')}
      header={<OptionsHeader title={t('products.productUnitPicker.title')} />}
      data={useProductUnitList(jobType).map((id) => ({ id, value: getName(id) }))}
      formatValue={getName}
      onChange={(unit) => onChange(unit as ProductUnitEnum)}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ lines: { paddingVertical: 8 } });
