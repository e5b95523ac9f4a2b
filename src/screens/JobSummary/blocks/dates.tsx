import { endOfDay } from 'date-fns/endOfDay';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobStatusEnum } from '@/core/schema/enums';
import { getNow } from '@/lib/farmCalendar';
import { DateSummary, DateTimeSummary } from '@/ui/summary/DateSummary';
import { ConfigureJobDateModal } from '@/farm/jobBlocks/dates/ConfigureJobDateModal';
import { useEditCompletedDate, useUpdateJob } from '@/farm/jobs/changes';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { dateToApiFormat, getNoon, toDayKey } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { DateTimePickerModal } from '@/ui/forms/dateWheel/DateTimePickerModal';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_DANGER } from '@/ui/theme';
import type { Page } from '../page';
import { changeDuration, getDateNote, getDuration, getShownDate, moveStart, moveToDay } from '../times';
import { EditJobDurationModal } from './EditJobDurationModal';
import { StatsSummary } from './StatsSummary';

/** Times hang together: they are made from those that the job has by now, or it would end before it began. */
function useSaveTimes({ id: jobId, jobStatus }: Job) {
  const readJob = useReadJob();
  const updateJob = useUpdateJob();
  const { save } = useSave();
  return (makeTimes: (latest: Job) => Api.JobUpdateInput) => {
    const write = async (latest: Job) => {
      if (latest.jobStatus === JobStatusEnum.Completed && jobStatus !== JobStatusEnum.Completed)
        throw new OvertakenError('errors.jobIsCompleted.message');
      await updateJob({ jobId, input: makeTimes(latest) });
    };
    void save(() => changeLatest(() => readJob(jobId), write), 'errors.updateJob.message');
  };
}

/** The day on which the job was done, or is to be done */
export function DateBlock({ job, isDone, rights, stats, processing }: Page) {
  const { t } = useIntl();
  const now = useCurrentDate();
  const modal = useModalControls();
  const saveTimes = useSaveTimes(job);
  const editCompletedDate = useEditCompletedDate();
  const { save } = useSave();
  const date = getShownDate(job, now);
  const note = getDateNote(job, now);

  const saveDay = (day: string) => {
    if (!isDone) return saveTimes(() => ({ dueDate: day }));
    if (day === toDayKey(date)) return; // the hours are known better than by the day
    if (JOB_TYPES[job.jobType].hasStartTime) return saveTimes((latest) => moveToDay(day, getDuration(latest, stats)));
    const completedDate = dateToApiFormat(getNoon(day));
    void save(() => editCompletedDate({ jobId: job.id, completedDate }), 'errors.editCompletedDate.message');
  };
  return (
    <>
      <DateSummary
        label={t(isDone ? 'jobs.jobSummary.completed' : 'jobs.jobSummary.scheduled')}
        helperText={note && t(`jobs.jobSummary.${note}`)}
        helperTextStyle={{ color: COLOR_DANGER }}
        date={date}
        onEdit={rights.canEditDates ? modal.open : undefined}
        processing={processing}
      />
      <ConfigureJobDateModal
        visible={modal.visible}
        onRequestClose={modal.close}
        date={toDayKey(date)}
        onSave={saveDay}
        jobType={job.jobType}
        jobStatus={job.jobStatus}
        jobId={job.id}
        fieldId={job.fields?.[0]?.id}
      />
    </>
  );
}

/** When the work began. As long as it is not completed, this is only kept for then. */
export function StartBlock({ job, isDone, rights, stats, start, pickStart, processing }: Page) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const now = useCurrentDate();
  const modal = useModalControls();
  const saveTimes = useSaveTimes(job);
  const saveStart = (moment: Date) => {
    modal.close();
    if (moment.getTime() === start?.getTime()) return;
    if (isDone) saveTimes((latest) => moveStart(moment, getDuration(latest, stats), getNow()));
    else pickStart(moment);
  };
  return (
    <>
      <DateTimeSummary
        label={t('jobs.jobSummary.startDate')}
        date={start}
        onEdit={rights.canEditDates ? modal.open : undefined}
        processing={processing}
      />
      <DateTimePickerModal
        visible={modal.visible}
        onRequestClose={modal.close}
        title={t('jobs.jobSummary.selectStartDate')}
        is24Hour={!isImperialUnitSystem}
        datePickerProps={{ date: start, mode: 'datetime', maximumDate: endOfDay(now) }}
        onSubmit={saveStart}
      />
    </>
  );
}

export function StatsBlock({ job, rights, stats, processing }: Page) {
  const modal = useModalControls();
  const saveTimes = useSaveTimes(job);
  const duration = Math.floor(getDuration(job, stats));
  const saveDuration = (seconds: number) => {
    if (seconds !== duration) saveTimes((latest) => changeDuration(latest, seconds, getNow()));
  };
  return (
    <>
      <StatsSummary
        job={job}
        jobStats={stats}
        onEdit={rights.canEdit && stats ? modal.open : undefined}
        processing={processing}
      />
      <EditJobDurationModal
        visible={modal.visible}
        closeJobDurationModal={modal.close}
        duration={duration}
        updateJobDuration={saveDuration}
      />
    </>
  );
}
