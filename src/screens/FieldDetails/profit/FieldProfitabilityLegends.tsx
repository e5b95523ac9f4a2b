import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { COLORS } from './scales';

type FieldProfitabilityLegendsProps = ComponentProps<typeof View> & {
  /** With their currency */
  totalRevenue: string;
  totalCost: string;
  totalProfit: string;
  isRevenueVisible: boolean;
  isCostVisible: boolean;
  isProfitVisible: boolean;
  onRevenueToggle: () => void;
  onCostToggle: () => void;
  onProfitToggle: () => void;
};

/** What the colours of the chart stand for, with the season's totals. A press shows or hides one of them in the chart. */
export function FieldProfitabilityLegends({
  totalRevenue,
  totalCost,
  totalProfit,
  isRevenueVisible,
  isCostVisible,
  isProfitVisible,
  onRevenueToggle,
  onCostToggle,
  onProfitToggle,
  style,
  ...rest
}: FieldProfitabilityLegendsProps) {
  const { t } = useIntl();
  const legends = [
    { series: 'revenue', total: totalRevenue, isVisible: isRevenueVisible, onToggle: onRevenueToggle },
    { series: 'cost', total: totalCost, isVisible: isCostVisible, onToggle: onCostToggle },
    { series: 'profit', total: totalProfit, isVisible: isProfitVisible, onToggle: onProfitToggle },
  ] as const;
  return (
    <View {...rest} style={[styles.legends, style]}>
      {legends.map(({ series, total, isVisible, onToggle }) => (
        <Touchable key={series} aria-pressed={isVisible} onPress={onToggle} style={!isVisible && styles.hidden}>
          <View style={styles.name}>
            <View style={[styles.mark, { backgroundColor: COLORS[series] }]} />
            <AppText style={styles.label}>{t(`fields.profitability.labels.${series}`)}</AppText>
          </View>
          <AppText>{total}</AppText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  legends: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 24,
    rowGap: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: COLOR_BLACK_12,
  },
  hidden: { opacity: 0.5 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  mark: { width: 8, height: 8 },
  label: { lineHeight: 20, color: COLOR_BLACK_60 },
});
