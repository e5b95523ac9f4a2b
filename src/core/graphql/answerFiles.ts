import { makeQueue } from '@/lib/queue';
import { keptFiles } from '@/platform/files';
import { storage } from '@/platform/storage';
import { runAlone } from '@/platform/tabs';
import type { RecordKey } from './recordKeys';

/** The server's answer to a question, as its file holds it */
export type KeptAnswer = { document: string; data: object };

/** What lies on the device of the server's answers */
export type Register = {
  /** Whose they are: the person, and what he is on which farm */
  owner: string;
  roles: string;
  /** By what was asked, the newest last: the file, and when the server has said so */
  files: Record<string, { key: RecordKey; at: number }>;
};

const NAME = 'keptAnswers';
/** Where an earlier version of the app has kept the answers. May go when nobody has that version any more. */
const EARLIER_NAME = 'lastAnswers';

const read = async <Kept>(name: string) => JSON.parse((await storage.get(name)) ?? 'null') as Kept | null;
export const readRegister = () => read<Register>(NAME);
export const writeRegister = (register: Register): Promise<void> => storage.set(NAME, JSON.stringify(register));

const inTurn = makeQueue();
/** For whatever changes the register: two at once, also in two tabs, would lose what the other has entered. */
export const changeFiles = (change: () => Promise<void>): Promise<void> => inTurn(() => runAlone(NAME, change));

/** To be called by what changes the register */
export async function removeFiles(): Promise<void> {
  const register = await readRegister();
  const earlier = await read<{ files: Record<string, RecordKey> }>(EARLIER_NAME);
  await storage.remove(NAME, EARLIER_NAME);
  const keys = Object.values(register?.files ?? {}).map(({ key }) => key);
  for (const key of [...keys, ...Object.values(earlier?.files ?? {})]) await keptFiles.remove(key);
}
