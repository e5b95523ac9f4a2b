import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useCustomers } from '@/farm/customers/data';
import { getListedCustomers } from '@/farm/customers/logic';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { SettingsList } from '@/ui/SettingsList';
import { CustomerListItem } from './CustomerListItem';

/** Those to whom the farm sells */
export function CustomersSettingsScreen({ navigation }: ScreenProps<'CustomersSettings'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useCustomers();
  useKeepFresh(refetch, { atOnce: true });
  const addNew = t('customers.createButtonLabel');
  return (
    <SettingsList
      title={t('customers.title')}
      add={{ children: addNew, onPress: () => navigation.navigate('SaveCustomer') }}
      rows={data && getListedCustomers(data.getCustomers)}
      renderRow={(customer) => <CustomerListItem customer={customer} />}
      empty={t('customers.emptyText', { buttonLabel: addNew })}
      loadingText={t('customers.loadingText')}
      error={error}
      refetch={refetch}
    />
  );
}
