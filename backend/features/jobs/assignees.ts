import type { Store } from '../../store/store';
import { JOBS } from './records';

/** Whoever leaves the farm, or everything, no longer does what he was to do there: others can take it. */
export function releaseJobs(store: Store, accountId: string, ofFarm?: { farmId: string }): void {
  for (const { id, jobStatus } of store.find(JOBS, { ...ofFarm, assignedAccountId: accountId }))
    if (jobStatus !== 'COMPLETED') store.change(JOBS, id, { assignedAccountId: null, releasedById: accountId });
}

/** Whoever is taken back, or only gets another role, has his jobs again, but for those that others have taken. */
export function resumeJobs(store: Store, accountId: string, farmId: string): void {
  for (const { id, jobStatus, assignedAccountId } of store.find(JOBS, { farmId, releasedById: accountId }))
    if (jobStatus !== 'COMPLETED' && !assignedAccountId)
      store.change(JOBS, id, { assignedAccountId: accountId, releasedById: null });
}
