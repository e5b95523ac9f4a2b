import { changeLatest, deleteLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { type Customer, useDeleteCustomer, useEditCustomer, useReadCustomer } from '@/farm/customers/data';
import { makeCustomerInput } from '@/farm/customers/logic';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

/** Whoever has bought something is archived: the sales go on naming him. */
export function CustomerMenu({ customer }: { customer: Customer }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const readCustomer = useReadCustomer();
  const editCustomer = useEditCustomer();
  const deleteCustomer = useDeleteCustomer();
  const { save } = useSave();
  const { id, hasSales } = customer;
  const read = () => readCustomer(id);

  const archive = () =>
    save(
      () =>
        changeLatest(read, (latest) =>
          editCustomer({ customerId: id, input: { ...makeCustomerInput(latest), archived: true } }),
        ),
      'errors.archiveCustomer.message',
    );
  const remove = () =>
    save(() => deleteLatest(read, () => deleteCustomer({ customerId: id })), 'errors.deleteCustomer.message');
  return (
    <RecordMenu
      record={customer.name}
      editLabel={t('customers.menu.edit')}
      onEdit={() => navigation.navigate('SaveCustomer', { customer })}
      deleteLabel={t(hasSales ? 'customers.menu.archive' : 'customers.menu.delete')}
      onDelete={() => (hasSales ? askToConfirm('archiveCustomer', archive) : askToConfirm('deleteCustomer', remove))}
    />
  );
}
