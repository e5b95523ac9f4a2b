import { useEffect, useState } from 'react';
import { useQuietValue } from '../useQuietValue';

export const DEBOUNCE_DELAY = 700;

/** The text of a search field, reported once typing pauses: trimmed and in lower case, as lists compare it. */
export function useQuietQuery(onChange: (query: string) => void, debounce = DEBOUNCE_DELAY) {
  const [text, setText] = useState('');
  const [quietText, setQuietText] = useQuietValue(text, debounce);

  const reported = debounce === 0 ? text : quietText;
  useEffect(() => onChange(toQuery(reported)), [reported, onChange]);

  /** Empties the field and says so at once. */
  const clear = () => {
    setText('');
    setQuietText('');
    onChange('');
  };
  return { text, setText, clear };
}

const toQuery = (text: string) => text.trim().toLocaleLowerCase();
