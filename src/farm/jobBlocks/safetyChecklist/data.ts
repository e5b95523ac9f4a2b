import type * as Api from '@/core/graphql/api';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { JobStatusEnum } from '@/core/schema/enums';
import { useUpdateJobSafetyChecklistMutation } from '../../jobs/changes';
import { useJobDriver } from '../../jobs/data';
import { JOB_TYPES } from '../../jobs/jobTypes';
import { AGREED, useRunPresses } from '../../jobs/presses';
import { AGREE_SAFETY_INPUT, getIsAllSafetyCheckListChecked } from './checklist';

/** Whoever does the job is asked once, before he first starts it. */
export function useShouldUserAgreeWithJobSafetyChecklist(job: Api.JobFragment): boolean {
  const { isCurrentUserAssigned } = useJobDriver(job);
  const hasAgreed = useRunPresses(({ waiting }) =>
    waiting.some(({ jobId, status }) => jobId === job.id && status === AGREED),
  );
  return (
    JOB_TYPES[job.jobType].hasSafetyChecklist &&
    isCurrentUserAssigned &&
    job.jobStatus !== JobStatusEnum.Draft &&
    !hasAgreed &&
    !getIsAllSafetyCheckListChecked(job.safetyChecklist)
  );
}

/** Gives the function that records the agreement. It answers whether that worked, and tells the user if not. */
export function useAgreeWithJobSafetyChecklist() {
  const updateChecklist = useUpdateJobSafetyChecklistMutation();
  const handleError = useApiErrorHandler();
  return async (jobId: string): Promise<boolean> => {
    try {
      await updateChecklist({ jobId, input: AGREE_SAFETY_INPUT });
      return true;
    } catch (error) {
      handleError(error, 'errors.updateJobSafetyChecklist.message');
      return false;
    }
  };
}
