import { StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { fahrenheitToCelsius } from '@/lib/units';
import { Marker, type MarkerProps } from '@/map';
import { AppText } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { COLOR_LIGHT_RED, COLOR_WHITE } from '@/ui/theme';
import { HitArea } from '@/ui/touch/HitArea';
import { hitSlop } from '@/ui/touch/hitSlop';

type FieldWeatherStationMarkerProps = Omit<MarkerProps, 'children'> & {
  /** Degrees Fahrenheit, as the station reports it */
  temperature?: number | null;
};

/** A weather station on the map, with the temperature there */
export function FieldWeatherStationMarker({ temperature, ...rest }: FieldWeatherStationMarkerProps) {
  const { toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const degrees = temperature && (isImperialUnitSystem ? temperature : fahrenheitToCelsius(temperature));
  return (
    <Marker {...rest}>
      <CenterView style={styles.disc}>
        <HitArea slop={hitSlop(8)} />
        <AppText weight="bold" style={styles.text}>
          {typeof degrees === 'number' && temperature ? toNumber(degrees, { precision: 0 }) : '-'}°
        </AppText>
      </CenterView>
    </Marker>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: COLOR_WHITE,
    backgroundColor: COLOR_LIGHT_RED,
  },
  text: { fontSize: 13, lineHeight: 16, color: COLOR_WHITE },
});
