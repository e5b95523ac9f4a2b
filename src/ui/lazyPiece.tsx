import { type ComponentType, useEffect, useState } from 'react';
import { noop } from '@/lib/values';

type Load<Code> = () => Promise<Code>;

const held = new Map<Load<unknown>, unknown>();

/** What has been read is there at once for `getCode`. */
export async function readCode<Code>(load: Load<Code>): Promise<Code> {
  const code = getCode(load) ?? (await load());
  held.set(load, code);
  return code;
}

export const getCode = <Code,>(load: Load<Code>) => held.get(load) as Code | undefined;

/** Has the code read in a quiet moment, if nobody has asked for it before. */
export const readLater = (load: Load<unknown>) => void held.set(load, getCode(load));

/** A part of a screen that appears once its code has been read. Should that fail, new properties bring another try. */
export function lazyPiece<Props extends object>(load: Load<ComponentType<Props>>): ComponentType<Props> {
  readLater(load);
  return function LazyPiece(props: Props) {
    const [Piece, setPiece] = useState(() => getCode(load));
    useEffect(() => {
      if (!Piece) void readCode(load).then((piece) => setPiece(() => piece), noop);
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
      for (const load of held.keys()) {
        await quietMoment();
        if (isOver) return;
        await readCode(load).catch(noop);
      }
    };
    const timer = setTimeout(readAll, QUIET_AFTER_MS);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, []);
}
