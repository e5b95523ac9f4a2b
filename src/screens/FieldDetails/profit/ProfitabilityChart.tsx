import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import Svg, { Circle, G, Path } from 'react-native-svg';
import type { ProfitMonth } from '@/farm/fieldEconomics/profit';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { Bar } from '@/ui/charts/groupedBars/Bar';
import { GridLine, shapeKey, Tick, useGlide } from '@/ui/charts/Tick';
import { COLOR_BLACK_60, COLOR_WHITE } from '@/ui/theme';
import { ProfitTooltip } from './ProfitTooltip';
import { COLORS, getProfitScales, type Series, type Visible, writeTick } from './scales';

const Y_AXIS_WIDTH = 54;
const Y_AXIS_TICK_COUNT = 7;
const WIDEST_BAR = 52;
const MARGIN = { top: 20, bottom: 30 };
/** Of what a finger has to hit */
const TOUCH_SIZE = 56;
const LABELS = { fontSize: 12, color: COLOR_BLACK_60 };

type ProfitabilityChartProps = {
  months: readonly ProfitMonth[];
  visible: Visible;
  colors?: Record<Series, string>;
  currency: string | null;
  /** May be more than there is room for: the months then scroll beside their axis. */
  width: number;
  height: number;
  /** "Jan" or "01" */
  xTickFormat?: 'month' | 'numeric';
  scrollEnabled?: boolean;
};

/** Revenue above and cost below the zero line, month by month, and through them what has been earned so far */
export function ProfitabilityChart({
  months,
  visible,
  colors = COLORS,
  currency,
  width,
  height,
  xTickFormat = 'month',
  scrollEnabled = true,
}: ProfitabilityChartProps) {
  const { format } = useIntl();
  const [selected, setSelected] = useState<number | null>(null);
  const scrolled = useRef(0);
  const [scrolledAtPress, setScrolledAtPress] = useState(0);
  const select = (index: number) => {
    setScrolledAtPress(scrolled.current);
    setSelected(index);
  };
  const plot = { width: width - Y_AXIS_WIDTH, height: height - MARGIN.top - MARGIN.bottom };
  const { y, getX, step } = getProfitScales(months, visible, plot);
  const ticks = y.ticks(Y_AXIS_TICK_COUNT);
  const barWidth = Math.min(WIDEST_BAR, Math.floor(step * 0.6));
  const bar = { width: barWidth, rx: barWidth / 2 };
  const points = months.map(({ month, profit }) => ({ x: getX(month), y: y(profit) }));
  const shift = `translate(0, ${MARGIN.top})`;
  const drawing = (
    <View>
      <Svg width={plot.width} height={height}>
        <G transform={shift}>
          {ticks.map((value, index) => (
            <GridLine key={index} x1={0} x2={plot.width} y={y(value)} strokeDasharray="6 4" />
          ))}
          {months.map(({ month }) => (
            <Tick
              key={month}
              {...LABELS}
              x={getX(month)}
              y={plot.height + MARGIN.bottom - 10}
              value={format(dayFromApiFormat(month), xTickFormat === 'month' ? 'MMM' : 'MM')}
            />
          ))}
          {months.map(({ month, revenue, cost }) => (
            <G key={month}>
              {visible.revenue && revenue !== 0 && (
                <Bar {...bar} x={getX(month) - barWidth / 2} y={y(revenue)} height={y(0) - 1} color={colors.revenue} />
              )}
              {visible.cost && cost !== 0 && (
                <Bar {...bar} x={getX(month) - barWidth / 2} y={y(-cost)} height={y(0) + 1} color={colors.cost} />
              )}
            </G>
          ))}
          {visible.profit && <ProfitabilityLine points={points} selected={selected} color={colors.profit} />}
        </G>
      </Svg>
      {visible.profit &&
        points.map((point, index) => (
          <View
            key={months[index].month}
            testID="profitPoint"
            onStartShouldSetResponder={() => true}
            onResponderGrant={() => select(index)}
            onResponderRelease={() => setSelected(null)}
            onResponderTerminate={() => setSelected(null)}
            style={[
              styles.touch,
              { left: point.x - TOUCH_SIZE / 2, top: MARGIN.top + point.y - TOUCH_SIZE / 2 },
              step < TOUCH_SIZE && { left: point.x - step / 2, width: step },
            ]}
          />
        ))}
    </View>
  );
  return (
    <View style={styles.chart}>
      <Svg width={Y_AXIS_WIDTH} height={height} style={[styles.axis]}>
        <G transform={shift}>
          {ticks.map((value, index) => (
            <Tick
              key={index}
              {...LABELS}
              x={Y_AXIS_WIDTH - 12}
              y={y(value) + 3}
              tickAlign="end"
              value={writeTick(value)}
            />
          ))}
        </G>
      </Svg>
      {scrollEnabled ? (
        <ScrollView
          horizontal
          bounces={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => (scrolled.current = nativeEvent.contentOffset.x)}
          style={styles.scrolled}
        >
          {drawing}
        </ScrollView>
      ) : (
        drawing
      )}
      {selected !== null && (
        <ProfitTooltip
          first={months[0].month}
          selected={months[selected]}
          currency={currency}
          x={points[selected].x - scrolledAtPress + Y_AXIS_WIDTH}
          y={points[selected].y + MARGIN.top}
        />
      )}
    </View>
  );
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

type ProfitabilityLineProps = { points: { x: number; y: number }[]; selected: number | null; color: string };

/** Draws itself from its beginning to its end. */
function ProfitabilityLine({ points, selected, color }: ProfitabilityLineProps) {
  const length = points.reduce(
    (sum, { x, y }, index) => sum + (index ? Math.hypot(x - points[index - 1].x, y - points[index - 1].y) : 0),
    0,
  );
  const hidden = useGlide(0, length);
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: hidden.get() }));
  const path = points.map(({ x, y }, index) => `${index ? 'L' : 'M'}${x},${y}`).join('');
  const look = { d: path, stroke: color, strokeWidth: selected === null ? 2 : 4, strokeDasharray: `${length}` };
  return (
    <>
      <AnimatedPath key={shapeKey(look)} {...look} fill="none" animatedProps={animatedProps} />
      {points.map(({ x, y }, index) => (
        <Circle
          key={index}
          cx={x}
          cy={y}
          r={index === selected ? 6 : 4.5}
          strokeWidth={index === selected ? 4 : 2}
          stroke={color}
          fill={COLOR_WHITE}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  chart: { flexDirection: 'row' },
  axis: { flexShrink: 0 }, // A scroll bar takes some of the chart's width: "-14k" was cut to "-14".
  scrolled: { flex: 1 },
  touch: { position: 'absolute', width: TOUCH_SIZE, height: TOUCH_SIZE },
});
