import { type Timesheet, useTimesheetsHistory } from '@/farm/timesheets/data';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useIntl } from '@/i18n';
import { toDayKey } from '@/lib/dates';
import { CalendarField } from '@/ui/forms/calendar/CalendarField';
import { ActionButton } from '@/ui/headers/buttons';

type DayPickerProps = {
  day: string;
  onChange: (day: string) => void;
  disabled?: boolean;
  /** Its own day is not marked. */
  edited?: Timesheet;
};

/** The day on which the work began. Those that have hours already are marked. */
export function DayPicker({ day, edited, ...rest }: DayPickerProps) {
  const { t } = useIntl();
  const label = t('timesheets.submitTimesheet.datePicker.label');
  return (
    <CalendarField
      {...rest}
      label={label}
      pickerTitle={label}
      value={day}
      calendarProps={{ ...useTimesheetsHistory(edited), disabledFrom: toDayKey(useCurrentDate()) }}
      renderHeaderRight={(submit) => <ActionButton onPress={submit}>{t('labels.save')}</ActionButton>}
    />
  );
}
