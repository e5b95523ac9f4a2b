import { useState } from 'react';
import { useUserData } from '@/core/currentFarm';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useProfile } from '@/core/profile';
import { chooseOnly, getOnlyId, isSameWorker, isTicked } from '@/farm/teams/choice';
import { getWorkerName, type WorkerRef } from '@/farm/teams/people';
import { WorkerList } from '@/farm/teams/WorkerList';
import { type ClockIn, useOpenClockIns } from '@/farm/timesheets/clockIns';
import { type Timesheet, useClockOutTimesheets } from '@/farm/timesheets/data';
import { toMinute } from '@/farm/timesheets/days';
import { getNow } from '@/lib/farmCalendar';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { getWorker, getWorkerRef } from '@/farm/timesheets/worker';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { showAlert } from '@/platform/alert';
import { useAppNavigation } from '@/ui/navigation';
import { useNamedOverlaps } from '../useNamedOverlaps';
import { useTellDone } from '../useTellDone';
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
  const { t, format } = useIntl();
  const navigation = useAppNavigation();
  const { isManager } = useUserData();
  const { id: userId } = useProfile();
  const [first] = useState(() => getFirstDraft(clockIns[0]));
  const { values: choice, setValues: setChoice, save } = useNewRecord(() => chooseOnly(clockIns.map(getWorkerRef)));
  const onlyId = getOnlyId(choice);
  const jobsOf = (isManager && (timesheet?.teamLead?.id ?? onlyId)) || userId;
  const { setDay: _, ...work } = useWorkForm(first, onlyId === jobsOf, jobsOf);
  const { values } = work.form;

  const chosen = clockIns.filter((clockIn) => timesheet || isTicked(choice, getWorkerRef(clockIn)));
  const people = makeClosings(chosen, values, first);
  const inputs = makeTimesheetInputs(people, values, work.work.divide, useSubtractLunch());

  const clockOut = useClockOutTimesheets();
  const tellDone = useTellDone();
  const nameOverlaps = useNamedOverlaps(setChoice, work);
  const send = (input: NonNullable<typeof inputs>) =>
    save(
      async (key) => {
        const written = await nameOverlaps(people.length, () => clockOut({ input }, key));
        const others = written.filter(({ closedById }) => closedById !== userId);
        // His end holds, and what was entered here is not lost unseen.
        if (others.length === written.length) throw new OvertakenError();
        return others.map((other) => getWorkerName(getWorker(other))).join(', ');
      },
      'errors.clockOutTimesheet.message',
      (closedBefore) => {
        navigation.popToTop(); // all others are clocked out: another press would only fail again
        if (closedBefore) showAlert(t('timesheets.clockedOutBefore'), closedBefore);
        else tellDone('clockedOut', people.length, values.endTime!);
      },
    );

  const openClockIns = useOpenClockIns();
  /** Whoever has forgotten it on another day is clocked out with a form of his own. */
  const tellWhyNot = (worker: WorkerRef) => {
    const other = openClockIns.find((clockIn) => isSameWorker(getWorkerRef(clockIn), worker));
    if (!other) return t('timesheets.submitTimesheet.teamPicker.notClockedIn');
    const day = format(dateFromApiFormat(other.startTime), 'LLL d');
    return `${t('timesheets.submitTimesheet.teamPicker.notClockedOut')} · ${day}`;
  };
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
            people={clockIns.map(getWorker)}
            isMissing={people.length === 0}
            shouldIgnoreWorker={(worker) => !clockIns.some((clockIn) => isSameWorker(getWorkerRef(clockIn), worker))}
            tellWhyNot={tellWhyNot}
            onlyOwnTeams={clockIns.every(({ teamLead }) => teamLead?.id === userId)}
            showAllEmployees={isManager}
          />
        )
      }
    />
  );
}
