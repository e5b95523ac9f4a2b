import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { COLOR_BORDER, COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import { useDeviceWidth } from '../../useDeviceWidth';
import { type CalendarLimits, getMonthWeeks, isInRange, isOutsideLimits } from './months';

export const CALENDAR_MONTH_HORIZONTAL_SPACING = 16;
const CALENDAR_MONTH_VERTICAL_SPACING = 8;
/** On a tablet or a desk a day is large enough for a finger, and a whole month in sight. */
const WIDEST_MONTH = 480;
/** For the title, with what is free around it */
const TITLE_ROOM = 48;

/**
 * The same height for every month, so that the list can jump to any of them without measuring: six rows of square
 * days, and the height of a seventh for the title, which needs more than one day where letters are large.
 */
export function useMonthSizeStyles() {
  const width = Math.min(useDeviceWidth(), WIDEST_MONTH);
  const row = (width - 2 * CALENDAR_MONTH_HORIZONTAL_SPACING) / 7;
  return { width, height: Math.ceil(6 * row + Math.max(row, TITLE_ROOM)) };
}

type MonthProps = {
  year: number;
  month: number;
  /** False draws an empty box of the same size. */
  rendered: boolean;
  startDate: string | null;
  endDate: string | null;
  disabledTo?: CalendarLimits['disabledTo'];
  disableFrom?: CalendarLimits['disabledFrom'];
  onDayPress: (day: string) => void;
  markedDates?: string[];
  disabledDates?: string[];
  style?: StyleProp<ViewStyle>;
};

export const Month = memo(function Month({ year, month, rendered, style, ...rest }: MonthProps) {
  const size = useMonthSizeStyles();
  return (
    <View style={[styles.month, size, style]}>{rendered && <MonthGrid year={year} month={month} {...rest} />}</View>
  );
});

function MonthGrid({
  year,
  month,
  startDate,
  endDate,
  disabledTo,
  disableFrom,
  onDayPress,
  markedDates,
  disabledDates,
}: Omit<MonthProps, 'rendered' | 'style'>) {
  const { format } = useIntl();
  const title = format(new Date(year, month, 1), 'LLLL yyyy');
  return (
    <>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      {getMonthWeeks(year, month).map((week, row) => (
        <View key={row} style={styles.week}>
          {week.map((day, column) =>
            day ? (
              <Day
                key={day}
                value={day}
                label={`${Number(day.slice(8))} ${title}`}
                onDayPress={onDayPress}
                selected={day === startDate || day === endDate}
                inRange={isInRange(day, { startDate, endDate })}
                disabled={
                  isOutsideLimits(day, { disabledTo, disabledFrom: disableFrom }) || disabledDates?.includes(day)
                }
                marked={markedDates?.includes(day)}
                firstRow={row === 0}
                lastCol={column === 6}
              >
                {Number(day.slice(8))}
              </Day>
            ) : (
              <BlankDay key={column} firstRow={row === 0} closesMonth={row > 0 && week[column - 1] != null} />
            ),
          )}
        </View>
      ))}
    </>
  );
}

type DayProps = {
  children: number;
  value: string;
  /** The whole date for screen readers. */
  label?: string;
  onDayPress: (day: string) => void;
  selected?: boolean;
  inRange?: boolean;
  disabled?: boolean;
  marked?: boolean;
  firstRow?: boolean;
  lastCol?: boolean;
};

export const Day = memo(function Day({
  children,
  value,
  label,
  onDayPress,
  selected = false,
  inRange = false,
  disabled = false,
  marked = false,
  firstRow,
  lastCol,
}: DayProps) {
  return (
    <Touchable
      accessibilityLabel={label}
      aria-selected={selected}
      disabled={disabled}
      onPress={() => onDayPress(value)}
      activeOpacity={0.6}
      style={[
        styles.cell,
        styles.day,
        firstRow && styles.top,
        lastCol && styles.right,
        inRange && styles.inRange,
        selected && styles.selected,
      ]}
    >
      <AppText style={[styles.number, disabled && styles.disabled, (inRange || selected) && styles.onColor]}>
        {children}
      </AppText>
      {marked && <View style={[styles.dot, disabled && styles.disabledDot, selected && styles.selectedDot]} />}
    </Touchable>
  );
});

/** The lines around the first and last days of the month run along the empty cells beside them. */
const BlankDay = ({ firstRow, closesMonth }: { firstRow?: boolean; closesMonth?: boolean }) => (
  <View style={[styles.cell, firstRow && styles.bottom, closesMonth && styles.left]} />
);

const DOT_SIZE = 6;

const styles = StyleSheet.create({
  month: {
    alignSelf: 'center',
    paddingHorizontal: CALENDAR_MONTH_HORIZONTAL_SPACING,
    paddingVertical: CALENDAR_MONTH_VERTICAL_SPACING,
  },
  title: { marginBottom: 8, fontSize: 18, lineHeight: 24, textAlign: 'center', textTransform: 'capitalize' },
  week: { flexDirection: 'row' },
  // Shares of the row, not `flex`: that would make a cell with more lines wider than its neighbours.
  cell: { width: `${100 / 7}%`, aspectRatio: 1, borderColor: COLOR_BORDER },
  day: { alignItems: 'center', justifyContent: 'center', borderLeftWidth: 1, borderBottomWidth: 1 },
  top: { borderTopWidth: 1 },
  right: { borderRightWidth: 1 },
  bottom: { borderBottomWidth: 1 },
  left: { borderLeftWidth: 1 },
  number: { fontSize: 14 },
  disabled: { color: '#b2b2c0' },
  inRange: { backgroundColor: 'rgba(0, 133, 102, 0.48)' },
  selected: { backgroundColor: COLOR_MAIN },
  onColor: { color: COLOR_WHITE },
  dot: {
    position: 'absolute',
    bottom: '14%',
    left: '50%',
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginLeft: -DOT_SIZE / 2,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: COLOR_MAIN,
  },
  disabledDot: { opacity: 0.6 },
  selectedDot: { backgroundColor: COLOR_WHITE },
});
