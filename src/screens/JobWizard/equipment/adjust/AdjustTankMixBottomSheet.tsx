import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTankMix } from '@/farm/tankMix/useTankMix';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FooterButtons } from '@/ui/controls/footerButtons';
import { Divider } from '@/ui/layout';
import { BottomSheetModal, SheetScrollView } from '@/ui/overlays/BottomSheetModal';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { TankMixTable } from '../TankMixTable';
import type { EquipmentChoice } from '../useEquipmentChoice';
import { AdjustProductComponent } from './AdjustProductComponent';
import { AdjustWaterComponent } from './AdjustWaterComponent';

type AdjustTankMixProps = { choice: EquipmentChoice; onClose: () => void };

/** Fits the mix to the size of the trees and to the way of driving. It counts once it is applied. */
export const AdjustTankMixBottomSheet = ({ isOpen, ...content }: AdjustTankMixProps & { isOpen: boolean }) => (
  <BottomSheetModal isOpen={isOpen} onClose={content.onClose} showCloseButton>
    <AdjustTankMix {...content} />
  </BottomSheetModal>
);

function AdjustTankMix({ choice, onClose }: AdjustTankMixProps) {
  const { t } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const [products, setProducts] = useState(choice.productsPercentage);
  const [water, setWater] = useState(choice.waterPercentage);
  const mix = useTankMix({
    equipment: choice.equipment,
    treatments: choice.getTreatments(products),
    adjustedProductsPercentage: products,
    adjustedWaterPercentage: water,
  });
  const apply = () => {
    choice.adjust(products, water);
    onClose();
  };
  return (
    <>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t(mix.isLoading ? 'jobs.configureEquipment.tankMixLoading' : 'jobs.configureEquipment.adjustTankMix.title')}
      </AppText>
      <SheetScrollView contentContainerStyle={styles.content}>
        <TankMixTable mix={mix} />
        <AdjustProductComponent adjustedProductsPercentage={products} setAdjustedProductsPercentage={setProducts} />
        <Divider />
        <AdjustWaterComponent waterAdjustment={water} setWaterAdjustment={setWater} />
      </SheetScrollView>
      <View style={[styles.footer, { paddingBottom: bottom }]}>
        <FooterButtons
          inline
          secondary={{ label: t('labels.close'), onPress: onClose }}
          primary={{ label: t('labels.apply'), onPress: apply }}
          style={styles.buttons}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 16, marginBottom: 16, fontSize: 18 },
  content: { gap: 24, paddingHorizontal: 16, paddingBottom: 24 },
  footer: { borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  buttons: { height: 80 },
});
