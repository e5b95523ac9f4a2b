import { StyleSheet, View } from 'react-native';
import type { Product } from '@/farm/products/data';
import { useStockProductInventoryByProductId } from '@/farm/stock/data';
import { getStockUnitText } from '@/farm/stock/units';
import { useIntl } from '@/i18n';
import { separateAmount, separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { ChevronRightIconBold } from '@/ui/icons';
import { COLOR_ERROR, COLOR_NEUTRAL_40 } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';

/** As high as the figures of a stock: else a row would move under the finger when those above it are there. */
const TWO_LINES = '\n ';

type ProductListItemProps = { item: Product; onItemPress: (product: Product) => void };

/** A product, what there is of it, and what the planned jobs will use */
export function ProductListItem({ item, onItemPress }: ProductListItemProps) {
  const { t } = useIntl();
  const { stock } = useStockProductInventoryByProductId(item.id);
  const amount = stock?.productWeight ?? 0;
  const planned = stock?.plannedJobsProductWeight ?? 0;
  const unit = stock?.productUnit ? getStockUnitText(t, stock.productUnit) : '';
  return (
    <TouchableComponent onPress={() => onItemPress(item)} style={styles.row}>
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.name}>
          {item.name}
        </AppText>
        {stock ? (
          <View>
            <Line
              label={t('inventoryMovement.currentStock')}
              amount={separateNumber(amount)}
              unit={unit}
              isShort={amount < 0}
            />
            <Line
              label={t('inventoryMovement.plannedJobs')}
              amount={separateAmount(planned, 3)}
              unit={unit}
              isShort={planned !== 0 && planned > amount}
            />
          </View>
        ) : (
          <AppText style={styles.line}>
            {`${stock === null ? t('inventoryMovement.notPurchasedProduct') : ''}${TWO_LINES}`}
          </AppText>
        )}
      </View>
      <ChevronRightIconBold />
    </TouchableComponent>
  );
}

type LineProps = { label: string; amount: string; unit: string; isShort: boolean };

/** The numbers of both lines end at the same place. */
const Line = ({ label, amount, unit, isShort }: LineProps) => (
  <View style={styles.figures}>
    <View style={styles.figure}>
      <AppText style={[styles.line, isShort && styles.short]}>{label}</AppText>
      <AppText style={[styles.line, isShort && styles.short]}>{amount}</AppText>
    </View>
    <AppText style={[styles.line, isShort && styles.short]}>{unit}</AppText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 16, lineHeight: 22 },
  figures: { flexDirection: 'row', gap: 4 },
  figure: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, width: 200 },
  line: { fontSize: 14, lineHeight: 20, color: COLOR_NEUTRAL_40 },
  short: { color: COLOR_ERROR },
});
