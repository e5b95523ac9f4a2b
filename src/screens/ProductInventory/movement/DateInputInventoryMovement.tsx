import { format } from 'date-fns/format';
import { useEffect, useRef } from 'react';
import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT_NEW, toDayKey } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { FooterButtons } from '@/ui/controls/footerButtons';
import type { CalendarHandle } from '@/ui/forms/calendar/Calendar';
import { DatePickerModal } from '@/ui/forms/calendar/DatePickerModal';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { CalendarIconNew } from '@/ui/icons';
import { useModalControls } from '@/ui/overlays/useModalControls';

type EnteredType = Exclude<InventoryMovementTypeEnum, 'CONSUMPTION'>;
type DateInputInventoryMovementProps = { movementType: EnteredType; date: Date; onChange: (date: Date) => void };

/** The day of a movement, up to today. What is counted is counted now. */
export function DateInputInventoryMovement({ movementType, date, onChange }: DateInputInventoryMovementProps) {
  const { t } = useIntl();
  const calendar = useModalControls();
  return (
    <>
      <InputOutlinedButton
        label={t(`inventoryMovement.inputs.date.${movementType}.title`)}
        value={format(date, getDayFormat(DISPLAY_DATE_FORMAT_NEW))}
        disabled={movementType === InventoryMovementTypeEnum.Recount}
        onPress={calendar.open}
        append={<CalendarIconNew />}
      />
      {calendar.visible && (
        <DatePickerInventoryMovementModal
          title={t(`inventoryMovement.inputs.date.${movementType}.chooseDate`)}
          day={toDayKey(date)}
          onClose={calendar.close}
          onSubmit={(day) => {
            onChange(dayFromApiFormat(day));
            calendar.close();
          }}
        />
      )}
    </>
  );
}

type DatePickerInventoryMovementModalProps = {
  title: string;
  day: string;
  onClose: () => void;
  onSubmit: (day: string) => void;
};

/** Lives as long as it is open: a day that was not applied is forgotten. */
function DatePickerInventoryMovementModal({ title, day, onClose, onSubmit }: DatePickerInventoryMovementModalProps) {
  const { t } = useIntl();
  const today = toDayKey(useCurrentDate());
  const handle = useRef<CalendarHandle>(null);
  useEffect(() => {
    const frame = requestAnimationFrame(() => handle.current?.resetDate(day));
    return () => cancelAnimationFrame(frame);
  }, [day]);
  return (
    <DatePickerModal
      visible
      title={title}
      onRequestClose={onClose}
      onSubmit={onSubmit}
      calendarProps={{
        ref: handle,
        inverted: true,
        disabledFrom: today,
        initialDates: { startDate: day, endDate: null },
      }}
      renderFooter={(submit) => (
        <FooterButtons
          inline
          secondary={{ label: t('labels.close'), onPress: onClose }}
          primary={{ label: t('labels.apply'), onPress: submit }}
        />
      )}
    />
  );
}
