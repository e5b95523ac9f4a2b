import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobRunStatusEnum, JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { useAskToComplete } from '@/farm/jobBlocks/useAskToComplete';
import { useCompleteAsShown, useRefusePlanChange } from '@/farm/jobBlocks/useCompleteAsShown';
import { useCountActiveJobs } from '@/farm/jobRun/activeJobs';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { JobTracks } from '@/farm/jobRun/trackingState';
import { useUpdateJob } from '@/farm/jobs/changes';
import { type Job, useJobDriver } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { asSeen, findPressedStatus, press, useRunPresses } from '@/farm/jobs/presses';
import { toDayKey } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { useAppNavigation } from '@/ui/navigation';

/** Other jobs may go on meanwhile: only this one is no longer recorded. */
function stopRecording(jobId: string): void {
  const { currentJobData, clearCurrentJobData } = useJobTrackingStore.getState();
  if (currentJobData.jobId === jobId) clearCurrentJobData();
}

const BEGUN: JobStatusEnum[] = [JobStatusEnum.InProgress, JobStatusEnum.Paused];

type Sources = {
  /** The job and its tracks as they are now: it may have been run since the page was opened. */
  readJob: () => Promise<Job | null>;
  readTracks: () => Promise<JobTracks>;
  getTimes: (job: Job, tracks: JobTracks) => Api.JobUpdateInput;
};

/** Completes a job that was run elsewhere, or not at all. A sowing waits for other work on its field. */
export function useCompleteJob(job: Job, { readJob, readTracks, getTimes }: Sources) {
  const navigation = useAppNavigation();
  const handleError = useApiErrorHandler();
  const farm = useLocation();
  const { assignedAccountId: driverId, isCurrentUserAssigned } = useJobDriver(job);
  const countActiveJobs = useCountActiveJobs(job);
  const completeAsShown = useCompleteAsShown(readJob);
  const refusePlanChange = useRefusePlanChange();
  const updateJob = useUpdateJob();
  const ask = useAskToComplete();
  const checking = useSave();
  const completing = useSave();
  const [activeJobsCount, setActiveJobsCount] = useState(0);

  /** When the work was over, where that was not today: what has rested since this morning may go on while we ask. */
  const getEarlierEnd = (latest: Job, tracks: JobTracks) => {
    const { completedDate } = JOB_TYPES[job.jobType].hasStartTime ? getTimes(latest, tracks) : {};
    return completedDate && toDayKey(completedDate) < toDayKey(getNow()) ? completedDate : undefined;
  };
  const saveTimes = async (latest: Job) => {
    if (JOB_TYPES[job.jobType].hasStartTime)
      await updateJob({ jobId: job.id, input: getTimes(latest, await readTracks()) });
  };
  const complete = (shown: Job, tracks: JobTracks) =>
    completing.save(
      async (key) => {
        const latest = await completeAsShown(shown, driverId, key, (one) => getEarlierEnd(one, tracks));
        if (!latest) return false;
        stopRecording(job.id);
        await saveTimes(latest).catch((error: unknown) => handleError(error, 'errors.updateJob.message'));
        return true;
      },
      'errors.completeJob.message',
      (isDone) => isDone && navigation.navigate('Jobs', { filters: {} }),
    );
  /** Of a job that nobody has begun: what was run has its own times. */
  const getRecordedDay = (latest: Job | null, tracks: JobTracks) =>
    latest?.jobStatus === JobStatusEnum.NotStarted ? toDayKey(getEarlierEnd(latest, tracks) ?? getNow()) : undefined;
  const readAll = () => Promise.all([countActiveJobs(), readJob(), readTracks()]);
  /** Nothing in a dead spot where he ends what he has begun himself: that holds at the press, as on the run screen. */
  const readUnlessOwn = async () => {
    if (findPressedStatus(useRunPresses.getState(), job.id)) return undefined; // the server has yet to hear of his run
    return readAll().catch((error: unknown) => {
      const isOwn = isCurrentUserAssigned && BEGUN.includes(job.jobStatus);
      if (!isOwn || CombinedGraphQLErrors.is(error)) throw error;
    });
  };
  const end = () => {
    press({ ...asSeen(farm, job), status: JobRunStatusEnum.Completed });
    stopRecording(job.id);
    navigation.navigate('Jobs', { filters: {} });
  };
  return {
    activeJobsCount,
    forgetActiveJobs: () => setActiveJobsCount(0),
    completeJob: () =>
      void checking.save(
        async () => {
          const found = await readUnlessOwn();
          const latest = found?.[1];
          if (latest) refusePlanChange(job, latest); // the page shows the new plan by now
          return found;
        },
        job.jobType === JobTypeEnum.SowPlant ? 'errors.fetchActiveJobs.message' : 'errors.completeJob.message',
        (found) => {
          if (!found) return ask(job, end);
          const [count, latest, tracks] = found;
          const shown = latest ?? job;
          if (count > 0) setActiveJobsCount(count);
          else
            ask(
              shown,
              () => void complete(shown, tracks),
              tracks.runStatusHistory ?? [],
              getRecordedDay(latest, tracks),
            );
        },
      ),
  };
}
