import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { type Edits, isContested, merge } from '@/core/graphql/merge';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { JobStatusEnum } from '@/core/schema/enums';
import type { Job } from './data';

/**
 * What a step has changed of the job that it was opened with. The rest may be different on the server by now, and so may
 * the lists: what somebody else has added to them stays. Where he has changed the same, it fails, unless the user knows
 * that state of the job.
 */
export function getChanges(
  opened: Api.JobInput,
  edited: Api.JobUpdateInput,
  latest: Api.JobInput,
  known: Api.JobInput[] = [],
): Api.JobUpdateInput {
  const keys = Object.keys(edited) as (keyof Api.JobUpdateInput & keyof Api.JobInput)[];
  const touched = keys.filter((key) => JSON.stringify(edited[key]) !== JSON.stringify(opened[key]));
  const edits: Edits<Api.JobInput> = Object.fromEntries(
    touched.map((key) => [key, { opened: opened[key], edited: edited[key] }]),
  );
  if (isContested(edits, latest, known)) throw new OvertakenError();
  return merge(edits, latest);
}

type JobAccess = {
  readJob: () => Promise<Job | null>;
  toInput: (job: Job) => Api.JobInput;
  write: (input: Api.JobUpdateInput) => Promise<unknown>;
};

/** Gives what sends the changes of the job as it was opened. Somebody else may have changed it meanwhile. */
export function makeJobSave(job: Job, opened: Api.JobInput, { readJob, toInput, write }: JobAccess) {
  let known: Api.JobInput[] = [];
  return (edited: Api.JobUpdateInput): Promise<void> =>
    changeLatest(readJob, async (latest) => {
      // The record tells what was really done, not what was planned by somebody who did not know it yet.
      if (latest.jobStatus === JobStatusEnum.Completed && job.jobStatus !== JobStatusEnum.Completed)
        throw new OvertakenError('errors.jobIsCompleted.message');
      const [seen, now] = [known, toInput(latest)];
      known = [now];
      const input = getChanges(opened, edited, now, seen);
      known.push({ ...now, ...input } as Api.JobInput); // the answer to this save may get lost
      if (Object.keys(input).length > 0) await write(input);
    });
}
