export type SelectItem = { id: string; label: string };
type SelectSection = { title: string; items: SelectItem[] };
export type SelectData = readonly SelectSection[] | readonly SelectItem[];
/** The chosen items by their id, in the order in which they were chosen. Never changed in place. */
export type Selection = ReadonlyMap<string, SelectItem>;

const isSelectDataArrayType = (data: SelectData): data is readonly SelectSection[] =>
  data.length > 0 && 'title' in data[0] && 'items' in data[0];

const getListedItems = (data: SelectData): readonly SelectItem[] =>
  isSelectDataArrayType(data) ? data.flatMap(({ items }) => items) : data;

export type SelectEntry = SelectItem | { title: string };

/** The rows as they are drawn, and the positions of the titles, which stay at the top while their section scrolls. */
export function flattenSelectData(data: SelectData): { entries: readonly SelectEntry[]; titleIndices: number[] } {
  if (!isSelectDataArrayType(data)) return { entries: data, titleIndices: [] };
  const entries = data.flatMap(({ title, items }): SelectEntry[] => [{ title }, ...items]);
  return { entries, titleIndices: entries.flatMap((entry, index) => ('title' in entry ? [index] : [])) };
}

/** Whether everything there is to choose is chosen. What a search leaves over is never everything. */
export function isEverythingSelected(data: SelectData, selected: Selection, isSearching: boolean): boolean {
  const listed = getListedItems(data);
  return !isSearching && listed.length > 0 && listed.every(({ id }) => selected.has(id));
}

export function toggleSelected(selected: Selection, item: SelectItem, isMultiple: boolean): Selection {
  if (!isMultiple) return new Map([[item.id, item]]);
  const next = new Map(selected);
  if (!next.delete(item.id)) next.set(item.id, item);
  return next;
}

/** Adds all that is listed. Choices that the list does not show at the moment stay. */
export function selectListed(data: SelectData, selected: Selection, isSearching: boolean): Selection {
  const listed = getListedItems(data).map((item) => [item.id, item] as const);
  return new Map(isSearching ? [...selected, ...listed] : [...listed, ...selected]);
}
