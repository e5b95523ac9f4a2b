import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFilterBySeason } from '@/core/currentFarm';
import { useFieldProfit } from '@/farm/fieldEconomics/data';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { WarningTriangleIcon } from '@/ui/icons';
import { CenterView, useColumnWidth } from '@/ui/layout';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';
import { COLOR_BLACK_12, COLOR_NEUTRAL_40, COLOR_PRIMARY_70, COLOR_SECONDARY_25, COLOR_SECONDARY_70 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { SheetStop, useSheetStop } from '../sheet/position';
import { TabPage } from '../sheet/TabPage';
import { ProfitabilityChart } from './ProfitabilityChart';
import { calcProfitChartHeight, SERIES, type Visible } from './scales';

const COLORS = { revenue: COLOR_SECONDARY_70, cost: COLOR_PRIMARY_70, profit: COLOR_SECONDARY_25 };

/** What the field has earned in a season, after hours and products */
export function ProfitTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const { options, ...season } = useFilterBySeason().filter;
  const { months, totals, currency, isMissingPrices, error, refetch } = useFieldProfit(field.id, season.value);
  const [visible, setVisible] = useState<Visible>({ revenue: true, cost: true, profit: true });
  const hasData = months !== undefined && months.length > 0;
  const height = useChartHeight(hasData, isMissingPrices);
  const width = useColumnWidth() - 32;
  return (
    <TabPage>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.text}>
          {t('fields.profitability.labels.profit')}
        </AppText>
        <InfoTooltip size={20} text={t('fields.profitability.info')} />
        <FilterPicker
          title={t('filters.season.placeholder')}
          placeholder={t('filters.season.placeholder')}
          data={options}
          {...season}
          style={styles.atEnd}
        />
      </View>
      {!months && <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />}
      {months && !hasData && (
        <CenterView style={{ height }}>
          <AppText>{t('fields.profitability.noData')}</AppText>
        </CenterView>
      )}
      {hasData && (
        <>
          {SERIES.map((series, index) => (
            <Touchable
              key={series}
              aria-pressed={visible[series]}
              onPress={() => setVisible({ ...visible, [series]: !visible[series] })}
              style={[styles.legend, index > 0 && styles.ruled, !visible[series] && styles.hidden]}
            >
              <View style={[styles.dot, { backgroundColor: COLORS[series] }]} />
              <AppText style={styles.text}>{t(`fields.profitability.labels.${series}`)}</AppText>
              <AppText weight="bold" style={[styles.text, styles.atEnd]}>
                {separateNumber(totals![series], 0)}
              </AppText>
              {currency && <AppText style={styles.currency}>{currency}</AppText>}
            </Touchable>
          ))}
          <ProfitabilityChart
            months={months}
            visible={visible}
            colors={COLORS}
            currency={currency ?? null}
            width={width}
            height={height}
          />
        </>
      )}
      {isMissingPrices && <MissingPrices />}
    </TabPage>
  );
}

function useChartHeight(hasData: boolean, isMissingPrices: boolean): number {
  const isFull = useSheetStop() === SheetStop.Full;
  const { height: screenHeight } = useWindowDimensions();
  const { top: safeTop } = useSafeAreaInsets();
  return calcProfitChartHeight({ screenHeight, safeTop, isFull, hasData, alertCount: isMissingPrices ? 1 : 0 });
}

/** The cost is higher than it says. */
function MissingPrices() {
  const { t } = useIntl();
  return (
    <View style={styles.notice}>
      <WarningTriangleIcon width={20} height={20} color="#ba7a00" />
      <AppText style={styles.noticeText}>{t('fields.profitability.missingProductCost')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 64 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  ruled: { borderTopWidth: 1, borderColor: COLOR_BLACK_12 },
  hidden: { opacity: 0.5 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { fontSize: 16 },
  atEnd: { marginLeft: 'auto' },
  currency: { fontSize: 14, color: COLOR_NEUTRAL_40 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    padding: 8,
    borderRadius: 4,
    backgroundColor: '#fff2c9',
  },
  noticeText: { flex: 1, fontSize: 14 },
});
