import { useUserData } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { type Timesheet, useEditSubmittedTimesheets, useReadTimesheet } from '@/farm/timesheets/data';
import { toMinute } from '@/farm/timesheets/days';
import { useSubtractLunch } from '@/farm/timesheets/settings';
import { makeWorkLogInput, type SavedWorkLog, type WorkLogChoice } from '@/farm/timesheets/workLogs';
import { translatedToRealWorkType } from '@/farm/timesheets/workTypes';
import { useIntl } from '@/i18n';
import { toDayKey } from '@/lib/dates';
import { noop } from '@/lib/values';
import { useKeptState } from '@/ui/forms/keptForms';
import type { ScreenProps } from '@/ui/navigation';
import { makeTimesheetInputs, type WorkDraft } from './inputs';
import { OnlyWorker } from './OnlyWorker';
import { TimesheetForm } from './TimesheetForm';
import { useAddJobFields } from './useAddJobFields';
import { useWorkLogs } from './useWorkLogs';

/** `work` names what was worked on, to tell whether somebody else has changed that meanwhile. */
type EditedTimesheet = WorkDraft & { work: string };

const describeWork = (workLogs: readonly Pick<SavedWorkLog, 'workType' | 'jobId'>[]) =>
  workLogs
    .map(({ workType, jobId }) => jobId ?? translatedToRealWorkType(workType))
    .sort()
    .join();

const getSaved = ({ workLogs }: Timesheet): SavedWorkLog[] => makeWorkLogInput(workLogs ?? []);

const toValues = (timesheet: Timesheet): EditedTimesheet => ({
  startTime: toMinute(timesheet.startTime),
  endTime: timesheet.endTime ? toMinute(timesheet.endTime) : undefined,
  comment: timesheet.comment ?? '',
  fieldIds: timesheet.fields?.map(({ id }) => id) ?? [],
  areFieldsGone: timesheet.fields?.length === 0,
  work: describeWork(getSaved(timesheet)),
});

/** Corrects hours that were entered. */
export function EditTimesheetScreen({ navigation, route }: ScreenProps<'EditTimesheet'>) {
  const { t } = useIntl();
  const { isManager } = useUserData();
  const readTimesheet = useReadTimesheet();
  const { timesheet } = route.params;
  const { item, values, change, saveLatest } = useEditedRecord(timesheet, () => readTimesheet(timesheet.id), toValues);

  const saved = getSaved(item);
  const day = toDayKey(values.startTime!);
  const [choice, setChoice] = useKeptState<WorkLogChoice | undefined>('workLogs', undefined);
  const work = useWorkLogs({
    ...values,
    day,
    choice,
    saved,
    assignedAccountId: isManager ? item.teamLead?.id : undefined,
  });
  const setWorkLogs = (chosen: WorkLogChoice | undefined) => {
    setChoice(chosen);
    const isChosen = ({ internalId }: { internalId: string }) => chosen?.ids.includes(internalId);
    change({ work: describeWork(chosen ? work.options.filter(isChosen) : saved) });
  };
  // Fields that the timesheet lacks although its jobs were there have been taken out on purpose.
  const newEntries = work.entries.filter(({ jobId }) => !saved.some((log) => log.jobId === jobId));
  useAddJobFields(newEntries, values.fieldIds, (fieldIds) => change({ fieldIds }));

  const withoutLunch = useSubtractLunch();
  /** Work logs keep their minutes, such as those of one half of a night shift, until time or work are others. */
  const makeInputs = (edited: EditedTimesheet, latest: Timesheet) => {
    const { startTime, endTime } = toValues(latest);
    const isAsStored = !choice && edited.startTime === startTime && edited.endTime === endTime;
    const stored = getSaved(latest);
    return makeTimesheetInputs(
      [{ id: latest.id, teamLeadId: latest.teamLead?.id ?? '' }],
      edited,
      isAsStored ? () => stored : work.getDivision(stored).divide,
      withoutLunch,
    );
  };
  const { save } = useSave();
  const edit = useEditSubmittedTimesheets();
  const submit = () =>
    save(
      () => saveLatest((latestValues, latest) => edit({ input: makeInputs(latestValues, latest)! })),
      'errors.editClockOutTimesheets.message',
      () => navigation.goBack(),
    );
  return (
    <TimesheetForm
      modal
      title={t('timesheets.submitTimesheet.editTitle')}
      action={{ label: t('labels.save'), onPress: makeInputs(values, item) ? submit : undefined }}
      day={day}
      setDay={noop} // it follows from the start
      form={{ values, change }}
      work={work}
      setWorkLogs={setWorkLogs}
      edited={item}
      people={<OnlyWorker timesheet={item} />}
    />
  );
}
