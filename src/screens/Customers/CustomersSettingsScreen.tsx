import { FlatList, StyleSheet } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useCustomers } from '@/farm/customers/data';
import { getListedCustomers } from '@/farm/customers/logic';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { CustomerListItem } from './CustomerListItem';

/** Those to whom the farm sells */
export function CustomersSettingsScreen({ navigation }: ScreenProps<'CustomersSettings'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useCustomers();
  useKeepFresh(refetch, { atOnce: true });
  const pull = usePull(refetch);
  const addNew = t('customers.createButtonLabel');
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('customers.title')}
        headerRight={<ActionButton onPress={() => navigation.navigate('SaveCustomer')}>{addNew}</ActionButton>}
      />
      {data ? (
        <FlatList
          contentContainerStyle={COLUMN}
          data={getListedCustomers(data.getCustomers)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <CustomerListItem customer={item} />}
          ListEmptyComponent={<NoData style={styles.empty}>{t('customers.emptyText', { buttonLabel: addNew })}</NoData>}
          {...pull}
        />
      ) : (
        <ScreenLoader title={t('customers.loadingText')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 } });
