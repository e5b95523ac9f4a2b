import { JobStatusEnum } from '@/core/schema/enums';

/** As the dictionary has them under "jobs.jobSummary.buttons." */
type ButtonName = 'decline' | 'accept' | 'completeJob' | 'startNow' | 'resumeNow' | 'viewProgress';

/** On the left what ends the matter, on the right what most people want */
export function getButtons(jobStatus: JobStatusEnum, isAssignee: boolean): [left: ButtonName, right: ButtonName] {
  if (jobStatus === JobStatusEnum.Draft) return ['decline', 'accept'];
  if (!isAssignee) return ['completeJob', 'viewProgress'];
  return ['completeJob', jobStatus === JobStatusEnum.InProgress ? 'resumeNow' : 'startNow'];
}
