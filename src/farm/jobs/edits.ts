import { changeLatest } from '@/core/graphql/changeLatest';
import { startEdits } from '@/core/graphql/startEdits';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { JobStatusEnum } from '@/core/schema/enums';
import type { Job } from './data';

/** The record tells what was really done, not what was planned by somebody who did not know it yet. */
export function refuseIfDoneSince(opened: Pick<Job, 'jobStatus'>, latest: Pick<Job, 'jobStatus'>): void {
  if (latest.jobStatus === JobStatusEnum.Completed && opened.jobStatus !== JobStatusEnum.Completed)
    throw new OvertakenError('errors.jobIsCompleted.message');
}

type JobAccess<Values extends object> = {
  readJob: () => Promise<Job | null>;
  toInput: (job: Job) => Values;
  write: (input: Partial<Values>, latest: Job) => Promise<unknown>;
};

/** Gives what sends the changes of the job as it was opened. Somebody else may have changed it meanwhile. */
export function makeJobSave<Values extends object>(
  job: Job,
  opened: Values,
  { readJob, toInput, write }: JobAccess<Values>,
) {
  const getChanges = startEdits(opened);
  return (edited: Partial<Values>): Promise<void> =>
    changeLatest(readJob, async (latest) => {
      refuseIfDoneSince(job, latest);
      const changes = getChanges(edited, toInput(latest));
      if (Object.keys(changes).length > 0) await write(changes, latest);
    });
}
