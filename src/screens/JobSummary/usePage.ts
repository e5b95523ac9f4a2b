import { useEffect, useRef, useState } from 'react';
import { useLocation, useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum, JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { useDeclineJob } from '@/farm/jobBlocks/useDeclineJob';
import { type Job, useJobAuthor, useOptimizedJobTrack } from '@/farm/jobs/data';
import { useFieldJobsForSowPlant } from '@/farm/jobs/fieldJobs';
import { checkSowPlantEditability } from '@/farm/jobs/sowPlantDates';
import { isSameDay } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { noop } from '@/lib/values';
import { useScreenRest } from '@/ui/savingScreen';
import { useCompleteJob } from './footer/useCompleteJob';
import { useStartJob } from './footer/useStartJob';
import type { Page } from './page';
import { getRights } from './rights';
import { getShownStart, getStats, getWorkingTimes } from './times';
import { type LendJobStore, useJobEditors } from './useJobEditors';

/** Others than farmers and managers don't know the author's role, nor the work after a sowing: they change neither. */
function useRights(job: Job) {
  const viewer = { id: useProfile().id, ...useLocationPermissions(), ...useUserData() };
  const author = useJobAuthor(job);
  const isSown = job.jobType === JobTypeEnum.SowPlant && job.jobStatus === JobStatusEnum.Completed;
  const { jobs, loading, error } = useFieldJobsForSowPlant(isSown ? job.fields?.[0]?.id : undefined);
  const editability =
    isSown && !loading && !error ? checkSowPlantEditability(job.completedDate, jobs, job.id) : undefined;
  const isAuthorAdvisor = author?.accountRole === AccountRoleEnum.Advisor;
  return { author, rights: getRights(job, viewer, { isAuthorAdvisor, editability }) };
}

function useTracks({ id: jobId, jobStatus }: Job) {
  const { trackRaw, runStatusHistory, loading, refetch } = useOptimizedJobTrack(jobId);
  useKeepFresh(refetch); // it may have been run meanwhile
  const readFor = useRef(jobStatus);
  useEffect(() => {
    if (readFor.current === jobStatus) return;
    readFor.current = jobStatus;
    void refetch().catch(noop); // a run that has ended would be counted until now
  }, [jobStatus, refetch]);
  return { trackRaw, runStatusHistory, loading, readTracks: async () => (await refetch()).data?.job ?? {} };
}

/** Everything that the blocks of the summary need, and what its footer does */
export function usePage(job: Job, readJob: () => Promise<Job | null>, lendStore: LendJobStore) {
  const { isImperialUnitSystem } = useLocation();
  const { readTracks, ...tracks } = useTracks(job);
  const [openedAt] = useState(() => getNow());
  const now = useCurrentDate();
  const [pickedStart, pickStart] = useState<Date>();
  /** A page may stay open overnight: what nobody has dated is done today. */
  const getToday = (moment = getNow()) => (isSameDay(openedAt, moment) ? openedAt : moment);
  const page: Page = {
    job,
    isDone: job.jobStatus === JobStatusEnum.Completed,
    ...useRights(job),
    tracks,
    stats: getStats(tracks, isImperialUnitSystem),
    start: getShownStart(job, getToday(now), pickedStart),
    pickStart,
    editors: useJobEditors(job, readJob, lendStore),
    readJob,
    processing: useScreenRest(),
  };
  const completion = useCompleteJob(job, {
    readJob,
    readTracks,
    getTimes: (latest, latestTracks) =>
      getWorkingTimes(latest, latestTracks, getShownStart(latest, getToday(), pickedStart) ?? getToday(), getNow()),
  });
  return { page, ...completion, startJob: useStartJob(job), declineJob: useDeclineJob(job, readJob) };
}
