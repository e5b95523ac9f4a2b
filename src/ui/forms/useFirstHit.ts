import { type RefObject, useEffect, useRef } from 'react';

type List = { scrollToOffset: (to: { offset: number; animated: boolean }) => void };

/** A list that a search has shortened starts at its first hit, wherever the long list stood. */
export function useFirstHit(list: RefObject<List | null>, length: number) {
  const lastLength = useRef(length);
  useEffect(() => {
    if (length < lastLength.current) list.current?.scrollToOffset({ offset: 0, animated: false });
    lastLength.current = length;
  }, [list, length]);
}
