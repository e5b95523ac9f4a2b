import { useIntl } from '@/i18n';
import { AppPicker, type AppPickerProps } from './AppPicker';
import { OptionsHeader } from '../options/OptionsHeader';

type VarietyPickerProps = Omit<AppPickerProps, 'data'> & { data: readonly string[] };

/** Picks one of the given names. */
export function VarietyPicker({ data, ...rest }: VarietyPickerProps) {
  const { t } = useIntl();
  return (
    <AppPicker
      disabled={data.length === 0}
      header={<OptionsHeader title={t('harvest.registerHarvest.select')} />}
      data={data.map((name) => ({ id: name, value: name }))}
      {...rest}
    />
  );
}
