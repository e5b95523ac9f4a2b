import { type ComponentType, useEffect, useState } from 'react';
import { noop } from '@/lib/values';
import { quietMoment } from '@/platform/quietMoment';
import { leaveOldBuild, readSharedCode } from '@/platform/sharedCode';

type Load<Code> = () => Promise<Code>;

const held = new Map<Load<unknown>, unknown>();

/** What has been read is there at once for `getCode`. */
export async function readCode<Code>(load: Load<Code>): Promise<Code> {
  if (!getCode(load)) await readSharedCode();
  const code = getCode(load) ?? (await load());
  held.set(load, code);
  return code;
}

export const getCode = <Code,>(load: Load<Code>) => held.get(load) as Code | undefined;

/** For what comes with the app, where others have to be read. */
export function atHand<Code>(code: Code): Load<Code> {
  const load = async () => code;
  held.set(load, code);
  return load;
}

/** Has the code read in a quiet moment, if nobody has asked for it before. */
const readLater = (load: Load<unknown>) => void held.set(load, getCode(load));

/** A weak signal comes and goes. */
const TRY_AGAIN_MS = 3000;

type Reading = { error: unknown; onRetry: () => Promise<unknown> };

/**
 * A component whose code is read when it is first drawn, or before that in a quiet moment: then it is there at once.
 * Until then `Waiting` stands in for it. Should the reading fail, it is tried again until it succeeds.
 */
export function lazyPiece<Props extends object>(
  load: Load<ComponentType<Props>>,
  Waiting: ComponentType<Props & Reading> = () => null,
): ComponentType<Props> {
  readLater(load);
  return function LazyPiece(props: Props) {
    const [Piece, setPiece] = useState(() => getCode(load));
    const [error, setError] = useState<unknown>();
    const read = () => readCode(load).then((piece) => setPiece(() => piece), setError);
    const retry = async () => {
      await read();
      if (!getCode(load)) await leaveOldBuild(); // never by itself: it would take along what he is typing
    };
    const isMissing = !Piece;
    useEffect(() => {
      if (isMissing && !error) void read();
      const timer = isMissing && error ? setTimeout(read, TRY_AGAIN_MS) : undefined;
      return () => clearTimeout(timer);
    }, [isMissing, error]);
    return Piece ? <Piece {...props} /> : <Waiting {...props} error={error} onRetry={retry} />;
  };
}

/** For what opens over a screen: nothing is drawn before that; then it stays, so that it can go out as it came. */
export function useWasOpened(isOpen: boolean): boolean {
  const [wasOpened, setOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setOpened(true);
  return wasOpened;
}

/** The first screen and its data come before all others. */
const QUIET_AFTER_MS = 3000;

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
