import { position, type Place } from '../position';
import type { BackgroundPosition } from '.';

/** A page gets positions for as long as it is open, and no longer. */
const receivers = new Map<string, (places: Place[]) => void>();
const running = new Map<string, () => void>();

export const backgroundPosition: BackgroundPosition = {
  define: (task, receive) => void receivers.set(task, receive),
  async start(task, options) {
    running.get(task)?.();
    running.set(task, await position.watch((place) => receivers.get(task)?.([place]), options));
  },
  async stop(task) {
    running.get(task)?.();
    running.delete(task);
  },
};
