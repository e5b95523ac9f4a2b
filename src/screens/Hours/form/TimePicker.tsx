import { useIntl } from '@/i18n';
import { useDurationFormatter } from '@/farm/timesheets/durations';
import { dateFromApiFormat, differenceInMinutesOnly, isSameDay } from '@/lib/dates';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker, type AppPickerProps } from '@/ui/forms/pickers/AppPicker';
import { getTimeFormat } from '@/ui/timeFormat';
import { findOpeningOption, makeTimeOptions } from './times';

type TimePickerProps = Omit<AppPickerProps, 'data' | 'value' | 'onChange'> & {
  /** "2027-05-03" */
  day: string;
  value: string | undefined;
  onChange: (time: string) => void;
  /** For an end: with each later option stands how long it would be. */
  startTime?: string;
  isEnd?: boolean;
  spanDays?: number;
};

/** A time in quarters of an hour */
export function TimePicker({ day, value, startTime, isEnd, spanDays, label, ...rest }: TimePickerProps) {
  const { t, format } = useIntl();
  const formatDuration = useDurationFormatter();
  const options = makeTimeOptions(day, { spanDays, isEnd });
  const toText = (option: Date) => {
    const nextDay = isSameDay(option, day) ? '' : ` ${t('timesheets.submitTimesheet.workDuration.nextDay')}`;
    const minutes = startTime ? differenceInMinutesOnly(option, new Date(startTime)) : 0;
    return format(option, getTimeFormat()) + nextDay + (minutes > 0 ? `, ${formatDuration(minutes)}` : '');
  };
  return (
    <AppPicker
      compact
      placeholder="--:--"
      {...rest}
      label={label}
      header={<OptionsHeader title={label ?? ''} />}
      data={options.map((option) => ({ id: option.toISOString(), value: toText(option) }))}
      value={value}
      formatValue={(time) => format(dateFromApiFormat(time), getTimeFormat())}
      autoScrollToIndex={findOpeningOption(options, value, startTime)}
    />
  );
}
