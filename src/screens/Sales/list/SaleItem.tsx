import { StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import { SaleStatusEnum } from '@/core/schema/enums';
import { CustomerPic } from '@/farm/customers/CustomerPic';
import { getCountingMode } from '@/farm/harvests/amounts';
import type { Sale } from '@/farm/sales/data';
import { saleStatusTexts } from '@/farm/sales/texts';
import { type Translate, useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useDayPattern } from '@/lib/useDayPattern';
import { AppText } from '@/ui/AppText';
import { ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { COLOR_BLACK_60, COLOR_GREEN } from '@/ui/theme';

/** "120 kg (10 units)", "48 pieces", "300 kg" */
function writeSoldAmount(
  { countingUnit, boxData, pieceData, weightData }: Sale,
  formatWeight: (kilograms: number) => string,
  t: Translate,
): string {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  if (countInPieces) return t('countables.pieces', { count: pieceData?.count ?? 0 });
  if (!countInBoxes) return formatWeight(weightData?.weight ?? 0);
  const count = boxData?.count ?? 0;
  return `${formatWeight(count * (boxData?.size ?? 0))} (${t('countables.boxes', { count })})`;
}

type SaleItemProps = ListCardProps & { sale: Sale };

/** One sale in a list: when, how much of what, to whom */
export function SaleItem({ sale, ...rest }: SaleItemProps) {
  const { t, format } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { status, variety, customer } = sale;
  const day = dayFromApiFormat(sale.date);
  const isCompleted = status === SaleStatusEnum.Completed;
  return (
    <ListCard testID="saleItem" {...rest}>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.day}>
          {format(day, useDayPattern(day, 'LLL d', 'LLL d, yyyy'))}
        </AppText>
        <AppText style={styles.detail}>
          {`${writeSoldAmount(sale, formatWeight, t)} ${variety} → ${customer.name}`}
        </AppText>
      </View>
      <View style={styles.end}>
        <AppText weight="bold" style={[styles.status, isCompleted && styles.completed]}>
          {t(saleStatusTexts[status]).toUpperCase()}
        </AppText>
        <CustomerPic customer={customer} />
      </View>
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  day: { fontSize: 16, lineHeight: 22 },
  detail: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  end: { alignItems: 'flex-end', justifyContent: 'space-between', gap: 4 },
  status: { fontSize: 10, color: '#d80002' },
  completed: { color: COLOR_GREEN },
});
