import type * as Api from '@/core/graphql/api';
import { mergeLists } from '@/core/graphql/mergeLists';

/**
 * What a step has changed of the job that it was opened with. The rest may be different on the server by now, and so may
 * the lists: what somebody else has added to them stays.
 */
export function getChanges(opened: Api.JobInput, edited: Api.JobUpdateInput, latest: Api.JobInput): Api.JobUpdateInput {
  const keys = Object.keys(edited) as (keyof Api.JobUpdateInput & keyof Api.JobInput)[];
  const touched = keys.filter((key) => JSON.stringify(edited[key]) !== JSON.stringify(opened[key]));
  return Object.fromEntries(
    touched.map((key) => {
      const lists = [opened[key], edited[key], latest[key]];
      return [key, lists.every(Array.isArray) ? mergeLists(...(lists as [[], [], []])) : edited[key]];
    }),
  );
}
