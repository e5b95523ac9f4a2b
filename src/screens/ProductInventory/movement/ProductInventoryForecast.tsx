import { StyleSheet, View } from 'react-native';
import type { StockRecord } from '@/farm/stock/data';
import type { EnteredMovement } from '@/farm/stock/movement';
import { getStockUnitText } from '@/farm/stock/units';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { COLOR_BLACK_12, COLOR_ERROR } from '@/ui/theme';
import { getForecast } from './logic';

type ProductInventoryForecastProps = { entered: EnteredMovement; stock: StockRecord | null };

/** Whether what is entered will do for the jobs that are planned */
export function ProductInventoryForecast({ entered, stock }: ProductInventoryForecastProps) {
  const { t } = useIntl();
  const unit = getStockUnitText(t, entered.packageUnit!);
  const rows = getForecast(entered, stock);
  return (
    <View>
      <SectionTitle line title="inventoryMovement.productInventoryForecast.title" />
      <View style={styles.table}>
        <Row isFirst name={entered.product?.name ?? ''} value={t('labels.amount')} isBold />
        {rows.map(({ id, title, amount, isWarning }, index) => (
          <Row
            key={id}
            name={t(title)}
            value={`${separateNumber(amount)} ${unit}`}
            isBold={index === rows.length - 1}
            isWarning={isWarning}
          />
        ))}
      </View>
    </View>
  );
}

type RowProps = { name: string; value: string; isFirst?: boolean; isBold?: boolean; isWarning?: boolean };

const Row = ({ name, value, isFirst, isBold, isWarning }: RowProps) => (
  <View style={[styles.row, !isFirst && styles.line]}>
    <AppText weight={isBold ? 'bold' : 'regular'} style={[styles.text, styles.name]}>
      {name}
    </AppText>
    <AppText weight="bold" style={[styles.text, isWarning && styles.warning]}>
      {value}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  table: { borderWidth: 1, borderRadius: 8, borderColor: COLOR_BLACK_12 },
  row: { flexDirection: 'row', gap: 16, padding: 12 },
  line: { borderTopWidth: 1, borderColor: COLOR_BLACK_12 },
  text: { fontSize: 14, lineHeight: 20 },
  name: { flex: 1 },
  warning: { color: COLOR_ERROR },
});
