import { useEffect, useState } from 'react';
import { noop } from '@/lib/values';
import { mergeLists } from './mergeLists';
import { OvertakenError } from './useApiErrorHandler';

/** For the query that reads a record anew: past the cache, and past the same question that is still on its way. */
export const AS_IT_IS_NOW = { fetchPolicy: 'network-only', context: { queryDeduplication: false } } as const;

type Touched<Values> = { [Name in keyof Values]?: { opened: Values[Name]; edited: Values[Name] } };

/** What was edited, over the record as it is now. Of a list, only what was added, taken away or changed. */
function layOver<Values extends object>(touched: Touched<Values>, latest: Values): Values {
  const values = { ...latest };
  for (const name of Object.keys(touched) as (keyof Values)[]) {
    const { opened, edited } = touched[name]!;
    const [before, after, now]: unknown[] = [opened, edited, latest[name]];
    const areLists = Array.isArray(before) && Array.isArray(after) && Array.isArray(now);
    values[name] = areLists ? (mergeLists(before, after, now) as Values[typeof name]) : edited;
  }
  return values;
}

/**
 * The form of a stored record. It opens at once with what is held, also without a signal; what the server has by now
 * changes only what nobody has touched.
 *
 * `read` asks the server (`client.query({ query, variables, ...AS_IT_IS_NOW })`), and gives nothing for a record that is
 * gone. A save begins with `readLatest`:
 * it gives the record as it is now, and the values to save. It fails without a signal and for a record that is gone, so
 * that nothing is sent and the form keeps what was typed.
 */
export function useEditedRecord<Item, Values extends object>(
  held: Item,
  read: () => Promise<Item | null | undefined>,
  toValues: (item: Item) => Values,
) {
  const [item, setItem] = useState(held);
  const [touched, setTouched] = useState<Touched<Values>>({});
  useEffect(() => {
    read().then((latest) => latest && setItem(latest), noop); // the form works with what is held
  }, []);

  const readLatest = async () => {
    const latest = await read();
    if (!latest) throw new OvertakenError('errors.recordIsGone.message');
    setItem(latest);
    return { item: latest, values: layOver(touched, toValues(latest)) };
  };
  const change = (changes: Partial<Values>) => {
    const opened = toValues(item);
    const names = Object.keys(changes) as (keyof Values)[];
    const edits = names.map((name) => [name, { opened: opened[name], edited: changes[name] }]);
    setTouched((held) => ({ ...held, ...Object.fromEntries(edits) }));
  };
  return {
    item,
    values: layOver(touched, toValues(item)),
    change,
    readLatest,
  };
}
