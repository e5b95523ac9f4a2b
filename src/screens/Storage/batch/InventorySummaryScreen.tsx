import { ScrollView, StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import {
  getBatchAvailablePieces,
  getBatchAvailableVolume,
  isCounted,
  MAX_VOLUME_PRECISION,
} from '@/farm/storage/logic';
import { useIntl, type TextKey } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FooterButton } from '@/ui/controls/footerButtons';
import { tellMissing } from '@/ui/forms/missing';
import { MODAL_NEEDS_SAFE_AREA_TOP } from '@/ui/headers/constants';
import { CenterView, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { COLOR_BLACK_60, COLOR_WHITE } from '@/ui/theme';
import { Backdrop } from '@/ui/touch/Backdrop';
import { useLeaveCard } from '@/ui/useLeaveCard';
import { useIsLow } from '@/ui/windowSize';

/** What has become of a batch, and what can become of the rest */
export function InventorySummaryScreen({ navigation, route }: ScreenProps<'InventorySummary'>) {
  const { t } = useIntl();
  const { batch } = route.params;
  const { totalVolume, soldVolume, wasteVolume, soldPieces, wastePieces } = batch;
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const leaveCard = useLeaveCard();
  const isLow = useIsLow(); // its buttons have to be in sight
  const hasPieces = getBatchAvailablePieces(batch) > 0; // they can only be sold: losses are weighed
  const missing = tellMissing([
    getBatchAvailableVolume(batch) === 0 &&
      t(hasPieces ? 'harvest.countingUnit.WEIGHT' : 'inventory.inventorySummary.storage'),
  ]);

  const row = (label: TextKey, kilograms: number, pieces: number) => (
    <View style={styles.row}>
      <AppText style={styles.text}>{t(label)}</AppText>
      <AppText weight="bold" style={styles.text}>
        {isCounted(batch) ? `${pieces} ${t('units.pieces')}` : formatWeight(kilograms, MAX_VOLUME_PRECISION)}
      </AppText>
    </View>
  );
  return (
    <SafeScreenContainer top={MODAL_NEEDS_SAFE_AREA_TOP}>
      <CenterView style={styles.room}>
        <Backdrop onPress={navigation.goBack} />
        <View style={styles.card}>
          <ScrollView style={styles.scroll} contentContainerStyle={[styles.body, isLow && styles.lowBody]}>
            <AppText weight="bold" accessibilityRole="header" style={styles.title}>
              {t('inventory.inventorySummary.title')}
            </AppText>
            <AppText style={styles.section}>{t('inventory.inventorySummary.details')}</AppText>
            {row('inventory.inventorySummary.sold', soldVolume, soldPieces)}
            {row(
              'inventory.inventorySummary.storage',
              totalVolume - soldVolume - wasteVolume,
              getBatchAvailablePieces(batch),
            )}
            {row('inventory.inventorySummary.waste', wasteVolume, wastePieces)}
            <Divider style={styles.divider} />
            <AppText style={styles.section}>{t('inventory.inventorySummary.register')}</AppText>
            <View style={styles.buttons}>
              <FooterButton
                secondary
                greyBecause={hasPieces ? undefined : missing}
                onPress={() => leaveCard(() => navigation.navigate('RegisterSale', { batchPreselected: batch }))}
                style={styles.button}
              >
                {t('inventory.inventorySummary.sale')}
              </FooterButton>
              <FooterButton
                secondary
                greyBecause={missing}
                onPress={() => leaveCard(() => navigation.navigate('RegisterWaste', { batch }))}
                style={styles.button}
              >
                {t('inventory.inventorySummary.loss')}
              </FooterButton>
            </View>
          </ScrollView>
          <ModalButtons>
            <ModalCloseButton onPress={navigation.goBack} />
          </ModalButtons>
        </View>
      </CenterView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, padding: 16 },
  card: { width: '100%', maxWidth: 380, maxHeight: '100%', borderRadius: 8, backgroundColor: COLOR_WHITE },
  scroll: { flexGrow: 0 },
  body: { padding: 24 },
  lowBody: { paddingTop: 8, paddingBottom: 16 },
  title: { fontSize: 22, textAlign: 'center' },
  section: { marginTop: 16, marginBottom: 8, fontSize: 14, color: COLOR_BLACK_60 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, paddingVertical: 4 },
  text: { fontSize: 16, lineHeight: 24 },
  divider: { marginTop: 16 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 4 },
});
