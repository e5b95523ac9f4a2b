type Assigned = { assignedAccount?: { assignedAccountId?: string | null } | null };
export type WithDriver = Assigned & { equipment?: object | null };

/** An assignee's `id` belongs to the assignment; `assignedAccountId` tells who he is. */
export const isAssignedTo = (job: Assigned, accountId: string): boolean =>
  job.assignedAccount?.assignedAccountId === accountId;

/** Who drives the job, and what with. Nobody assigned: whoever asks. */
export function getJobDriverInfo<Job extends WithDriver>(job: Job | null | undefined, userId: string) {
  const assignedAccount = job?.assignedAccount as Job['assignedAccount'] | undefined;
  return {
    assignedAccount,
    assignedAccountId: assignedAccount?.assignedAccountId || userId,
    equipment: (job?.equipment ?? null) as NonNullable<Job['equipment']> | null,
    isCurrentUserAssigned: !!job && isAssignedTo(job, userId),
  };
}
