import { type TextKey, useIntl } from '@/i18n';
import type { OptionEntry } from '../options/options';
import { FilterPicker } from '../pickers/FilterPicker';

/** What a chip offers, of which one can be chosen */
export type FilterChoice = {
  placeholder: TextKey;
  /** The option that takes the choice back */
  all: TextKey;
  options: readonly OptionEntry[];
  hasNextPage?: boolean;
  loadMore?: () => void;
};

type ChoiceFilterProps = FilterChoice & {
  value: string | undefined;
  onChange: (id: string | undefined) => void;
  disabled?: boolean;
};

export function ChoiceFilter({ placeholder, all, options, ...rest }: ChoiceFilterProps) {
  const { t } = useIntl();
  return (
    <FilterPicker
      title={t(placeholder)}
      placeholder={t(placeholder)}
      data={[{ id: '', value: t(all) }, ...options]}
      {...rest}
    />
  );
}
