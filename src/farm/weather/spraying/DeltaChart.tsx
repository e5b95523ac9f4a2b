import { scaleLinear } from 'd3-scale';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Line, Path, Rect } from 'react-native-svg';
import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { fahrenheitToCelsius } from '@/lib/units';
import { AppText } from '@/ui/AppText';
import { type ChartConfig, getChartGeometry } from '@/ui/charts/geometry';
import { getLabelWidth } from '@/ui/charts/labels';
import { generateExactNumberOfTicks } from '@/ui/charts/scales';
import { Tick } from '@/ui/charts/Tick';
import {
  COLOR_BLACK_12,
  COLOR_BLACK_60,
  COLOR_DELTA_MARGINAL,
  COLOR_DELTA_PREFERRED,
  COLOR_DELTA_UNSUITABLE,
  COLOR_WHITE,
  FONT_MAIN_BOLD,
} from '@/ui/theme';
import type { WeatherStation } from '../stations';
import { useSprayingWarnings } from './useSprayingWarnings';
import { getDeltaTZones, MAX_HUMIDITY, MIN_HUMIDITY } from './zones';

const MARGIN = { left: 24, right: 8, top: 12, bottom: 16 };
/** The plot keeps these proportions: 273 to 226. */
const WIDTH_TO_HEIGHT = 273 / 226;

/** The chart in a dialog */
export const chartConfig: ChartConfig = { width: 305, height: 254, margin: MARGIN };

const LARGEST = 560;

/** The chart over the whole width of a screen, as far as it still fits on one */
export function getDeltaTConfig(available: number): ChartConfig {
  const width = Math.min(available, LARGEST);
  return { width, height: width / WIDTH_TO_HEIGHT, margin: MARGIN };
}

const TEMPERATURES = {
  celsius: { range: [0, 50], ticks: generateExactNumberOfTicks(0, 50, 11), unit: '°C' },
  fahrenheit: { range: [32, 104], ticks: generateExactNumberOfTicks(32, 104, 9), unit: '°F' },
};
const HUMIDITY_TICKS = generateExactNumberOfTicks(MIN_HUMIDITY, MAX_HUMIDITY, 10);

const tickLook = { color: COLOR_BLACK_60, fontSize: 12 };
/** Between the ring and its label */
const LABEL_SHIFT_X = 12;

type DeltaChartProps = ComponentProps<typeof Svg> & { chartConfig: ChartConfig; weatherStation: WeatherStation };

/** How fast drops dry at each temperature and humidity, and where the weather stands now. */
export function DeltaChart({ chartConfig, weatherStation, ...rest }: DeltaChartProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { deltaT } = useSprayingWarnings(weatherStation);
  const { width, height, margin, svgWidth, svgHeight } = getChartGeometry(chartConfig);
  const { range, ticks, unit } = TEMPERATURES[isImperialUnitSystem ? 'fahrenheit' : 'celsius'];
  const x = scaleLinear(range, [0, width]);
  const y = scaleLinear([MIN_HUMIDITY, MAX_HUMIDITY], [height, 0]);

  const { currentTemperature, humidity } = weatherStation.sensorData.air ?? {};
  const fahrenheit = currentTemperature?.value;
  const temperature = fahrenheit && (isImperialUnitSystem ? fahrenheit : fahrenheitToCelsius(fahrenheit));
  const humidityTitle = `${MAX_HUMIDITY} ${t('jobs.jobsRunning.deltaT.yAxisTitle')}`;

  return (
    <>
      <Svg {...rest} width={svgWidth} height={svgHeight}>
        <G transform={`translate(${margin.left}, ${margin.top})`}>
          {getDeltaTZones(isImperialUnitSystem, x, y).map(({ color, path }) => (
            <Path key={path} d={path} fill={color} />
          ))}
          {ticks.map((degrees) => (
            <G key={degrees}>
              <Line x1={x(degrees)} x2={x(degrees)} y1={0} y2={height} stroke={COLOR_BLACK_12} />
              <Tick
                {...tickLook}
                x={x(degrees)}
                y={height + margin.bottom}
                tickAlign={degrees === range[1] ? 'end' : 'middle'}
                value={degrees}
              />
            </G>
          ))}
          {HUMIDITY_TICKS.map((percent) => (
            <G key={percent}>
              <Line x1={0} x2={width} y1={y(percent)} y2={y(percent)} stroke={COLOR_BLACK_12} />
              {percent === MAX_HUMIDITY && (
                <Rect x={-margin.left} y={-7.5} width={getLabelWidth(humidityTitle)} height={15} fill={COLOR_WHITE} />
              )}
              <Tick
                {...tickLook}
                x={-margin.left}
                y={y(percent) + 4}
                tickAlign="start"
                value={percent === MAX_HUMIDITY ? humidityTitle : percent}
              />
            </G>
          ))}
          {!!temperature && !!humidity && deltaT.value && (
            <Present x={x(temperature)} y={y(humidity)} plotWidth={width}>
              {t('jobs.jobsRunning.deltaT.value', { value: deltaT.value })}
            </Present>
          )}
        </G>
      </Svg>
      <AppText style={styles.xAxisTitle}>{t('jobs.jobsRunning.deltaT.xAxisTitle', { unit })}</AppText>
      <Legend />
    </>
  );
}

/** The ring where the weather stands, with its label on the side that has room. */
function Present({ x, y, plotWidth, children }: { x: number; y: number; plotWidth: number; children: string }) {
  const hasRoom = x + LABEL_SHIFT_X + getLabelWidth(children) <= plotWidth;
  return (
    <>
      <Circle cx={x} cy={y} r={5} fill="none" stroke={COLOR_BLACK_60} strokeWidth={4} />
      <Tick
        color={COLOR_BLACK_60}
        fontSize={11}
        fontFamily={FONT_MAIN_BOLD}
        x={hasRoom ? x + LABEL_SHIFT_X : x - LABEL_SHIFT_X}
        y={y + 4}
        tickAlign={hasRoom ? 'start' : 'end'}
        value={children}
      />
    </>
  );
}

const ZONES = [
  { name: 'preferred', color: COLOR_DELTA_PREFERRED },
  { name: 'marginal', color: COLOR_DELTA_MARGINAL },
  { name: 'unsuitable', color: COLOR_DELTA_UNSUITABLE },
] as const;

function Legend() {
  const { t } = useIntl();
  return (
    <View style={styles.legend}>
      {ZONES.map(({ name, color }) => (
        <View key={name} style={styles.zone}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <AppText style={styles.text}>{t(`jobs.jobsRunning.deltaT.${name}`)}</AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  xAxisTitle: { marginTop: 4, marginLeft: MARGIN.left, fontSize: 12, color: COLOR_BLACK_60 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8, marginLeft: MARGIN.left },
  zone: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 8, height: 8, borderRadius: 4, borderWidth: StyleSheet.hairlineWidth, borderColor: COLOR_BLACK_12 },
  text: { fontSize: 12 },
});
