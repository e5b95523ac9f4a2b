import { type Timesheet, useTimesheetsHistory } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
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
      calendarProps={useTimesheetsHistory(edited)}
      renderHeaderRight={(submit) => <ActionButton onPress={submit}>{t('labels.save')}</ActionButton>}
    />
  );
}
