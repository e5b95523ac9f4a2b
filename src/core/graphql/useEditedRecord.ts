import { useEffect, useRef, useState } from 'react';
import { noop } from '@/lib/values';
import { useFound, useKept, useKeptForms } from '@/ui/forms/keptForms';
import { useRouteKey } from '@/ui/savingScreen';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { changeLatest } from './changeLatest';
import { type Edits, hasEdits, isContested, merge } from './merge';
import { OvertakenError } from './useApiErrorHandler';

/**
 * For the query that reads a record anew: past the cache, past the same question that is still on its way, and past what
 * the device has kept (`lastAnswers`). What is written over it must not be older than it.
 */
export const AS_IT_IS_NOW = {
  fetchPolicy: 'network-only',
  context: { queryDeduplication: false, mustBeNew: true },
} as const;

const nameEdits = (id: string) => `edits of ${id}`;

/**
 * The form of a stored record. It opens at once with what is held, also without a signal; what the server has by now
 * changes only what nobody has touched.
 *
 * `read` asks the server (`client.query({ query, variables, ...AS_IT_IS_NOW })`), and gives nothing for a record that is
 * gone. `saveLatest` gives `write` the values to save, and the record as it is now, from which they are made. It fails
 * without a signal and for a record that is gone, and once where somebody else has changed the same value meanwhile:
 * the form keeps what was typed, and whoever saves it again means it. Whoever leaves without saving is asked first. What was
 * edited outlives the app, and is laid over the record as it is by then.
 *
 * `asShown` is for forms that show a value otherwise than it was typed: what they will show of it once it is saved. `part`
 * names the form where a screen has several for one record: what was typed in one is not saved by another.
 */
export function useEditedRecord<Item extends { id: string }, Values extends object>(
  held: Item,
  read: () => Promise<Item | null | undefined>,
  toValues: (item: Item) => Values,
  asShown = (values: Values, _latest: Item): Values => values,
  part = '',
) {
  const [item, setItem] = useState(held);
  const name = nameEdits(held.id + part);
  const [touched, setTouched] = useState<Edits<Values>>(useFound<Edits<Values>>(name)?.value ?? {});
  useKept(name, touched, hasEdits(touched));
  const known = useRef<Values[]>([]);
  useEffect(() => {
    read().then((latest) => latest && setItem(latest), noop); // the form works with what is held
  }, []);

  const saveLatest = <Result>(write: (values: Values, latest: Item) => Promise<Result>): Promise<Result> =>
    changeLatest(read, (latest) => {
      setItem(latest);
      const now = toValues(latest);
      const values = { ...now, ...merge(touched, now) };
      const isNews = isContested(touched, now, known.current);
      known.current = isNews ? [now] : [now, asShown(values, latest)]; // the answer to this save may get lost
      if (isNews) throw new OvertakenError();
      return write(values, latest);
    });
  useTouchedGuard(hasEdits(touched));
  const shown = toValues(item);
  const change = (changes: Partial<Values>) => {
    const edits = Object.entries(changes).map(([key, edited]) => {
      const name = key as keyof Values;
      // What the server has by now is merged into a list, but nobody sees it of a value that he is typing.
      const { opened } = (!Array.isArray(shown[name]) && touched[name]) || { opened: shown[name] };
      return [name, { opened, edited }];
    });
    setTouched((earlier) => ({ ...earlier, ...Object.fromEntries(edits) }));
  };
  return { item, values: { ...shown, ...merge(touched, shown) }, change, saveLatest };
}

/**
 * For a screen whose rows are such forms: what was typed in one that was closed stands there when it is opened again, and
 * whoever leaves the screen is asked. Gives the function that forgets it, for a row that was saved.
 */
export function useEditedRows(rows: readonly { id: string }[] = []): (id: string) => void {
  const key = useRouteKey();
  useKept('rows', true);
  const isEntered = useKeptForms(({ [key]: form }) => rows.some(({ id }) => form?.[nameEdits(id)]?.isEntered));
  useTouchedGuard(isEntered);
  useEffect(() => () => useKeptForms.setState({ [key]: undefined }), [key]);
  return (id) => useKeptForms.setState(({ [key]: form }) => ({ [key]: { ...form, [nameEdits(id)]: undefined } }));
}
