import { changeLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { type FullSale, useDeleteSale, useReadSale } from '@/farm/sales/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';

/** Corrects a sale, or takes it back: what was sold lies in storage again. */
export function SaleMenu({ sale }: { sale: FullSale }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const readSale = useReadSale();
  const deleteSale = useDeleteSale();
  const { save } = useSave();
  const { id } = sale;
  const remove = () =>
    save(
      () =>
        changeLatest(
          () => readSale(id),
          async () => void (await deleteSale({ saleId: id })),
          noop, // somebody else was faster, or the answer to an earlier try was lost
        ),
      'errors.deleteSale.message',
      () => navigation.goBack(),
    );
  const run = (action: () => void) => () => {
    hideDropdown();
    requestAnimationFrame(action); // a phone shows one dialog at a time
  };
  return (
    <DropdownTrigger
      iconColors={[COLOR_BLACK_87, COLOR_BLACK_87]}
      options={[
        {
          label: t('labels.edit'),
          pressHandler: run(() => navigation.navigate('EditSaleModal', { sale, onDone: () => navigation.goBack() })),
        },
        { divider: true },
        {
          label: t('labels.delete'),
          style: 'danger',
          pressHandler: run(() => askToConfirm('deleteSale', () => void remove())),
        },
      ]}
    />
  );
}
