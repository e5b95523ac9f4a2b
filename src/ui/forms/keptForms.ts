import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { create, type StoreApi, useStore } from 'zustand';
import { useRouteKey } from '../savingScreen';

/**
 * `isEntered` is false for what comes along, such as the key of a new record. `opened` is what an entered value began as,
 * in JSON.
 */
type Kept<Value = unknown> = { value: Value; isEntered: boolean; opened?: string };
export type KeptForm = { [name: string]: Kept | undefined };

/**
 * What stands in the open forms, by the keys of their routes. The navigator keeps it on the device: phones close an app
 * that lies behind another one. The next start opens the same routes, and their forms begin with what is here.
 */
export const useKeptForms = create<{ [routeKey: string]: KeptForm | undefined }>(() => ({}));

/** What the form held under the name when the app was closed */
export function useFound<Value>(name: string): Kept<Value> | undefined {
  const key = useRouteKey();
  const [found] = useState(() => useKeptForms.getState()[key]?.[name] as Kept<Value> | undefined);
  return found;
}

/** Keeps a value as long as its form is open. It has to survive JSON. */
export function useKept(name: string, value: unknown, isEntered = false, opened?: string): void {
  const key = useRouteKey();
  const put = useEffectEvent((kept?: Kept) => {
    if (key) useKeptForms.setState(({ [key]: form }) => ({ [key]: { ...form, [name]: kept } }));
  });
  const json = JSON.stringify(value);
  useEffect(() => put({ value, isEntered, opened }), [json, isEntered]);
  const close = useEffectEvent(() => {
    const isRow = !!useKeptForms.getState()[key]?.rows; // it may be opened again: see `useEditedRows`
    if (!isRow || !isEntered) put();
  });
  useEffect(() => () => close(), []);
}

/** Like `useState`, for what is entered in a form. Says as well whether it is otherwise than it was at first. */
export function useKeptState<Value>(name: string, first: Value | (() => Value)) {
  const found = useFound<Value>(name);
  const [value, setValue] = useState(found ? found.value : first);
  const json = JSON.stringify(value);
  const [opened] = useState(found ? found.opened : json);
  const isEntered = json !== opened;
  useKept(name, value, isEntered, opened);
  return [value, setValue, isEntered] as const;
}

/**
 * For a form over several screens: each of them keeps what their store holds, so that all open again. `begin` is for the
 * first one, and empties the store for another record.
 */
export function useKeptSteps<Held extends object>(
  store: StoreApi<Held>,
  isEntered: (held: Held) => boolean,
  begin?: () => void,
): Held {
  const held = useStore(store);
  const found = useFound<Partial<Held>>('steps');
  useLayoutEffect(() => {
    if (!found) begin?.();
    // The code of a screen below may come late: what was typed above it by then stays.
    else if (!isEntered(store.getState())) store.setState(found.value);
  }, []);
  useKept('steps', held, isEntered(held));
  return held;
}
