import { readNumber } from '@/lib/numbers';

type Entry = {
  originalTreatmentId?: string;
  irrigationZoneId?: string;
  id?: string;
  name?: string | null;
  fertilizerElement?: string | null;
};

/** What an entry is about: the dose of a product, the time of a zone or the share of an ingredient may change, and it is the same one. */
function getSubject(entry: unknown): unknown {
  const { originalTreatmentId, irrigationZoneId, id, name, fertilizerElement } = entry as Entry;
  return originalTreatmentId ?? irrigationZoneId ?? id ?? (name || fertilizerElement || JSON.stringify(entry));
}

/** Two entries may be about the same, such as two ingredients of one name. */
function bySubject(list: readonly unknown[]): Map<unknown, unknown> {
  const found = new Map<unknown, unknown>();
  for (const entry of list) {
    let subject = getSubject(entry);
    while (found.has(subject)) subject = `${subject}, another`;
    found.set(subject, entry);
  }
  return found;
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** What was edited of a record: each value as the form was opened with it, and as it is there now */
export type Edits<Values> = { [Name in keyof Values]?: { opened: Values[Name]; edited: Values[Name] } };

const getNames = <Values extends object>(edits: Edits<Values>) => Object.keys(edits) as (keyof Values)[];

/** Whether anything is otherwise than it was: what was typed and taken back is no edit. */
export const hasEdits = <Values extends object>(edits: Edits<Values>): boolean =>
  getNames(edits).some((name) => !isSame(edits[name]!.opened, edits[name]!.edited));

function mergeLists(opened: unknown[], edited: unknown[], latest: unknown[]): unknown[] {
  if (isSame(opened, latest)) return edited;
  const [before, after, now] = [opened, edited, latest].map(bySubject);
  const isTouched = (subject: unknown) => after.has(subject) && !isSame(after.get(subject), before.get(subject));
  const kept = [...now].filter(([subject]) => after.has(subject) || !before.has(subject));
  const added = [...after].filter(([subject]) => !now.has(subject) && isTouched(subject));
  return [
    ...kept.map(([subject, entry]) => (isTouched(subject) ? after.get(subject) : entry)),
    ...added.map(([, entry]) => entry),
  ];
}

/** The edited values, laid over the record as it is by now. Of a list, only what was added, taken away or changed */
export function merge<Values extends object>(edits: Edits<Values>, latest: Values): Partial<Values> {
  const merged: Partial<Values> = {};
  for (const name of getNames(edits)) {
    const { opened, edited } = edits[name]!;
    const lists: unknown[] = [opened, edited, latest[name]];
    merged[name] = lists.every(Array.isArray) ? (mergeLists(...(lists as [[], [], []])) as typeof edited) : edited;
  }
  return merged;
}

/**
 * The server answers typed texts without blanks around them, numbers with a point, and moments without thousandths.
 * Records it answers with their type, with null for what they lack, and with their members in its own order.
 */
function asStored(_name: string, value: unknown): unknown {
  if (typeof value === 'string') return readNumber(value) ?? value.trim().replace(/(T[\d:]{8})\.000Z$/, '$1Z');
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value ?? '';
  const members = Object.entries(value).filter(([name, member]) => name !== '__typename' && (member ?? '') !== '');
  return Object.fromEntries(members.sort(([a], [b]) => (a < b ? -1 : 1)));
}
const isAlike = (a: unknown, b: unknown) => JSON.stringify(a, asStored) === JSON.stringify(b, asStored);

/**
 * Whether somebody else has changed just what was edited: the same value, or the same entry of a list. What the user has
 * made of it himself is no news, nor what he was told of: `known` are the record's states that he knows.
 */
export function isContested<Values extends object>(edits: Edits<Values>, latest: Values, known: Values[]): boolean {
  const isNews = ([now, ...seen]: unknown[]) => !seen.some((state) => isAlike(state, now));
  return getNames(edits).some((name) => {
    const { opened, edited } = edits[name]!;
    const states: unknown[] = [latest[name], opened, edited, ...known.map((state) => state[name])];
    if (!states.every(Array.isArray)) return isNews(states);
    const lists = states.map(bySubject);
    const [, before, after] = lists;
    const touched = [...before.keys(), ...after.keys()].filter((one) => !isSame(before.get(one), after.get(one)));
    return touched.some((subject) => isNews(lists.map((list) => list.get(subject))));
  });
}
