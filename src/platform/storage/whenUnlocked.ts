import { wait } from '@/lib/values';
import { isAppInFront } from '../appState';

const TRY_AGAIN_MS = 1000;

/**
 * Reads what lies on the device. An iPhone refuses that from the moment when it was turned on until it is unlocked, but may
 * start the app before, for a position or a message. Taken for nothing, all would be gone by the time when the user comes.
 */
export async function whenUnlocked<Value>(read: () => Promise<Value>): Promise<Value> {
  for (;;) {
    try {
      return await read();
    } catch (error) {
      if (isAppInFront()) throw error;
      await wait(TRY_AGAIN_MS);
    }
  }
}
