import { StyleSheet } from 'react-native';
import { useReadLocation, useUpdateLocation } from '@/core/currentFarm';
import { changeLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ModalButton, ModalButtons } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';

type SetCurrencyOnFarmModalProps = {
  visible: boolean;
  currency: string;
  close: () => void;
  /** What waits for the currency. The dialog closes when that has ended, well or not: the farm has its currency by then. */
  onAccept: () => Promise<unknown>;
};

/** The first price that is entered on a farm settles in what money it counts. */
export function SetCurrencyOnFarmModal({ visible, currency, close, onAccept }: SetCurrencyOnFarmModalProps) {
  const { t } = useIntl();
  const readFarm = useReadLocation();
  const updateLocation = useUpdateLocation();
  const { saving, save } = useSave();
  const accept = () =>
    save(
      () =>
        changeLatest(readFarm, async (farm) => {
          if (!farm.currency || farm.currency === currency) return updateLocation({ currency });
          close(); // somebody else has settled it: the form shows in what, and the price may be another one there
          throw new OvertakenError();
        }),
      'errors.updateLocation.message',
      async () => {
        await onAccept();
        close();
      },
    );
  const [before, after] = t('inventoryMovement.farmCurrencyModal.description', { currency }).split(currency);
  return (
    <OverlayModal
      visible={visible}
      title={t('inventoryMovement.farmCurrencyModal.title')}
      onRequestClose={close}
      footer={
        <ModalButtons>
          <ModalButton secondary disabled={saving} onPress={close}>
            {t('labels.cancel')}
          </ModalButton>
          <ModalButton busy={saving} onPress={accept}>
            {t('labels.save')}
          </ModalButton>
        </ModalButtons>
      }
    >
      <AppText style={styles.text}>
        {before}
        <AppText weight="bold">{currency}</AppText>
        {after}
      </AppText>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
