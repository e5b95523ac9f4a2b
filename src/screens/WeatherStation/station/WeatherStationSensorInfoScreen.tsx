import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useWeatherStations, WEATHER_LASTS_MS } from '@/farm/weather/data';
import { ProviderLink } from '@/farm/weather/ProviderLink';
import { useWeatherStationSensorItems } from '@/farm/weather/sensorItems';
import { DeltaChart, getDeltaTConfig } from '@/farm/weather/spraying/DeltaChart';
import { isSilent, isWeatherStationHasDeltaT, type WeatherStation } from '@/farm/weather/stations';
import { WeatherStationSummary } from '@/farm/weather/WeatherStationSummary';
import { useIntl } from '@/i18n';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer, useColumnWidth } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';

/** What one station measures now */
export function WeatherStationSensorInfoScreen({ route }: ScreenProps<'WeatherStationSensorInfo'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useWeatherStations();
  useKeepFresh(refetch, { atOnce: true, everyMs: WEATHER_LASTS_MS }); // the map may have read it hours ago
  const pull = usePull(refetch);
  const station = data?.listWeatherStations.find(({ id }) => id === route.params.id);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader />
      {data ? (
        <ScrollView contentContainerStyle={COLUMN} refreshControl={<RefreshControl {...pull} />}>
          {station ? <Readings station={station} /> : <NoData>{t('labels.noData')}</NoData>}
        </ScrollView>
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

function Readings({ station }: { station: WeatherStation }) {
  const { t } = useIntl();
  const width = useColumnWidth();
  const { type, sensorData } = station;
  const items = useWeatherStationSensorItems(sensorData);
  const knowsNow = !isSilent(sensorData, useCurrentDate());
  return (
    <>
      <WeatherStationSummary weatherStation={station} style={styles.summary} />
      <Divider />
      {items.map(
        ({ title, value, unit, icon: Icon }) =>
          value && (
            <View key={title}>
              <View style={styles.item}>
                <Icon />
                <AppText style={styles.title}>{title}</AppText>
                <AppText style={styles.value}>
                  {knowsNow ? value : t('labels.notApplicable')}{' '}
                  {knowsNow && <AppText style={styles.unit}>{unit}</AppText>}
                </AppText>
              </View>
              <Divider />
            </View>
          ),
      )}
      {knowsNow && isWeatherStationHasDeltaT(station) && (
        <>
          <View style={styles.chart}>
            <AppText style={styles.title}>{t('weatherStation.sensorInfo.deltaT')}</AppText>
            <DeltaChart chartConfig={getDeltaTConfig(width - 2 * CHART_MARGIN)} weatherStation={station} />
          </View>
          <Divider />
        </>
      )}
      <ProviderLink type={type} style={styles.footer} />
    </>
  );
}

const CHART_MARGIN = 12;

const styles = StyleSheet.create({
  summary: { padding: 16 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  title: { flexShrink: 1, flexGrow: 1, fontSize: 14 },
  value: { flexShrink: 0, fontSize: 16 }, // the name breaks, an amount stays with its unit
  unit: { fontSize: 12 },
  chart: { paddingVertical: 16, paddingHorizontal: CHART_MARGIN, gap: 8 },
  footer: { padding: 16 },
});
