import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useNamedFields } from '@/farm/fields/useNamedFields';
import { FieldsSummary } from '@/farm/jobBlocks/FieldsSummary';
import { AccountSummary } from '@/farm/members/AccountSummary';
import { toPerson } from '@/farm/teams/people';
import { type Timesheet, useTimesheet } from '@/farm/timesheets/data';
import { getMinutes } from '@/farm/timesheets/days';
import { useDurationFormatter } from '@/farm/timesheets/durations';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { getWorker } from '@/farm/timesheets/worker';
import { useWorkTypeNameGetter } from '@/farm/timesheets/workTypes';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useNotificationControls } from '@/notifications';
import { MS_TO_READ } from '@/notifications/useViewedRows';
import { NoData } from '@/ui/feedback/NoData';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { getTimeFormat } from '@/ui/timeFormat';
import { DateSummary } from '@/ui/summary/DateSummary';
import { SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { TimesheetMenu } from './TimesheetMenu';

/** Somebody's hours of one day */
export function TimesheetSummaryScreen({ route }: ScreenProps<'TimesheetSummary'>) {
  const { t } = useIntl();
  const timesheet = useTimesheet(route.params.timesheet);
  const farmId = useLocation().id;
  const { id } = route.params.timesheet;
  const { markTimesheetAsSeen } = useNotificationControls();
  useEffect(() => {
    const timer = setTimeout(() => markTimesheetAsSeen(farmId, id), MS_TO_READ);
    return () => clearTimeout(timer);
  }, [farmId, id, markTimesheetAsSeen]);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('timesheets.timesheetSummary.title')}
        headerRight={timesheet && <TimesheetMenu timesheet={timesheet} />}
      />
      {timesheet ? <Summary timesheet={timesheet} /> : <NoData style={styles.gone}>{t('labels.noData')}</NoData>}
    </SafeScreenContainer>
  );
}

function Summary({ timesheet }: { timesheet: Timesheet }) {
  const { t } = useIntl();
  const { getWorkTypeName } = useWorkTypeNameGetter();
  const { startTime, workLogs, comment } = timesheet;
  const fieldMap = useNamedFields(timesheet.fields ?? []);
  const fields = (timesheet.fields ?? []).flatMap(({ id }) => fieldMap[id] ?? []);
  return (
    <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
      <DateSummary label={t('timesheets.timesheetSummary.date')} date={startTime} />
      <AccountSummary label={t('timesheets.timesheetSummary.employee')} account={toPerson(getWorker(timesheet))} />
      <Divider />
      <SummaryWrapper label={t('timesheets.timesheetSummary.duration')}>
        <Duration timesheet={timesheet} />
      </SummaryWrapper>
      {!!workLogs?.length && (
        <SummaryWrapper label={t('timesheets.timesheetSummary.workLog')}>
          <SummaryText>{workLogs.map(({ workType }) => getWorkTypeName(workType)).join(', ')}</SummaryText>
        </SummaryWrapper>
      )}
      <Divider />
      {fields.length > 0 && (
        <>
          <FieldsSummary fields={fields} />
          <Divider />
        </>
      )}
      <SummaryWrapper label={t('timesheets.timesheetSummary.comment')}>
        <SummaryText>{comment || t('timesheets.timesheetSummary.noData')}</SummaryText>
      </SummaryWrapper>
    </ScrollView>
  );
}

/** "8h 0m (08:00 – 16:30)": what counts, and when it was */
function Duration({ timesheet: { startTime, endTime } }: { timesheet: Timesheet }) {
  const { t, format } = useIntl();
  const formatDuration = useDurationFormatter();
  const withoutLunch = useSubtractLunch();
  if (!endTime) return <SummaryText>{t('timesheets.timesheetSummary.notClockedOut')}</SummaryText>;
  const worked = formatDuration(withoutLunch(getMinutes({ startTime, endTime })), true);
  const times = [startTime, endTime].map((time) => format(dateFromApiFormat(time), getTimeFormat()));
  return <SummaryText>{`${worked} (${times.join(' – ')})`}</SummaryText>;
}

const styles = StyleSheet.create({ content: { paddingVertical: 8 }, gone: { flex: 1 } });
