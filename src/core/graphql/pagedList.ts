import type { FieldPolicy, Reference } from '@apollo/client';

type Row = Reference | { id: string };
type Page = { totalElements?: number | null; [field: string]: unknown };
type KeyArgs = Exclude<FieldPolicy['keyArgs'], undefined>;
type ReadField = (fieldName: string, from: Row) => unknown;

const rowsOf = (page: Page | undefined, rowsField: string) => (page?.[rowsField] ?? []) as Row[];

/** The held rows, followed by those of the next page that are not held yet. */
function joinRows(held: Row[], arrived: Row[], readField: ReadField): Row[] {
  const ids = new Set(held.map((row) => readField('id', row)));
  return [...held, ...arrived.filter((row) => !ids.has(readField('id', row)))];
}

/**
 * The cache's rule for a list that is read page by page: all pages of one farm and filter make one list.
 * `fetchMore` adds to it. `refetch` replaces it, since Apollo then merges with nothing.
 */
export const pagedList = (keyArgs: KeyArgs, rowsField = 'content'): FieldPolicy<Page> => ({
  keyArgs,
  merge(held, arrived, { args, readField }) {
    const rows = rowsOf(held, rowsField);
    const newRows = rowsOf(arrived, rowsField);
    const offset = (args?.pageInput ?? args?.page)?.offset;
    // A page asked for before a refresh: the rows between are no longer held.
    if (held && offset > rows.length) return held;
    const joined = joinRows(rows, newRows, readField);
    // A first page without a row that is held: what came between the two would never be asked for.
    const isGap = !offset && joined.length === rows.length + newRows.length;
    return { ...arrived, [rowsField]: isGap ? newRows : joined };
  },
});

/** The same for lists of which only the rows and their number are held, also when a document asks for neither. */
export const countedList = (keyArgs: KeyArgs): FieldPolicy<Page> => {
  const { merge } = pagedList(keyArgs);
  return {
    keyArgs,
    merge(held, arrived, options) {
      const { content, totalElements } = (merge as Exclude<typeof merge, boolean | undefined>)(held, arrived, options)!;
      return { totalElements: totalElements || 0, content };
    },
  };
};
