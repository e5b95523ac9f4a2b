import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { LeafWallPicture } from '@/ui/brand/illustrations';
import { Divider } from '@/ui/layout';
import { ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';

type LeafWallAreaModalProps = { visible: boolean; closeLeafWallAreaModal: () => void };

export function LeafWallAreaModal({ visible, closeLeafWallAreaModal }: LeafWallAreaModalProps) {
  const { t } = useIntl();
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={closeLeafWallAreaModal}
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      title={t('fields.meta.leafWallAreaModal.header')}
      keyboardAware
      bodyStyle={styles.body}
      footer={
        <ModalButtons>
          <ModalCloseButton onPress={closeLeafWallAreaModal} />
        </ModalButtons>
      }
    >
      <LeafWallPicture style={styles.picture} />
      <Divider />
      <AppText style={styles.text}>{t('fields.meta.leafWallAreaModal.description')}</AppText>
      <AppText style={styles.text}>{t('fields.meta.leafWallAreaModal.calculation')}</AppText>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, padding: 24 },
  picture: { alignSelf: 'center' },
  text: { fontSize: 14, lineHeight: 20 },
});
