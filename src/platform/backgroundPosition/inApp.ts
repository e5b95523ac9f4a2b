import { position, type Place } from '../position';
import type { BackgroundPosition } from '.';

/** Positions come for as long as the app is open, and no longer: all that a page can have, or a track that is replayed. */
const receivers = new Map<string, (places: Place[]) => Promise<void>>();
const running = new Map<string, () => void>();

export const inApp: BackgroundPosition = {
  endsBehind: true,
  define: (task, receive) => void receivers.set(task, receive),
  async start(task, options) {
    running.get(task)?.();
    running.set(task, await position.watch((place) => void receivers.get(task)?.([place]), options));
  },
  async stop(task) {
    running.get(task)?.();
    running.delete(task);
  },
};
