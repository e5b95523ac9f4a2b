import type { FieldNote } from '@/farm/notes/data';
import { dateFromApiFormat, dayToApiFormat } from '@/lib/dates';
import { roundTo } from '@/lib/numbers';
import type { Point } from '@/ui/charts/scales';

type Count = Pick<FieldNote, 'createdAt' | 'amount'> & { fieldNoteCauses: readonly { name: string }[] | null };

const nameCauses = ({ fieldNoteCauses }: Count) => fieldNoteCauses?.map(({ name }) => name).join() ?? '';

/** The counts of the same as the first one: a place may have moths and aphids. */
export const getCountsOfFirst = <Item extends Count>(notes: readonly Item[]): Item[] =>
  notes.filter((note) => nameCauses(note) === nameCauses(notes[0]));

/** What was counted on each day, the first day first. The day is that of whoever looks at it. */
export function getDailySums(notes: readonly Count[]): Point[] {
  const sums = new Map<string, number>();
  for (const { createdAt, amount } of getCountsOfFirst(notes)) {
    if (amount === null) continue;
    const day = dayToApiFormat(dateFromApiFormat(createdAt));
    sums.set(day, roundTo((sums.get(day) ?? 0) + amount, 6));
  }
  return [...sums].map(([x, y]) => ({ x, y })).sort((a, b) => (a.x < b.x ? -1 : 1));
}

export const sortNewestFirst = <Item extends Count>(notes: readonly Item[]): Item[] =>
  [...notes].sort((a, b) => dateFromApiFormat(b.createdAt).getTime() - dateFromApiFormat(a.createdAt).getTime());
