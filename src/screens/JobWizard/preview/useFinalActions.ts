import { useEffect, useRef, useState } from 'react';
import { useUserData } from '@/core/currentFarm';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { useAskToComplete } from '@/farm/jobBlocks/useAskToComplete';
import { useAgreeWithJobSafetyChecklist } from '@/farm/jobBlocks/safetyChecklist/data';
import { useJobStore } from '@/farm/jobDraft/store';
import { getActiveJobsFilter, useCountActiveJobs } from '@/farm/jobRun/activeJobs';
import {
  useAcceptJob,
  useCreateJob,
  useCreateJobRunWithoutRefill,
  useEditCompletedDate,
  useFinishJobRunWithoutRefill,
  useRecommendJob,
  useRequestJobReview,
  useUpdateJob,
} from '@/farm/jobs/changes';
import { useAddJobNote } from '@/farm/jobs/comments/data';
import { forgetUnsavedPoints } from '@/farm/jobs/points/unsaved';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { showToast } from '@/ui/feedback/ToastLayer';
import { type RouteName, useAppNavigation } from '@/ui/navigation';
import {
  type Calls,
  createAndCompleteJob,
  type Outcome,
  type Plan,
  recommendJob,
  scheduleForLater,
  startNotSavedJob,
} from './finalActions';

/** The server's side of the final actions */
function useCalls(): Calls {
  const handleError = useApiErrorHandler();
  const jobType = useJobStore((draft) => draft.jobType);
  const fields = useJobStore((draft) => draft.fields);
  const createJob = useCreateJob();
  const recommend = useRecommendJob();
  const acceptJob = useAcceptJob();
  const updateJob = useUpdateJob();
  const requestReview = useRequestJobReview();
  const addNote = useAddJobNote();
  const createRun = useCreateJobRunWithoutRefill();
  const finishRun = useFinishJobRunWithoutRefill();
  const editCompletedDate = useEditCompletedDate();
  const countActiveJobs = useCountActiveJobs({ jobType, fields });
  return {
    createJob: (data, key) => createJob({ data }, key),
    recommendJob: (input, key) => recommend({ input }, key),
    acceptJob: (jobId, acceptJobInput) => acceptJob({ jobId, acceptJobInput }),
    updateJob: (jobId, input) => updateJob({ jobId, input }),
    requestReview: (jobId, reviewerId) => requestReview({ jobId, reviewerId }),
    addComment: (jobId, note, key) => addNote({ jobId, input: { note } }, key),
    createRun: (jobId, driverId, key) => createRun({ jobId, driverId }, key),
    finishJob: (jobId) => finishRun({ jobId }),
    editCompletedDate: (jobId, completedDate) => editCompletedDate({ jobId, completedDate }),
    async countActiveJobs() {
      const fieldId = fields[0]?.id;
      if (fieldId && useJobStore.getState().clearFieldId === fieldId) return 0;
      const count = await countActiveJobs();
      if (count === 0) useJobStore.setState({ clearFieldId: fieldId });
      return count;
    },
    agreeToSafetyChecklist: useAgreeWithJobSafetyChecklist(),
    report: handleError,
  };
}

/**
 * The draft is emptied only when the preview is gone: until then it is on screen. By then the store may hold another plan
 * again, under which a message had led to this job.
 */
function useEmptiedDraft() {
  const finished = useRef<RecordKey>(null);
  useEffect(
    () => () => {
      if (!finished.current) return;
      forgetUnsavedPoints(finished.current);
      const { recordKey, resetStore } = useJobStore.getState();
      if (recordKey === finished.current) resetStore();
    },
    [],
  );
  return () => (finished.current = useJobStore.getState().recordKey);
}

/** Makes the job, and leads on to where it is then. */
export function useFinalActions() {
  const { t, format } = useIntl();
  const calls = useCalls();
  const navigation = useAppNavigation();
  const { isSIEXLocation } = useUserData();
  const { id: userId } = useProfile();
  const { save } = useSave();
  const finish = useEmptiedDraft();
  const ask = useAskToComplete();
  /** Found on the field that is to be sown */
  const [activeJobsCount, setActiveJobsCount] = useState(0);

  const follow = (outcome: Outcome) => {
    if (outcome.to === 'preview') return;
    if (outcome.to === 'activeJobs') return setActiveJobsCount(outcome.count);
    finish();
    if (outcome.to === 'jobs') return navigation.navigate('Jobs', { filters: outcome.filters ?? {} });
    const { job } = outcome;
    const onHide = () => navigation.navigate('Fields');
    const [tabs] = navigation.getState().routes;
    const routes: { name: RouteName; params?: object }[] = [
      tabs,
      { name: 'JobSummary', params: { jobId: job.id } },
      ...(outcome.to === 'running' ? [{ name: 'JobRunning' as const, params: { job, onHide } }] : []),
    ];
    navigation.reset({ index: routes.length - 1, routes });
  };
  const run = (action: (plan: Plan) => Promise<Outcome>) => () =>
    void save(
      () => action({ draft: useJobStore.getState(), calls, isSIEXLocation, userId }),
      'errors.createJob.message',
      follow,
    );
  /** The jobs that are left to do don't show it, and last season's changes none of their figures. */
  const register = async (plan: Plan): Promise<Outcome> => {
    const outcome = await createAndCompleteJob(plan);
    const day = format(dayFromApiFormat(plan.draft.dueDate), 'd MMMM yyyy');
    if (outcome.to === 'jobs') showToast(`${t('jobs.jobSummary.completed')} · ${day}`);
    return outcome;
  };
  const planAndShowActiveJobs = async (plan: Plan): Promise<Outcome> => {
    const outcome = await scheduleForLater(plan);
    return outcome.to === 'jobs' ? { ...outcome, filters: getActiveJobsFilter(plan.draft.fields[0]?.id) } : outcome;
  };
  return {
    scheduleForLater: run(scheduleForLater),
    recommendJob: run(recommendJob),
    registerCompleted: run(register),
    completeJob: () => ask(useJobStore.getState(), run(register)),
    startNotSavedJob: (hasAgreedToSafety: boolean) => run((plan) => startNotSavedJob(plan, hasAgreedToSafety))(),
    planAndShowActiveJobs: run(planAndShowActiveJobs),
    activeJobsCount,
    forgetActiveJobs: () => setActiveJobsCount(0),
  };
}
