import { useUserData } from '@/core/currentFarm';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useProfile } from '@/core/profile';
import { getChosenWorkers, getOnlyId, NOBODY } from '@/farm/teams/choice';
import { useTeamsData } from '@/farm/teams/data';
import type { WorkerRef } from '@/farm/teams/people';
import { WorkerList } from '@/farm/teams/WorkerList';
import { useOpenClockIns } from '@/farm/timesheets/clockIns';
import { useSubmitTimesheets } from '@/farm/timesheets/data';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { isClockedIn } from '@/farm/timesheets/worker';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useAppNavigation } from '@/ui/navigation';
import { useNamedOverlaps } from '../useNamedOverlaps';
import { useTellDone } from '../useTellDone';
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
  const onlyId = getOnlyId(choice);
  const jobsOf = (isManager && onlyId) || userId;
  const { setDay, ...work } = useWorkForm({ comment: '', fieldIds: [] }, onlyId === jobsOf, jobsOf);
  const clockIns = useOpenClockIns();
  const now = useCurrentDate();
  const isIgnored = (worker: WorkerRef) => isClockedIn(clockIns, worker, dayFromApiFormat(work.day), now);
  const { teams, loaded } = useTeamsData();
  const people = getChosenWorkers(choice, teams, isIgnored);
  const isCrewToCome = !loaded && choice.teamMemberIds.length > 0; // the form opens again before its teams are read
  const inputs = makeTimesheetInputs(people, work.form.values, work.work.divide, useSubtractLunch());

  const submit = useSubmitTimesheets();
  const tellDone = useTellDone();
  const nameOverlaps = useNamedOverlaps(setChoice, work);
  const send = (input: NonNullable<typeof inputs>) =>
    save(
      (key) => nameOverlaps(people.length, () => submit({ input }, key)),
      'errors.submitTimesheet.message',
      () => {
        tellDone('submitted', people.length, input[0].startTime);
        navigation.popToTop();
      },
    );
  return (
    <TimesheetForm
      {...work}
      title={t('timesheets.submitTimesheet.title')}
      action={{ label: t('labels.submit'), onPress: inputs ? () => send(inputs) : undefined }}
      setDay={setDay}
      people={
        <WorkerList
          isMissing={people.length === 0 || isCrewToCome}
          choice={choice}
          onChange={setChoice}
          teamPickerLabel={t('timesheets.submitTimesheet.teamPicker.label')}
          pickerTitle={t('timesheets.submitTimesheet.teamPicker.title')}
          shouldIgnoreWorker={isIgnored}
          tellWhyNot={() => t('timesheets.submitTimesheet.teamPicker.notClockedOut')}
          showAllEmployees={isManager}
        />
      }
    />
  );
}
