import { noop } from '@/lib/values';
import { type Reading, readings } from './readings';
import { getRefusal, OvertakenError } from './useApiErrorHandler';

/** So many colleagues are never faster one after the other. */
const MOST_TRIES = 5;

const refuseGone = () => {
  throw new OvertakenError('errors.recordIsGone.message');
};

/**
 * Reads a record, and changes it by what `write` makes of it. Where the signal is weak, a colleague's save arrives between
 * the two: then the server refuses this one, and both run again. `read` asks the server, see `AS_IT_IS_NOW`, and gives
 * nothing for a record that is gone.
 */
export async function changeLatest<Item extends { id: string }, Result>(
  read: () => Promise<Item | null | undefined>,
  write: (latest: Item) => Promise<Result>,
  whenGone: () => Result = refuseGone,
): Promise<Result> {
  for (let tries = 1; ; tries += 1) {
    const reading: Reading = {};
    readings.add(reading);
    try {
      const latest = await read();
      if (!latest) return whenGone();
      reading.id = latest.id;
      return await write(latest);
    } catch (error) {
      if (getRefusal(error) !== 'RECORD_HAS_CHANGED' || tries === MOST_TRIES) throw error;
    } finally {
      readings.delete(reading);
    }
  }
}

/** Deletes a record. One that is gone is no failure: somebody else was faster, or the answer to an earlier try was lost. */
export const deleteLatest = <Item extends { id: string }>(
  read: () => Promise<Item | null | undefined>,
  remove: (latest: Item) => Promise<unknown>,
): Promise<void> => changeLatest(read, async (latest) => void (await remove(latest)), noop);
