import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useIntl } from '@/i18n';
import { groupDigits } from '@/lib/numbers';
import { kelvinToCelsius, kelvinToFahrenheit, metersPerSecondToMilePerHour, mmToInches } from '@/lib/units';
import { AppText } from '@/ui/AppText';
import { ArrowUpIcon, PrecipitationIcon, TempIcon, WindIcon } from '@/ui/icons';
import { type SummaryProps, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { COLOR_BLACK_60, COLOR_BLACK_87, COLOR_BLUE, COLOR_LIGHT_RED } from '@/ui/theme';
import { isNumber } from '../../jobs/amounts';
import { getCompassDirection } from './compass';

type Weather = Api.JobFragment['weather'];

/** What the weather was while the job was done, in the farm's units */
export function JobWeather({ weather, ...rest }: SummaryProps & { weather: Weather | undefined }) {
  const { t } = useIntl();
  return (
    <SummaryWrapper label={t('weather.title')} {...rest}>
      <View style={styles.cells}>
        <JobWeatherTemp temp={weather?.temp} />
        <JobWeatherWind windSpeed={weather?.windSpeed} windDeg={weather?.windDeg} />
        <JobWeatherPrecipitation precipitation={weather ? (weather.rain ?? null) : undefined} />
      </View>
    </SummaryWrapper>
  );
}

type Reading = number | null | undefined;
type ViewProps = ComponentProps<typeof View>;

/** Kelvin */
function JobWeatherTemp({ temp, ...rest }: ViewProps & { temp: Reading }) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const caption = t('weather.temp');
  if (!isNumber(temp)) return <Cell {...rest} icon={<TempIcon />} text={t('labels.notApplicable')} caption={caption} />;
  const [value, freezing] = isImperialUnitSystem ? [kelvinToFahrenheit(temp), 32] : [kelvinToCelsius(temp), 0];
  const degrees = Math.round(value) || 0; // never "-0"
  return (
    <Cell
      {...rest}
      icon={<TempIcon />}
      text={t(isImperialUnitSystem ? 'units.fahrenheit' : 'units.celsius', { value: degrees })}
      color={degrees <= freezing ? COLOR_BLUE : COLOR_LIGHT_RED}
      caption={caption}
    />
  );
}

type WindProps = ViewProps & {
  /** Metres per second */
  windSpeed: Reading;
  /** Where it comes from, clockwise from north */
  windDeg: Reading;
};

function JobWeatherWind({ windSpeed, windDeg, ...rest }: WindProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const write = (speed: number) =>
    isImperialUnitSystem
      ? t('units.mi_per_h', { value: groupDigits(metersPerSecondToMilePerHour(speed).toFixed(1)) })
      : t('units.m_per_s', { value: groupDigits(speed.toFixed(1)) });
  const direction = isNumber(windDeg) ? getCompassDirection(windDeg) : undefined;
  return (
    <Cell
      {...rest}
      icon={<WindIcon />}
      text={isNumber(windSpeed) ? write(windSpeed) : t('labels.notApplicable')}
      caption={t('weather.wind', { dir: direction ?? '' })}
    >
      {direction && (
        // It points where the wind blows to.
        <View style={{ transform: [{ rotate: `${windDeg! - 180}deg` }] }}>
          <ArrowUpIcon color={COLOR_BLACK_87} />
        </View>
      )}
    </Cell>
  );
}

type PrecipitationProps = ViewProps & {
  /** Millimetres; null on a day without rain, undefined when nobody knows. */
  precipitation: Reading;
};

function JobWeatherPrecipitation({ precipitation, ...rest }: PrecipitationProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const write = (value: number | string) => t(isImperialUnitSystem ? 'units.inch' : 'units.mm', { value });
  const isMeasured = isNumber(precipitation);
  const amount =
    isMeasured && groupDigits((isImperialUnitSystem ? mmToInches(precipitation) : precipitation).toFixed(1));
  const dryOrUnknown = precipitation === null ? write(0) : t('labels.notApplicable');
  return (
    <Cell
      {...rest}
      icon={<PrecipitationIcon />}
      text={amount === false ? dryOrUnknown : write(amount)}
      color={isMeasured ? COLOR_BLUE : undefined}
      caption={t('weather.precipitation')}
    />
  );
}

type CellProps = ViewProps & { icon: ReactNode; text: string; color?: string; caption: string };

const Cell = ({ icon, text, color = COLOR_BLACK_87, caption, children, style, ...rest }: CellProps) => (
  <View {...rest} style={[styles.cell, style]}>
    {icon}
    <View>
      <View style={styles.value}>
        <AppText style={[styles.text, { color }]}>{text}</AppText>
        {children}
      </View>
      <AppText style={styles.caption}>{caption}</AppText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 16, lineHeight: 22 },
  caption: { fontSize: 12, lineHeight: 16, color: COLOR_BLACK_60 },
});
