import { createContext, use, useLayoutEffect, useState } from 'react';

/** Tells the form around of an input that holds what can't be read; the function given back takes it back. */
export const MarkedInputsContext = createContext<(() => () => void) | null>(null);

/** For the frame of a form: whether anything in it waits to be corrected, and what it hands to its inputs. */
export function useMarkedInputs() {
  const [count, setCount] = useState(0);
  const [mark] = useState(() => () => {
    setCount((held) => held + 1);
    return () => setCount((held) => held - 1);
  });
  return { isAnyMarked: count > 0, mark };
}

export function useMarkedInput(isMarked: boolean): void {
  const mark = use(MarkedInputsContext);
  useLayoutEffect(() => {
    if (isMarked) return mark?.();
  }, [isMarked, mark]);
}
