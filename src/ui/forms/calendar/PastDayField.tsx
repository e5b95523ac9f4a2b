import { format } from 'date-fns/format';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT, toDayKey } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppButton } from '../../controls/buttons';
import { useModalControls } from '../../overlays/useModalControls';
import { InputOutlinedButton } from '../inputs/InputOutlinedButton';
import { DatePickerModal } from './DatePickerModal';

type PastDayFieldProps = { label: string; value: string; onChange: (day: string) => void };

/** The day of something that has happened: today, or one before */
export function PastDayField({ label, value, onChange }: PastDayFieldProps) {
  const { t } = useIntl();
  const { visible, open, close } = useModalControls();
  const today = toDayKey(useCurrentDate());
  const pattern = getDayFormat(DISPLAY_DATE_FORMAT);
  return (
    <>
      <InputOutlinedButton
        label={label}
        hint={pattern === DISPLAY_DATE_FORMAT ? t('harvest.registerHarvest.dateFormat') : undefined}
        value={format(dayFromApiFormat(value), pattern)}
        onPress={open}
      />
      <DatePickerModal
        visible={visible}
        onRequestClose={close}
        onSubmit={(day) => {
          onChange(day);
          close();
        }}
        calendarProps={{ inverted: true, disabledFrom: today, initialDates: { startDate: value, endDate: null } }}
        renderFooter={(submit) => (
          <AppButton onPress={submit} style={styles.submit}>
            {t('harvest.registerHarvest.select')}
          </AppButton>
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({ submit: { margin: 16 } });
