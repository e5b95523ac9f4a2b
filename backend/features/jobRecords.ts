import type { JobStatusEnum, JobTypeEnum } from '../schema/types';
import { kind, type Store } from '../store/store';

export interface JobRecord {
  farmId: string;
  jobType: JobTypeEnum;
  jobStatus: JobStatusEnum;
  fieldIds: string[];
  authorId: string;
  assignedAccountId?: string | null;
  /** The job's own copy of a machine; `equipmentId` names the farm's. */
  equipment?: { equipmentId?: string | null } | null;
  dueDate?: string | null;
  completedDate?: string | null;
}

export const JOBS = kind<JobRecord>('job');

const ACTIVE: JobStatusEnum[] = ['IN_PROGRESS', 'PAUSED'];

export const hasActiveJob = (store: Store, field: { id: string; farmId: string }) =>
  store
    .find(JOBS, { farmId: field.farmId })
    .some(({ jobStatus, fieldIds }) => ACTIVE.includes(jobStatus) && fieldIds.includes(field.id));
