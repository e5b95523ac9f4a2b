import type { JobDraft } from '@/farm/jobDraft/types';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';

/** What decides about the blocks and buttons of the preview */
export type PreviewFacts = {
  isPastJob: boolean;
  isTodaysJob: boolean;
  isFutureJob: boolean;
  /** An advisor's word to the farm, which decides about people and machines by itself */
  isJobRecommendation: boolean;
  isCurrentUserAssigned: boolean;
};

type Viewer = { today: string; userId: string; isAdvisor: boolean };

export const getPreviewFacts = (
  { dueDate, jobType, assignedAccount }: Pick<JobDraft, 'dueDate' | 'jobType' | 'assignedAccount'>,
  { today, userId, isAdvisor }: Viewer,
): PreviewFacts => ({
  isPastJob: dueDate < today,
  isTodaysJob: dueDate === today,
  isFutureJob: dueDate > today,
  isJobRecommendation: isAdvisor && JOB_TYPES[jobType].isRecommended,
  isCurrentUserAssigned: assignedAccount?.assignedAccountId === userId,
});
