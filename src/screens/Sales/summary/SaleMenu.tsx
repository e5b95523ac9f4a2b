import { deleteLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { type FullSale, useDeleteSale, useReadSale } from '@/farm/sales/data';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

/** Corrects a sale, or takes it back: what was sold lies in storage again. */
export function SaleMenu({ sale }: { sale: FullSale }) {
  const navigation = useAppNavigation();
  const readSale = useReadSale();
  const deleteSale = useDeleteSale();
  const { save } = useSave();
  const { id } = sale;
  const leave = () => navigation.goBack();
  const remove = () =>
    save(
      () =>
        deleteLatest(
          () => readSale(id),
          () => deleteSale({ saleId: id }),
        ),
      'errors.deleteSale.message',
      leave,
    );
  return (
    <RecordMenu
      onEdit={() => navigation.navigate('EditSaleModal', { sale, onDone: leave })}
      onDelete={() => askToConfirm('deleteSale', remove)}
    />
  );
}
