import { useState } from 'react';
import { useUserData } from '@/core/currentFarm';
import { OvertakenError, useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useProfile } from '@/core/profile';
import { TYPENAME_ACCOUNT } from '@/core/schema/typenames';
import { chooseOnly, isAlone, isTicked } from '@/farm/teams/choice';
import { useTeamsData, useTimesheetEmployees } from '@/farm/teams/data';
import type { WorkerRef } from '@/farm/teams/people';
import { WorkerList } from '@/farm/teams/WorkerList';
import type { ClockIn } from '@/farm/timesheets/clockIns';
import { type Timesheet, useClockOutTimesheets } from '@/farm/timesheets/data';
import { toMinute } from '@/farm/timesheets/days';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { getWorkerRef, isSameWorker } from '@/farm/timesheets/worker';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { useAppNavigation } from '@/ui/navigation';
import { makeClosings, makeTimesheetInputs, type WorkDraft } from './inputs';
import { proposeEnd } from './times';
import { OnlyWorker } from './OnlyWorker';
import { TimesheetForm } from './TimesheetForm';
import { useWorkForm } from './useWorkForm';

/** Whoever clocks out ends now. */
const getFirstDraft = ({ startTime, comment }: ClockIn): WorkDraft => ({
  startTime: toMinute(startTime),
  endTime: proposeEnd(startTime, getNow()),
  comment: comment ?? '',
  fieldIds: [],
});

type ClockOutFormProps = {
  /** The earliest first: the form opens with its start. */
  clockIns: readonly ClockIn[];
  /** The only one, with the name of whose it is */
  timesheet?: Timesheet;
};

/** Gives the hours of those who are clocked in their end, and tells what they were spent on. */
export function ClockOutForm({ clockIns, timesheet }: ClockOutFormProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { isManager } = useUserData();
  const { id: userId } = useProfile();
  const [first] = useState(() => getFirstDraft(clockIns[0]!));
  const { values: choice, setValues: setChoice, save } = useNewRecord(() => chooseOnly(clockIns.map(getWorkerRef)));
  const jobsOf = (isManager && timesheet?.teamLead?.id) || userId;
  const { setDay: _, ...work } = useWorkForm(first, isAlone(choice, jobsOf), jobsOf);
  const { values } = work.form;

  const { memberMap } = useTeamsData();
  const employees = useTimesheetEmployees(false, isManager);
  /** Nobody is clocked out unseen: some have left their team since. */
  const isListed = ({ __typename, id }: WorkerRef) =>
    __typename === TYPENAME_ACCOUNT ? employees.some((employee) => employee.id === id) : memberMap.has(id);
  const chosen = clockIns.filter((clockIn) => {
    const worker = getWorkerRef(clockIn);
    return timesheet || (isTicked(choice, worker) && isListed(worker));
  });
  const people = makeClosings(chosen, values, first);
  const inputs = makeTimesheetInputs(people, values, work.work.divide, useSubtractLunch());

  const clockOut = useClockOutTimesheets();
  const handleError = useApiErrorHandler();
  const send = (input: NonNullable<typeof inputs>) =>
    save(
      async (key) => {
        const written = await clockOut({ input }, key);
        const others = written.filter(({ closedById }) => closedById !== userId);
        // His end holds, and what was entered here is not lost unseen.
        if (others.length === written.length) throw new OvertakenError();
        return others.length > 0;
      },
      'errors.clockOutTimesheet.message',
      (isOvertaken) => {
        navigation.popToTop(); // all others are clocked out: another press would only fail again
        if (isOvertaken) handleError(new OvertakenError(), 'errors.clockOutTimesheet.message');
      },
    );
  return (
    <TimesheetForm
      {...work}
      title={t('timesheets.submitTimesheet.clockOutTitle')}
      action={{ label: t('labels.submit'), onPress: inputs ? () => send(inputs) : undefined }}
      isEndTooEarly={people.some(({ startTime }) => values.endTime && startTime && startTime >= values.endTime)}
      people={
        timesheet ? (
          <OnlyWorker timesheet={timesheet} />
        ) : (
          <WorkerList
            choice={choice}
            onChange={setChoice}
            teamPickerLabel={t('timesheets.submitTimesheet.teamPicker.label')}
            pickerTitle={t('timesheets.submitTimesheet.teamPicker.title')}
            teamPickerDisabled
            isMissing={people.length === 0}
            shouldIgnoreWorker={(worker) => !clockIns.some((clockIn) => isSameWorker(getWorkerRef(clockIn), worker))}
            ignoreText={t('timesheets.submitTimesheet.teamPicker.notClockedIn')}
            onlyOwnTeams={clockIns.every(({ teamLead }) => teamLead?.id === userId)}
            showAllEmployees={isManager}
          />
        )
      }
    />
  );
}
