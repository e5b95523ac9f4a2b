import { StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import { SaleStatusEnum } from '@/core/schema/enums';
import { CustomerPic } from '@/farm/customers/CustomerPic';
import { getCountingMode } from '@/farm/harvests/amounts';
import type { Sale } from '@/farm/sales/data';
import { saleStatusTexts } from '@/farm/sales/texts';
import { type Translate, useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_GREEN, COLOR_WHITE } from '@/ui/theme';
import { TouchableComponent, type TouchableComponentProps } from '@/ui/touch/TouchableComponent';

/** "120 kg (10 units)", "48 pieces", "300 kg" */
export function writeSoldAmount(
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

type SaleItemProps = TouchableComponentProps & { sale: Sale };

/** One sale in a list: when, how much of what, to whom */
export function SaleItem({ sale, style, ...rest }: SaleItemProps) {
  const { t, format } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { status, variety, customer } = sale;
  const day = dayFromApiFormat(sale.date);
  const pattern = day.getFullYear() === useCurrentDate().getFullYear() ? 'LLL d' : 'LLL d, yyyy';
  const isCompleted = status === SaleStatusEnum.Completed;
  return (
    <TouchableComponent testID="saleItem" {...rest} style={[styles.card, style]}>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.day}>
          {format(day, pattern)}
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
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  texts: { flex: 1, gap: 2 },
  day: { fontSize: 16, lineHeight: 22 },
  detail: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  end: { alignItems: 'flex-end', justifyContent: 'space-between', gap: 4 },
  status: { fontSize: 10, color: '#d80002' },
  completed: { color: COLOR_GREEN },
});
