import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { isSameDay } from '@/lib/dates';
import { getShownTime } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { getTimeFormat } from '@/ui/timeFormat';
import { COLOR_YELLOW_WARNING_17 } from '@/ui/theme';

/** Tells somebody whose device shows another time than the one that his hours go by. */
export function ClockNotice() {
  const { t, format } = useIntl();
  const now = useCurrentDate();
  const shown = getShownTime(now);
  const day = isSameDay(now, shown) ? '' : ' (cccc, d MMMM)';
  if (shown.getTime() === now.getTime()) return null;
  return (
    <AppText accessibilityRole="alert" style={styles.notice}>
      {t('timesheets.wrongClock', { time: format(now, getTimeFormat() + day) })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: 24, padding: 12, borderRadius: 8, backgroundColor: COLOR_YELLOW_WARNING_17 },
});
