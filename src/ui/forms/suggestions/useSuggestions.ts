import { use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import type { AutocompletableItem } from '../itemList/items';
import { useQuietValue } from '../useQuietValue';
import { AutocompletableFieldContext } from './AutocompletableFieldProvider';

/** How far the list lags behind typing and focus. */
const LIST_DELAY = 200;

const findMatches = (items: readonly AutocompletableItem[], typed: string): readonly AutocompletableItem[] =>
  items.filter(({ searchableValue }) => searchableValue.includes(typed.toLowerCase()));

type Suggestions = {
  id: string;
  text: string;
  items: readonly AutocompletableItem[];
  isShown: (text: string) => boolean;
  onPress: (key: string) => void;
};

/** The list of one field: what it offers for the typed text, and when it shows. */
export function useSuggestions({ id, text, items, isShown, onPress }: Suggestions) {
  const register = use(AutocompletableFieldContext)!;
  const dock = useRef<View>(null);
  const [focused, setFocused] = useState(false);
  const [quietText] = useQuietValue(text, LIST_DELAY);
  const [quietFocus] = useQuietValue(focused, LIST_DELAY);
  const matches = findMatches(items, quietText);
  const visible = quietFocus && isShown(quietText);

  const press = useRef(onPress);
  useLayoutEffect(() => {
    press.current = onPress;
  });
  useEffect(() => {
    register.registerField(id, dock, (key) => press.current(key));
    return () => register.unregisterField(id);
  }, [register, id]);
  useEffect(() => register.setOptions(id, matches), [register, id, matches]);
  useEffect(() => register.setVisibility(id, visible), [register, id, visible]);

  return { dock, focused, setFocused, visible, hasMatches: matches.length > 0 };
}
