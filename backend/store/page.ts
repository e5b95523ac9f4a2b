import { badInput } from '../errors';
import type { PageInput } from '../schema/types';
import { namesIn } from '../tables';

interface Page<Row> {
  content: Row[];
  totalElements: number;
  totalPages: number;
}

/** One page of rows that are already filtered. Rows that sort alike stay in their order, so that no page repeats one. */
export function page<Row>(
  rows: Row[],
  input: PageInput | null | undefined,
  sortable: (string & keyof Row)[],
  /** The reader's, where names are sorted */
  locale?: string | null,
): Page<Row> {
  const compareNames = namesIn(locale);
  const offset = input?.offset ?? 0;
  const limit = input?.limit || Infinity;
  const order = (input?.sortBy ?? []).map(({ field, direction }) => {
    const member = sortable.find((name) => name === field);
    if (!member) throw badInput(`Can't sort by "${field}", only by ${sortable.join(', ')}`);
    return { member, sign: direction === 'DESC' ? -1 : 1 };
  });
  const sorted = rows.toSorted((a, b) => {
    for (const { member, sign } of order) {
      const difference = compare(a[member], b[member], compareNames);
      if (difference) return sign * difference;
    }
    return 0;
  });
  return {
    content: sorted.slice(offset, offset + limit),
    totalElements: rows.length,
    totalPages: limit === Infinity ? 1 : Math.ceil(rows.length / limit),
  };
}

/** Rows without a value come first, as in SQL. */
function compare(a: unknown, b: unknown, compareNames: (a: string, b: string) => number): number {
  if (a == null || b == null) return Number(a != null) - Number(b != null);
  if (typeof a === 'string' && typeof b === 'string') return compareNames(a, b);
  return a < b ? -1 : Number(a > b);
}
