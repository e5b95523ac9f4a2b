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
import { CardEnd, CardLine, CardStatus, CardTitle, ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { COLOR_GREEN, COLOR_RED } from '@/ui/theme';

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
  return (
    <ListCard testID="saleItem" {...rest}>
      <View style={styles.texts}>
        <CardTitle>{format(day, useDayPattern(day, 'LLL d', 'LLL d, yyyy'))}</CardTitle>
        <CardLine>{`${writeSoldAmount(sale, formatWeight, t)} ${variety} → ${customer.name}`}</CardLine>
      </View>
      <CardEnd>
        <CardStatus color={status === SaleStatusEnum.Completed ? COLOR_GREEN : COLOR_RED}>
          {t(saleStatusTexts[status])}
        </CardStatus>
        <CustomerPic customer={customer} />
      </CardEnd>
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
});
