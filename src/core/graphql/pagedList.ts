import type { FieldPolicy, Reference } from '@apollo/client';

type Row = Reference | { id: string };
type Page = { totalElements?: number | null; [field: string]: unknown };
type KeyArgs = Exclude<FieldPolicy['keyArgs'], undefined>;
type GetId = (row: Row) => unknown;

/** Rows followed by others, without those that are among the first already. */
function join(rows: Row[], others: Row[], getId: GetId): Row[] {
  const ids = new Set(rows.map(getId));
  return [...rows, ...others.filter((row) => !ids.has(getId(row)))];
}

/**
 * A first page read anew takes the place of the held rows. Those after its last row still follow, unless a row may have
 * come in between: a new one after it, or one that is missing before it and has perhaps moved down.
 */
function startAgain(held: Row[], arrived: Row[], getId: GetId, limit: number): Row[] {
  const ids = arrived.map(getId);
  const end = held.findIndex((row) => getId(row) === ids.at(-1));
  const isWholeList = !limit || arrived.length < limit;
  const canFollow = !isWholeList && end !== -1 && held.slice(0, end).every((row) => ids.includes(getId(row)));
  return canFollow ? join(arrived, held.slice(end + 1), getId) : arrived;
}

/** The cache's rule for a list that is read page by page: all pages of one farm and filter make one list. */
export const pagedList = (keyArgs: KeyArgs, rowsField = 'content'): FieldPolicy<Page> => ({
  keyArgs,
  merge(held, arrived, { args, readField }) {
    const [rows, newRows] = [held, arrived].map((page) => (page?.[rowsField] ?? []) as Row[]);
    const { offset, limit } = args?.pageInput ?? args?.page ?? {};
    // A page asked for before a refresh: the rows between are no longer held.
    if (held && offset > rows.length) return held;
    const getId: GetId = (row) => readField('id', row);
    const joined = offset ? join(rows, newRows, getId) : startAgain(rows, newRows, getId, limit);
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
