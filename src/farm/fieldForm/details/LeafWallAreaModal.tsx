import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { LeafWallPicture } from '@/ui/brand/illustrations';
import { ModalButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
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
      keyboardAware
      bodyStyle={styles.body}
      footer={
        <ModalButton onPress={closeLeafWallAreaModal} style={styles.close}>
          {t('labels.close')}
        </ModalButton>
      }
    >
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('fields.meta.leafWallAreaModal.header')}
      </AppText>
      <LeafWallPicture style={styles.picture} />
      <Divider />
      <AppText style={styles.text}>{t('fields.meta.leafWallAreaModal.description')}</AppText>
      <AppText style={styles.text}>{t('fields.meta.leafWallAreaModal.calculation')}</AppText>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, padding: 24, paddingBottom: 8 },
  title: { fontSize: 18 },
  picture: { alignSelf: 'center' },
  text: { fontSize: 14, lineHeight: 20 },
  close: { alignSelf: 'flex-end', margin: 16 },
});
