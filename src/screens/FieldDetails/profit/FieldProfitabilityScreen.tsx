import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { CenterView, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { ProfitabilityChart, Y_AXIS_WIDTH } from './ProfitabilityChart';
import { MissingPrices, ProfitHeader } from './ProfitParts';
import { SERIES } from './scales';
import { useProfitOfSeason } from './useProfitOfSeason';

const PROFITABILITY_CHART_HEIGHT = 450;
const COLORS = { revenue: '#007dee', cost: '#fb7500', profit: '#6349d6' };

/** A field's season on a screen of its own: upright it scrolls sideways, and held sideways it shows at once. */
export function FieldProfitabilityScreen({ route }: ScreenProps<'FieldProfitability'>) {
  const { t } = useIntl();
  const window = useWindowDimensions();
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { months, totals, currency, isMissingPrices, error, refetch, season, visible, toggle } = useProfitOfSeason(
    route.params.field.id,
  );
  const isPortrait = window.width < window.height;
  const visibleWidth = size.width - 32;
  const height = isPortrait ? PROFITABILITY_CHART_HEIGHT : Math.max(150, size.height - 56);
  const write = (amount: number) => `${separateNumber(amount, ' ', 0)} ${currency ?? ''}`.trim();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('fields.profitability.title')} isWide />
      <ScrollView
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        refreshControl={<RefreshControl {...usePull(refetch)} />}
        contentContainerStyle={styles.content}
      >
        <ProfitHeader season={season} />
        {!months ? (
          <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} style={{ height }} />
        ) : months.length > 0 && size.width > 0 ? (
          <ProfitabilityChart
            months={months}
            visible={visible}
            colors={COLORS}
            currency={currency ?? null}
            width={isPortrait ? 3 * visibleWidth + Y_AXIS_WIDTH : visibleWidth}
            visibleWidth={visibleWidth}
            height={height}
            monthPattern="MMM"
          />
        ) : (
          <CenterView style={{ height }}>
            <AppText>{t('fields.profitability.noData')}</AppText>
          </CenterView>
        )}
        {totals && (
          <View style={styles.legends}>
            {SERIES.map((series) => (
              <Touchable
                key={series}
                aria-pressed={visible[series]}
                onPress={() => toggle(series)}
                style={!visible[series] && styles.hidden}
              >
                <View style={styles.label}>
                  <View style={[styles.square, { backgroundColor: COLORS[series] }]} />
                  <AppText style={styles.name}>{t(`fields.profitability.labels.${series}`)}</AppText>
                </View>
                <AppText>{write(totals[series])}</AppText>
              </Touchable>
            ))}
          </View>
        )}
        {isMissingPrices && <MissingPrices />}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  legends: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 24,
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: COLOR_BLACK_12,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  square: { width: 8, height: 8 },
  name: { lineHeight: 20, color: COLOR_BLACK_60 },
  hidden: { opacity: 0.5 },
});
