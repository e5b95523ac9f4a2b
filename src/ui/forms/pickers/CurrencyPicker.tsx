import { useRef, useState } from 'react';
import { useIntl } from '@/i18n';
import { AppPicker, type AppPickerProps, type PickerHandle } from './AppPicker';
import { CURRENCIES, findCurrencies } from './currencies';
import { OptionsHeader } from '../options/OptionsHeader';
import { OptionsSearchRow } from '../options/OptionsSearchRow';

type CurrencyPickerProps = Omit<AppPickerProps, 'data' | 'ref'> & { onChange: (code: string) => void };

export function CurrencyPicker({ value, onChange, ...rest }: CurrencyPickerProps) {
  const { t } = useIntl();
  const [query, setQuery] = useState('');
  const offered = findCurrencies(query);
  const picker = useRef<PickerHandle>(null);

  const chooseOnlyHit = () => {
    if (offered.length !== 1) return;
    onChange(offered[0].id);
    picker.current?.hide();
  };
  return (
    <AppPicker
      containerStyle={null}
      ref={picker}
      keyboardAware
      data={offered}
      value={value}
      onChange={onChange}
      autoScrollToIndex={CURRENCIES.findIndex(({ id }) => id === value)}
      onVisibilityChange={() => setQuery('')}
      emptyText={t('pickers.currency.searchEmptyState')}
      header={
        <>
          <OptionsHeader title={t('pickers.currency.title')} />
          <OptionsSearchRow
            value={query}
            onChangeText={setQuery}
            onSubmitEditing={chooseOnlyHit}
            autoCapitalize="characters"
            placeholder={t('pickers.currency.searchPlaceholder')}
          />
        </>
      }
      {...rest}
    />
  );
}
