import type * as Api from '@/core/graphql/api';
import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { isAssignedTo } from '@/farm/jobs/assignee';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { DEFAULT_SOW_PLANT_EDITABILITY, type SowPlantEditability } from '@/farm/jobs/sowPlantDates';

const { Draft, NotStarted, Completed, Canceled } = JobStatusEnum;

type JudgedJob = Pick<Api.JobFragment, 'jobType' | 'jobStatus' | 'author' | 'assignedAccount' | 'review'>;

export type Viewer = { id: string; canManageFarm: boolean; isAdvisor: boolean };

type Circumstances = {
  /** Known to those who manage the farm */
  isAuthorAdvisor?: boolean;
  /** Of a sowing that is done */
  editability?: SowPlantEditability;
};

/** What somebody may see of a job, and do with it */
export function getRights(
  job: JudgedJob,
  { id, canManageFarm, isAdvisor }: Viewer,
  { isAuthorAdvisor = false, editability = DEFAULT_SOW_PLANT_EDITABILITY }: Circumstances = {},
) {
  const { jobType, jobStatus } = job;
  const isCustom = jobType === JobTypeEnum.Custom;
  const isSown = jobType === JobTypeEnum.SowPlant && jobStatus === Completed;
  const isAssignee = isAssignedTo(job, id);
  const isAuthor = job.author?.id === id;
  const isReviewer = job.review?.reviewer?.id === id;
  const isParticipant = isAssignee || isAuthor || canManageFarm;
  // An advisor's own work is his to plan.
  const canChange = canManageFarm && jobStatus !== Draft && !(isCustom && isAuthorAdvisor);
  const isOwnWork = isAdvisor && isCustom && isAuthor && isAssignee;
  const isForAdvisors = !JOB_TYPES[jobType].isRecommended; // they plan and do these by themselves
  const canDelete = isSown ? editability.canDelete : jobStatus === NotStarted || jobStatus === Completed;
  return {
    canManageFarm,
    isAdvisor,
    isAuthor,
    isReviewer,
    isParticipant,
    isOwnWork,
    canSeeComments: isParticipant || isReviewer,
    /** What the job consists of. A sowing that is done has become the field. */
    canEdit: canChange && !isSown,
    /** When it is done */
    canEditDates: isSown ? canChange && editability.canEdit : canChange || isOwnWork,
    canDuplicate: (canChange || isOwnWork) && JOB_TYPES[jobType].canBeDuplicated,
    canDelete: canChange && canDelete,
    /** Starts, completes, accepts and declines */
    canAct: jobStatus !== Completed && jobStatus !== Canceled && (!isAdvisor || (isAssignee && isForAdvisors)),
  };
}

export type Rights = ReturnType<typeof getRights>;
