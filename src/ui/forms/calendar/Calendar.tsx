import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type FlatListProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { noop } from '@/lib/values';
import { AppText } from '../../AppText';
import { COLOR_BORDER_LIGHT, COLOR_WHITE } from '../../theme';
import { toDayKey } from '@/lib/dates';
import { CALENDAR_MONTH_HORIZONTAL_SPACING, Month, useMonthSizeStyles } from './Month';
import {
  type DateSelection,
  findMonthOfDay,
  getInitialMonths,
  growMonths,
  growMonthsToDay,
  type MonthEntry,
  selectDay,
} from './months';

export type CalendarHandle = {
  /** Brings the month of a day into view; a day beyond the months held so far is selected too. */
  resetDate: (startDate: string) => void;
};

type OwnProps = {
  ref?: Ref<CalendarHandle>;
  /** Picks a first and a last day instead of one. */
  range?: boolean;
  /** Hears of the selection when the calendar is first shown and after every change. */
  onDatesChange: (dates: DateSelection) => void;
  /** The earliest and the latest day that can be picked. */
  disabledTo?: string | null;
  disabledFrom?: string | null;
  /** The list runs back in time, from the bottom up. */
  inverted?: boolean;
  displayMonthsBefore?: number;
  initialDates?: DateSelection;
  markedDates?: string[];
  /** Hears of the months in the list, one date in each. */
  onMonthsRendered?: (months: Date[]) => void;
  disabledDates?: string[];
  containerStyle?: StyleProp<ViewStyle>;
  hasHeader?: boolean;
};

/** Everything else goes to the list and wins over the calendar's own settings. */
export type CalendarProps = OwnProps & Omit<Partial<FlatListProps<MonthEntry>>, keyof OwnProps>;

/** Earlier months are drawn only after the calendar has opened on the current one. */
const EARLIER_MONTHS_DELAY = 500;
const NOTHING_SELECTED: DateSelection = { startDate: null, endDate: null };

export function Calendar({
  ref,
  range = false,
  onDatesChange,
  disabledTo,
  disabledFrom,
  inverted = false,
  displayMonthsBefore = 0,
  initialDates = NOTHING_SELECTED,
  markedDates,
  onMonthsRendered,
  disabledDates,
  containerStyle,
  hasHeader = true,
  ...listProps
}: CalendarProps) {
  const { height } = useMonthSizeStyles();
  const list = useRef<FlatList<MonthEntry>>(null);
  const [today] = useState(() => getNow());
  const [months, setMonths] = useState(() => getInitialMonths(today, displayMonthsBefore));
  const [selection, setSelection] = useState(initialDates);
  const [target, setTarget] = useState<{ index: number }>();

  // With other limits the list starts over.
  const frame = [disabledTo, disabledFrom, inverted, displayMonthsBefore].join(' ');
  const [builtFor, setBuiltFor] = useState(frame);
  if (builtFor !== frame) {
    setBuiltFor(frame);
    setMonths(getInitialMonths(today, displayMonthsBefore));
    const limit = inverted ? disabledFrom : disabledTo;
    if (limit) setSelection({ startDate: toDayKey(limit), endDate: null });
  }

  useEffect(() => {
    const timer = setTimeout(
      () => setMonths((held) => held.map((month) => (month.rendered ? month : { ...month, rendered: true }))),
      EARLIER_MONTHS_DELAY,
    );
    return () => clearTimeout(timer);
  }, [builtFor]);

  // Only another selection is a report: a handler that changes what it reads is a new one after each.
  const report = useEffectEvent(onDatesChange);
  useEffect(() => report(selection), [selection]);

  const reportMonths = useEffectEvent(() =>
    onMonthsRendered?.(months.map(({ year, month }) => new Date(year, month, 10))),
  );
  useEffect(() => reportMonths(), [months]);

  useImperativeHandle(ref, () => ({
    resetDate(startDate) {
      const day = toDayKey(startDate);
      let index = findMonthOfDay(months, day);
      if (index < 0) {
        const grown = growMonthsToDay(months, day, inverted, { disabledTo, disabledFrom });
        if (!grown) return;
        setMonths(grown);
        setSelection({ startDate: day, endDate: null });
        index = grown.length - 1;
      }
      setTarget({ index });
    },
  }));

  // Only once the list has that month: before, it throws.
  useEffect(() => {
    if (target) requestAnimationFrame(() => list.current?.scrollToIndex({ ...target, animated: false }));
  }, [target]);

  const selectPressedDay = (day: string) => setSelection((held) => selectDay(held, day, range));

  return (
    <View style={styles.calendar}>
      {hasHeader && <WeekdayRow />}
      <FlatList
        key={height} // in a window of another size the list would stand at another month
        ref={list}
        data={months}
        keyExtractor={({ id }) => id}
        renderItem={({ item: { year, month, rendered } }) => (
          <Month
            year={year}
            month={month}
            rendered={rendered}
            startDate={selection.startDate}
            endDate={selection.endDate}
            disabledTo={disabledTo}
            disableFrom={disabledFrom}
            onDayPress={selectPressedDay}
            markedDates={markedDates}
            disabledDates={disabledDates}
          />
        )}
        getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
        initialScrollIndex={displayMonthsBefore}
        initialNumToRender={2}
        windowSize={7}
        inverted={inverted}
        onEndReached={() => setMonths((held) => growMonths(held, inverted, { disabledTo, disabledFrom }))}
        onEndReachedThreshold={0.3}
        onScrollToIndexFailed={noop}
        contentContainerStyle={containerStyle}
        showsVerticalScrollIndicator={false}
        {...listProps}
      />
    </View>
  );
}

function WeekdayRow() {
  const { format } = useIntl();
  const { width } = useMonthSizeStyles();
  return (
    <View style={styles.header}>
      <View style={[styles.weekdays, { width }]}>
        {Array.from({ length: 7 }, (_, i) => (
          <AppText key={i} style={styles.weekday}>
            {format(new Date(2024, 0, 1 + i), 'EEEEEE')}
          </AppText>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { flex: 1 },
  header: { backgroundColor: COLOR_WHITE, borderBottomWidth: 1, borderBottomColor: COLOR_BORDER_LIGHT },
  weekdays: { flexDirection: 'row', alignSelf: 'center', paddingHorizontal: CALENDAR_MONTH_HORIZONTAL_SPACING },
  weekday: { flex: 1, fontSize: 12, lineHeight: 18, textAlign: 'center', textTransform: 'capitalize' },
});
