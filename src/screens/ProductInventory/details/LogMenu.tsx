import { useSave } from '@/core/graphql/useSave';
import { useDeleteProductInventoryLog } from '@/farm/stock/data';
import { useIntl } from '@/i18n';
import { askToDelete } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

type LogMenuProps = { movementId: string; onEdit?: () => void; disabled?: boolean };

/** What can be done with a movement that somebody has entered */
export function LogMenu({ movementId, onEdit, disabled }: LogMenuProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const deleteMovement = useDeleteProductInventoryLog();
  const { save } = useSave();
  const remove = () =>
    save(
      () => deleteMovement({ productInventoryMovementId: movementId }),
      'errors.somethingWrong.message',
      () => navigation.goBack(),
    );
  return (
    <RecordMenu
      onEdit={onEdit}
      onDelete={() => askToDelete(t('productInventory.deleteConfirmationText'), remove)}
      disabled={disabled}
    />
  );
}
