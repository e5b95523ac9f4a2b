type Entry = { originalTreatmentId?: string; id?: string; name?: string | null; fertilizerElement?: string | null };

/** What an entry is about: the dose of a product or the share of an ingredient may change, and it is the same one. */
function getSubject(entry: unknown): unknown {
  const { originalTreatmentId, id, name, fertilizerElement } = entry as Entry;
  return originalTreatmentId ?? id ?? (name || fertilizerElement || JSON.stringify(entry));
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** What was added to a list, taken away and changed, laid over the list as it is by now */
export function mergeLists<List extends readonly unknown[]>(opened: List, edited: List, latest: List): List {
  if (isSame(opened, latest)) return edited;
  const [before, after, now] = [opened, edited, latest].map(
    (list) => new Map(list.map((entry) => [getSubject(entry), entry])),
  );
  const isTouched = (subject: unknown) => after.has(subject) && !isSame(after.get(subject), before.get(subject));
  const kept = [...now].filter(([subject]) => after.has(subject) || !before.has(subject));
  const added = [...after].filter(([subject]) => !now.has(subject) && !before.has(subject));
  return [
    ...kept.map(([subject, entry]) => (isTouched(subject) ? after.get(subject) : entry)),
    ...added.map(([, entry]) => entry),
  ] as unknown as List;
}
