import type { FieldPolicy, Reference } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';

type Row = Reference | { id: string };
type Page = { [field: string]: unknown };
type PageInput = { offset?: number | null; [name: string]: unknown };
type Arguments = { pageInput?: PageInput | null; page?: PageInput | null; [name: string]: unknown };

/** All that tells two lists apart: farm, filter, order, size of the pages. The pages of one list differ in their offset. */
function nameList(args: Arguments | null) {
  const { pageInput, page = pageInput, ...others } = args ?? {};
  return canonicalStringify({ ...others, page: { ...page, offset: undefined } });
}

/**
 * The cache's rule for a list that is read page by page. A first page takes the place of all that is held; the others are
 * added to it, see `usePagedList`.
 */
export const pagedList = (rowsField = 'content'): FieldPolicy<Page> => ({
  keyArgs: nameList,
  merge(held, arrived, { args, readField }) {
    const { offset } = (args as Arguments).pageInput ?? (args as Arguments).page ?? {};
    if (!held || !offset) return arrived;
    const [rows, others] = [held, arrived].map((page) => page[rowsField] as Row[]);
    const ids = new Set(rows.map((row) => readField('id', row)));
    return { ...arrived, [rowsField]: [...rows, ...others.filter((row) => !ids.has(readField('id', row)))] };
  },
});
