import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { dateFromApiFormat, formatDateAsDayMonthYearTime } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { WEATHER_STATION_ICON } from './providers';
import { getDistanceToStation, type WeatherStation } from './stations';
import { useDevicePosition } from './useDevicePosition';

type WeatherStationSummaryProps = ComponentProps<typeof View> & { weatherStation: WeatherStation };

/** Whose station it is, how old its readings are, and how far away they were taken. */
export function WeatherStationSummary({ weatherStation, style, ...rest }: WeatherStationSummaryProps) {
  const { t, toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const place = useDevicePosition();
  const distance = place && getDistanceToStation(weatherStation, place, isImperialUnitSystem);
  const { type, stationName, sensorData } = weatherStation;
  const Logo = WEATHER_STATION_ICON[type];
  const lines = [
    t('weatherStation.sensorInfo.stationName', { value: stationName ?? '' }),
    t('weatherStation.sensorInfo.lastUpdated', {
      value: sensorData.updatedAt ? formatDateAsDayMonthYearTime(dateFromApiFormat(sensorData.updatedAt)) : '',
    }),
    t('weatherStation.sensorInfo.distanceTo', {
      value: typeof distance === 'number' ? toNumber(distance, { precision: 2 }) : '...',
      unit: typeof distance === 'number' ? t(isImperialUnitSystem ? 'units.miles' : 'units.km') : '',
    }),
  ];
  return (
    <View {...rest} style={[styles.row, style]}>
      <Logo width={64} height={64} />
      <View style={styles.texts}>
        <AppText weight="bold">{t(`weatherStation.sensorInfo.stationBrand.${type}`)}</AppText>
        {lines.map((line) => (
          <AppText key={line} style={styles.line}>
            {line}
          </AppText>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  line: { fontSize: 14 },
});
