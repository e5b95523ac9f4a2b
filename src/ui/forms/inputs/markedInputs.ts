import { createContext, type RefObject, use, useLayoutEffect, useState } from 'react';
import type { View } from 'react-native';
import { type Missing, tellMissing } from '../missing';

type Mark = {
  place: RefObject<View | null>;
  /** What the user knows it by */
  name: string | undefined;
  /** Nothing can be saved as long as it stands: something is missing there, or can't be read. Others only warn. */
  isHolding: boolean;
};

/** Tells the form around of an input that is missing something, or holds what is wrong; the function given back takes it back. */
export const MarkedInputsContext = createContext<((mark: Mark) => () => void) | null>(null);

/**
 * For the frame of a form, or of a part that folds away: what in it waits for the user, and what it hands to its inputs.
 * As long as `isHeld`, something is missing or can't be read: then nothing can be saved. `missing` is what has no input to
 * mark.
 */
export function useMarkedInputs(missing: Missing = []) {
  const tellAbove = use(MarkedInputsContext);
  const [marks, setMarks] = useState<readonly Mark[]>([]);
  const [mark] = useState(() => (added: Mark) => {
    setMarks((held) => [...held, added]);
    const takeBackAbove = tellAbove?.(added);
    return () => {
      setMarks((held) => held.filter((one) => one !== added));
      takeBackAbove?.();
    };
  });
  return {
    marks,
    isHeld: marks.some(({ isHolding }) => isHolding) || missing.some(Boolean),
    mark,
    /** Why a button of the form is grey */
    reason: tellMissing([...missing, ...marks.map(({ name }) => name)]),
  };
}

export function useMarkedInput(place: Mark['place'], name: Mark['name'], isMarked: boolean, isHolding = true): void {
  const mark = use(MarkedInputsContext);
  useLayoutEffect(() => {
    if (isMarked) return mark?.({ place, name, isHolding });
  }, [place, name, isMarked, isHolding, mark]);
}
