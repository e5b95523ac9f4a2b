import { useState } from 'react';

/** What a field shows: the text of its value, or what is typed over it. Another value ends what was typed before. */
export function useTypedText(shown: string) {
  const [typed, setTyped] = useState({ over: shown, text: shown });
  if (typed.over !== shown) setTyped({ over: shown, text: shown });
  return [typed.over === shown ? typed.text : shown, (text: string) => setTyped({ over: shown, text })] as const;
}
