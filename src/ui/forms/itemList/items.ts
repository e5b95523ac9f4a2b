import { compareNames } from '@/i18n';

/** An entry of a searchable list of texts. */
export type AutocompletableItem = {
  key: string;
  value: string;
  /** What typed text is looked for in: lower case. */
  searchableValue: string;
  /** Why it can't be chosen */
  greyBecause?: string;
};

export const makeSearchableList = <Item extends { key: string; value: string }>(items: readonly Item[]) =>
  items.map((item) => ({ ...item, searchableValue: item.value.toLocaleLowerCase() }));

export const sortByValue = (items: readonly AutocompletableItem[]): AutocompletableItem[] =>
  [...items].sort((a, b) => compareNames(a.value, b.value));

/** The typed text as an entry of its own, unless the list has it already. */
export function makeFreeEntry(items: readonly AutocompletableItem[], query: string): AutocompletableItem | null {
  if (query === '' || items.some(({ searchableValue }) => searchableValue === query)) return null;
  return { key: query, value: query, searchableValue: query };
}
