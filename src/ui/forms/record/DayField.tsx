import { format } from 'date-fns/format';
import { calendarDayFromApi, dayToApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { CalendarIconNew } from '../../icons';
import { useModalControls } from '../../overlays/useModalControls';
import { BottomDatePickerModal } from '../dateWheel/BottomDatePickerModal';
import { InputOutlinedButton, type InputOutlinedButtonProps } from '../inputs/InputOutlinedButton';

type DayFieldProps = Omit<InputOutlinedButtonProps, 'value' | 'onPress'> & {
  /** A day as the server holds it: midnight UTC */
  value: string | null | undefined;
  onChange: (value: string) => void;
};

/** "31/12/2027", chosen from a wheel that starts there */
export function DayField({ value, onChange, ...rest }: DayFieldProps) {
  const { visible, open, close } = useModalControls();
  const day = calendarDayFromApi(value);
  const use = (date: Date) => {
    onChange(new Date(dayToApiFormat(date)).toISOString());
    close();
  };
  return (
    <>
      <InputOutlinedButton
        append={<CalendarIconNew />}
        {...rest}
        value={day && format(day, getDayFormat(DISPLAY_DATE_FORMAT))}
        onPress={open}
      />
      <BottomDatePickerModal
        visible={visible}
        title={rest.label}
        onRequestClose={close}
        onSubmit={use}
        datePickerProps={{ date: day ?? undefined }}
      />
    </>
  );
}
