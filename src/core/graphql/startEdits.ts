import { type Edits, isContested, merge } from './merge';
import { OvertakenError } from './useApiErrorHandler';

/**
 * What was changed of the values with which an editor was opened. The rest may be different on the server by now, and so may
 * the lists: what somebody else has added to them stays. Where he has changed the same, it fails, unless the user knows
 * that state of the record.
 */
export function getChanges<Values extends object>(
  opened: Values,
  edited: Partial<Values>,
  latest: Values,
  known: Values[] = [],
): Partial<Values> {
  const names = Object.keys(edited) as (keyof Values)[];
  const touched = names.filter((name) => JSON.stringify(edited[name]) !== JSON.stringify(opened[name]));
  const edits = Object.fromEntries(
    touched.map((name) => [name, { opened: opened[name], edited: edited[name] }]),
  ) as Edits<Values>;
  if (isContested(edits, latest, known)) throw new OvertakenError();
  return merge(edits, latest);
}

/**
 * `useEditedRecord` for what is changed without a form, on a map or in a dialog. Call it when that opens, with what is shown
 * there. It gives the function that makes the changes to save, inside of `changeLatest`. That fails once where somebody
 * else has changed the same meanwhile: whoever saves again means it.
 */
export function startEdits<Values extends object>(opened: Values) {
  let known: Values[] = [];
  return (edited: Partial<Values>, latest: Values): Partial<Values> => {
    const seen = known;
    known = [latest];
    const changes = getChanges(opened, edited, latest, seen);
    known.push({ ...latest, ...changes }); // the answer to this save may get lost
    return changes;
  };
}
