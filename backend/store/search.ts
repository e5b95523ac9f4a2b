import { badInput } from '../errors';
import type { PageInput } from '../schema/types';
import { member, type Condition, type Kind, type Store, type Stored } from './store';

export { member, type Condition };

type Value = Condition['values'][number];

const isAmong = (text: string, values: Value[]) => `${text} IN (${values.map(() => '?').join()})`;

export const isRecord = (id: string): Condition => ({ text: 'id = ?', values: [id] });

export const has = (path: string): Condition => ({ text: `${member(path)} IS NOT NULL`, values: [] });

export const isOneOf = (path: string, values: Value[]): Condition => ({
  text: isAmong(member(path), values),
  values,
});

/** For a list, of which one entry is enough. Of entries that are records, `path` names what is compared. */
export function hasOneOf(list: string, values: Value[], path?: string): Condition {
  if (!values.length) return any([]);
  const entry = path ? member(path, 'value') : 'value';
  return { text: `EXISTS (SELECT 1 FROM json_each(data, '$.${list}') WHERE ${isAmong(entry, values)})`, values };
}

export const isAtLeast = (path: string, value: Value): Condition => ({ text: `${member(path)} >= ?`, values: [value] });

export const isAtMost = (path: string, value: Value): Condition => ({ text: `${member(path)} <= ?`, values: [value] });

export const isNot = ({ text, values }: Condition): Condition => ({ text: `(${text}) IS NOT TRUE`, values });

export const all = (conditions: Condition[]): Condition => join(conditions, ' AND ', 'TRUE');

export const any = (conditions: Condition[]): Condition => join(conditions, ' OR ', 'FALSE');

const join = (conditions: Condition[], word: string, ofNone: string): Condition => ({
  text: conditions.length ? `(${conditions.map(({ text }) => text).join(word)})` : ofNone,
  values: conditions.flatMap(({ values }) => values),
});

/** What each member of a filter means, with whatever else it takes to tell */
export type Filters<Filter, More extends unknown[] = []> = {
  [Key in keyof Filter]-?: (value: NonNullable<Filter[Key]>, ...more: More) => Condition;
};

/** Fulfils all that a filter names. What it lacks, or has an empty list for, does not count. */
export function passes<Filter extends object, More extends unknown[]>(
  filters: Filters<Filter, More>,
  filter: Filter | null | undefined,
  ...more: More
): Condition {
  const given = Object.entries(filter ?? {}).filter(
    ([name, value]) => name in filters && value != null && (!Array.isArray(value) || value.length > 0),
  );
  return all(given.map(([name, value]) => filters[name as keyof Filter](value as never, ...more)));
}

/** A list that may grow long, and how it is asked for. */
export interface LongList<Data> {
  kind: Kind<Data>;
  /** Members that callers may sort by. */
  sortable: (string & keyof Stored<Data>)[];
  /** Members that the list is mostly filtered by: the store finds them, and the order, without reading a record. */
  indexed: (string & keyof Data)[];
}

/**
 * One page of the records that fulfil a condition. Records without a value come last, or first where the order is
 * turned round. What sorts alike comes in the order of its making, so that no page repeats or loses a record.
 */
export function searchPage<Data>(
  store: Store,
  { kind, sortable, indexed }: LongList<Data>,
  condition: Condition,
  input: PageInput | null | undefined,
) {
  const order = (input?.sortBy ?? []).map(({ field, direction: asked }) => {
    const direction = asked ?? 'ASC';
    if (field === 'id') return `id ${direction}`; // any list can
    if (!sortable.some((name) => name === field))
      throw badInput(`Can't sort by "${field}", only by ${sortable.join(', ')}`);
    return `${member(field)} ${direction === 'DESC' ? 'DESC NULLS FIRST' : 'ASC NULLS LAST'}`;
  });
  const lastDirection = input?.sortBy?.at(-1)?.direction ?? 'ASC';
  const ids = store.search(kind, condition, [...order, `id ${lastDirection}`], [...indexed, ...sortable]);
  const offset = input?.offset ?? 0;
  const limit = input?.limit || Infinity;
  return {
    content: ids.slice(offset, offset + limit).map((id) => store.get(kind, id)!),
    totalElements: ids.length,
  };
}
