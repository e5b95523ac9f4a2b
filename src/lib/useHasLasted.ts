import { useEffect, useState } from 'react';

/** Whether the condition has held for this time without a break, and with the same value. */
export function useHasLasted(ms: number, condition: unknown = true): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!condition) return undefined;
    const timer = setTimeout(() => setHasLasted(true), ms);
    return () => {
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [condition, ms]);
  return hasLasted;
}
