import { COUNTRY_CODES, useIntl } from '@/i18n';
import { AutocompletablePicker } from '../itemList/AutocompletablePicker';
import { makeSearchableList } from '../itemList/items';
import type { InputOutlinedButtonProps } from '../inputs/InputOutlinedButton';

type CountryPickerProps = Omit<InputOutlinedButtonProps, 'value' | 'label'> & {
  /** Two letters, such as "NO"; empty while none is chosen */
  value: string;
  onChange: (code: string) => void;
};

export function CountryPicker({ value, onChange, ...rest }: CountryPickerProps) {
  const { t } = useIntl();
  const getName = (code: string) => t(`countries.${code}`, { defaultValue: code });
  return (
    <AutocompletablePicker
      forceMatch
      label={t('location.createLocation.fields.country')}
      value={getName(value)}
      data={makeSearchableList(COUNTRY_CODES.map((key) => ({ key, value: getName(key) })))}
      onExit={({ key }) => onChange(key)}
      {...rest}
    />
  );
}
