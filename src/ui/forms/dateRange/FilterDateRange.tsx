import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { ArrowDropDownIcon } from '../../icons';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_BLACK_87, COLOR_MAIN, COLOR_MAIN_70, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { OpacityPressable } from '../../touch/OpacityPressable';
import { RANGE_DATE_FORMAT } from './DateRangeInput';
import { parseDateText } from '../calendar/days';

type FilterDateRangeProps = Omit<ComponentProps<typeof OpacityPressable>, 'children'> & {
  placeholder?: string;
  dateFrom?: string | null;
  dateTo?: string | null;
};

/** The chip of a filter bar that shows the range and, by its `onPress`, opens its picker. */
export function FilterDateRange({ placeholder, dateFrom, dateTo, disabled, style, ...rest }: FilterDateRangeProps) {
  const { t, format } = useIntl();
  const hasRange = Boolean(dateFrom && dateTo);
  const isActive = hasRange && !disabled;
  const color = disabled ? COLOR_BLACK_38 : isActive ? COLOR_MAIN : COLOR_BLACK_87;
  return (
    <OpacityPressable
      hitSlop={hitSlop(8)}
      handleOpacity={false}
      handleOpacityStyle={styles.pressed}
      {...rest}
      disabled={disabled}
      style={[styles.chip, isActive && styles.active, style]}
    >
      <AppText numberOfLines={1} adjustsFontSizeToFit style={[styles.text, { color }]}>
        {hasRange
          ? [dateFrom!, dateTo!].map((date) => format(parseDateText(date), RANGE_DATE_FORMAT)).join(' - ')
          : placeholder || t('filters.dateRange.placeholder')}
      </AppText>
      <ArrowDropDownIcon color={color} />
    </OpacityPressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    paddingRight: 4,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 24,
    backgroundColor: COLOR_WHITE,
  },
  active: { borderColor: COLOR_MAIN_70, backgroundColor: '#f7e8e3' },
  pressed: { opacity: 0.6 },
  text: { flexShrink: 1, fontSize: 14 },
});
