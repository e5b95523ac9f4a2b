import { format } from 'date-fns/format';
import { type Timesheet, useTimesheetsHistory } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT, toDayKey } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { DatePickerModal } from '@/ui/forms/calendar/DatePickerModal';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { ActionButton } from '@/ui/headers/buttons';
import { useModalControls } from '@/ui/overlays/useModalControls';

type DayPickerProps = {
  day: string;
  onChange: (day: string) => void;
  disabled?: boolean;
  /** Its own day is not marked. */
  edited?: Timesheet;
};

/** The day on which the work began. Those that have hours already are marked. */
export function DayPicker({ day, onChange, disabled, edited }: DayPickerProps) {
  const { t } = useIntl();
  const { visible, open, close } = useModalControls();
  const today = toDayKey(useCurrentDate());
  const history = useTimesheetsHistory(edited);
  const label = t('timesheets.submitTimesheet.datePicker.label');
  return (
    <>
      <InputOutlinedButton
        label={label}
        value={format(dayFromApiFormat(day), getDayFormat(DISPLAY_DATE_FORMAT))}
        disabled={disabled}
        onPress={open}
      />
      <DatePickerModal
        visible={visible}
        title={label}
        onRequestClose={close}
        onSubmit={(picked) => {
          onChange(picked);
          close();
        }}
        renderHeaderRight={(submit) => <ActionButton onPress={submit}>{t('labels.save')}</ActionButton>}
        calendarProps={{
          inverted: true,
          disabledFrom: today,
          initialDates: { startDate: day, endDate: null },
          ...history,
        }}
      />
    </>
  );
}
