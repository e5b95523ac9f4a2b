import { useState } from 'react';
import { endOfDay } from 'date-fns/endOfDay';
import { useLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { getNow } from '@/lib/farmCalendar';
import { DateSummary, DateTimeSummary } from '@/ui/summary/DateSummary';
import { ConfigureJobDateModal } from '@/farm/jobBlocks/dates/ConfigureJobDateModal';
import { useEditCompletedDate, useUpdateJob } from '@/farm/jobs/changes';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { makeJobSave } from '@/farm/jobs/edits';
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

/**
 * Saves one of the times that a job was `shown` with. They hang together: the others are made from those that it has by now,
 * or it would end before it began.
 */
function useSaveTime() {
  const readJob = useReadJob();
  const { save } = useSave();
  return <Time extends object>(
    shown: Job,
    getTime: (job: Job) => Time,
    picked: Time,
    write: (latest: Job) => Promise<unknown>,
  ) => {
    const saveJob = makeJobSave(shown, getTime(shown), {
      readJob: () => readJob(shown.id),
      toInput: getTime,
      write: (_, latest) => write(latest),
    });
    void save(() => saveJob(picked), 'errors.updateJob.message');
  };
}

/** A dialog that goes on showing the job as it was opened with it */
function useJobDialog(job: Job) {
  const modal = useModalControls();
  const [shown, setShown] = useState(job);
  const open = () => {
    setShown(job);
    modal.open();
  };
  return { ...modal, shown, open };
}

/** The day on which the job was done, or is to be done */
export function DateBlock({ job, isDone, rights, stats, processing }: Page) {
  const { t } = useIntl();
  const now = useCurrentDate();
  const modal = useJobDialog(job);
  const saveTime = useSaveTime();
  const updateJob = useUpdateJob();
  const editCompletedDate = useEditCompletedDate();
  const date = getShownDate(job, now);
  const note = getDateNote(job, now);

  const jobId = job.id;
  const plan = (dueDate: string) =>
    saveTime(
      modal.shown,
      (one) => ({ dueDate: one.dueDate }),
      { dueDate },
      () => updateJob({ jobId, input: { dueDate } }),
    );
  /** On the same day nothing changes: the hours are known better than by the day. */
  const correct = (day: string) =>
    saveTime(
      modal.shown,
      (one) => ({ day: toDayKey(getShownDate(one, now)) }),
      { day },
      (latest) =>
        JOB_TYPES[job.jobType].hasStartTime
          ? updateJob({ jobId, input: moveToDay(day, getDuration(latest, stats)) })
          : editCompletedDate({ jobId, completedDate: dateToApiFormat(getNoon(day)) }),
    );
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
        date={toDayKey(getShownDate(modal.shown, now))}
        onSave={isDone ? correct : plan}
        jobType={job.jobType}
        jobStatus={job.jobStatus}
        jobId={jobId}
        fieldId={job.fields?.[0]?.id}
      />
    </>
  );
}

/** When the work began. As long as it is not completed, this is only kept for then. */
export function StartBlock({ job, isDone, rights, tracks, start, pickStart, processing }: Page) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const now = useCurrentDate();
  const modal = useJobDialog(job);
  const saveTime = useSaveTime();
  const updateJob = useUpdateJob();
  const saveStart = (moment: Date) => {
    modal.close();
    if (moment.getTime() === start?.getTime()) return;
    if (!isDone) return pickStart(moment);
    saveTime(
      modal.shown,
      ({ startDate }) => ({ startDate }),
      { startDate: dateToApiFormat(moment) },
      (latest) => updateJob({ jobId: job.id, input: moveStart(latest, tracks, moment, getNow()) }),
    );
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

export function StatsBlock({ job, rights, tracks, stats, processing }: Page) {
  const modal = useJobDialog(job);
  const saveTime = useSaveTime();
  const updateJob = useUpdateJob();
  const getSeconds = (one: Job) => Math.floor(getDuration(one, stats));
  const saveDuration = (seconds: number) =>
    saveTime(
      modal.shown,
      (one) => ({ seconds: getSeconds(one) }),
      { seconds },
      (latest) => updateJob({ jobId: job.id, input: changeDuration(latest, tracks, seconds, getNow()) }),
    );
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
        duration={getSeconds(job)}
        updateJobDuration={saveDuration}
      />
    </>
  );
}
