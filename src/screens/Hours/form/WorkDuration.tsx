import { StyleSheet, View } from 'react-native';
import { getMinutes, getWorkedMinutes } from '@/farm/timesheets/days';
import { useDurationFormatter } from '@/farm/timesheets/durations';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { TimePicker } from './TimePicker';
import { correctStart, endAfterStart, getSpanDays, type Times } from './times';

type WorkDurationProps = {
  day: string;
  times: Times;
  /** Is given the one that was picked: somebody else may have corrected the other. */
  onChange: (picked: Partial<Times>) => void;
  /** Whether work may go on after midnight */
  allowNextDay?: boolean;
  /** Somebody has begun after the end. */
  invalid?: boolean;
};

/** When work began and ended, and how much of it counts */
export function WorkDuration({ day, times, onChange, allowNextDay = true, invalid = false }: WorkDurationProps) {
  const { t } = useIntl();
  const formatDuration = useDurationFormatter();
  const withoutLunch = useSubtractLunch();
  const now = useCurrentDate();
  const { startTime, endTime } = times;
  const span = startTime && endTime ? { startTime, endTime } : undefined;
  const elapsed = span ? getMinutes(span) : 0;
  const worked = span && elapsed > 0 ? getWorkedMinutes(span, withoutLunch) : 0;
  const isTooEarly = span !== undefined && elapsed === 0;
  const spanDays = getSpanDays(day, now, allowNextDay);
  const textKey = 'timesheets.submitTimesheet.workDuration';
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <TimePicker
          label={t(`${textKey}.startTime`)}
          day={day}
          value={startTime}
          warning={!startTime}
          onChange={(time) => onChange(correctStart(time, endTime))}
          containerStyle={styles.time}
        />
        <TimePicker
          isEnd
          label={t(`${textKey}.endTime`)}
          day={day}
          spanDays={spanDays}
          startTime={startTime}
          value={endTime}
          warning={!endTime || isTooEarly}
          onChange={(time) => onChange({ endTime: endAfterStart(time, startTime, spanDays) })}
          containerStyle={styles.time}
        />
        <InputOutlined
          editable={false}
          label={t(`${textKey}.duration`)}
          value={formatDuration(worked)}
          invalid={invalid || isTooEarly}
          allowFontScaling={false}
          containerStyle={styles.duration}
        />
      </View>
      {worked > 0 && elapsed > worked && (
        <AppText style={styles.lunch}>
          {t(`${textKey}.lunchSubtracted`, { duration: formatDuration(elapsed - worked) })}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 24 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 16 },
  time: { flexGrow: 1, flexBasis: 112 }, // its label stands clear of the arrows
  duration: { flexGrow: 1, flexBasis: 86 },
  lunch: { marginTop: 8, fontSize: 12, color: COLOR_BLACK_60 },
});
