type Assigned = { assignedAccount?: { assignedAccountId?: string | null } | null };

/** An assignee's `id` belongs to the assignment; `assignedAccountId` tells who he is. */
export const isAssignedTo = (job: Assigned, accountId: string): boolean =>
  job.assignedAccount?.assignedAccountId === accountId;
