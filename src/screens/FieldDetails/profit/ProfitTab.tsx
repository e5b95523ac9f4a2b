import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { useColumnWidth } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_NEUTRAL_40, COLOR_PRIMARY_70, COLOR_SECONDARY_25, COLOR_SECONDARY_70 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { SheetStop, useSheetStop } from '../sheet/position';
import { getMoneyNotices } from '../sheet/MoneyNotices';
import { TabPage } from '../sheet/TabPage';
import { ProfitabilityChart } from './ProfitabilityChart';
import { ProfitFrame, useProfitView } from './ProfitFrame';
import { calcProfitChartHeight, SERIES } from './scales';

const TAB_COLORS = { revenue: COLOR_SECONDARY_70, cost: COLOR_PRIMARY_70, profit: COLOR_SECONDARY_25 };

/** What the field has earned in a season, after hours and products */
export function ProfitTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const view = useProfitView(field.id);
  const { months, totals, currency, hasData, visible, toggle } = view;
  const height = useChartHeight(hasData, getMoneyNotices(view).length);
  const width = useColumnWidth() - 32;
  return (
    <TabPage>
      <ProfitFrame view={view} height={height}>
        {hasData && (
          <>
            {SERIES.map((series, index) => (
              <Touchable
                key={series}
                aria-pressed={visible[series]}
                onPress={() => toggle(series)}
                style={[styles.legend, index > 0 && styles.ruled, !visible[series] && styles.hidden]}
              >
                <View style={[styles.dot, { backgroundColor: TAB_COLORS[series] }]} />
                <AppText style={styles.text}>{t(`fields.profitability.labels.${series}`)}</AppText>
                <AppText weight="bold" style={[styles.text, styles.atEnd]}>
                  {separateNumber(totals![series], 0)}
                </AppText>
                {currency && <AppText style={styles.currency}>{currency}</AppText>}
              </Touchable>
            ))}
            <ProfitabilityChart
              months={months!}
              visible={visible}
              colors={TAB_COLORS}
              currency={currency ?? null}
              width={width}
              height={height}
              xTickFormat="numeric"
              scrollEnabled={false}
            />
          </>
        )}
      </ProfitFrame>
    </TabPage>
  );
}

function useChartHeight(hasData: boolean, alertCount: number): number {
  const isFull = useSheetStop() === SheetStop.Full;
  const { height: screenHeight } = useWindowDimensions();
  const { top: safeTop } = useSafeAreaInsets();
  return calcProfitChartHeight({ screenHeight, safeTop, isFull, hasData, alertCount });
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  ruled: { borderTopWidth: 1, borderColor: COLOR_BLACK_12 },
  hidden: { opacity: 0.5 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { fontSize: 16 },
  atEnd: { marginLeft: 'auto' },
  currency: { fontSize: 14, color: COLOR_NEUTRAL_40 },
});
