import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProfitMonth } from '@/farm/fieldEconomics/profit';
import { type TextKey, useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_WHITE } from '@/ui/theme';

type ProfitTooltipProps = {
  /** The season's first month */
  first: string;
  selected: ProfitMonth;
  currency: string | null;
  /** Of the point, in the chart */
  x: number;
  y: number;
};

const GAP = 32;

/** What the month under the finger has brought, and the season until then */
export function ProfitTooltip({ first, selected, currency, x, y }: ProfitTooltipProps) {
  const { format } = useIntl();
  const [box, setBox] = useState({ width: 0, height: 0 });
  const { month, revenue, cost, profit } = selected;
  const write = (day: string, pattern: string) => format(dayFromApiFormat(day), pattern);
  const left = x - box.width - GAP;
  return (
    <View
      onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}
      style={[styles.box, { left: left > 0 ? left : x + GAP, top: y - box.height / 2 }, !box.width && styles.unseen]}
    >
      {currency && (
        <AppText weight="bold" style={styles.currency}>
          {currency}:
        </AppText>
      )}
      <AppText style={styles.day}>
        {month === first ? write(month, 'MMM yyyy') : `${write(first, 'MMM')}-${write(month, 'MMM yyyy')}`}
      </AppText>
      <Amount label="fields.profitability.labels.profit" amount={profit} />
      <AppText style={[styles.day, styles.month]}>{write(month, 'MMM yyyy')}</AppText>
      <Amount label="fields.profitability.labels.revenue" amount={revenue} />
      <Amount label="fields.profitability.labels.cost" amount={cost} />
    </View>
  );
}

function Amount({ label, amount }: { label: TextKey; amount: number }) {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      <AppText style={styles.text}>{t(label)}:</AppText>
      <AppText style={styles.text}>{separateNumber(amount, 0)}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    padding: 8,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
    pointerEvents: 'none',
  },
  unseen: { opacity: 0 }, // until its size is known
  currency: { marginBottom: 4, fontSize: 16 },
  day: { fontSize: 12, textTransform: 'uppercase', color: COLOR_BLACK_60 },
  month: { marginTop: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 20 },
  text: { fontSize: 14 },
});
