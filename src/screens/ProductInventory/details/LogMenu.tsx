import { StyleSheet, View } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useDeleteProductInventoryLog } from '@/farm/stock/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton, LightButton } from '@/ui/controls/buttons';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { useModalControls } from '@/ui/overlays/useModalControls';

type LogMenuProps = { movementId: string; onEdit?: () => void };

/** What can be done with a movement that somebody has entered */
export function LogMenu({ movementId, onEdit }: LogMenuProps) {
  const confirmation = useModalControls();
  return (
    <>
      <RecordMenu onEdit={onEdit} onDelete={confirmation.open} />
      <DeleteConfirmationModal visible={confirmation.visible} close={confirmation.close} movementId={movementId} />
    </>
  );
}

type DeleteConfirmationModalProps = { visible: boolean; close: () => void; movementId: string };

function DeleteConfirmationModal({ visible, close, movementId }: DeleteConfirmationModalProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const deleteMovement = useDeleteProductInventoryLog();
  const { saving, save } = useSave();
  const remove = () =>
    save(
      () => deleteMovement({ productInventoryMovementId: movementId }),
      'errors.somethingWrong.message',
      navigation.goBack,
    );
  return (
    <OverlayModal visible={visible} onRequestClose={() => saving || close()}>
      <AppText weight="bold" style={styles.question}>
        {t('productInventory.deleteConfirmationText')}
      </AppText>
      <View style={styles.buttons}>
        <LightButton disabled={saving} onPress={close}>
          {t('labels.cancel')}
        </LightButton>
        <AppButton busy={saving} onPress={remove}>
          {t('labels.delete')}
        </AppButton>
      </View>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  question: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12, marginTop: 24 },
});
