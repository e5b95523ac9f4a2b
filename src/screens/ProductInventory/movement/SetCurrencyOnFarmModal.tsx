import { StyleSheet, View } from 'react-native';
import { useUpdateLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FooterButton } from '@/ui/controls/footerButtons';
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
  const updateLocation = useUpdateLocation();
  const { saving, save } = useSave();
  const accept = () =>
    save(
      () => updateLocation({ currency }),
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
      onRequestClose={() => saving || close()}
    >
      <AppText style={styles.text}>
        {before}
        <AppText weight="bold">{currency}</AppText>
        {after}
      </AppText>
      <View style={styles.buttons}>
        <FooterButton secondary disabled={saving} onPress={close} style={styles.button}>
          {t('labels.cancel')}
        </FooterButton>
        <FooterButton busy={saving} onPress={accept} style={styles.button}>
          {t('labels.save')}
        </FooterButton>
      </View>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: { flex: 1, paddingHorizontal: 4 },
});
