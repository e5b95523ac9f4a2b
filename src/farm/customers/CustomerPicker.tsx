import { useRef, useState } from 'react';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { AddButton } from '@/ui/controls/buttons';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { OptionsSearchRow } from '@/ui/forms/options/OptionsSearchRow';
import { AppPicker, type AppPickerProps, type PickerHandle } from '@/ui/forms/pickers/AppPicker';
import { useAskAgain } from '@/ui/forms/pickers/useAskAgain';
import { useAppNavigation } from '@/ui/navigation';
import { type Customer, useCustomers } from './data';
import { getListedCustomers, writePlace } from './logic';
import { writeCustomerName } from './writeCustomerName';

type CustomerPickerProps = Omit<AppPickerProps, 'data' | 'onChange'> & {
  onChange: (customer: Customer) => void;
  /** Whom the record names already: his name shows also when he is archived, or nobody else could be read. */
  held?: { id: string; name: string };
};

/** Chooses one of the farm's customers, or leads to a new one. */
export function CustomerPicker({ value, onChange, held, ...rest }: CustomerPickerProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { data, loading, error, refetch } = useCustomers();
  const askAgain = useAskAgain({ loaded: !!data, error, refetch });
  const picker = useRef<PickerHandle>(null);
  const [query, setQuery] = useState('');
  const all = data?.getCustomers ?? [];
  const listed = getListedCustomers(all);
  const offered = listed.filter(({ name }) => matchesQuery(name, query));

  const create = () => navigation.navigate('SaveCustomer', { onCreated: onChange });
  const addCustomer = () => {
    picker.current?.hide();
    requestAnimationFrame(create); // a phone shows one dialog at a time
  };
  const choose = (id: string | undefined) => {
    const customer = offered.find((one) => one.id === id);
    if (customer) onChange(customer);
  };
  const chooseOnlyHit = () => {
    if (offered.length !== 1) return;
    choose(offered[0].id);
    picker.current?.hide();
  };
  const formatChosen = (id: string) => {
    const customer = all.find((one) => one.id === id);
    return customer ? writeCustomerName(customer) : held?.id === id && held.name;
  };
  return (
    <AppPicker
      {...rest}
      ref={picker}
      keyboardAware
      loading={loading && !data}
      data={offered.map((customer) => ({
        id: customer.id,
        value: writeCustomerName(customer),
        secondaryText: writePlace(customer, t),
      }))}
      value={value}
      formatValue={formatChosen}
      onChange={choose}
      onPress={() => {
        if (loading || listed.length > 0) return true;
        create();
        return false;
      }}
      onVisibilityChange={() => setQuery('')}
      emptyText={loading ? t('customers.loadingText') : t('pickers.customer.searchEmptyState')}
      header={
        <>
          <OptionsHeader title={t('pickers.customer.title')}>
            <AddButton onPress={addCustomer}>{t('pickers.customer.createCustomer')}</AddButton>
          </OptionsHeader>
          <OptionsSearchRow
            autoFocus
            value={query}
            onChangeText={setQuery}
            onSubmitEditing={chooseOnlyHit}
            placeholder={t('pickers.customer.searchPlaceholder')}
          />
        </>
      }
      {...askAgain}
    />
  );
}
