import { ScrollView, StyleSheet, View } from 'react-native';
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
    >
      <ScrollView contentContainerStyle={styles.content}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('fields.meta.leafWallAreaModal.header')}
        </AppText>
        <LeafWallPicture style={styles.picture} />
        <Divider />
        <AppText style={styles.text}>{t('fields.meta.leafWallAreaModal.description')}</AppText>
        <AppText style={styles.text}>{t('fields.meta.leafWallAreaModal.calculation')}</AppText>
      </ScrollView>
      <View style={styles.footer}>
        <ModalButton onPress={closeLeafWallAreaModal}>{t('labels.close')}</ModalButton>
      </View>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  title: { fontSize: 18 },
  picture: { alignSelf: 'center' },
  text: { fontSize: 14, lineHeight: 20 },
  footer: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 16 },
});
