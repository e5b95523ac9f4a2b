import { format } from 'date-fns/format';
import { StyleSheet } from 'react-native';
import { useLastKnown } from '@/core/graphql/ScreenQueries';
import { useIntl } from '@/i18n';
import { isSameDay } from '@/lib/dates';
import { onFarm } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { getMomentFormat, getTimeFormat } from '@/ui/timeFormat';

/** In each header, as long as its screen shows what could not be read again: of when that is. */
export function LastKnown() {
  const at = useLastKnown();
  return at === undefined ? null : <Hint moment={onFarm(at)} />;
}

function Hint({ moment }: { moment: Date }) {
  const { t } = useIntl();
  const isToday = isSameDay(moment, useCurrentDate());
  return (
    <AppText {...BAR_TEXT} accessibilityLiveRegion="polite" style={styles.hint}>
      {t('labels.lastKnown', { moment: format(moment, isToday ? getTimeFormat() : getMomentFormat()) })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  hint: { paddingVertical: 4, paddingHorizontal: 12, fontSize: 13, textAlign: 'center', backgroundColor: '#fff2c9' },
});
