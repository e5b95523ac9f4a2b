import { format } from 'date-fns/format';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT, toDayKey } from '@/lib/dates';
import { getDayFormat, getNow } from '@/lib/farmCalendar';
import { AppButton } from '../../controls/buttons';
import { CalendarIconNew } from '../../icons';
import { useModalControls } from '../../overlays/useModalControls';
import { InputOutlinedButton, type InputOutlinedButtonProps } from '../inputs/InputOutlinedButton';
import type { CalendarHandle, CalendarProps } from './Calendar';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';

type CalendarFieldProps = Omit<InputOutlinedButtonProps, 'value' | 'onPress'> & {
  /** "2027-09-03" */
  value: string;
  onChange: (day: string) => void;
  pattern?: string;
  /** Tells the order of day and month, and stays away where the farm has another one. */
  hint?: string;
  /** Most of what is written down has happened: unless told otherwise, today is the last day. */
  calendarProps?: Pick<CalendarProps, 'disabledTo' | 'disabledFrom' | 'markedDates' | 'onMonthsRendered'>;
  pickerTitle?: string;
  /** In place of the button "Select" under the calendar */
  renderHeaderRight?: DatePickerModalProps['renderHeaderRight'];
  renderFooter?: (submit: () => void, close: () => void) => ReactNode;
};

/** A day, chosen on a calendar that fills the screen */
export function CalendarField({
  value,
  onChange,
  pattern = DISPLAY_DATE_FORMAT,
  hint,
  calendarProps,
  pickerTitle,
  renderHeaderRight,
  renderFooter,
  ...field
}: CalendarFieldProps) {
  const { t } = useIntl();
  const { visible, open, close } = useModalControls();
  const shownPattern = getDayFormat(pattern);
  const renderSelect = (submit: () => void) => (
    <AppButton onPress={submit} style={styles.select}>
      {t('labels.select')}
    </AppButton>
  );
  return (
    <>
      <InputOutlinedButton
        append={<CalendarIconNew />}
        {...field}
        value={format(dayFromApiFormat(value), shownPattern)}
        hint={shownPattern === pattern ? hint : undefined}
        onPress={open}
      />
      {visible && (
        <OpenCalendar
          title={pickerTitle}
          onRequestClose={close}
          onSubmit={(day) => {
            onChange(day);
            close();
          }}
          renderHeaderRight={renderHeaderRight}
          renderFooter={(submit) =>
            renderFooter ? renderFooter(submit, close) : !renderHeaderRight && renderSelect(submit)
          }
          day={value}
          calendarProps={calendarProps}
        />
      )}
    </>
  );
}

/** Lives as long as it is open: a day that was not applied is forgotten. */
function OpenCalendar({ day, calendarProps, ...picker }: DatePickerModalProps & { day: string }) {
  const calendar = useRef<CalendarHandle>(null);
  const [today] = useState(() => toDayKey(getNow())); // another limit would undo what was picked
  useEffect(() => {
    const frame = requestAnimationFrame(() => calendar.current?.resetDate(day)); // it may be months ago
    return () => cancelAnimationFrame(frame);
  }, [day]);
  return (
    <DatePickerModal
      visible
      {...picker}
      calendarProps={{
        inverted: true,
        disabledFrom: today,
        ...calendarProps,
        ref: calendar,
        initialDates: { startDate: day, endDate: null },
      }}
    />
  );
}

const styles = StyleSheet.create({ select: { margin: 16 } });
