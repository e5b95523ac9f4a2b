import { StyleSheet, View } from 'react-native';
import { getWorkerName, toPerson } from '@/farm/teams/people';
import type { Timesheet } from '@/farm/timesheets/data';
import { getMinutes } from '@/farm/timesheets/days';
import { useDurationFormatter } from '@/farm/timesheets/durations';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { getWorker } from '@/farm/timesheets/worker';
import { useWorkTypeNameGetter } from '@/farm/timesheets/workTypes';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useDayPattern } from '@/lib/useDayPattern';
import { CardLine, CardTitle, ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { UserPic } from '@/ui/people/UserPic';

type TimesheetItemProps = ListCardProps & { timesheet: Timesheet };

/** Somebody's hours of one day: when, on what, how long and who */
export function TimesheetItem({ timesheet, style, ...rest }: TimesheetItemProps) {
  const { t, format } = useIntl();
  const formatDuration = useDurationFormatter();
  const withoutLunch = useSubtractLunch();
  const { getWorkTypeName } = useWorkTypeNameGetter();

  const { startTime, endTime, workLogs } = timesheet;
  const start = dateFromApiFormat(startTime);
  const day = format(start, useDayPattern(start));
  const work = workLogs?.map(({ workType }) => getWorkTypeName(workType)).join(', ');
  const worker = getWorker(timesheet);
  return (
    <ListCard testID="timesheetItem" {...rest} style={[styles.card, style]}>
      <View style={styles.lines}>
        <CardTitle>{work ? `${day} · ${work}` : day}</CardTitle>
        <CardLine>
          {endTime
            ? formatDuration(withoutLunch(getMinutes({ startTime, endTime })), true)
            : t('timesheets.timesheetSummary.notClockedOut')}
        </CardLine>
        <CardLine numberOfLines={1}>{getWorkerName(worker)}</CardLine>
      </View>
      <UserPic user={toPerson(worker)} />
    </ListCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'flex-end' },
  lines: { flex: 1, gap: 2 },
});
