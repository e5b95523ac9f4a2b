import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { COLOR_BLACK_12 } from '../../theme';
import {
  getWheelOrder,
  getWheelValues,
  isSameWheelPosition,
  toWheelDate,
  toWheelPositions,
  type WheelLimits,
  type WheelUnit,
} from './wheel';

export type DateWheelProps = WheelLimits & {
  date: Date;
  onDateChange: (date: Date) => void;
  locale: string;
};

const ROW_HEIGHT = 40;
const ROWS_SHOWN = 5;
const EDGE_HEIGHT = (ROW_HEIGHT * (ROWS_SHOWN - 1)) / 2;
/** Wheels that have not moved for this long turn back from a day that does not exist. */
const REST_DELAY = 150;

/** iOS has a date wheel of its own. Android and the browser have none that fits into a page: they get this one. */
export function DateWheel({ date, onDateChange, locale, minimumDate, maximumDate }: DateWheelProps) {
  const limits = { minimumDate, maximumDate };
  const [values] = useState(() => getWheelValues(date, limits));
  // Kept apart from the date: on its way from 31 January to March the month wheel passes February.
  const [positions, setPositions] = useState(() => toWheelPositions(date));

  useEffect(() => {
    const stopped = toWheelPositions(date);
    if (isSameWheelPosition(positions, stopped)) return;
    const timer = setTimeout(() => setPositions(stopped), REST_DELAY);
    return () => clearTimeout(timer);
  }, [date, positions]);

  const turn = (unit: WheelUnit, value: number) => {
    const turned = { ...positions, [unit]: value };
    setPositions(turned);
    onDateChange(toWheelDate(turned, date, limits));
  };

  return (
    <View style={styles.wheels}>
      {getWheelOrder(locale).map((unit) => (
        <Wheel key={unit} unit={unit} values={values[unit]} value={positions[unit]} onTurn={turn} />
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
};

function Wheel({ unit, values, value, onTurn }: WheelProps) {
  const { format } = useIntl();
  const list = useRef<ScrollView>(null);
  const rowShown = useRef<number>(null);
  const row = values.indexOf(value);

  useLayoutEffect(() => {
    if (rowShown.current === row) return;
    list.current?.scrollTo({ y: row * ROW_HEIGHT, animated: rowShown.current !== null });
    rowShown.current = row;
  }, [row]);

  const onScroll = (offset: number) => {
    const passed = Math.min(Math.max(Math.round(offset / ROW_HEIGHT), 0), values.length - 1);
    if (passed === rowShown.current) return;
    rowShown.current = passed;
    onTurn(unit, values[passed]);
  };

  return (
    <ScrollView
      ref={list}
      style={[styles.wheel, unit === 'month' && styles.monthWheel, snapping.list]}
      contentContainerStyle={styles.rows}
      contentOffset={{ x: 0, y: row * ROW_HEIGHT }}
      snapToInterval={ROW_HEIGHT}
      decelerationRate="fast"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
    >
      {values.map((rowValue, i) => (
        <Pressable
          key={rowValue}
          focusable={false}
          style={[styles.row, snapping.row]}
          onPress={() => list.current?.scrollTo({ y: i * ROW_HEIGHT })}
        >
          <AppText numberOfLines={1} style={styles.label}>
            {unit === 'month' ? format(new Date(2024, rowValue, 1), 'LLLL') : rowValue}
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
  wheel: { flex: 1 },
  monthWheel: { flex: 2 },
  rows: { paddingVertical: EDGE_HEIGHT },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 20, textTransform: 'capitalize' },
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
