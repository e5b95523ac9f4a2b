import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { FieldProfitabilityLegends } from './FieldProfitabilityLegends';
import { ProfitabilityChart } from './ProfitabilityChart';
import { PROFIT_HEADER_HEIGHT, ProfitFrame, useProfitView } from './ProfitFrame';
import { PROFITABILITY_CHART_HEIGHT, type Series } from './scales';

const MARGINS = 2 * 16;

/** The months of a season as large as they can be: all at once on a screen held sideways, else three screens wide */
export function FieldProfitabilityScreen({ route }: ScreenProps<'FieldProfitability'>) {
  const { t } = useIntl();
  const view = useProfitView(route.params.field.id);
  const { months, totals, currency, hasData, visible, toggle } = view;
  const pull = usePull(view.refetch);
  const { width, height } = useWindowDimensions();
  const isPortrait = width < height;
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const chart = isPortrait
    ? { width: room.width * 3 - MARGINS, height: PROFITABILITY_CHART_HEIGHT }
    : { width: room.width - MARGINS, height: Math.max(0, room.height - PROFIT_HEADER_HEIGHT) };
  const writeTotal = (series: Series) => `${separateNumber(totals![series], 0)} ${currency ?? ''}`.trim();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader isWide title={t('fields.profitability.title')} />
      <ScrollView
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}
        refreshControl={<RefreshControl {...pull} />}
        contentContainerStyle={styles.content}
      >
        <View style={[isPortrait && styles.outlined, !months && styles.waiting]}>
          <ProfitFrame view={view} height={chart.height}>
            {hasData && room.height > 0 && (
              <ProfitabilityChart months={months!} visible={visible} currency={currency ?? null} {...chart} />
            )}
            {totals && (
              <FieldProfitabilityLegends
                totalRevenue={writeTotal('revenue')}
                totalCost={writeTotal('cost')}
                totalProfit={writeTotal('profit')}
                isRevenueVisible={visible.revenue}
                isCostVisible={visible.cost}
                isProfitVisible={visible.profit}
                onRevenueToggle={() => toggle('revenue')}
                onCostToggle={() => toggle('cost')}
                onProfitToggle={() => toggle('profit')}
              />
            )}
          </ProfitFrame>
        </View>
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 16 },
  outlined: { paddingHorizontal: 12, paddingBottom: 12, borderWidth: 1, borderColor: COLOR_BLACK_12, borderRadius: 8 },
  waiting: { flexGrow: 1 },
});
