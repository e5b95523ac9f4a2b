import { useState } from 'react';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppButton } from '@/ui/controls/buttons';
import { DatePickerModal, type DatePickerModalProps } from '@/ui/forms/calendar/DatePickerModal';
import { FormFooter } from '@/ui/forms/fields/FormFooter';

type DateSelectModalProps = Omit<DatePickerModalProps, 'title' | 'calendarProps' | 'renderFooter'> & {
  /** The day of this year to start from, such as "2027-08-01" */
  date: string;
};

/** Chooses a day of the current year. */
export function DateSelectModal({ date, onSubmit, ...rest }: DateSelectModalProps) {
  const { t, format } = useIntl();
  const [tapped, setTapped] = useState<string>();
  const day = tapped ?? date;
  const thisMonth = useCurrentDate().getMonth();
  return (
    <DatePickerModal
      {...rest}
      title={t('location.createLocation.dateModal.title')}
      onSubmit={onSubmit}
      calendarProps={{
        initialDates: { startDate: day, endDate: null },
        onDatesChange: ({ startDate }) => startDate && setTapped(startDate),
        displayMonthsBefore: thisMonth,
        disabledFrom: `${date.slice(0, 4)}-12-31`,
      }}
      renderFooter={() => (
        <FormFooter>
          <AppButton onPress={() => onSubmit(day)} style={{ flex: 1 }}>
            {t('location.createLocation.dateModal.button', { date: format(dayFromApiFormat(day), 'LLL d') })}
          </AppButton>
        </FormFooter>
      )}
    />
  );
}
