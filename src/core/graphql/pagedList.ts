import type { FieldPolicy, Reference } from '@apollo/client';

type Row = Reference | { id: string };
type Page = { totalElements?: number | null; [field: string]: unknown };
type KeyArgs = Exclude<FieldPolicy['keyArgs'], undefined>;
type Has = (row: Row) => boolean;

/** The held rows, followed by those of the next page that are not held yet. */
const addPage = (held: Row[], arrived: Row[], isHeld: Has): Row[] => [
  ...held,
  ...arrived.filter((row) => !isHeld(row)),
];

/**
 * A first page read anew is the truth for the rows that it covers: what was deleted goes, what is new stands in its
 * place. The held rows after it stay, unless something could have come in between.
 */
function startAgain(held: Row[], arrived: Row[], hasArrived: Has, limit: number): Row[] {
  const isWholeList = !limit || arrived.length < limit;
  const lastCovered = isWholeList ? -1 : held.findLastIndex(hasArrived);
  return lastCovered === -1 ? arrived : [...arrived, ...held.slice(lastCovered + 1)];
}

/** The cache's rule for a list that is read page by page: all pages of one farm and filter make one list. */
export const pagedList = (keyArgs: KeyArgs, rowsField = 'content'): FieldPolicy<Page> => ({
  keyArgs,
  merge(held, arrived, { args, readField }) {
    const [rows, newRows] = [held, arrived].map((page) => (page?.[rowsField] ?? []) as Row[]);
    const { offset, limit } = args?.pageInput ?? args?.page ?? {};
    // A page asked for before a refresh: the rows between are no longer held.
    if (held && offset > rows.length) return held;
    const isAmong = (list: Row[]): Has => {
      const ids = new Set(list.map((row) => readField('id', row)));
      return (row) => ids.has(readField('id', row));
    };
    const joined = offset ? addPage(rows, newRows, isAmong(rows)) : startAgain(rows, newRows, isAmong(newRows), limit);
    return { ...arrived, [rowsField]: joined };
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
