import type { Kind, Store, Stored } from './store';

type Data = Record<string, unknown>;
type Held = Stored<Data>;

/** A record as a mutation found it and as it left it; null where there was none. */
export interface Write {
  kind: Kind<Data>;
  id: string;
  before: Held | null;
  after: Held | null;
}

/** What a mutation has written, one entry a record, and the ids that it gave to parts of records. */
export interface Journal {
  writes: Write[];
  partIds: string[];
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a ?? null) === JSON.stringify(b ?? null);

/** The members of `to` that differ from those of `from`; null where it lacks one. */
const getChanges = (from: Data, to: Data): Data =>
  Object.fromEntries(
    Object.keys({ ...from, ...to })
      .filter((member) => !isSame(from[member], to[member]))
      .map((member) => [member, to[member] ?? null]),
  );

const pick = (data: Data, isWanted: (member: string) => boolean): Data =>
  Object.fromEntries(Object.entries(data).filter(([member]) => isWanted(member)));

/** The field, the person and whatever else a record belongs to, by the members that name them */
const getOwners = (data: Data | null): [string, unknown][] =>
  Object.entries(data ?? {}).filter(([member, id]) => member.endsWith('Id') && id);

/** All texts in the arguments of a request */
function readTexts(request: string): Set<unknown> {
  const texts = new Set<unknown>();
  JSON.parse(request, (_, value) => void texts.add(value));
  return texts;
}

/**
 * A store that takes down what is written through it. What an earlier run has added, `known`, is given out again: the
 * first note of this run gets the id of the first note of that one. Where they belong to fields or people, each gets that
 * of its own, in whatever order `request` names them now; one that is new to it, that of one that is named no more.
 */
export function keepJournal(store: Store, known: Journal = { writes: [], partIds: [] }, request = '{}') {
  const writes = new Map<string, Write>();
  const [partIds, knownParts] = [[] as string[], [...known.partIds]];
  const knownRecords = known.writes.flatMap((write) =>
    write.before ? [] : [{ write, name: write.kind.name, owners: getOwners(write.after) }],
  );
  const named = readTexts(request);
  const takeKnown = ({ name }: Kind<any>, data: Data) => {
    const find = (isFree: (member: string, id: unknown) => boolean) =>
      knownRecords.findIndex((one) => one.name === name && one.owners.every(([member, id]) => isFree(member, id)));
    const own = find((member, id) => id === data[member]);
    const at = own >= 0 ? own : find((member, id) => id === data[member] || !named.has(id));
    return at >= 0 ? knownRecords.splice(at, 1)[0].write : undefined;
  };
  const note = (kind: Kind<any>, id: string, before: Held | null, after: Held | null) =>
    writes.set(id, { kind: { name: kind.name }, id, before: writes.has(id) ? writes.get(id)!.before : before, after });

  const noted: Pick<Store, 'add' | 'change' | 'replace' | 'remove' | 'newId'> = {
    add(kind, data, id) {
      const earlier = id ? undefined : takeKnown(kind, data);
      const createdAt = earlier?.after?.createdAt;
      const record = store.add(kind, createdAt ? { createdAt, ...data } : data, id ?? earlier?.id);
      note(kind, record.id, null, record);
      return record;
    },
    change(kind, id, changes) {
      const before = store.get(kind, id)!;
      const after = store.change(kind, id, changes);
      note(kind, id, before, after);
      return after;
    },
    replace(kind, id, data) {
      const before = store.get(kind, id)!;
      const after = store.replace(kind, id, data);
      note(kind, id, before, after);
      return after;
    },
    remove(kind, id) {
      const before = store.get(kind, id);
      store.remove(kind, id);
      if (before) note(kind, id, before, null);
    },
    newId() {
      const id = knownParts.shift() ?? store.newId();
      partIds.push(id);
      return id;
    },
  };
  const getJournal = (): Journal => ({ writes: [...writes.values()], partIds });
  return { store: Object.assign(Object.create(store) as Store, noted), getJournal };
}

/** Undoes what a run has written, but for members that were changed again since. Answers the records as they were found. */
export function takeBack(store: Store, writes: readonly Write[]): Map<string, Held> {
  const found = new Map<string, Held>();
  for (const { kind, id, before, after } of writes.toReversed()) {
    const held = store.get(kind, id);
    if (held) found.set(id, held);
    if (!before) store.remove(kind, id);
    else if (!after) {
      const { id: _, ...data } = before;
      if (!held) store.add(kind, data, id);
    } else if (held) {
      const changes = pick(getChanges(after, before), (member) => isSame(held[member], after[member]));
      const { id: _, ...data } = { ...held, ...changes };
      // What the run has added is gone, not empty: a field's former areas, or who had a job, are a list or not there.
      store.replace(kind, id, pick(data, (member) => member in before || !(member in changes)) as typeof held);
    }
  }
  return found;
}

/** Members that say one thing together: the start of one correction and the end of another would make a night of a morning. */
const TOGETHER = [
  ['startTime', 'endTime'],
  ['startDate', 'completedDate'],
  ['countingUnit', 'weightData', 'boxData', 'pieceData'],
];
const isCorrected = (member: string, corrected: Data): boolean =>
  [[member], ...TOGETHER.filter((group) => group.includes(member))].flat().some((one) => one in corrected);

/** Whose hours they are. Other records are nobody's alone. */
const getWorker = (data: Data): unknown =>
  'teamMemberId' in data ? (data.teamMemberId ?? data.teamLeadId) : undefined;

/**
 * Lays over the records that a run has added once more what others have changed in them since the earlier run. What the
 * two runs say differently is the user's own correction, and holds; but a job that somebody has gone on with meanwhile is
 * no draft again. Hours that are somebody else's now have nothing of what was entered for the first one.
 */
export function keepChanges(
  store: Store,
  earlier: readonly Write[],
  found: Map<string, Held>,
  writes: readonly Write[],
) {
  const firsts = new Map(earlier.map((write) => [write.id, write.after]));
  for (const { kind, id, before, after } of writes) {
    const [first, held] = [firsts.get(id), found.get(id)];
    if (before || !after || !first || !held || getWorker(first) !== getWorker(after)) continue;
    const corrected = getChanges(first, after);
    store.change(
      kind,
      id,
      pick(getChanges(first, held), (member) => !isCorrected(member, corrected) || member === 'jobStatus'),
    );
  }
}
