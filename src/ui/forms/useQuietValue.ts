import { useEffect, useState } from 'react';

/** A value that follows another one once that has stayed the same for a while, and a function that moves it at once. */
export function useQuietValue<Value extends string | boolean>(value: Value, delay: number) {
  const [quietValue, setQuietValue] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setQuietValue(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return [quietValue, setQuietValue] as const;
}
