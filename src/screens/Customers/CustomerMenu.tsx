import { changeLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { type Customer, useDeleteCustomer, useEditCustomer, useReadCustomer } from '@/farm/customers/data';
import { makeCustomerInput } from '@/farm/customers/logic';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';

/** Whoever has bought something is archived: the sales go on naming him. */
export function CustomerMenu({ customer }: { customer: Customer }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const readCustomer = useReadCustomer();
  const editCustomer = useEditCustomer();
  const deleteCustomer = useDeleteCustomer();
  const { save } = useSave();
  const { id } = customer;

  const archive = () =>
    save(
      () =>
        changeLatest(
          () => readCustomer(id),
          (latest) => editCustomer({ customerId: id, input: { ...makeCustomerInput(latest), archived: true } }),
        ),
      'errors.archiveCustomer.message',
    );
  const remove = () =>
    save(
      () =>
        changeLatest(
          () => readCustomer(id),
          () => deleteCustomer(id),
          noop, // somebody else was faster, or the answer to an earlier try was lost
        ),
      'errors.deleteCustomer.message',
    );
  const run = (action: () => void) => () => {
    hideDropdown();
    requestAnimationFrame(action); // a phone shows one dialog at a time
  };
  return (
    <DropdownTrigger
      accessibilityLabel={`${t('labels.more')}: ${customer.name}`}
      dropdownWidth={180}
      options={[
        {
          label: t('customers.menu.edit'),
          pressHandler: run(() => navigation.navigate('SaveCustomer', { customer })),
        },
        { divider: true },
        customer.hasSales
          ? {
              label: t('customers.menu.archive'),
              style: 'danger',
              pressHandler: run(() => askToConfirm('archiveCustomer', () => void archive())),
            }
          : {
              label: t('customers.menu.delete'),
              style: 'danger',
              pressHandler: run(() => askToConfirm('deleteCustomer', () => void remove())),
            },
      ]}
    />
  );
}
