import { create } from 'zustand';
import { makeQueue } from '@/lib/queue';
import { isTruthy, noop, wait } from '@/lib/values';
import { onWrittenElsewhere } from '../tabs';
import { storage } from './storage';

type Waiting<Entry> = {
  /** In the order in which they came */
  waiting: readonly Entry[];
  /** False while those of an earlier run of the app are still being read: they come before what is there already. */
  isRead: boolean;
};

type Options<Entry> = {
  /** Called when something new waits for a signal, and the device has no room for it: it lives as long as the app is open. */
  onNoRoom: () => void;
  /** What an earlier version of the app has kept under `name` alone */
  readEarlier: (kept: any) => readonly Entry[];
  /** For what each tab sends for itself: it stays here when another one has done with it. */
  staysHere?: boolean;
  /** Whose it is: what somebody else has left on the device waits for him. */
  readOwner?: () => Promise<string | undefined>;
  /** For a file that belongs to each entry. One that is gone can't be kept, however much room there is. */
  files?: { keep: (entry: Entry) => Promise<boolean>; remove: (key: string) => Promise<void> };
};

/** As it lies on the device. Clocks are set, so the order is a number that only rises. */
type Kept<Entry> = { order: number; entry: Entry; owner?: string };

/** With a signal the server has it by then, and nobody needs to know. */
const PATIENCE_MS = 2000;

/** What can't be read counts as nothing, and takes none of the others along. */
function parse<Value>(text: string | null): Value | undefined {
  try {
    return (JSON.parse(text ?? 'null') as Value | null) ?? undefined;
  } catch {
    return undefined;
  }
}

/**
 * A store of what waits on the device until the server has it, over restarts of the app. Change `waiting`, and the device
 * follows. Each entry lies in a place of its own, by its key: tabs that write at the same time take nothing from each other.
 */
export function createWaitingList<Entry extends { key: string }>(
  name: string,
  { onNoRoom, readEarlier, staysHere = false, readOwner = async () => undefined, files }: Options<Entry>,
) {
  const useList = create<Waiting<Entry>>(() => ({ waiting: [], isRead: false }));
  const prefix = `${name} `;
  const inTurn = makeQueue();
  /** What lies on the device, as far as this tab knows */
  const kept = new Map<string, Kept<Entry>>();
  /** Of which the user has been told that there is no room */
  const told = new Set<string>();
  let lastOrder = 0;

  const getOrder = ({ key }: Entry) => kept.get(key)?.order ?? Infinity; // not written yet: the last ones
  /** Takes over what lies on the device, all at once: whoever looks at the first entry must not see a later one before it. */
  const take = (texts: readonly (string | null)[]) => {
    const found = texts.map((text) => parse<Kept<Entry>>(text)).filter(isTruthy);
    for (const one of found) {
      lastOrder = Math.max(lastOrder, one.order);
      kept.set(one.entry.key, one);
    }
    useList.setState(({ waiting }) => {
      const others = waiting.filter(({ key }) => !found.some(({ entry }) => entry.key === key));
      const all = [...found.map(({ entry }) => entry), ...others];
      return { waiting: all.sort((a, b) => getOrder(a) - getOrder(b) || 0) };
    });
  };

  const tellOf = async (key: string) => {
    if (told.has(key)) return;
    told.add(key);
    await wait(PATIENCE_MS);
    if (!kept.has(key) && useList.getState().waiting.some((entry) => entry.key === key)) onNoRoom();
  };

  /** Brings the device to what the store says. What it had no room for is tried again with the next change. */
  const write = async () => {
    const { waiting } = useList.getState();
    for (const key of kept.keys())
      if (!waiting.some((entry) => entry.key === key)) {
        kept.delete(key);
        await storage.remove(prefix + key).catch(noop);
        await files?.remove(key).catch(noop);
      }
    const changed = waiting.filter((entry) => kept.get(entry.key)?.entry !== entry);
    const owner = changed.length > 0 ? await readOwner() : undefined;
    for (const entry of changed) {
      const { key } = entry;
      const held = kept.get(key);
      const order = held?.order ?? (lastOrder = Math.max(lastOrder + 1, Date.now()));
      try {
        if (!held && (await files?.keep(entry)) === false) continue;
        await storage.set(prefix + key, JSON.stringify({ order, entry, owner } satisfies Kept<Entry>));
        kept.set(key, { order, entry });
      } catch {
        void tellOf(key);
      }
    }
  };

  const readOwn = async () => {
    const places = (await storage.keys()).filter((place) => place.startsWith(prefix));
    const owner = await readOwner();
    const isOwn = (text: string | null) => (parse<Kept<Entry>>(text)?.owner ?? owner) === owner;
    take((await Promise.all(places.map(storage.get))).filter(isOwn));
  };
  const read = async () => {
    await readOwn();
    const earlier = parse(await storage.get(name));
    if (!earlier) return;
    useList.setState(({ waiting }) => ({ waiting: [...readEarlier(earlier), ...waiting] }));
    await write();
    if (useList.getState().waiting.every(({ key }) => kept.has(key))) await storage.remove(name);
  };
  const reading = inTurn(read)
    .catch(noop)
    .then(() => useList.setState({ isRead: true }));

  useList.subscribe(({ waiting }, before) => waiting !== before.waiting && void inTurn(write));
  onWrittenElsewhere(prefix, (key, text) => {
    if (text) take([text]);
    else if (!staysHere) {
      kept.delete(key);
      useList.setState(({ waiting }) => ({ waiting: waiting.filter((entry) => entry.key !== key) }));
    }
  });

  /** Once the device has what the store says, and the store what an earlier run of the app has left */
  const untilKept = () => inTurn(async () => {});
  /** Who signs out is the owner no more. Whom the provider has signed out still is: his work waits while others use the app. */
  const clear = async (): Promise<void> => {
    await reading;
    if (await readOwner())
      await inTurn(async () => {
        kept.clear();
        await write(); // in his name, also what an earlier version of the app has kept
        kept.clear();
      });
    useList.setState({ waiting: [] });
    await untilKept();
  };
  /** For whoever signs in after somebody else, while the app is open: what he has left here before */
  const readAgain = (): Promise<void> => inTurn(readOwn).catch(noop);
  return Object.assign(useList, { untilKept, clear, readAgain });
}
