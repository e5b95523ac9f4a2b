import { type ComponentType, useEffect, useState } from 'react';
import { noop } from '@/lib/values';

const readers: (() => Promise<unknown>)[] = [];

/** Code that the first screen does without. It is read when it is first asked for, or before that in a quiet moment. */
export function readLater<Code>(load: () => Promise<Code>) {
  let held: Code | undefined;
  const read = async () => (held ??= await load());
  readers.push(read);
  return { read, getHeld: () => held };
}

/** A part of a screen that appears once its code has been read. Should that fail, new properties bring another try. */
export function lazyPiece<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  const { read, getHeld } = readLater(load);
  return function LazyPiece(props: Props) {
    const [Piece, setPiece] = useState(getHeld);
    useEffect(() => {
      if (!Piece) void read().then((piece) => setPiece(() => piece), noop);
    }, [Piece, props]);
    return Piece ? <Piece {...props} /> : null;
  };
}

/** The first screen and its data come before all others. */
const QUIET_AFTER_MS = 3000;

const quietMoment = () =>
  new Promise<unknown>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 50); // Safari
  });

/** Reads one after another while nobody waits for anything. What fails is read when it is asked for. */
export function useReadAhead(): void {
  useEffect(() => {
    let isOver = false;
    const readAll = async () => {
      for (const read of readers) {
        await quietMoment();
        if (isOver) return;
        await read().catch(noop);
      }
    };
    const timer = setTimeout(readAll, QUIET_AFTER_MS);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, []);
}
