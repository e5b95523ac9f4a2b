import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText, BAR_TEXT } from '../../AppText';
import { CalendarIcon } from '../../icons';
import { COLOR_BLACK_38, COLOR_BLACK_60, COLOR_DANGER, COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { OpacityPressable } from '../../touch/OpacityPressable';
import { useIsCramped } from '../../windowSize';
import { BottomDatePickerModal } from '../dateWheel/BottomDatePickerModal';
import { isRangeInOrder, parseDateText, toDayKey } from '@/lib/dates';
import type { DateRange } from './quickRanges';

/** "5 Mar, 2024" */
export const RANGE_DATE_FORMAT = 'd LLL, yyyy';

type DateRangeInputProps = DateRange & {
  /** The half that was picked arrives as a day, the other one as it was given. */
  onChange: (dateFrom: string, dateTo: string) => void;
  maximumDate?: string | null;
  hint?: string;
  testID?: string;
};

export function DateRangeInput({
  dateFrom,
  dateTo,
  onChange,
  maximumDate,
  hint,
  testID = 'dateRangeInput',
}: DateRangeInputProps) {
  const { t, format } = useIntl();
  const [editing, setEditing] = useState<keyof DateRange | null>(null);
  const isCramped = useIsCramped();
  const isInvalid = !isRangeInOrder(dateFrom, dateTo);
  const line = { borderColor: isInvalid ? COLOR_DANGER : COLOR_BLACK_38 };

  const submit = (date: Date) => {
    const day = toDayKey(date);
    if (editing === 'dateFrom') onChange(day, dateTo);
    else onChange(dateFrom, day);
    setEditing(null);
  };

  const renderHalf = (half: keyof DateRange, text: string) => (
    <OpacityPressable
      accessibilityLabel={`${t(`filters.dateRange.${half}`)}: ${text}`}
      hitSlop={hitSlop(12, 16)}
      onPress={() => setEditing(half)}
      style={styles.half}
    >
      {half === 'dateFrom' && <CalendarIcon color={COLOR_BLACK_60} />}
      <AppText {...BAR_TEXT} style={styles.date}>
        {text}
      </AppText>
    </OpacityPressable>
  );

  return (
    <View testID={testID} style={styles.input}>
      <View style={[styles.box, isCramped && styles.tall, line]}>
        <AppText {...BAR_TEXT} style={styles.label}>
          {t('filters.dateRange.label')}
        </AppText>
        {renderHalf('dateFrom', format(parseDateText(dateFrom), RANGE_DATE_FORMAT))}
        <View style={styles.divider} />
        {renderHalf('dateTo', format(parseDateText(dateTo), RANGE_DATE_FORMAT))}
      </View>
      {(isInvalid || !!hint) && (
        <AppText style={[styles.hint, isInvalid && styles.error]}>
          {isInvalid ? t('filters.dateRange.incorrectDateRange') : hint}
        </AppText>
      )}
      <BottomDatePickerModal
        visible={editing !== null}
        title={t(`filters.dateRange.${editing ?? 'dateFrom'}`)}
        datePickerProps={{
          date: parseDateText(editing === 'dateTo' ? dateTo : dateFrom),
          maximumDate: maximumDate ? parseDateText(maximumDate) : undefined,
        }}
        onSubmit={submit}
        onRequestClose={() => setEditing(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  input: { paddingTop: 8 },
  box: { minHeight: 56, flexDirection: 'row', alignItems: 'stretch', borderWidth: 1, borderRadius: 6 },
  tall: { flexDirection: 'column' },
  label: {
    position: 'absolute',
    top: -9,
    left: 12,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 16,
    color: COLOR_BLACK_60,
    backgroundColor: COLOR_WHITE,
  },
  half: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  date: { flexShrink: 1, fontSize: 16 },
  divider: { minWidth: 1, minHeight: 1, backgroundColor: COLOR_BLACK_38 },
  hint: { marginTop: 4, marginHorizontal: 16, fontSize: 12, lineHeight: 16, color: COLOR_BLACK_60 },
  error: { color: COLOR_MAIN },
});
