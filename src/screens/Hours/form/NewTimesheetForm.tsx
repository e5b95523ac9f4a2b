import { useUserData } from '@/core/currentFarm';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useProfile } from '@/core/profile';
import { getChosenWorkers, isAlone, NOBODY } from '@/farm/teams/choice';
import { useTeamsData } from '@/farm/teams/data';
import type { WorkerRef } from '@/farm/teams/people';
import { WorkerList } from '@/farm/teams/WorkerList';
import { useClockInsForDate } from '@/farm/timesheets/clockIns';
import { useSubmitTimesheets } from '@/farm/timesheets/data';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { isClockedIn } from '@/farm/timesheets/worker';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, isSameDay } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useAppNavigation } from '@/ui/navigation';
import { makeTimesheetInputs } from './inputs';
import { TimesheetForm } from './TimesheetForm';
import { useWorkForm } from './useWorkForm';

/** Enters work that is done already. */
export function NewTimesheetForm() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { isManager } = useUserData();
  const { id: userId } = useProfile();
  const { values: choice, setValues: setChoice, save } = useNewRecord(NOBODY);
  const { setDay, ...work } = useWorkForm({ comment: '', fieldIds: [] }, isAlone(choice, userId));
  const clockIns = useClockInsForDate(dayFromApiFormat(work.day), {
    includeDayBefore: isSameDay(work.day, useCurrentDate()),
  });
  const isIgnored = (worker: WorkerRef) => isClockedIn(clockIns, worker);
  const people = getChosenWorkers(choice, useTeamsData().teams, isIgnored);
  const inputs = makeTimesheetInputs(people, work.form.values, work.work.divide, useSubtractLunch());

  const submit = useSubmitTimesheets();
  const send = (input: NonNullable<typeof inputs>) =>
    save(
      (key) => submit({ input }, key),
      'errors.submitTimesheet.message',
      () => navigation.popToTop(),
    );
  return (
    <TimesheetForm
      {...work}
      title={t('timesheets.submitTimesheet.title')}
      action={{ label: t('labels.submit'), onPress: inputs ? () => send(inputs) : undefined }}
      setDay={setDay}
      people={
        <WorkerList
          isMissing={people.length === 0}
          choice={choice}
          onChange={setChoice}
          teamPickerLabel={t('timesheets.submitTimesheet.teamPicker.label')}
          pickerTitle={t('timesheets.submitTimesheet.teamPicker.title')}
          shouldIgnoreWorker={isIgnored}
          ignoreText={t('timesheets.submitTimesheet.teamPicker.notClockedOut')}
          showAllEmployees={isManager}
        />
      }
    />
  );
}
