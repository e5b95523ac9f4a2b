import { createContext, type PropsWithChildren, type RefObject, useState } from 'react';
import type { View } from 'react-native';
import type { AutocompletableItem } from '../itemList/items';

type FieldEntry = {
  /** The field's box: its list hangs under it. */
  dockElement: RefObject<View | null>;
  /** Takes the key of a pressed choice. */
  pressHandler: (key: string) => void;
  data: readonly AutocompletableItem[];
  visible: boolean;
};
type Entries = Record<string, FieldEntry>;

type FieldRegister = {
  registerField: (id: string, dockElement: FieldEntry['dockElement'], pressHandler: FieldEntry['pressHandler']) => void;
  unregisterField: (id: string) => void;
  setOptions: (id: string, items: readonly AutocompletableItem[]) => void;
  setVisibility: (id: string, visible: boolean) => void;
};

/** What fields with suggestions tell of themselves. */
export const AutocompletableFieldContext = createContext<FieldRegister | null>(null);
/** What their lists draw: the registered fields by their id. */
export const AutocompletableFieldStateContext = createContext<Entries | null>(null);

const changeEntry = (entries: Entries, id: string, change: Partial<FieldEntry>): Entries =>
  entries[id] ? { ...entries, [id]: { ...entries[id], ...change } } : entries;

/** Joins each field with suggestions to the list that its form places elsewhere. */
export function AutocompletableFieldProvider({ children }: PropsWithChildren) {
  const [entries, setEntries] = useState<Entries>({});
  const [register] = useState<FieldRegister>(() => ({
    registerField: (id, dockElement, pressHandler) =>
      setEntries((held) => ({ ...held, [id]: { dockElement, pressHandler, data: [], visible: false } })),
    unregisterField: (id) => setEntries(({ [id]: _gone, ...others }) => others),
    setOptions: (id, data) => setEntries((held) => changeEntry(held, id, { data })),
    setVisibility: (id, visible) => setEntries((held) => changeEntry(held, id, { visible })),
  }));
  return (
    <AutocompletableFieldContext value={register}>
      <AutocompletableFieldStateContext value={entries}>{children}</AutocompletableFieldStateContext>
    </AutocompletableFieldContext>
  );
}
