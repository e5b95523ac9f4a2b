import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Slider } from '@/ui/controls/Slider';
import { COLOR_BLACK_60, COLOR_PRIMARY_50 } from '@/ui/theme';

const MAX_PERCENTAGE = 400;
const SEGMENTS = [0, 100, 200, 300, 400];
/** The size of trees, in cubic metres a hectare, that the rates of the products are meant for */
const TREE_VOLUME = 10_000;

type AdjustProductProps = {
  adjustedProductsPercentage: number;
  setAdjustedProductsPercentage: (percentage: number) => void;
};

/** How big the trees are: larger ones get more of everything. It is told in cubic metres a hectare on every farm. */
export function AdjustProductComponent({
  adjustedProductsPercentage,
  setAdjustedProductsPercentage,
}: AdjustProductProps) {
  const { t, toNumber } = useIntl();
  const describe = (percentage: number) => {
    const volume = toNumber((TREE_VOLUME * percentage) / 100, { precision: 0 });
    return `${volume} ${t('jobs.configureEquipment.adjustTankMix.metricUnits')}`;
  };
  return (
    <View style={styles.block}>
      <AppText weight="bold" style={styles.title}>
        {t('jobs.configureEquipment.adjustTankMix.productTitle')}
      </AppText>
      <AppText style={styles.description}>
        {t('jobs.configureEquipment.adjustTankMix.productDescription', { unit: 'm3' })}
      </AppText>
      <Slider
        accessibilityLabel={t('jobs.configureEquipment.adjustTankMix.productTitle')}
        value={adjustedProductsPercentage}
        onChange={setAdjustedProductsPercentage}
        max={MAX_PERCENTAGE}
        ticks={SEGMENTS}
        step={10}
        describe={describe}
        renderLabel={(percentage) => (
          <View style={styles.label}>
            <AppText weight="bold" style={styles.percentage}>
              {percentage}%
            </AppText>
            <AppText style={styles.volume}>{describe(percentage)}</AppText>
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  title: { fontSize: 16 },
  description: { fontSize: 14, color: COLOR_BLACK_60 },
  label: { alignItems: 'center' },
  percentage: { color: COLOR_PRIMARY_50 },
  volume: { fontSize: 12, color: COLOR_BLACK_60 },
});
