import { StyleSheet, View } from 'react-native';
import { TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { getWorkerName, makeUserFromTeamMember } from '@/farm/teams/people';
import type { Timesheet } from '@/farm/timesheets/data';
import { getMinutes } from '@/farm/timesheets/days';
import { useDurationFormatter } from '@/farm/timesheets/durations';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { getWorker } from '@/farm/timesheets/worker';
import { useWorkTypeNameGetter } from '@/farm/timesheets/workTypes';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_RED_6, COLOR_WHITE } from '@/ui/theme';
import { TouchableComponent, type TouchableComponentProps } from '@/ui/touch/TouchableComponent';

type TimesheetItemProps = TouchableComponentProps & {
  timesheet: Timesheet;
  /** It is new to the user. */
  highlighted?: boolean;
};

/** Somebody's hours of one day: when, on what, how long and who */
export function TimesheetItem({ timesheet, highlighted = false, style, ...rest }: TimesheetItemProps) {
  const { t, format } = useIntl();
  const formatDuration = useDurationFormatter();
  const withoutLunch = useSubtractLunch();
  const { getWorkTypeName } = useWorkTypeNameGetter();
  const thisYear = useCurrentDate().getFullYear();

  const { startTime, endTime, workLogs } = timesheet;
  const start = dateFromApiFormat(startTime);
  const day = format(start, start.getFullYear() === thisYear ? 'LLL d' : 'LLL d yyyy');
  const work = workLogs?.map(({ workType }) => getWorkTypeName(workType)).join(', ');
  const worker = getWorker(timesheet);
  return (
    <TouchableComponent
      testID="timesheetItem"
      {...rest}
      style={[styles.card, highlighted && styles.highlighted, style]}
    >
      <View style={styles.lines}>
        <AppText weight="bold" numberOfLines={2} style={styles.line}>
          {work ? `${day} - ${work}` : day}
        </AppText>
        <AppText style={styles.line}>
          {endTime
            ? formatDuration(withoutLunch(getMinutes({ startTime, endTime })), true)
            : t('timesheets.timesheetSummary.notClockedOut')}
        </AppText>
        <AppText numberOfLines={1} style={[styles.line, styles.name]}>
          {getWorkerName(worker)}
        </AppText>
      </View>
      <UserPic user={worker.__typename === TYPENAME_TEAM_MEMBER ? makeUserFromTeamMember(worker) : worker} />
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  highlighted: { backgroundColor: COLOR_RED_6 },
  lines: { flex: 1, gap: 2 },
  line: { fontSize: 14, lineHeight: 20 },
  name: { color: COLOR_BLACK_60 },
});
