import { type ComponentProps, type ReactNode, useState } from 'react';
import { useIntl } from '@/i18n';
import { AppHeader } from '../../headers/AppHeader';
import { SafeScreenContainer } from '../../layout';
import { COLOR_WHITE } from '../../theme';
import { WindowLayer } from '../../overlays/WindowLayer';
import { Calendar, type CalendarProps } from './Calendar';
import { toDayKey } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';

type OwnProps = {
  onRequestClose: () => void;
  /** Receives the picked day ("yyyy-MM-dd"). The caller closes the modal. */
  onSubmit: (day: string) => void;
  /** Both draw the caller's button that submits: under the calendar, or at the right of the header. */
  renderFooter?: (submit: () => void) => ReactNode;
  renderHeaderRight?: (submit: () => void) => ReactNode;
  range?: boolean;
  /** Stands above the calendar. */
  notice?: ReactNode;
  calendarProps?: Partial<CalendarProps>;
  title?: string;
};

export type DatePickerModalProps = OwnProps & Omit<ComponentProps<typeof WindowLayer>, keyof OwnProps>;

/** Picks one day on a calendar that fills the screen. */
export function DatePickerModal({
  onRequestClose,
  onSubmit,
  renderFooter,
  renderHeaderRight,
  range = false,
  notice,
  calendarProps,
  title,
  ...modalProps
}: DatePickerModalProps) {
  const { t } = useIntl();
  const [day, setDay] = useState(() => calendarProps?.initialDates?.startDate ?? toDayKey(getNow()));
  const submit = () => onSubmit(day);

  return (
    <WindowLayer transparent={false} animationType="slide" onRequestClose={onRequestClose} {...modalProps}>
      <SafeScreenContainer style={{ backgroundColor: COLOR_WHITE }}>
        <AppHeader
          modal
          handleStatusBar={false}
          safeAreaTop={false}
          title={title || t('harvest.registerHarvest.selectDate')}
          backHandler={onRequestClose}
          headerRight={renderHeaderRight?.(submit)}
        />
        {notice}
        <Calendar
          // Limits that come late must not pick a day: the calendar begins anew on its first one.
          key={[calendarProps?.disabledTo, calendarProps?.disabledFrom].join(' ')}
          initialDates={{ startDate: day, endDate: null }}
          range={range}
          onDatesChange={({ startDate }) => startDate && setDay(startDate)}
          {...calendarProps}
        />
        {renderFooter?.(submit)}
      </SafeScreenContainer>
    </WindowLayer>
  );
}
