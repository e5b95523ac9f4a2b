import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { padNumber } from '@/lib/numbers';
import { AppText, BAR_TEXT } from '../../AppText';
import { COLOR_BLACK_12 } from '../../theme';
import {
  getWheelOrder,
  getWheelValues,
  has12HourClock,
  isSameWheelPosition,
  toWheelDate,
  toWheelPositions,
  type WheelLimits,
  type WheelMode,
  type WheelPositions,
  type WheelUnit,
} from './wheel';

export type DateWheelProps = WheelLimits & {
  date: Date;
  onDateChange: (date: Date) => void;
  /** Also tells whether the clock counts to 12 */
  locale: string;
  /** The day, unless told otherwise */
  mode?: WheelMode;
};

const ROW_HEIGHT = 40;
const ROWS_SHOWN = 5;
const EDGE_HEIGHT = (ROW_HEIGHT * (ROWS_SHOWN - 1)) / 2;
/** Wheels that have not moved for this long turn back from a day that does not exist. */
const REST_DELAY = 150;

/** iOS has a date wheel of its own. Android and the browser have none that fits into a page: they get this one. */
export function DateWheel({ date, onDateChange, locale, mode, minimumDate, maximumDate }: DateWheelProps) {
  const { format } = useIntl();
  const limits = { minimumDate, maximumDate };
  const [values] = useState(() => getWheelValues(date, limits));
  // Kept apart from the date: on its way from 31 January to March the month wheel passes February.
  const [positions, setPositions] = useState(() => toWheelPositions(date));

  // In the browser a wheel can still report to an older drawing when another one has turned.
  const latest = useRef(positions);
  const moveTo = (turned: WheelPositions) => {
    latest.current = turned;
    setPositions(turned);
  };

  useEffect(() => {
    const stopped = toWheelPositions(date);
    if (isSameWheelPosition(positions, stopped)) return;
    const timer = setTimeout(() => moveTo(stopped), REST_DELAY);
    return () => clearTimeout(timer);
  }, [date, positions]);

  const turn = (unit: WheelUnit, value: number) => {
    const turned = { ...latest.current, [unit]: value };
    moveTo(turned);
    onDateChange(toWheelDate(turned, date, limits));
  };

  const order = getWheelOrder(locale, mode);
  const isCrowded = order.length > 3;
  const isShortClock = has12HourClock(locale);
  const labels: Record<WheelUnit, (value: number) => string> = {
    day: String,
    month: (month) => format(new Date(2024, month, 1), isCrowded ? 'LLL' : 'LLLL'),
    year: String,
    hour: (hour) => (isShortClock ? format(new Date(2024, 0, 1, hour), 'h a') : padNumber(hour)),
    minute: padNumber,
  };
  const shown = order.map((unit) => labels[unit](positions[unit])).join(' ');
  return (
    <View style={styles.wheels}>
      {order.map((unit) => (
        <Wheel
          key={unit}
          unit={unit}
          values={values[unit]}
          value={positions[unit]}
          onTurn={turn}
          getLabel={labels[unit]}
          name={shown}
          isNarrow={isCrowded}
        />
      ))}
      <View style={[styles.edge, styles.top]} />
      <View style={[styles.edge, styles.bottom]} />
    </View>
  );
}

type WheelProps = {
  unit: WheelUnit;
  values: number[];
  value: number;
  onTurn: (unit: WheelUnit, value: number) => void;
  getLabel: (value: number) => string;
  /** For who listens: what all wheels show together */
  name: string;
  isNarrow: boolean;
};

function Wheel({ unit, values, value, onTurn, getLabel, name, isNarrow }: WheelProps) {
  const list = useRef<ScrollView>(null);
  const rowShown = useRef<number>(null);
  /** How far the wheel, when it turns by itself, still is from its row: those that it passes are not picked. Else 0 */
  const wayLeft = useRef(0);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const row = values.indexOf(value);
  // Only where it begins: with each new one a phone would pull the wheel away from under the finger.
  const [start] = useState({ x: 0, y: row * ROW_HEIGHT });

  const turnTo = (target: number, animated = true) => {
    rowShown.current = target;
    wayLeft.current = animated ? Infinity : 0;
    list.current?.scrollTo({ y: target * ROW_HEIGHT, animated });
  };
  useLayoutEffect(() => {
    if (rowShown.current !== row) turnTo(row, rowShown.current !== null);
  }, [row]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const pick = (target: number) => {
    if (!(target in values)) return;
    turnTo(target);
    onTurn(unit, values[target]);
  };
  const pickShownRow = (offset: number) => {
    const shown = Math.min(Math.max(Math.round(offset / ROW_HEIGHT), 0), values.length - 1);
    if (shown === rowShown.current) return;
    rowShown.current = shown;
    onTurn(unit, values[shown]);
  };
  const onScroll = (offset: number) => {
    const left = Math.abs(offset - (rowShown.current ?? 0) * ROW_HEIGHT);
    wayLeft.current = left < wayLeft.current ? left : 0; // a finger takes it elsewhere
    if (!wayLeft.current) pickShownRow(offset);
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => {
      wayLeft.current = 0;
      pickShownRow(offset); // a finger may have stopped it on its way
    }, REST_DELAY);
  };

  return (
    <ScrollView
      ref={list}
      // One thing to turn, and not a list of all years: with the arrow keys, or as screen readers on phones do it
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={name}
      accessibilityValue={{ text: getLabel(value) }}
      aria-valuenow={value}
      aria-valuetext={getLabel(value)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => pick(row + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      style={[styles.wheel, unit === 'month' && !isNarrow && styles.monthWheel, snapping.list]}
      contentContainerStyle={styles.rows}
      contentOffset={start}
      snapToInterval={ROW_HEIGHT}
      decelerationRate="fast"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
    >
      {values.map((rowValue, i) => (
        <Pressable key={rowValue} tabIndex={-1} style={[styles.row, snapping.row]} onPress={() => pick(i)}>
          <AppText
            {...BAR_TEXT}
            allowFontScaling={!isNarrow} // "2 PM" must not lose its end
            numberOfLines={1}
            style={[styles.label, isNarrow && styles.narrowLabel]}
          >
            {getLabel(rowValue)}
          </AppText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/** The browser's way to say `snapToInterval`; phones ignore it. */
const snapping = {
  list: { scrollSnapType: 'y mandatory' } as ViewStyle,
  row: { scrollSnapAlign: 'center' } as ViewStyle,
};

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', width: '100%', maxWidth: 340, height: ROW_HEIGHT * ROWS_SHOWN },
  wheel: { flexGrow: 1, flexBasis: 0 },
  monthWheel: { flexGrow: 1.5 },
  rows: { paddingVertical: EDGE_HEIGHT },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 20, textTransform: 'capitalize' },
  narrowLabel: { fontSize: 18 },
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: EDGE_HEIGHT,
    borderColor: COLOR_BLACK_12,
    backgroundColor: 'rgba(255, 255, 255, 0.65)',
    pointerEvents: 'none',
  },
  top: { top: 0, borderBottomWidth: 1 },
  bottom: { bottom: 0, borderTopWidth: 1 },
});
