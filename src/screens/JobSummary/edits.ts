import type * as Api from '@/core/graphql/api';
import { type Edits, isContested, merge } from '@/core/graphql/merge';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';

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
