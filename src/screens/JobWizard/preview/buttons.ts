import { JobTypeEnum } from '@/core/schema/enums';
import type { PreviewFacts } from './facts';

/** As the dictionary has them under "jobs.jobSummary.buttons." */
export type ButtonName =
  'registerCompleted' | 'sendToFarmer' | 'saveJob' | 'completeJob' | 'planJob' | 'startNow' | 'delegateJob';

/** What can become of the job, from left to right. The last one is what most people want. */
export function getButtons(jobType: JobTypeEnum, facts: PreviewFacts): ButtonName[] {
  const { isPastJob, isTodaysJob, isJobRecommendation, isCurrentUserAssigned } = facts;
  if (isPastJob) return ['registerCompleted'];
  if (isJobRecommendation) return ['sendToFarmer'];
  if (jobType === JobTypeEnum.Fertigate) return ['saveJob'];
  if (!isCurrentUserAssigned) return isTodaysJob ? ['completeJob', 'delegateJob'] : ['delegateJob'];
  return isTodaysJob ? ['completeJob', 'planJob', 'startNow'] : ['planJob'];
}
