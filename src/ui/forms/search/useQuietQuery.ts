import { useEffect, useEffectEvent, useState } from 'react';
import { useQuietValue } from '../useQuietValue';

export const DEBOUNCE_DELAY = 700;

/** The text of a search field, reported once typing pauses: trimmed and in lower case, as lists compare it. */
export function useQuietQuery(onChange: (query: string) => void, debounce = DEBOUNCE_DELAY) {
  const [text, setText] = useState('');
  const [quietText, setQuietText] = useQuietValue(text, debounce);

  // Only another query is a report: a handler that changes what it reads is a new one after each.
  const query = toQuery(debounce === 0 ? text : quietText);
  const report = useEffectEvent(onChange);
  useEffect(() => report(query), [query]);

  /** Empties the field and says so at once. */
  const clear = () => {
    setText('');
    setQuietText('');
  };
  return { text, setText, clear };
}

const toQuery = (text: string) => text.trim().toLowerCase();
