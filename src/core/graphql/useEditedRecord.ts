import { useEffect, useState } from 'react';
import { noop } from '@/lib/values';

/** For the query that reads a record anew: past the cache, and past the same question that is still on its way. */
export const AS_IT_IS_NOW = { fetchPolicy: 'network-only', context: { queryDeduplication: false } } as const;

/**
 * What a form shows and sends of a stored record: `latest` with only that over it in which `edited` differs from what the
 * form was opened with. For forms that keep their values in a store of their own.
 */
export function layOver<Values extends object>(opened: Values, edited: Values, latest: Values): Values {
  const write = (value: unknown) => JSON.stringify(value ?? null);
  const keys = Object.keys(edited) as (keyof Values)[];
  const touched = keys.filter((key) => write(edited[key]) !== write(opened[key]));
  return { ...latest, ...Object.fromEntries(touched.map((key) => [key, edited[key]])) };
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
  const [touched, setTouched] = useState<Partial<Values>>({});
  useEffect(() => {
    read().then((latest) => latest && setItem(latest), noop); // the form works with what is held
  }, []);

  const readLatest = async () => {
    const latest = await read();
    if (!latest) throw new Error('Somebody has deleted this record');
    setItem(latest);
    return { item: latest, values: { ...toValues(latest), ...touched } };
  };
  return {
    item,
    values: { ...toValues(item), ...touched },
    change: (changes: Partial<Values>) => setTouched((held) => ({ ...held, ...changes })),
    readLatest,
  };
}
