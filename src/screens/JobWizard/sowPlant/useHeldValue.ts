import { useState } from 'react';

/**
 * What a step holds. On the way to a new job it stands in the draft at once, so that going back loses nothing; an editor
 * writes it when it saves.
 */
export function useHeldValue<Value>(initial: () => Value, write: (value: Value) => void, isEditing: boolean) {
  const [value, setValue] = useState(initial);
  const change = (next: Value) => {
    setValue(next);
    if (!isEditing) write(next);
  };
  return [value, change] as const;
}
