import { matchesQuery } from '@/lib/matchesQuery';

export type PickerOption = {
  id: string;
  value: string;
  /** A unit's symbol, say: shown before the full name, and alone where room is short. */
  shortValue?: string;
};

/** The options whose full or short name holds the query */
export const filterPickerOptions = (options: readonly PickerOption[], query: string): readonly PickerOption[] =>
  options.filter(({ value, shortValue }) => [value, shortValue].some((text) => matchesQuery(text, query)));
