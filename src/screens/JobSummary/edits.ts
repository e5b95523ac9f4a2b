import type * as Api from '@/core/graphql/api';

/** What an entry of a list is about: the dose of a product may change, and it is the same product. */
const getSubject = (entry: unknown): unknown =>
  (entry as Partial<Api.JobTreatmentInput>).originalTreatmentId ?? JSON.stringify(entry);

/** What was added to a list, taken away and changed, laid over the list as it is by now */
function mergeLists(opened: readonly unknown[], edited: readonly unknown[], latest: readonly unknown[]): unknown[] {
  const [before, after, now] = [opened, edited, latest].map(
    (list) => new Map(list.map((entry) => [getSubject(entry), entry])),
  );
  const isTouched = (subject: unknown) =>
    after.has(subject) && JSON.stringify(after.get(subject)) !== JSON.stringify(before.get(subject));
  const kept = [...now].filter(([subject]) => after.has(subject) || !before.has(subject));
  const added = [...after].filter(([subject]) => !now.has(subject) && !before.has(subject));
  return [
    ...kept.map(([subject, entry]) => (isTouched(subject) ? after.get(subject) : entry)),
    ...added.map(([, entry]) => entry),
  ];
}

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
